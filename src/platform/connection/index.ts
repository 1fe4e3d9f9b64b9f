import NetInfo from '@react-native-community/netinfo';

// Whether there is a network is all that the app asks; by itself the library also calls a server every minute.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const connection = {
  /** Reports at once and at every change whether the phone has a connection. */
  watch(listener: (online: boolean) => void): () => void {
    return NetInfo.addEventListener((state) => listener(state.isConnected ?? false));
  },
  async refresh(): Promise<boolean> {
    return (await NetInfo.refresh()).isConnected ?? false;
  },
};
