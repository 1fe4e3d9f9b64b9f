export const supportChat = {
  start(_options: { appId: string; appKey: string; domain: string }): void {},
  setPushToken(_token: string): void {},
  resetUser(): void {},
};
