/*
 * Draws a row of tabs that scrolls sideways over a grey line, with the active one underlined in
 * black. It keeps no state: the parent says which tab is active and hears of taps.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Press } from '../../../components/buttons/Press';
import { Text } from '../../../components/Text';
import { ANCHOR_TAB_HEIGHT, ANCHOR_TAB_MARGIN_TOP } from '../header/collapse';

/**
 * A tab's name is its key, its label and the value handed to onPress, so names must be unique
 * within the list.
 */
type Props<Tab extends string> = { tabs: Tab[]; active: Tab; onPress: (tab: Tab) => void };

/** Names of a page's parts; a tap scrolls there. */
export function AnchorTabs<Tab extends string>({ tabs, active, onPress }: Props<Tab>) {
  return (
    <View style={styles.row}>
      <View style={styles.rule} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} role="tablist" contentContainerStyle={styles.tabs}>
        {tabs.map((tab) => (
          <Press
            key={tab}
            role="tab"
            aria-selected={tab === active}
            onPress={() => onPress(tab)}
            feedback="dim"
            style={[styles.tab, tab === active && styles.active]}
          >
            <Text font="Gilroy-Bold" size="md">
              {tab}
            </Text>
          </Press>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Shared by the grey line and the tabs' bottom border, so that the black border covers the line
 * exactly. Every tab has the border and only its colour changes, which keeps the names from moving
 * when another tab becomes active.
 */
const RULE = 4;

const styles = StyleSheet.create({
  // White, because it rises over the description.
  row: { height: ANCHOR_TAB_HEIGHT, marginTop: ANCHOR_TAB_MARGIN_TOP, backgroundColor: Colors.white },
  rule: { position: 'absolute', left: 0, right: 0, bottom: 0, height: RULE, backgroundColor: Colors.lightGrayer },
  tabs: { paddingHorizontal: 15 },
  // Without the corners of other signs, which would bend its line.
  tab: { height: ANCHOR_TAB_HEIGHT, paddingTop: 8, marginRight: 20, borderRadius: 0, borderBottomWidth: RULE, borderBottomColor: Colors.lightGrayer },
  active: { borderBottomColor: Colors.black },
});
