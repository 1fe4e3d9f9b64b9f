export const crashReports = {
  enable: async () => null,
  log: (_text: string) => {},
  /** The console has it already. */
  record: (_error: Error) => {},
};
