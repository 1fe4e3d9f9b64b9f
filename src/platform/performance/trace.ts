/**
 * The handle of a running trace, the same for phones and browsers.
 */
export type Trace = {
  putAttribute: (name: string, value: string) => void;
  putMetric: (name: string, value: number) => void;
  stop: () => void;
};
