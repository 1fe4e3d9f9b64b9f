type Point = { x: number; y: number };
type Gradient = { colors: readonly [string, string]; start: Point; end: Point };

export type PlanKind = { billDue?: boolean; isLegacy?: boolean; isPersonal?: boolean };

const at = (x: number, y: number): Point => ({ x, y });

const legacy = { colors: ['#FEB344', '#FF6B62'], start: at(0, 0.2), end: at(2, 0) } as const;
const essential = ['#C4C6F9', '#565FFD'] as const;
const due = ['#DFDFDF', '#BEBEBE'] as const;

/** The colours by which people know their plan: of the ring around the avatar, and of the pill under it. */
export function planColors({ billDue, isLegacy, isPersonal }: PlanKind): { ring: Gradient; pill: Gradient } {
  const ring: Gradient = isLegacy ? legacy : { colors: isPersonal ? essential : ['#6454F0', '#6EE2F5'], start: at(0, 0.1), end: at(0.7, 1.2) };
  const pill: Gradient = isLegacy ? legacy : { colors: isPersonal ? essential : ['#6EE2F5', '#6454F0'], start: at(0.06, 1.2), end: at(0, 0) };
  return billDue ? { ring: { ...ring, colors: due }, pill: { ...pill, colors: due } } : { ring, pill };
}
