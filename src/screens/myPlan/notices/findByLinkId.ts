type Identified = { id?: number | string | null };

/** The record that a link names: its ids are texts, the backend's are numbers. */
export const findByLinkId = <Item extends Identified>(list: readonly Item[] | null | undefined, id: string | undefined): Item | undefined =>
  id ? list?.find((item) => String(item.id) === id) : undefined;
