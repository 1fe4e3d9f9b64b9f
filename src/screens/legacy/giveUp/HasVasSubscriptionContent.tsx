/*
 * Fills a bottom sheet with a warning about a running subscription and two choices. It keeps no
 * state and calls no service: each press goes to a callback, and the caller decides what follows.
 */
import { StyleSheet, View } from 'react-native';

import { userWarning } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { PageFoot } from '../../../components/layout/PageFoot';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/**
 * Dismissing is not a choice: `FailedUserLegacyAccount` then just closes the sheet and gives
 * nothing up. Continuing gives up the earlier account with the subscription untouched, and
 * cancelling only leads to a further question, so nothing has ended yet when
 * `onCancelSubscription` runs.
 */
type Props = { onDismiss: () => void; onContinueSubscription: () => void; onCancelSubscription: () => void };

/** The telecom operator bills a subscription of the earlier app: it can go on, or end first. */
export function HasVasSubscriptionContent({ onDismiss, onContinueSubscription, onCancelSubscription }: Props) {
  // The cross comes after the scroll view because later siblings are drawn over earlier ones.
  return (
    <View style={styles.sheet}>
      {/* On a small phone the words scroll, and both choices stay in sight. */}
      <SheetScrollView contentContainerStyle={styles.words}>
        <Picture source={userWarning} width={80} height={80} label="has vas subscription" style={styles.picture} />
        <Text role="heading" font="Gilroy-Bold" size="xl" align="center">
          Active subscription via Orbina
        </Text>
        <Text size="md" align="center">
          The mobile number you are registering has an active subscription billed through your Orbina statement.
        </Text>
        <Text size="md" align="center">
          You may choose to continue enjoying its benefits in your new VLR account, or you can opt to terminate this subscription.
        </Text>
      </SheetScrollView>
      <CloseCross onPress={onDismiss} inCorner />
      <PageFoot>
        <ActionButtons
          actions={[
            { label: 'Continue this subscription', onPress: onContinueSubscription },
            { label: 'Cancel this subscription', plain: true, onPress: onCancelSubscription },
          ]}
        />
      </PageFoot>
    </View>
  );
}

/**
 * `sheet` takes the height that its parent gives it. The picture centres itself because `words`
 * sets no alignment, and a picture of fixed width would otherwise sit at the starting edge.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  words: { gap: space(3), paddingHorizontal: space(6) },
  picture: { alignSelf: 'center' },
});
