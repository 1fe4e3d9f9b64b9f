/** A category's name as events carry it. */
export const categorySlug = (text: string): string =>
  text.toLowerCase().replace('& ', '').replace(' high cholesterol', '').replaceAll(' ', '_');

/** What events call a category that a person taps. */
export const categoryLabel = (name: string): string => (name === 'Eye & Ear Care' ? 'Eye & Ear' : name);
