/** What sets one collapsing header apart from another. */
export type HeaderSizes = {
  /** Height of the open header without its description. */
  H_MAX_HEIGHT: number;
  H_MIN_HEIGHT: number;
  LOGO_MARGIN_TOP: number;
};

export const LOGO_SIZE = 80;
export const HEADING_SIZE = 26;
export const HEADING_MIN_SIZE = 20;
export const HEADING_DESCRIPTION_MARGIN_TOP = 10;
export const ANCHOR_TAB_HEIGHT = 50;
export const ANCHOR_TAB_MARGIN_TOP = 20;

/** `descHeight`: 0 until the description has been laid out. */
export function getHeightData({ H_MAX_HEIGHT, H_MIN_HEIGHT }: HeaderSizes, descHeight: number) {
  'worklet';
  const maxHeight = H_MAX_HEIGHT + (descHeight || 1) + HEADING_DESCRIPTION_MARGIN_TOP;
  return { maxHeight, scrollDistance: maxHeight - H_MIN_HEIGHT };
}

/** The header at a scroll offset: each measure goes evenly from its open to its closed value. */
export function headerAt(y: number, sizes: HeaderSizes, descHeight: number) {
  'worklet';
  const { maxHeight, scrollDistance } = getHeightData(sizes, descHeight);
  const closed = Math.min(1, Math.max(0, y / scrollDistance));
  const between = (open: number, end: number) => open + (end - open) * closed;
  return {
    closed,
    height: between(maxHeight, sizes.H_MIN_HEIGHT),
    logoSize: between(LOGO_SIZE, 0),
    titleSize: between(HEADING_SIZE, HEADING_MIN_SIZE),
    titleShift: between(0, 45),
    titleMarginTop: between(10, 0),
    titleMarginEnd: between(0, 120),
    titleRise: between(0, -(35 + sizes.LOGO_MARGIN_TOP)),
    tabsRise: between(0, -(ANCHOR_TAB_HEIGHT + ANCHOR_TAB_MARGIN_TOP + (descHeight || 1))),
  };
}
