import * as Updates from 'expo-updates';

/** Newer scripts for the installed build. */
export const updates = {
  isAvailable: async () => Updates.isEnabled && (await Updates.checkForUpdateAsync()).isAvailable,
  /** Answers whether something new came down. */
  download: async () => (await Updates.fetchUpdateAsync()).isNew,
  restart: () => Updates.reloadAsync(),
};
