import { useEffect, useState } from 'react';

import { appState } from '../platform/appState';
import { push } from '../platform/push';
import { PerformanceTraces } from '../services/PerformanceTraces';
import { askEarly } from '../services/start';

/** The system may start the app only to hand it a push: then nothing is drawn until somebody opens it. */
export function LaunchGate() {
  const [hidden, setHidden] = useState(true);

  useEffect(() => {
    PerformanceTraces.appStartTrace();
    const open = () => {
      if (hidden) askEarly();
      setHidden(false);
    };
    const stop = appState.onChange((state) => state === 'active' && open());
    push.isHeadless().then((headless) => (!headless || appState.isActive()) && open(), open);
    return stop;
  }, [hidden]);

  if (hidden) return null;
  const { App } = require('./App') as typeof import('./App');
  return <App />;
}
