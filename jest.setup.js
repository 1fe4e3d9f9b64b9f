// Tests run without a phone: its storages live in memory, its outside services stay silent.
globalThis.WebSocket ??= class {};
globalThis.navigator ??= { userAgent: 'test' };
// Runs the work on a timer and hands it no deadline, so work that asks for the time remaining
// would fail here. The handle is a timer's, which is why clearTimeout can cancel it.
globalThis.requestIdleCallback ??= (work) => setTimeout(work);
globalThis.cancelIdleCallback ??= clearTimeout;

/**
 * Jest lifts the mock calls above the other code and lets their factories use outside names only
 * if these begin with "mock"; keep the prefix when renaming. Each call makes its own Map, so the
 * two storages share no keys.
 */
function mockMemory() {
  const values = new Map();
  return {
    // A missing key reads as null, not undefined.
    get: async (key) => values.get(key) ?? null,
    set: async (key, value) => void values.set(key, value),
    remove: async (key) => void values.delete(key),
    clear: () => values.clear(),
  };
}

jest.mock('./src/platform/secureStorage', () => ({ secureStorage: mockMemory() }));
jest.mock('./src/platform/storage', () => ({ storage: mockMemory() }));
// Online unless a test changes isOnline; watch never reports anything, but returns a function so
// that callers can unsubscribe.
jest.mock('./src/platform/connection', () => ({ connection: { isOnline: jest.fn(() => true), watch: () => () => undefined, refresh: async () => false } }));
jest.mock('./src/platform/settings', () => ({ settings: require('./settings.json'), sandboxOrigin: () => 'http://backend' }));
jest.mock('./src/platform/analytics', () => ({ analytics: { event: jest.fn(), screen: jest.fn() } }));
jest.mock('./src/platform/attribution', () => ({ attribution: { start: jest.fn(), stop: jest.fn(), event: jest.fn(), setUser: jest.fn() } }));
jest.mock('./src/platform/crashReports', () => ({ crashReports: { enable: jest.fn(), log: jest.fn(), record: jest.fn() } }));
jest.mock('./src/platform/performance', () => ({ startTrace: () => ({ putAttribute() {}, putMetric() {}, stop() {} }) }));
jest.mock('./src/platform/push', () => ({ push: { register: jest.fn(), askPermission: jest.fn(), token: jest.fn(), systemToken: jest.fn() } }));
jest.mock('./src/platform/supportChat', () => ({ supportChat: { start: jest.fn(), setPushToken: jest.fn(), resetUser: jest.fn() } }));
jest.mock('./src/platform/map', () => ({ Map: () => null }));
jest.mock('./src/platform/webView', () => ({ WebPage: () => null }));
jest.mock('./src/platform/pdf', () => ({ Pdf: () => null }));
jest.mock('./src/platform/photoLibrary', () => ({}));
jest.mock('./src/platform/video', () => ({ Video: () => null }));
