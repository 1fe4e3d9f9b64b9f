import { useNavigation } from '@react-navigation/native';

import type { SavedId } from '../../graphql/SavedIdQueries';
import { CardInfo } from './CardInfo';
import { IdRow } from './IdRow';

/** A saved ID of a list that is there to look after them. */
export function Card({ item, named }: { item: SavedId; named?: boolean }) {
  const navigation = useNavigation();
  return <IdRow card={item} named={named} onPress={() => navigation.navigate('Modal', { content: <CardInfo document={item} /> })} />;
}
