/**
 * Describes parts of two modules to the type checker and adds nothing at run time. An import or
 * export outside the blocks would turn them into augmentations, which need modules that have types
 * already.
 */
declare module 'react-native-freshchat-sdk' {
  export class FreshchatConfig {
    constructor(appId: string, appKey: string);
    domain: string | null;
  }
  export class FreshchatUser {
    firstName: string | null;
    lastName: string | null;
    email: string | null;
    phone: string | null;
    phoneCountryCode: string | null;
  }
  export class ConversationOptions {
    tags: string[] | null;
  }
  export const Freshchat: {
    setUser(user: FreshchatUser, onError: (error: unknown) => void): void;
    showConversations(options: ConversationOptions): void;
    dismissFreshchatViews(): void;
    init(config: FreshchatConfig): void;
    resetUser(): void;
    setPushRegistrationToken(token: string): void;
  };
}

/**
 * As a plain `object`, the handler can be passed on but not looked into.
 */
declare module 'pdfjs-dist/build/pdf.worker.mjs' {
  export const WorkerMessageHandler: object;
}
