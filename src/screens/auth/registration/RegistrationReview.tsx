/*
 * Shows the entered profile and the given consents for a final check, then hands over to `submit`
 * or `back`. It reads the store once per mount and draws from that copy, so a reset during
 * submission doesn't blank the page. Going back and coming forward again mounts it anew, as `Step`
 * is keyed by its position, and so picks up the edits.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { NextButton } from '../../../components/buttons/NextButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Icon } from '../../../components/Icon';
import { PageFoot } from '../../../components/layout/PageFoot';
import { TermsSentence } from '../../../components/TermsSentence';
import { Text } from '../../../components/Text';
import type { Busy } from '../../../components/useAction';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { formatDay } from '../../../utils/dates';
import { fullName, sexName } from '../../../utils/names';

/**
 * `busy` comes from the same action as `submit` and goes to the "Submit" button; "Go back and
 * edit" doesn't receive it.
 */
type Props = { back: () => void; submit: () => void; busy: Busy };

/** The last look at what was entered; "Submit" makes the account. */
export function RegistrationReview({ back, submit, busy }: Props) {
  // A copy: the store is empty as soon as the account exists, while this page still shows.
  const [{ profile, consent }] = useState(() => ({
    profile: { ...RegistrationStore.store.profile },
    consent: { ...RegistrationStore.store.consent },
  }));

  // Logs the wish to edit and then leaves. The back button above the step calls the same `back`
  // without this event.
  function onEdit() {
    logEventWithDefaultKey('review_profile_redo', 'redo Personal Information');
    back();
  }

  // The copy is one level deep: `birthdate` is still the same Date object as in the store, so it
  // must not be changed in place.
  const { firstName, middleName, lastName, nickName, birthdate, sex, email } = profile;
  // The keys serve as visible labels and as React keys, so each has to be unique. The order
  // written here is the order on the page.
  const rows = {
    'Full Name': fullName(firstName, middleName, lastName),
    Nickname: nickName,
    Birthday: formatDay(birthdate, 'MMM DD, YYYY'),
    Sex: sexName(sex),
    Email: email,
  };

  // The divider is drawn above a row, from index 1 on: five rows get four lines and none at the
  // card's top. A consent that wasn't given leaves out its whole line instead of showing as
  // refused. The buttons stand outside the ScrollView, so they stay in reach however long the
  // content is.
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <Text role="heading" font="Gilroy-Bold" size="2xl">
            Review your personal information
          </Text>
          <Text size="md" color={greys['gray.500']}>
            Please confirm if all details are valid and correct.
          </Text>
        </View>

        <Heading>Personal Information</Heading>
        <View style={styles.card}>
          {Object.entries(rows).map(([label, value], index) => (
            <View key={label} style={[styles.row, index > 0 && styles.divider]}>
              <Text color={greys['gray.500']} style={styles.label}>
                {label}
              </Text>
              <Text font="Gilroy-Bold" align="right" style={styles.value}>
                {value}
              </Text>
            </View>
          ))}
        </View>

        <Heading>Consent</Heading>
        {consent.offersAndDeals && (
          <Given>
            <Text style={{ flex: 1 }}>Send me special offers and deals from VeloraMD</Text>
          </Given>
        )}
        {consent.termsAndPolicy && (
          <Given>
            <TermsSentence />
          </Given>
        )}
      </ScrollView>
      <PageFoot line>
        <NextButton title="Submit" onPress={submit} busy={busy} />
        <TouchButton title="Go back and edit" onPress={onEdit} />
      </PageFoot>
    </View>
  );
}

/**
 * Level 2 places these headings under the page's own title for screen readers.
 */
const Heading = ({ children }: { children: string }) => (
  <Text role="heading" aria-level={2} font="Gilroy-Bold" size="md">
    {children}
  </Text>
);

/**
 * Takes any node, since the terms come as a component of their own and the offers as plain text.
 */
const Given = ({ children }: { children: ReactNode }) => (
  <View style={styles.given}>
    <Icon name="check" size={20} color={Colors.primary} />
    {children}
  </View>
);

/**
 * `label` keeps its full width and `value` gives way, so a long name or address wraps beside its
 * label instead of squeezing it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space(3), paddingHorizontal: space(6), paddingTop: space(2), paddingBottom: space(4) },
  head: { gap: space(2), paddingBottom: space(3) },
  card: { marginBottom: space(3), paddingHorizontal: space(4), borderWidth: 1, borderColor: Colors.lighterGray, borderRadius: 12 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space(4), paddingVertical: space(3.5) },
  divider: { borderTopWidth: 1, borderTopColor: Colors.lighterGray },
  label: { flexShrink: 0 },
  value: { flexShrink: 1 },
  given: { flexDirection: 'row', gap: space(3) },
});
