/*
 * Lets the user choose one enrolled dependent from a sheet, or type a mobile number, as the person
 * to share a plan with. useFamily supplies the people, FamilySheet lists them, and the choice
 * comes back through onSelect into person. That one value decides what stands at the top of the
 * form, a card or the button to select, and whether Continue can be pressed. The typed number is
 * held apart from it, so neither field changes the other.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { addBadge } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { Press } from '../../../components/buttons/Press';
import { TextField } from '../../../components/inputs/TextField';
import { FormScroll } from '../../../components/layout/FormScroll';
import { Heading } from '../../../components/layout/Heading';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { FamilySheet } from '../../../components/people/FamilySheet';
import { PersonCard } from '../../../components/people/PersonCard';
import { type Person, useFamily } from '../../../components/people/useFamily';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

const nothing = () => {};

/** With whom a plan could be shared. Nothing in the app opens it yet, and nothing is sent. */
export function SubscriptionShareIndependent() {
  // Null until FamilySheet has mounted, which is why open calls it with a question mark: a press
  // before then does nothing.
  const sheet = useRef<SheetHandle>(null);
  // The primary member is filtered out where people goes to the sheet, so only the others are
  // offered. The failure is handed to the sheet too, not shown on the page.
  const { people, failure } = useFamily();
  // Undefined until someone is chosen. A later choice replaces the earlier one; there is no way
  // back to none.
  const [person, setPerson] = useState<Person>();
  // Kept as text, since a number type would drop a leading zero. The field caps it at 11
  // characters.
  const [number, setNumber] = useState('');
  // Shared by the empty button and the chosen person's card, so a press on the card opens the
  // sheet again to change the choice.
  const open = () => sheet.current?.present();

  return (
    <BaseScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <ProfileHeader viewProfile={false} style={styles.header} />
        <FormScroll contentContainerStyle={styles.content}>
          <Heading title="Share with your dependents" size="xl" />
          <Text color={Colors.secondaryBlack}>Extend your subscription to your enrolled dependents or share it with your loved ones.</Text>
          {person ? (
            <PersonCard person={person} about={person.relationship ?? ''} onPress={open} />
          ) : (
            <Press feedback="dim" onPress={open} style={styles.add}>
              <Picture source={addBadge} width={32} height={32} />
              <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
                Select enrolled dependents
              </Text>
            </Press>
          )}
          <View style={styles.or}>
            <View style={styles.line} />
            <Text size="md" color={Colors.textDarkGray}>
              OR
            </Text>
            <View style={styles.line} />
          </View>
          <Text color={Colors.secondaryBlack}>Invite family / friends for them to receive your shared subscription!</Text>
          <TextField label="Mobile number" hideLabel placeholder="Enter mobile number" inputMode="numeric" maxLength={11} value={number} onChangeText={setNumber} />
        </FormScroll>
        <PageFoot>
          <ActionButtons
            actions={[
              { label: 'Skip', plain: true, onPress: nothing },
              { label: 'Continue', onPress: nothing, disabled: !person },
            ]}
          />
        </PageFoot>
      </KeyboardAvoidingWrapper>
      <FamilySheet ref={sheet} title="Select dependents" people={people.filter(({ isPrimary }) => !isPrimary)} failure={failure} onSelect={setPerson} />
    </BaseScreen>
  );
}

/**
 * The two lines beside OR each take flex 1, so they share what width the word leaves and keep it
 * centred.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(4), paddingHorizontal: space(5), paddingVertical: space(3) },
  add: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 56 },
  or: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  line: { flex: 1, height: 1, backgroundColor: Colors.lighterGray },
});
