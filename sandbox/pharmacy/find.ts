import { catalogue, type CatalogueEntry } from './catalogue';
import { categories } from './range';

const plain = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');
const words = (text: string) => plain(text).match(/[a-z0-9.%]+/g) ?? [];

/** The words of a product, the name it is asked for by first. */
const index = new Map(
  catalogue.map((entry) => [
    entry,
    { name: words(`${entry.brand} ${entry.molecule}`), rest: words(`${entry.pack} ${entry.formLabel} ${categories[entry.category][0]}`) },
  ]),
);

export type ProductFilter = { category?: string | null; searchString?: string | null };

/** Every word that was typed begins a word of the product; those whose name it begins come first. */
export function findProducts({ category, searchString }: ProductFilter): CatalogueEntry[] {
  const typed = words(searchString ?? '');
  const begins = (all: string[], word: string) => all.some((one) => one.startsWith(word));
  const found = catalogue.filter((entry) => {
    const { name, rest } = index.get(entry)!;
    return (!category || entry.category === category) && typed.every((word) => begins(name, word) || begins(rest, word));
  });
  if (!typed.length) return found;
  const rank = (entry: CatalogueEntry) => {
    const at = index.get(entry)!.name.findIndex((word) => word.startsWith(typed[0]!));
    return at < 0 ? 2 : Math.min(at, 1);
  };
  return found.sort((one, other) => rank(one) - rank(other));
}

/** Brands and generic names for what was typed so far. */
export function suggestions(typed: string): string[] {
  const names = findProducts({ searchString: typed }).flatMap(({ molecule, brand }) => [molecule, brand]);
  return [...new Set(names)].filter((name) => plain(name).includes(plain(typed.trim()))).slice(0, 8).map((name) => name.toLowerCase());
}

/** Products of the same kind first, then of the same category. */
export function relatedTo(product: CatalogueEntry, category: string): CatalogueEntry[] {
  const others = catalogue.filter(({ id, category: own }) => id !== product.id && own === category);
  const near = ({ molecule, strength, form }: CatalogueEntry) =>
    Number(molecule === product.molecule) * 4 + Number(strength === product.strength) * 2 + Number(form === product.form);
  return others.sort((one, other) => near(other) - near(one));
}
