/*
 * Starts a trace when the screen gets the focus and stops it when the focus goes or the screen
 * closes, so two visits give two measurements.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

import { PerformanceTraces } from '../services/PerformanceTraces';

/** Measures each visit of a screen. */
export function useScreen(name?: string): void {
  const route = useRoute();
  // Without a name, a route 'Home' is measured as 'HomeScreen'.
  const trace = name ?? `${route.name}Screen`;
  useFocusEffect(
    useCallback(() => {
      PerformanceTraces.startTrace(trace);
      return () => void PerformanceTraces.stopTrace(trace);
    }, [trace]),
  );
}
