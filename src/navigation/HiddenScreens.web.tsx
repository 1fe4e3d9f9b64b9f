// The navigators give `display: none` to what lies below another screen and to tabs that aren't chosen.
const css = `
  [style*="display: none"]:is([aria-hidden="true"], :has(> [aria-hidden="true"])) {
    display: flex !important;
    visibility: hidden;
  }
`;

/**
 * Screens that nobody sees keep their layout, as on a phone. Without one, a long list takes its rows for empty, draws
 * them all, and loses its place.
 */
export function HiddenScreens() {
  return (
    <style href="hidden-screens" precedence="default">
      {css}
    </style>
  );
}
