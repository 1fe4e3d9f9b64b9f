/*
 * Asks for reasons and then starts the deletion. The ticked reasons and the free text are held in
 * local state and serve to decide whether the submit button can be pressed; useDeletion is called
 * without them. Its run function does the work behind the button, and busy shows on the button
 * meanwhile.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ActionButtons } from '../../../components/buttons/ActionButtons';
import { TextField } from '../../../components/inputs/TextField';
import { FormScroll } from '../../../components/layout/FormScroll';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Text } from '../../../components/Text';
import { capitalizeFirstLetter } from '../../../utils/CommonUtils';
import { ButtonRadio } from './ButtonRadio';
import { useDeletion } from './useDeletion';

/**
 * These texts are label, list key and stored value all at once, so each has to be unique.
 */
const reasons = [
  'Duplicate account.',
  'Do not find it useful.',
  'This is temporary, I will be back.',
  'I found something better.',
] as const;
/**
 * Kept apart from the list because ticking it opens the text field and brings a condition of its
 * own. It is added at the end when the answers are drawn.
 */
const OTHER = 'other reasons.';
/**
 * Used for the field's limit and for the counter below it, so the two agree.
 */
const LONGEST = 250;

/** The last step before an account is deleted. What is chosen here stays on the phone. */
export function WhyDoyouWantoDeleteAccount() {
  const navigation = useNavigation();
  // Holds the reasons in the order they were ticked; only whether one is included matters.
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [text, setText] = useState('');
  const { run, busy } = useDeletion();

  // Builds a new array each time, as React compares state by reference and would not notice a
  // change made in place. With A and B ticked, pressing A leaves [B], and pressing C gives [A, B,
  // C].
  const toggle = (reason: string) => setChosen(chosen.includes(reason) ? chosen.filter((one) => one !== reason) : [...chosen, reason]);
  const isOther = chosen.includes(OTHER);
  // One listed reason is enough, even if the other one is ticked with an empty field. With only
  // the other one ticked, the text must hold more than spaces: "  " keeps the button disabled,
  // "Moving" enables it. Text typed earlier stays in state when that answer is unticked, but then
  // no longer counts.
  const isReady = chosen.some((reason) => reason !== OTHER) || (isOther && text.trim() !== '');

  return (
    <BaseScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <ProfileHeader viewProfile={false} style={styles.header} />
        <FormScroll contentContainerStyle={styles.content}>
          <Text role="heading" font="Gilroy-Bold" size="2xl" style={styles.title}>
            Why do you want to delete your account.
          </Text>
          {[...reasons, OTHER].map((reason) => (
            <ButtonRadio key={reason} title={reason} active={chosen.includes(reason)} onPress={() => toggle(reason)} />
          ))}
          {isOther && (
            <>
              <TextField
                label="State reason"
                hideLabel
                placeholder="State reason"
                multiline
                numberOfLines={3}
                maxLength={LONGEST}
                value={text}
                autoCapitalize="words"
                format={capitalizeFirstLetter}
                onChangeText={setText}
              />
              <Text size="xs" color={Colors.secondaryBlack} align="right">
                {text.length}/{LONGEST}
              </Text>
            </>
          )}
        </FormScroll>
        <PageFoot line>
          <ActionButtons
            actions={[
              { label: 'Submit and Delete', color: Colors.red, onPress: run, disabled: !isReady, loading: busy },
              { label: 'Cancel', color: Colors.red, plain: true, onPress: () => navigation.navigate('ProfileDetails') },
            ]}
          />
        </PageFoot>
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}

/**
 * The title has a vertical margin of its own because the content sets no gap, leaving the spacing
 * between answers to the padding of each row.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { paddingHorizontal: space(6), paddingBottom: space(4) },
  title: { marginVertical: space(2) },
});
