// A browser has no keychain. The web build serves development only.
const prefix = 'secure.';

export const secureStorage = {
  get: async (key: string): Promise<string | null> => localStorage.getItem(prefix + key),
  set: async (key: string, value: string): Promise<void> => localStorage.setItem(prefix + key, value),
  remove: async (key: string): Promise<void> => localStorage.removeItem(prefix + key),
};
