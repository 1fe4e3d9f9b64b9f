export type Prompt = { message: string; cancelLabel: string };

export type BiometricResult = {
  success: boolean;
  /** Why not, by the system's own name: "user_cancel", "lockout"… */
  error?: string;
  /** A text for the person, if the system has one. */
  warning?: string;
};
