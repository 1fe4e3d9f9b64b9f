/*
 * Renders the form for an address that already has a place: name, details and notes to the driver,
 * with the place shown as a row that leads back to the map. The texts and the place belong to the
 * parent; only the state of the checks and of the delete dialog lives here. Typing goes up through
 * `onChange` and comes back as `values`. Saving goes up through `onSave` once the required texts
 * are there, whereas deleting is handled by `RemoveAddressModal`.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { BackButton } from '../../../components/buttons/BackButton';
import { NextButton } from '../../../components/buttons/NextButton';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import type { Busy } from '../../../components/useAction';
import { plainText } from '../../../utils/plainText';
import { LocationItem } from '../parts/LocationItem';
import { Input } from './Input';
import { RemoveAddressModal } from './RemoveAddressModal';
import type { FormValues } from './underWay';
import type { Pinned } from './usePin';

type Props = {
  /**
   * Kept by the parent, so what was typed survives when the form gives way to the map and is
   * mounted again.
   */
  values: FormValues;
  /**
   * Gets only the changed field, such as `{ name: 'School' }`; the parent must merge it into the
   * rest.
   */
  onChange: (changed: Partial<FormValues>) => void;
  /** Home and work keep their names. */
  fixedKind?: 'home' | 'work';
  place: Pinned['place'];
  onPlacePress: () => void;
  /**
   * Called only when name and details both have text left after `plainText`.
   */
  onSave: () => void;
  /**
   * Anything other than `false` counts as busy: it disables and fades the delete button.
   */
  busy: Busy;
  /** The entry that can be deleted. */
  deletable?: string;
};

/** What a rider must know besides the place on the map. */
export function AddressForm({ values, onChange, fixedKind, place, onPlacePress, onSave, busy, deletable }: Props) {
  const navigation = useNavigation();
  // Keeps an untouched form free of error colours. Once set it stays set while the form is
  // mounted, so a label turns back to normal as soon as its field is filled in.
  const [tried, setTried] = useState(false);
  const [deleting, setDeleting] = useState(false);
  const { name, addressDetails, driverNotes } = values;
  // Checked on the result of `plainText`, which is also what gets sent, so a text that comes out
  // empty there counts as missing. Notes to the driver may stay empty.
  const lacksName = !plainText(name);
  const lacksDetails = !plainText(addressDetails);

  function onSubmit() {
    setTried(true);
    if (!lacksName && !lacksDetails) onSave();
  }

  // The wrapper's own scrolling is off because `FormScroll` scrolls the fields, while the header
  // and the foot with its buttons stay outside it. The delete button and its dialog both depend on
  // `deletable`, so the dialog never mounts without an id.
  return (
    <KeyboardAvoidingWrapper scrollable={false}>
      <View style={styles.header}>
        <BackButton icon="arrowBack" size="lg" onPress={navigation.goBack} />
        <Text role="heading" font="Gilroy-Bold" size="xl">
          Add new address
        </Text>
      </View>
      <FormScroll contentContainerStyle={styles.form}>
        <Input
          label="Name"
          errorLabel={tried && lacksName}
          placeholder="e.g. My house, Appartment, School"
          maxLength={40}
          note={fixedKind ? undefined : 'Add a label to this address for easy reference'}
          icon={fixedKind && (fixedKind === 'home' ? 'house' : 'work')}
          isEditable={!fixedKind}
          value={name}
          onChangeText={(text) => onChange({ name: text })}
        />
        <View style={styles.address}>
          <Text font="Gilroy-Bold" size="lg">
            Address
          </Text>
          <LocationItem
            type="mapLocation"
            iconSize="2xl"
            locationDetails={place}
            onPress={onPlacePress}
            right={<Icon name="chevronRight" size={20} color={Colors.secondaryBlack} />}
            style={styles.place}
          />
        </View>
        <Input
          label="Address details"
          errorLabel={tried && lacksDetails}
          placeholder="e.g Floor, unit number"
          maxLength={250}
          note="Enter your address details for deliveries"
          value={addressDetails}
          onChangeText={(text) => onChange({ addressDetails: text })}
        />
        <Input
          label="Notes to driver"
          placeholder="e.g Meet me at the lobby"
          note="Put delivery instruction or direction here"
          value={driverNotes}
          onChangeText={(text) => onChange({ driverNotes: text })}
        />
      </FormScroll>
      <PageFoot line>
        <NextButton title="Save address" whileBusy="Saving..." onPress={onSubmit} busy={busy} />
        {deletable && (
          <Press feedback="dim" disabled={busy !== false} onPress={() => setDeleting(true)} style={[styles.delete, busy !== false && styles.faded]}>
            <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
              Delete Address
            </Text>
          </Press>
        )}
      </PageFoot>
      {deletable && <RemoveAddressModal id={deletable} modalShow={deleting} onCancelPress={() => setDeleting(false)} />}
    </KeyboardAvoidingWrapper>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingHorizontal: space(4), paddingVertical: space(1) },
  form: { gap: space(5), paddingHorizontal: space(6), paddingVertical: space(4) },
  address: { gap: space(2) },
  place: { paddingHorizontal: space(3), borderWidth: 1, borderRadius: radii.card, borderColor: Colors.lighterGray, backgroundColor: Colors.lightGrayer },
  delete: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.4 },
});
