/**
 * Cuts one page out of a list and converts just the entries on it.
 */
export type Paging = { page?: number; limit?: number };

const PAGE_SIZE = 10;

/** One page of a list, with all that pages tell about themselves. */
export function paged<Item, Sent>(all: Item[], { page, limit }: Paging, send: (item: Item) => Sent) {
  const [at, size] = [Math.max(1, page ?? 1), Math.max(1, limit ?? PAGE_SIZE)];
  // An empty list still has one page. 21 entries by 10 make 3 pages, the last starting at offset
  // 20.
  const totalPages = Math.max(1, Math.ceil(all.length / size));
  const start = (at - 1) * size;
  return {
    docs: all.slice(start, start + size).map(send),
    totalDocs: all.length,
    offset: start,
    limit: size,
    page: at,
    totalPages,
    pagingCounter: start + 1,
    hasPrevPage: at > 1,
    hasNextPage: at < totalPages,
    prevPage: at > 1 ? at - 1 : null,
    nextPage: at < totalPages ? at + 1 : null,
  };
}
