/*
 * Shows whole-page layouts as framed samples within the gallery: a question with one field, and
 * result pages with and without details. Their buttons do nothing, so the samples never lead away;
 * typing a name and pressing the help link are what has an effect. The array at the end hands them
 * to the gallery.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { LinkResultFailedLogo, mpinUpdated } from '../../assets/images/images';
import { radii, space } from '../../assets/tokens';
import { Press } from '../../components/buttons/Press';
import { TextField } from '../../components/inputs/TextField';
import { DetailRows } from '../../components/layout/DetailRows';
import { Question } from '../../components/layout/Question';
import { ResultPage } from '../../components/layout/ResultPage';
import { showToast } from '../../components/overlays/toast';
import { Text } from '../../components/Text';
import { lineSlop } from '../../utils/hitSlop';
import type { KitSection } from './kitParts';

const nothing = () => {};

/**
 * Goes into the `right` slot of the first result page, to show that the slot takes any element.
 * lineSlop widens the area that reacts to a press beyond the line of text.
 */
function GetHelp() {
  return (
    <Press onPress={() => showToast('Get Help')} hitSlop={lineSlop}>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        Get Help
      </Text>
    </Press>
  );
}

function Results() {
  // The frames have fixed heights because the gallery's scrolling content gives a page no height
  // to fill. The first page uses the optional parts, such as a notice, a help link and rows as
  // children; the second leaves them out, so both extremes can be compared.
  return (
    <View style={styles.pages}>
      <View style={[styles.page, { height: 640 }]}>
        <ResultPage
          right={<GetHelp />}
          picture={LinkResultFailedLogo}
          pictureSize={68}
          title="Payment failed"
          text="Were not able to process your payment. Please try again."
          notice="No payment was deducted on your account."
          buttons={[
            { label: 'Try Again', onPress: nothing },
            { label: 'Back to Home Page', onPress: nothing, plain: true },
          ]}
        >
          <DetailRows
            title="Order Details"
            rows={[
              { label: 'Transaction No.', value: 'VLR-2026-000418', color: Colors.primary },
              { label: 'Transaction date', value: 'Thursday, December 17, 2026 6:48 PM' },
              { label: 'Amount to paid', note: '(incl. VAT)', isTotal: true, value: '₱149.50' },
            ]}
          />
        </ResultPage>
      </View>
      <View style={[styles.page, { height: 480 }]}>
        <ResultPage
          picture={mpinUpdated}
          title="MPIN Updated"
          text="Please remember your MPIN and do not share it with anyone."
          buttons={[{ label: 'Login using your new MPIN', onPress: nothing }]}
        />
      </View>
    </View>
  );
}

function AQuestion() {
  // Kept here because the button depends on it: '' disables Continue and 'Cruz' enables it. The
  // text isn't trimmed, so a single space enables it too.
  const [lastName, setLastName] = useState('');
  return (
    <View style={[styles.page, { height: 360 }]}>
      <Question
        step="Security Question 2"
        title="What is your last name?"
        text="Kindly provide your registered last name."
        onBack={nothing}
        button={{ title: 'Continue', onPress: nothing, disabled: !lastName }}
      >
        <TextField label="Last name" hideLabel placeholder="Last name" value={lastName} onChangeText={setLastName} />
      </Question>
    </View>
  );
}

export const kitPages: KitSection[] = [
  { title: 'Question page', Content: AQuestion },
  { title: 'Result pages', Content: Results },
];

/**
 * With overflow hidden, what a page draws is cut off at the rounded border; otherwise square
 * corners would stick out over it.
 */
const styles = StyleSheet.create({
  pages: { gap: space(4) },
  page: { overflow: 'hidden', borderWidth: 1, borderColor: Colors.lighterGray, borderRadius: radii.card },
});
