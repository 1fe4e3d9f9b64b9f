export const crashReports = {
  enable: async () => null,
  log: (_text: string) => {},
  record: (error: Error) => console.error(error),
};
