import { NavigationRouteContext, type NavigationState, type PartialState, StackActions } from '@react-navigation/native';
import { use, useCallback, useEffect, useLayoutEffect, useRef } from 'react';

import { currentFacts, navigationRef, resetTo } from './navigationRef';

/** A consultation that its patient is in, or whose doctor is awaited on the screen. */
type Room = {
  eventId: string;
  /** Addresses of its chat. */
  chats?: readonly (string | null | undefined)[];
  /** Opens that chat beside a call. Without it the chat is the room itself, or opens with it. */
  openChat?: () => void;
};

/** By the keys of the routes that show them. */
const rooms = new Map<string, { current: Room | undefined }>();

const isRoom = (key: string | undefined) => key !== undefined && rooms.get(key)?.current !== undefined;

/**
 * Keeps the person in this screen: what a notification or a link opens lies above it, and whoever leaves that comes back
 * here. Nothing, for as long as the screen is no room.
 */
export function useRoom(room: Room | undefined): void {
  const key = use(NavigationRouteContext)?.key;
  const latest = useRef(room);
  useEffect(() => void (latest.current = room));
  useLayoutEffect(() => {
    if (key === undefined) return undefined;
    rooms.set(key, latest);
    return () => void rooms.delete(key);
  }, [key]);
}

/** Whether the screen has to follow what happens: a room does so also below another page. */
export function useIsFollowing(): () => boolean {
  const key = use(NavigationRouteContext)?.key;
  return useCallback(() => isRoom(key), [key]);
}

function closeRoom(eventId: string): void {
  for (const room of rooms.values()) if (room.current?.eventId === eventId) room.current = undefined;
}

type Steps = Parameters<typeof resetTo>;

const resetRoutes = (routes: readonly object[]) => navigationRef.resetRoot({ index: routes.length - 1, routes } as PartialState<NavigationState>);

/** The doctor is there: whatever lies above the room gives way. */
export function enterRoom(eventId: string, ...steps: Steps): void {
  closeRoom(eventId);
  resetTo(...steps);
}

/**
 * The consultation's own next step: it takes the place of the room, and of what lies above it. Whoever is in the room of
 * another one, or about to pay, stays there and finds it below.
 */
export function leaveRoom(eventId: string, ...steps: Steps): void {
  const routes = navigationRef.getRootState()?.routes ?? [];
  const isOwn = routes.map(({ key, params }) => [rooms.get(key)?.current, params as { eventId?: string } | undefined].some((about) => about?.eventId === eventId));
  const last = isOwn.lastIndexOf(true);
  closeRoom(eventId);
  if (last < roomIndex({ routes })) return;
  if (last < 0 || last === routes.length - 1 || !currentFacts().undisturbed) return resetTo(...steps);
  const next = steps[steps.length - 1];
  resetRoutes(routes.flatMap((route, index) => (index === last ? (typeof next === 'string' ? { name: next } : next) : isOwn[index] ? [] : route)));
}

/** Whether the person is in another consultation than this one, or awaits its doctor on the screen. */
export const isInOtherRoom = (eventId: string) => [...rooms.values()].some(({ current }) => current && current.eventId !== eventId);

/** Leaves the room of any other consultation for the page that lies above, with all else that belongs to it. */
export function leaveOtherRoom(eventId: string): void {
  if (!isInOtherRoom(eventId)) return;
  const routes = navigationRef.getRootState()?.routes ?? [];
  for (const room of rooms.values()) if (room.current?.eventId !== eventId) room.current = undefined;
  resetRoutes([routes.find(({ name }) => name === 'Dashboard') ?? { name: 'Dashboard' }, ...routes.slice(-1)]);
}

/** Where the topmost room lies in a stack; -1 without one. */
export const roomIndex = ({ routes }: { routes: readonly { key?: string }[] }): number => routes.findLastIndex(({ key }) => isRoom(key));

export const isInRoom = () => [...rooms.values()].some(({ current }) => current);

/** The ids of the consultations that the person is in, or whose doctor is awaited on the screen. */
export const openRooms = (): string[] => [...rooms.values()].flatMap(({ current }) => current?.eventId ?? []);

/** What an address asks of the consultation on screen is there already: comes back to it. Gives false for another address. */
export function returnToRoom({ name, params }: { name: string; params: object }): boolean {
  const state = navigationRef.getRootState();
  const index = state ? roomIndex(state) : -1;
  const room = rooms.get(state?.routes[index]?.key ?? '')?.current;
  if (!state || !room) return false;
  const { eventId, channel } = params as { eventId?: string; channel?: string };
  const isItsChat = channel !== undefined && room.chats?.includes(channel) === true;
  if (isItsChat && room.openChat) room.openChat();
  else if (isItsChat || eventId === room.eventId || name === 'Splash') navigationRef.dispatch({ ...StackActions.pop(state.index - index), target: state.key });
  else return false;
  return true;
}
