export type NotificationRequest = {
  title?: string;
  body?: string;
  /** Carried to whoever handles the tap. */
  data: Record<string, unknown>;
  /** Seconds until it shows; none shows it now. */
  after?: number;
};

export type TappedNotification = {
  /** The same tap always carries the same id. */
  id: string;
  data: Record<string, unknown>;
};
