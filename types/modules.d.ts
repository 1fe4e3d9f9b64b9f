declare module 'react-native-freshchat-sdk' {
  export class FreshchatConfig {
    constructor(appId: string, appKey: string);
    domain: string | null;
  }
  export const Freshchat: {
    init(config: FreshchatConfig): void;
    resetUser(): void;
    setPushRegistrationToken(token: string): void;
  };
}
