/*
 * Builds the whole product list once, on load, from the ranges and the pack forms. Each range is
 * crossed with brands, kinds and pack sizes; each result gets an id, a price and its offers, and
 * the sorted list then feeds two lookup maps. Medicines take brand names coined from their generic
 * name, while other goods carry a house's name. The tables and the stems have to be declared above
 * the list, since building it reads them.
 */
import { chanceOf, pick } from '../chance';
import { forms } from './packs';
import { type CategoryId, goods, medicines, type Range } from './range';

export type CatalogueEntry = {
  id: string;
  code: string;
  name: string;
  brand: string;
  molecule: string;
  strength: string;
  form: string;
  formLabel: string;
  pack: string;
  isPrescription: boolean;
  category: CategoryId;
  classification: string;
  maker: string;
  distributor: string;
  offers: OfferEntry[];
};

export type OfferEntry = { id: string; productId: string; partner: PartnerId; centavos: number; previousCentavos?: number; isOutOfStock: boolean };

/**
 * The order of the keys counts: offersOf and the branches walk them, and vlr comes first. The keys
 * also end up in offer and branch ids.
 */
export const partners = {
  vlr: { name: 'vlr-pharmacy', alias: 'VLR Pharmacy', sign: 'mortar-pestle-plus', color: '#377CE3' },
  sampaguita: { name: 'sampaguita-drug', alias: 'Sampaguita Drug', sign: 'flower', color: '#219653' },
  bayanihan: { name: 'bayanihan-botika', alias: 'Bayanihan Botika', sign: 'hand-heart', color: '#E07B1A' },
  tala: { name: 'tala-meds', alias: 'Tala Meds', sign: 'star-four-points', color: '#6558F5' },
} as const;

export type PartnerId = keyof typeof partners;

/** A maker's brands end alike; the last one sells under the plain name. */
const makers = [
  { name: 'Luna Laboratories', ending: 'luna', price: 1.35 },
  { name: 'Tala Biopharma', ending: 'tala', price: 1.2 },
  { name: 'Kalinga Pharma', ending: 'kaya', price: 1.05 },
  { name: 'Mirador Healthcare', ending: 'mira', price: 1.5 },
  { name: 'Sanaya Drug Corporation', ending: 'sana', price: 0.95 },
  { name: 'Payak Generics', ending: '', price: 0.75 },
];

const houses = [
  { name: 'Alaga Home Care', brand: 'Alaga', price: 1 },
  { name: 'Busilak Consumer Health', brand: 'Busilak', price: 1.2 },
  { name: 'Sariwa Personal Care', brand: 'Sariwa', price: 0.85 },
];

const distributors = ['Metro Luzon Distribution', 'Visayas Medical Supply', 'Archipelago Health Logistics'];

/**
 * Which generic name owns a stem. It fills while the catalogue is built, so of two names that
 * begin alike the earlier one gets the shorter stem.
 */
const stems = new Map<string, string>();

/** The beginning of a generic name, as long as it takes to be its own. */
function stemOf(generic: string): string {
  const letters = generic.split(/[ +-]+/).slice(0, 2).join('').replace(/[^A-Za-z]/g, '').toLowerCase();
  // Tries prefixes from four letters up and takes the first free one that ends in a vowel:
  // paracetamol gives Para, hence Paraluna. If another name held para, the search would go on to
  // parace.
  for (let length = 4; length < letters.length; length += 1) {
    const stem = letters.slice(0, length);
    const isFree = (stems.get(stem) ?? generic) === generic;
    if (isFree && /[aeiou]$/.test(stem)) {
      stems.set(stem, generic);
      return stem[0].toUpperCase() + stem.slice(1);
    }
  }
  return generic.split(' ')[0];
}

/**
 * Underscores go first, as they would hide the end of a unit from the word boundary. 500mg/5ml
 * becomes 500 mg / 5 ml.
 */
const spaced = (strength: string) => strength.replaceAll('_', ' ').replace(/(\d)(mg|mcg|ml|g|IU|B)\b/g, '$1 $2').replaceAll('/', ' / ');

const slug = (text: string) => text.toLowerCase().replace(/[^a-z0-9]+/g, '-').replace(/^-|-$/g, '');

/** Shops like prices that end in .00, .25, .50 or .75. */
const rounded = (centavos: number) => Math.max(100, Math.round(centavos / 25) * 25);

function offersOf(productId: string, centavos: number): OfferEntry[] {
  const chance = chanceOf(`offers ${productId}`);
  const isSoldOut = chance() < 0.04;
  // vlr is kept without a draw and leads the keys, so every product has at least one offer. The
  // price sort in index.ts reads offers[0] and would throw on an empty list.
  const offered = (Object.keys(partners) as PartnerId[]).filter((partner) => partner === 'vlr' || chance() < 0.62);
  return offered.map((partner) => {
    const price = rounded(centavos * (0.94 + chance() * 0.2));
    const isReduced = chance() < 0.12;
    return {
      id: `${productId}.${partner}`,
      productId,
      partner,
      centavos: price,
      ...(isReduced && { previousCentavos: rounded(price * 1.15) }),
      isOutOfStock: isSoldOut || chance() < 0.06,
    };
  });
}

type Brand = { maker: string; brand: string; price: number };

function entriesOf({ name, category, classification, isPrescription = false, kinds }: Range, brands: Brand[]): CatalogueEntry[] {
  return kinds.flatMap((kind) => {
    // A kind holds form, strength and centavos per piece, parted by spaces, so a strength has to
    // write its own spaces as underscores. The form must be a key of forms, or loading fails on
    // the next line.
    const [form, strength, unitPrice] = kind.split(' ');
    const { label, packs, pack, short } = forms[form];
    // The position in packs sets the discount: at 500 centavos a tablet and a brand price of 1.2,
    // the third pack, of 100, comes to 500 * 100 * 1.2 * 0.88 = 52800.
    return brands.flatMap(({ maker, brand, price }) =>
      packs.map((size, index) => {
        const id = slug(`${brand} ${form} ${strength} ${size}`);
        const chance = chanceOf(id);
        // Big packs cost a little less by the piece.
        const centavos = Number(unitPrice) * size * price * (1 - index * 0.06);
        return {
          id,
          code: `P${Math.floor(chance() * 9e6 + 1e6)}`,
          name: brand + short(size),
          brand,
          molecule: name,
          strength: spaced(strength),
          form,
          formLabel: label,
          pack: `${brand} ${spaced(strength)}, ${pack(size)}`,
          isPrescription,
          category,
          classification,
          maker,
          distributor: pick(chance, distributors),
          offers: offersOf(id, centavos),
        };
      }),
    );
  });
}

function medicineBrands(generic: string): Brand[] {
  const chance = chanceOf(`makers ${generic}`);
  // The empty ending is kept without a draw, so every medicine is sold at least under its generic
  // name.
  const made = makers.filter(({ ending }) => !ending || chance() < 0.8);
  return made.map(({ name, ending, price }) => ({ maker: name, price, brand: ending ? stemOf(generic) + ending : generic }));
}

/**
 * Strengths of one brand can share a name, so the id settles ties and keeps the order fixed.
 */
const byName = (one: CatalogueEntry, other: CatalogueEntry) => (one.name < other.name ? -1 : one.name > other.name ? 1 : one.id < other.id ? -1 : 1);

/** All products, by name. They never change; the world holds what does. */
export const catalogue: readonly CatalogueEntry[] = [
  ...medicines.flatMap((range) => entriesOf(range, medicineBrands(range.name))),
  ...goods.flatMap((range) => entriesOf(range, houses.map(({ name, brand, price }) => ({ maker: name, price, brand: `${brand} ${range.name}` })))),
].sort(byName);

export const productsById: ReadonlyMap<string, CatalogueEntry> = new Map(catalogue.map((entry) => [entry.id, entry]));

export const offersById: ReadonlyMap<string, OfferEntry> = new Map(catalogue.flatMap(({ offers }) => offers.map((offer) => [offer.id, offer])));

