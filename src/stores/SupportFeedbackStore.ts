import type { DeskTicket } from '../platform/chat/chat';
import { userStore } from './userStore';

const store = userStore(() => ({
  /** The question for a rating shows. */
  modalFeedback: false,
  /** The thanks for it show. */
  modalProvidingFeedBack: false,
  /** What the rating is about. */
  ticket: null as DeskTicket | null,
}));

/** The rating of a chat that has ended. */
export const SupportFeedbackStore = {
  store,
  openModalFeedBack: () => void (store.modalFeedback = true),
  cloaseModalFeedBack: () => void (store.modalFeedback = false),
  openModalProvidingFeedback: () => void (store.modalProvidingFeedBack = true),
  closeModalProvidingFeedback: () => void (store.modalProvidingFeedBack = false),
  setTicket: (ticket: DeskTicket) => void (store.ticket = ticket),
};
