/**
 * The backend's whole state: plain JSON, so that a test or a person can read it and change any of it.
 * Each area declares its part here (see auth/world.ts) and fills it in its seed().
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface World {}

export const world = {} as World;

let ahead = 0;

/** The backend's time in milliseconds. */
export const now = (): number => Date.now() + ahead;

export const isoNow = (): string => new Date(now()).toISOString();

/** Moves the backend's time, which runs on from there; without a time it is the machine's again. */
export function setClock(time?: number): void {
  ahead = time === undefined ? 0 : time - Date.now();
}

export function replaceWorld(fresh: World): void {
  for (const key of Object.keys(world)) delete world[key as keyof World];
  Object.assign(world, fresh);
}

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Applies a JSON merge patch (RFC 7396): records are merged, null removes, everything else replaces. */
export function mergePatch(record: object, patch: Fields): void {
  const target = record as Fields;
  for (const [key, value] of Object.entries(patch)) {
    if (value === null) delete target[key];
    else if (!isRecord(value)) target[key] = value;
    else {
      if (!isRecord(target[key])) target[key] = {};
      mergePatch(target[key] as Fields, value);
    }
  }
}
