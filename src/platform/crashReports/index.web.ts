export const crashReports = {
  enable: async () => null,
  log: (_text: string) => {},
};
