/*
 * Warns what deleting an account takes with it and checks the subscription before anything else
 * happens. Pressing delete runs the check from usePlanCheck, which is handed the setter for the
 * question and can thereby open one of the two dialogs held here. The free dialog gets the plan
 * and the deleteType flag, while the lock-in warning leads on to paying the fee. This page itself
 * deletes nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Text } from '../../../components/Text';
import { LockInWarning } from '../leaving/LockInWarning';
import { WithoutTerminationFeeModal } from '../leaving/WithoutTerminationFeeModal';
import { usePlanCheck } from './usePlanCheck';

/** Says what goes with an account. A plan ends first, by the same steps as any other. */
export function DeleteUserAccount() {
  const navigation = useNavigation();
  // A single value for both dialogs keeps them from being open together; undefined closes
  // whichever is open.
  const [asking, setAsking] = useState<'free' | 'locked'>();
  // The hook supplies the plan for the free dialog and the way to pay the fee, so the page needs
  // no knowledge of how either is found. busy shows on the delete button while the check is under
  // way.
  const { plan, check, payFee, busy } = usePlanCheck(setAsking);
  const close = () => setAsking(undefined);
  // Shared by the page's cancel button and the warning's, so both ways of keeping the account end
  // on the profile details.
  const keep = () => navigation.navigate('ProfileDetails');

  return (
    <BaseScreen>
      <ProfileHeader viewProfile={false} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" font="Gilroy-Bold" size="2xl" color={Colors.red}>
          Are you sure you want to delete your account?
        </Text>
        <Text color={Colors.secondaryBlack}>
          By deleting your account, any personal details, medical records, diagnostic information, e-prescriptions, dependents, addresses, IDs,
          vouchers, and documents connected to your account will also be removed from our system. Should you wish to use VeloraMD&apos;s services
          again, you will need to register a new account.
        </Text>
        <Text role="heading" font="Gilroy-Bold" size="lg" style={styles.part}>
          VeloraMD Subscription
        </Text>
        <Text color={Colors.secondaryBlack}>
          If you proceed, all inclusions from you subscription will be revoked and you may be charged with a corresponding pre-termination fee.
        </Text>
      </ScrollView>
      <PageFoot line>
        <ActionButtons
          actions={[
            { label: 'Delete account', color: Colors.red, onPress: check, loading: busy },
            { label: 'Cancel', color: Colors.red, plain: true, onPress: keep },
          ]}
        />
      </PageFoot>
      <WithoutTerminationFeeModal show={asking === 'free'} setShow={close} currentPlan={plan} deleteType />
      <LockInWarning
        open={asking === 'locked'}
        title="You are still within your subscription's lock-in period"
        text="If you proceed, all inclusions from your subscription will be revoked and you will be charged with a corresponding pre-termination fee."
        onClose={close}
        onCancel={() => {
          // Cancelling goes further than closing: onClose only hides the warning and stays on this
          // page, while this also leaves it. The question is cleared first, so that it isn't left
          // open behind the page that follows.
          close();
          keep();
        }}
        onProceed={() => {
          // Clears the question before the fee is dealt with, for the same reason. Nothing is paid
          // by this press unless payFee does so itself.
          close();
          payFee();
        }}
      />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(3), paddingHorizontal: space(6), paddingVertical: space(4) },
  part: { marginTop: space(3) },
});
