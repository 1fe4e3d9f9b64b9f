/*
 * Lays out the large view of one saved ID that `CardInfo` and `SelectIdInfo` share. The picture,
 * the table of details and the note scroll, while the head above and the foot with `children` stay
 * in place. It holds no state and does nothing on its own: buttons and dialogs come from the
 * caller through `head` and `children`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import type { SavedId } from '../../graphql/SavedIdQueries';
import { formatDay, storedDay } from '../../utils/dates';
import { BaseScreen } from '../BaseScreen';
import { DetailRows } from '../layout/DetailRows';
import { PageFoot } from '../layout/PageFoot';
import { Picture } from '../Picture';
import { idTypeToName } from './idTypes';

type Props = {
  card: SavedId;
  /**
   * Comes as finished text because the callers decide differently who counts as "You": one goes by
   * the card's `userId`, the other by the tab the card was found under.
   */
  owner: string;
  /** What the lines of the type and the owner are called here. */
  labels?: { type: string; owner: string };
  /**
   * Colours the value of the status line; neither caller here sets it, so it is then undefined.
   */
  statusColor?: string;
  head: ReactNode;
  /** Under the lines. */
  note: ReactNode;
  /** The way on. */
  children: ReactNode;
};

/** A saved ID, large, with all that is known of it. */
export function IdPage({ card, owner, labels = { type: 'ID Type', owner: 'ID Owner' }, statusColor, head, note, children }: Props) {
  // Missing values become empty strings, so the table keeps its six lines whatever the card lacks.
  // A type that `idTypes` doesn't list also leaves its line blank, because `idTypeToName` finds no
  // title for it.
  return (
    <BaseScreen enableInactivity>
      <View style={styles.head}>{head}</View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Picture source={card.signedUrl} width="100%" height={200} label={card.description ?? ''} style={styles.picture} />
        <DetailRows
          isTable
          title="ID Information"
          rows={[
            { label: 'ID Title', value: card.description ?? '' },
            { label: 'ID Number', value: card.number ?? '' },
            { label: labels.type, value: idTypeToName(card.name) ?? '' },
            { label: labels.owner, value: owner },
            { label: 'ID Expiration Date', value: formatDay(storedDay(card.dateExpiration), 'MMM D, YYYY') },
            { label: 'Status', value: card.status ?? '', color: statusColor },
          ]}
        />
        {note}
      </ScrollView>
      <PageFoot line>{children}</PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: space(5) },
  content: { gap: space(5), paddingHorizontal: space(5), paddingVertical: space(3) },
  picture: { borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
});
