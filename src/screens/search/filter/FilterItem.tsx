/*
 * Draws one row of the filter: title and details at the start, the caller's `button` at the end,
 * and below them a tag for each offered item that is selected. It keeps no state: a press on the
 * row goes to `onPress`, and a press on a tag hands its id to `onPressDeleteSelected`. The tags
 * change only when the caller passes a new `selectedData`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { IconOpenDetails, tagRemove } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { CheckListItem } from './usePickList';

type Props = {
  title: string;
  details?: string;
  /** The row's end. */
  button: ReactNode;
  /**
   * Left out where the row's end is itself the control, such as a switch. The row is then a plain
   * View and takes no presses.
   */
  onPress?: () => void;
  /** Of a pick list: what it offers, and which of it is selected. */
  checkListData?: readonly CheckListItem[];
  selectedData?: readonly string[];
  onPressDeleteSelected?: (id: string) => void;
};

/** One row of the filter, with what is selected below it. */
export function FilterItem({ title, details, button, onPress, checkListData = [], selectedData = [], onPressDeleteSelected }: Props) {
  const row = (
    <>
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="md">
          {title}
        </Text>
        {details && (
          <Text size="xs" color={Colors.secondaryBlack}>
            {details}
          </Text>
        )}
      </View>
      {button}
    </>
  );
  // Tags follow the order of `checkListData`, not the order of selection, and an id that
  // `checkListData` lacks gets no tag.
  return (
    <View>
      {onPress ? (
        <Press onPress={onPress} feedback="light" style={styles.row}>
          {row}
        </Press>
      ) : (
        <View style={styles.row}>{row}</View>
      )}
      {checkListData
        .filter(({ id }) => selectedData.includes(id))
        .map((item) => (
          <Tag key={item.id} item={item} onPressDelete={(id) => onPressDeleteSelected?.(id)} />
        ))}
    </View>
  );
}

/**
 * The label names the item because the picture alone would tell a screen reader nothing, and
 * `hitSlop` widens the small target by 9 on every side.
 */
function Tag({ item: { id, value }, onPressDelete }: { item: CheckListItem; onPressDelete: (id: string) => void }) {
  return (
    <Press aria-label={`Remove ${value}`} onPress={() => onPressDelete(id)} hitSlop={9} style={styles.tag}>
      <Text font="Gilroy-Bold" size="xs" color={Colors.white} style={styles.value}>
        {value}
      </Text>
      <Picture source={tagRemove} width={9} height={9} />
    </Press>
  );
}

/**
 * A picture only: the press belongs to the row around it.
 */
export const ArrowButton = () => <Picture source={IconOpenDetails} width={16} height={16} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 44 },
  texts: { flex: 1 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space(2),
    marginTop: 10,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 100,
    backgroundColor: Colors.bgBlue,
  },
  value: { flexShrink: 1 },
});
