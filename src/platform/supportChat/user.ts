/**
 * Who writes in the support chat. On phones these fields are copied by name onto the chat
 * library's own user, so the names must match its names.
 */
export type SupportUser = { firstName: string; lastName: string; email: string; phone: string; phoneCountryCode: string };
