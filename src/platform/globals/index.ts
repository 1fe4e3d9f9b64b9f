import { getRandomValues, randomUUID } from 'expo-crypto';

/** What browsers have and the phone's script engine lacks; libraries expect it before anything else runs. */
export function installGlobals(): void {
  globalThis.crypto ??= { getRandomValues, randomUUID } as Crypto;
}
