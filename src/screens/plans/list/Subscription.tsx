/*
 * Frames the list of plans with a header and two lines of text. The texts can be set by whoever
 * opens the screen; the plans are loaded by PlanList.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { PlanList } from './PlanList';

/** The plans, under a heading that says why one should look at them. */
export function Subscription() {
  // The route may be opened without params, hence the empty object. The texts below fall back with
  // `||`, so an empty title or subtitle gives the standard one as well.
  const { title, subtitle } = useParams('Subscriptions') ?? {};
  return (
    <BaseScreen backgroundColor={Colors.white} enableInactivity>
      <ProfileHeader viewProfile={false} style={styles.header} />
      <View style={styles.texts}>
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          {title || "Healthcare shouldn't break the bank"}
        </Text>
        <Text color={greys['gray.500']}>
          {subtitle || 'Subscribe to our bundled plans to get the best deals and freebies on our products and services.'}
        </Text>
      </View>
      <View style={styles.list}>
        <PlanList />
      </View>
    </BaseScreen>
  );
}

/**
 * `list` takes the height that the header and the texts leave, which bounds the scroller in
 * PlanList. That one adds a space(1) of its own at the sides.
 */
const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: space(4) },
  header: { paddingHorizontal: space(5) },
  texts: { gap: space(1), paddingHorizontal: space(5), paddingTop: space(2) },
});
