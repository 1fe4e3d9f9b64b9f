/*
 * Lists the screens of a consultation with the params each one takes. A module is required only
 * when its getComponent is called, so building this table loads no screen. The casts to typeof
 * import give the required modules their types.
 */
import type { StackScreen } from '../../navigation/createStack';
import type { ChatRoom } from '../../services/consultations/room';

/**
 * The keys are the screen names used for navigation, and consultationRoutes has to cover the same
 * ones.
 */
export type ConsultationParams = {
  /** Where a paid consultation lands, and the way into its room. */
  TransactionSuccess: { eventId: string; roomCode?: string };
  WaitingAssignDoctor: { eventId: string; roomCode?: string | null };
  VideoCall: {
    roomUrl: string;
    eventId: string;
    /** Of the chat beside the call. */
    sendBirdCredentials?: ChatRoom;
  };
  GroupChannel: ChatRoom;
  /**
   * The status is optional because endConsultation may not know it.
   */
  ConsultSuccess: { eventId: string; eventStatus?: string };
  Ratings: { eventId: string };
  // Nothing leads here.
  VideoChat: { eventId: string };
};

/**
 * The Record type makes a screen without an entry, or an entry without params, a type error.
 */
export const consultationRoutes: Record<keyof ConsultationParams, StackScreen> = {
  TransactionSuccess: { getComponent: () => (require('./receipt/TransactionSuccess') as typeof import('./receipt/TransactionSuccess')).TransactionSuccess },
  WaitingAssignDoctor: { getComponent: () => (require('./waiting/WaitingAssignDoctor') as typeof import('./waiting/WaitingAssignDoctor')).WaitingAssignDoctor },
  VideoCall: { getComponent: () => (require('./call/VideoCall') as typeof import('./call/VideoCall')).VideoCall },
  GroupChannel: {
    // The option derives the chat's channel from the params, so it can be known without loading
    // the screen.
    getComponent: () => (require('./chat/ChatGroupChannel') as typeof import('./chat/ChatGroupChannel')).ChatGroupChannel,
    options: { chat: ({ channelUrl }: ChatRoom) => channelUrl },
  },
  ConsultSuccess: { getComponent: () => (require('./end/ConsultSuccess') as typeof import('./end/ConsultSuccess')).ConsultSuccess },
  Ratings: { getComponent: () => (require('./end/Ratings') as typeof import('./end/Ratings')).Ratings },
  VideoChat: { getComponent: () => (require('./call/VideoChat') as typeof import('./call/VideoChat')).VideoChat },
};
