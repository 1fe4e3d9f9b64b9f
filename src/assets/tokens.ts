/** Steps of four points: space between and around things. */
export const space = (steps: number) => steps * 4;

export const textSizes = {
  '2xs': 10,
  xs: 12,
  sm: 14,
  md: 16,
  lg: 18,
  xl: 20,
  '2xl': 24,
  '3xl': 30,
  '4xl': 36,
  '5xl': 48,
  '6xl': 60,
} as const;

export type TextSize = keyof typeof textSizes;

/** Corners: of cards, dialogs, toasts and rows, and of panels that slide in. Whatever is as round as it is high takes its own. */
export const radii = { card: 12, panel: 20 } as const;

/** Shadows: of what lies on the page, and of what floats over it. */
export const shadows = {
  raised: '0 2px 12px rgba(30, 34, 46, 0.12)',
  floating: '0 12px 32px rgba(30, 34, 46, 0.18)',
} as const;

/** Downwards over a picture, whose foot becomes a part of the white page. */
export const fadeToWhite = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.3)', 'rgba(255,255,255,0.9)', '#FFFFFF', '#FFFFFF'] as const;

/** Greys beside the palette, for quiet icons and placeholders. */
export const greys = {
  'dark.300': '#52525B',
  'gray.400': '#9CA3AF',
  'gray.500': '#6B7280',
  'coolGray.400': '#9CA3AF',
  'muted.400': '#A3A3A3',
  'warmGray.500': '#78716C',
} as const;
