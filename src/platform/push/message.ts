/** A push as it arrives: texts by name, and the part that the system itself would show. */
export type PushMessage = {
  data?: Record<string, string>;
  notification?: { title?: string; body?: string };
};
