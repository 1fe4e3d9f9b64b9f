import type { StackScreen } from '../../navigation/createStack';

export type LegacyParams = Record<never, undefined>;

export const legacyRoutes: Record<keyof LegacyParams, StackScreen> = {};
