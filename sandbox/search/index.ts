/*
 * Answers the app's global search with four lists, doctors, institutions, specializations and
 * products, and lists the hospital groups by name. The query also has an effect: it passes the
 * typed text to the search history before it gathers results. Doctors go through searchDoctors
 * with its filters and order, while the other lists are narrowed by the text alone.
 */
import type { Area, Context } from '../area';
import { findDoctors, findInstitutions, findSpecializations } from '../doctors/find';
import { doctorSummary, institutionRecord, specializationRecord } from '../doctors/records';
import { paged, type Paging } from '../paging';
import { findProducts } from '../pharmacy/find';
import { productRecord } from '../pharmacy/products';
import { matches, type Params, searchDoctors } from './find';
import { groups } from './groups';
import { noteSearch } from './history';

/** Whoever has asked for nothing yet is shown a few of each. */
const FEW = { limit: 10 };
const WHOLE = { limit: 1000 };

function search(params: Params, context: Context) {
  const { origin, caller } = context;
  const typed = params.searchString?.trim() ?? '';
  // A filter without text also counts as a request and widens all four lists from 10 to 1000,
  // though it narrows just the doctors.
  const extent = typed || params.filter?.length ? WHOLE : FEW;
  noteSearch(typed, context);
  const asked = { place: { longitude: 0, latitude: 0 }, origin, number: caller.number };
  return {
    users: paged(searchDoctors(params), extent, (doctor) => doctorSummary(doctor, origin)),
    institutions: paged(findInstitutions({}).filter(({ description }) => matches(typed, description)), extent, (one) => ({
      ...institutionRecord(one, origin),
      descriptions: one.description,
      assignedDoctorsCount: findDoctors({ institutionId: one._id }).length,
    })),
    specializations: paged(findSpecializations({}).filter(({ alias }) => matches(typed, alias)), extent, (one) => specializationRecord(one, origin)),
    products: paged(findProducts({ searchString: typed }), extent, (product) => ({ ...productRecord(product, asked), isActivated: true, type: 'medicine' })),
  };
}

export const globalSearch: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getGlobalSearchHistory: (_, { params }: { params: Params }, context) => ({ emr: search(params, context) }),
      // Here the caller sets the paging, unlike in the global search.
      getAffiliations: (_, { searchString, ...paging }: Paging & { searchString?: string }) =>
        paged(groups.filter(({ alias }) => matches(searchString ?? '', alias)), paging, ({ _id, alias }) => ({ _id, alias })),
    },
  },
  // Nothing to seed: the groups are constants, and the history is stored through the pharmacy's
  // searches.
  seed: () => ({}),
};
