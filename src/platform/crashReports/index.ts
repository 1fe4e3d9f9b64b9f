/*
 * Passes log lines and errors to Firebase Crashlytics, and switches its collection on when enable
 * is called.
 */
import { getCrashlytics, log, recordError, setCrashlyticsCollectionEnabled } from '@react-native-firebase/crashlytics';

export const crashReports = {
  enable: () => setCrashlyticsCollectionEnabled(getCrashlytics(), true),
  log: (text: string) => log(getCrashlytics(), text),
  record: (error: Error) => recordError(getCrashlytics(), error),
};
