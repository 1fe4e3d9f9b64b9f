/*
 * Gives back a function that opens the booking's specialization, or the list of them all when the
 * booking names none. The specializations are asked for on render, ahead of the press.
 */
import { useNavigation } from '@react-navigation/native';

import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { GET_SPECIALIZATIONS } from '../../../graphql/SpecializationQueries';
import { useWholeList } from '../../../services/live/useWholeList';

/** Leads to the doctors of the same specialization. */
export function useFindAnotherDoctor({ specialization }: Pick<ConsultationEvent, 'specialization'>): () => void {
  const navigation = useNavigation();
  const { docs } = useWholeList(GET_SPECIALIZATIONS, { variables: {}, page: ({ getSpecializations }) => getSpecializations, first: 1 });
  return () => {
    if (!specialization) return navigation.navigate('Specializations');
    const { _id, name, alias } = specialization;
    const known = docs?.find((one) => one._id.includes(_id));
    // Stands in while the list hasn't come or has no match: id, name and alias are known from the
    // booking, the rest is left empty.
    const bare = { _id, name, alias, assets: null, descriptions: null, isArchived: false, users: null, pictureUrl: null };
    navigation.navigate('Specialization', { item: known ?? bare, onDemand: false });
  };
}
