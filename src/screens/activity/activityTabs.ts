/**
 * Shared by both tabbed screens; "as const" keeps each value a literal type.
 */
export const activityTabs = [
  { title: 'Consultation', value: 'Consultation' },
  { title: 'Order', value: 'Order' },
] as const;
