/*
 * Draws the row of buttons that stays in place while the header around it closes. Back goes
 * through the shared hook and search by route name, so the row needs no props.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';

/** The row on top of a page: back, search and the concierge. */
export function HeaderActions() {
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <View style={styles.row}>
      <HeaderButton label="Go back" onPress={goBack}>
        <Icon name="backArrow" size={space(7)} />
      </HeaderButton>
      <View style={styles.end}>
        <HeaderButton label="Search" onPress={() => navigation.navigate('Search')}>
          <Icon name="searchHifi" />
        </HeaderButton>
        <ConciergeButton size="7" />
      </View>
    </View>
  );
}

/**
 * The closed title is lifted into this row by fixed amounts: its line of 28 starts 10 below the
 * row's top and so ends 10 above the bottom of these 48. Another height here would put it off
 * centre.
 */
const styles = StyleSheet.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 15 },
  end: { flexDirection: 'row', alignItems: 'center', gap: space(5) },
});
