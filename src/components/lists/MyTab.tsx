/*
 * Shows a strip of equally wide tabs and, under it, the body of the selected one. A press stores
 * the tab's index, which both marks the tab and picks the body that goes to `draw`.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { draw, type Piece } from '../piece';
import { Text } from '../Text';

/**
 * `tabName` is also the React key of its tab, so the names in one strip must differ.
 */
type Tab = { tabName: string; tabBody: Piece };

/** A few tabs over one body. A body that is left forgets its state. */
export function MyTab({ content, active = 0 }: { content: readonly Tab[]; active?: number }) {
  // `active` gives just the first selection; a later change of the prop moves nothing.
  const [selected, setSelected] = useState(active);
  // Four tabs get 100 / 4 - 2 = 23% each, and `space-between` turns what is left into gaps. The
  // Fragment's key changes with the index, so React unmounts the old body instead of reusing it,
  // even when both are the same component.
  return (
    <>
      <View role="tablist" style={styles.strip}>
        {content.map(({ tabName }, index) => (
          <Press
            key={tabName}
            role="tab"
            aria-selected={index === selected}
            onPress={() => setSelected(index)}
            style={[styles.tab, { width: `${100 / content.length - 2}%` }, index === selected && styles.selected]}
          >
            <Text font="Gilroy-SemiBold" color={index === selected ? Colors.black : Colors.iconDarkerGray} numberOfLines={1} adjustsFontSizeToFit>
              {tabName}
            </Text>
          </Press>
        ))}
      </View>
      <Fragment key={selected}>{draw(content[selected]?.tabBody)}</Fragment>
    </>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
    padding: space(1),
    borderRadius: radii.card,
    backgroundColor: Colors.disabledPrimary,
  },
  tab: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space(2), borderRadius: 9 },
  selected: { backgroundColor: Colors.white, boxShadow: '0 2px 8px rgba(55, 124, 227, 0.25)' },
});
