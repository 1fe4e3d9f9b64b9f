import { Colors } from '../../assets/colors';

/** The kinds of ID cards that people keep in the app. */
export const idTypes = [
  { value: 'pwd_id', title: 'PWD' },
  { value: 'sc_id', title: 'Senior Citizen' },
  { value: 'health_id', title: 'Health ID' },
  { value: 'company_id', title: 'Corporate ID' },
] as const;

export type IdType = (typeof idTypes)[number]['value'];

/** A pill over a list of saved IDs: those of one type, or all. */
export type IdChip = { value: IdType | 'all'; title: string };

export const allIds: IdChip = { value: 'all', title: 'All' };

export const idTypeToName = (type: string | null | undefined) => idTypes.find(({ value }) => value === type)?.title;

export const idStatusColor = (status: string | null | undefined) => (status === 'pending' ? Colors.textWarning : status === 'rejected' ? Colors.danger : Colors.green);
