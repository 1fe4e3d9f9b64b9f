/*
 * Shows what CheckoutStore holds on the order's prescriptions: a warning while one is still
 * needed, a row for each one attached, a placeholder while uploads run, and a button for more. It
 * keeps no state of its own. Presses write to the store, directly or through remove and
 * stopUploads, and the snapshot redraws the section. The button logs the press and raises a flag
 * in the store; UploadPrescriptionModal reads the same flag to show its sheet.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { attachmentClip } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Section } from '../../../components/checkout/Section';
import { Icon } from '../../../components/Icon';
import { AppItem } from '../../../components/lists/AppItem';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { lineSlop } from '../../../utils/hitSlop';
import { remove, stopUploads } from './attach';

/** The prescriptions that go with the order. */
export function Prescriptions() {
  const navigation = useNavigation();
  // A read-only view that redraws when the fields taken here change, so writes go through the
  // store's setters. attach clears isPrescriptionRequired on success; remove sets it again when
  // the last row goes and an order line has the medicine type RX.
  const { prescriptions, isPrescriptionRequired, prescriptionsLoading } = useSnapshot(CheckoutStore.store);

  function add() {
    logEventWithDefaultKey('Checkout_upload_prescription', 'clicked on upload prescription button');
    CheckoutStore.setShowUploadPrescriptionModal(true);
  }

  // A row marked isPrescription can be viewed but not removed, and has no View link unless both
  // prescriptionId and userId are set. The other rows are taken back through remove, which drops
  // the matching document too. One placeholder stands for all running uploads, and its cross
  // aborts them together: with two batches under way, both end.
  return (
    <Section title="Prescriptions" titleSize="xl">
      {isPrescriptionRequired && (
        <View style={styles.row}>
          <Icon name="errorExclamation" size={20} color={Colors.textWarning} />
          <Text font="Gilroy-SemiBold" size="md" color={Colors.textWarning} style={styles.text}>
            You are required to upload a prescription
          </Text>
        </View>
      )}
      {prescriptions.map(({ id, title, subTitle, imageUrl, localImage, isPrescription, prescriptionId, userId }) => (
        <Animated.View key={id} entering={FadeIn} exiting={FadeOut}>
          <AppItem
            title={title}
            titleNumberOfLines={2}
            titleStyle={styles.title}
            subTitle={subTitle}
            subTitleNumberOfLines={0}
            imageUrl={imageUrl}
            localImage={localImage}
            style={styles.prescription}
            {...(isPrescription
              ? {
                  // Those that came with the cart's lines stay with them.
                  rightComponent: prescriptionId && userId && (
                    <Press
                      aria-label={`View ${title}`}
                      hitSlop={lineSlop}
                      onPress={() => navigation.navigate('Prescription', { encounterId: prescriptionId, userId, title, isFromCheckout: true })}
                    >
                      <Text font="Gilroy-Bold" color={Colors.textBlue}>
                        View
                      </Text>
                    </Press>
                  ),
                }
              : { icon: true, iconColor: Colors.danger, onPress: () => remove(id) })}
          />
        </Animated.View>
      ))}
      {prescriptionsLoading && (
        <View style={styles.row}>
          <View style={styles.text}>
            <Shimmer height={40} />
          </View>
          <Press aria-label="Stop the upload" feedback="dim" onPress={stopUploads} style={styles.stop}>
            <Icon name="cross" size={24} color={Colors.danger} />
          </Press>
        </View>
      )}
      <Press onPress={add} style={styles.add}>
        <Picture source={attachmentClip} width={25} height={25} />
        <Text font="Gilroy-Bold" size="md">
          Add prescription
        </Text>
      </Press>
    </Section>
  );
}

/**
 * The radius of add is half its least height, 24 of 48, which rounds the ends fully. text takes
 * the width left over, so the stop button keeps its 44 by 44 touch area.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  text: { flex: 1 },
  title: { fontSize: 18 },
  prescription: { paddingHorizontal: 0 },
  stop: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  add: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(2), minHeight: 48, borderRadius: 24, backgroundColor: Colors.bgGray },
});
