import type { StackScreen } from '../../navigation/createStack';

export type AuthParams = Record<never, undefined>;

export const authRoutes: Record<keyof AuthParams, StackScreen> = {};
