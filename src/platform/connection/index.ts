import NetInfo from '@react-native-community/netinfo';

// Whether there is a network is all that the app asks; by itself the library also calls a server every minute.
NetInfo.configure({ reachabilityShouldRun: () => false });

let online = true;

export const connection = {
  /** What was last reported to a watcher. */
  isOnline: () => online,
  /** Reports at once and at every change whether the phone has a connection. */
  watch(listener: (online: boolean) => void): () => void {
    return NetInfo.addEventListener(({ isConnected }) => {
      online = isConnected ?? false;
      listener(online);
    });
  },
  async refresh(): Promise<boolean> {
    return (await NetInfo.refresh()).isConnected ?? false;
  },
};
