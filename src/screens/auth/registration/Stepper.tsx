/*
 * Draws the frame around the registration steps: the back button, one progress bar per step and
 * the active step itself. It keeps no state; the owner moves `active`, and `Step` animates the
 * change.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Step } from './Step';

/**
 * `active` counts from 0 and has to stay below `steps.length`, as the step at that index is called
 * without a check.
 */
type Props = { active: number; steps: (() => ReactNode)[]; onBack: () => void };

/** The way back, how far the person has come, and the step itself. Each step starts afresh when it is shown. */
export function Stepper({ active, steps, onBack }: Props) {
  // With `active` 2 of four steps, the progress reads 3 of 4: bars 0 to 2 are full and bar 3 is
  // faded.
  return (
    <KeyboardAvoidingWrapper scrollable={false}>
      <View style={styles.top}>
        <BackOrCloseButton isCloseIcon={active === 0} onPress={onBack} />
        <View role="progressbar" aria-label="Registration" aria-valuemin={1} aria-valuemax={steps.length} aria-valuenow={active + 1} style={styles.bars}>
          {steps.map((_, step) => (
            <View key={step} style={[styles.bar, step > active && styles.ahead]} />
          ))}
        </View>
      </View>
      <Step at={active}>{steps[active]()}</Step>
    </KeyboardAvoidingWrapper>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'flex-start', gap: space(3), paddingHorizontal: space(6), paddingTop: space(2), paddingBottom: space(3) },
  bars: { flexDirection: 'row', gap: space(2), alignSelf: 'stretch' },
  bar: { flex: 1, height: space(2), borderRadius: 4, backgroundColor: Colors.primary },
  ahead: { opacity: 0.3 },
});
