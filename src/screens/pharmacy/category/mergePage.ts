type Product = { _id: string };

/** What is known already takes its new values in its place; nothing shows twice. */
export function mergePage<One extends Product>(known: readonly One[], page: readonly One[]): One[] {
  const fresh = new Map(page.map((product) => [product._id, product]));
  const merged = known.map((product) => fresh.get(product._id) ?? product);
  const ids = new Set(known.map(({ _id }) => _id));
  return [...merged, ...[...fresh.values()].filter(({ _id }) => !ids.has(_id))];
}
