/*
 * Shows the page for a declined request: a red cross, who declined, the reason given, and a refund
 * note where money was paid. It keeps no state and asks nothing itself. Everything comes from the
 * props that DoctorResponse fills in, and the one way on is the button, which calls back to that
 * parent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { Icon } from '../../../components/Icon';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import { RefundNote } from './RefundNote';

/**
 * Both strings may be empty. An empty name turns the heading into "Your doctor has declined your
 * request", without the "MD".
 */
type Props = { name: string; reason: string; /** It was paid with money. */ isRefunded: boolean; onFindAnother: () => void };

/** The specialist has declined. */
export const DoctorRejectedResponse = ({ name, reason, isRefunded, onFindAnother }: Props) => (
  <>
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.circle}>
        <Icon name="close" size={64} color={Colors.white} />
      </View>
      <Text role="heading" font="Gilroy-Bold" size={26} align="center">
        {name ? `${name}, MD has` : 'Your doctor has'}
        <Text font="Gilroy-Bold" size={26} color={Colors.red}>
          {' declined your request'}
        </Text>
      </Text>
      <View style={styles.reason}>
        <Text font="Gilroy-Bold">Reason:</Text>
        <Text color={Colors.secondaryBlack}>{reason}</Text>
      </View>
      {isRefunded && <RefundNote />}
    </ScrollView>
    <PageFoot>
      <NextButton title="Find another Doctor" onPress={onFindAnother} />
    </PageFoot>
  </>
);

/**
 * A radius of 60 is half of 120 and makes the circle round. The content grows to the full height,
 * so a short reason sits in the middle while a long one scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(6), padding: space(6) },
  circle: { width: 120, height: 120, borderRadius: 60, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.red },
  reason: { alignSelf: 'stretch', gap: space(1) },
});
