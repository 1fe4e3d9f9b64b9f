import { userStore } from './userStore';

type UserStatus = {
  credits: number;
  subscriber: boolean;
  isGuest: boolean;
  /** Local address of the picture just picked for the profile. */
  tempProfile?: string;
};

const store = userStore<UserStatus>(() => ({ credits: 0, subscriber: false, isGuest: false, tempProfile: undefined }));

export const UserStatusStore = {
  store,
  toggleUserIsGuest: (isGuest: boolean) => void (store.isGuest = isGuest),
  setTempImage: (uri: string) => void (store.tempProfile = uri),
};
