import * as Linking from 'expo-linking';

/** Addresses of the app's own scheme that the system hands over. */
export const links = {
  /** The address that started the app. */
  initial: (): Promise<string | null> => Linking.getInitialURL(),
  onOpen(listener: (address: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  /** Phones show no address. */
  show(_path: string): void {},
};
