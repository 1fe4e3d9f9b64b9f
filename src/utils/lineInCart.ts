/** The person's line of a product, as far as its page reads it. */
type LineInCart = { _id?: string; quantity?: number; sku?: { company?: { _id?: string } }; product?: { medicineType?: string } };

export function lineInCart({ isInCart }: { isInCart?: unknown }): LineInCart | undefined {
  const { value, data } = (isInCart ?? {}) as { value?: boolean; data?: LineInCart | null };
  return value ? (data ?? {}) : undefined;
}
