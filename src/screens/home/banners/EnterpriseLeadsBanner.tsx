/*
 * Shows a card that invites companies to inquire and opens the inquiry page outside the app. It
 * takes no props and is memoized, so a redraw of Home passes it by.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { vlrBag } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { FixedPill } from '../../../components/buttons/FixedPill';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { outside } from '../../../platform/outside';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { address } from '../../../services/settings';

/** For companies that want the app for their people. */
export const EnterpriseLeadsBanner = memo(function EnterpriseLeadsBanner() {
  // Neither promise is awaited, so the page opens without waiting for the log entry. The address
  // is looked up at the tap, not when the card is drawn.
  function open() {
    void logEventWithUserDetails('home_banner_enterprise_leads', 'Enterprise leads banner in home screen tapped');
    void outside.open(address('ENTERPRISE_INQUIRY_URL'));
  }
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          Want VeloraMD for your Enterprise?
        </Text>
        <Text>Give access to the best health services for your employees or members.</Text>
        <FixedPill label="Inquire Now!" onPress={open} style={styles.button} textStyle={{ color: Colors.black }} />
      </View>
      <Picture source={vlrBag} width={100} height={120} />
    </View>
  );
});

/**
 * texts takes the width that the picture and the gap leave over. alignSelf keeps the button as
 * wide as its label, where the column would otherwise stretch it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space(3), marginHorizontal: space(4), padding: space(5), borderRadius: radii.card, backgroundColor: Colors.orange },
  texts: { flex: 1, gap: space(2) },
  button: { alignSelf: 'flex-start', marginTop: space(1), paddingHorizontal: space(6), backgroundColor: Colors.white },
});
