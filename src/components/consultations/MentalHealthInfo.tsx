/*
 * Leads from a sheet of information to a sheet with the services. The parent's flag opens the
 * first one; its button dismisses it through the ref and sets `choosing`, which opens
 * `MentalHealthServices`. Both sheets are siblings in a fragment, so the second isn't part of the
 * first one's content and doesn't go away with it. Closing the first sheet without the button
 * leaves `choosing` as it is, and no services appear.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { referrals, safeSpace, supportAllDay } from '../../assets/images/images';
import { radii, space } from '../../assets/tokens';
import { Button } from '../buttons/Button';
import { FlagSheet } from '../overlays/FlagSheet';
import { SheetScrollView } from '../overlays/Sheet';
import type { SheetHandle } from '../overlays/sheetProps';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { MentalHealthServices } from './MentalHealthServices';

type Props = {
  /** Opens the sheet when it turns true; the sheet hands it back at once. */
  showModal: boolean;
  /**
   * Passed on to `FlagSheet` as it is; `goOn` doesn't call it and closes the sheet through the
   * ref.
   */
  setShowModal: (show: boolean) => void;
};

/** What a counselor can do and what not, before the choice of how to talk. */
export function MentalHealthInfo({ showModal, setShowModal }: Props) {
  // The way to close the sheet from code. The flag can't serve for that, since it has been handed
  // back by the time the button is pressed.
  const sheet = useRef<SheetHandle>(null);
  // Kept here because the parent knows only of the first sheet. `MentalHealthServices` gets the
  // setter too, so its sheet can put the flag back and a later press can open it again.
  const [choosing, setChoosing] = useState(false);

  // Both steps happen in the same press, and the second doesn't wait until the first sheet is
  // gone. The optional call lets the services open even when the ref is empty.
  function goOn() {
    sheet.current?.dismiss();
    setChoosing(true);
  }

  return (
    <>
      <FlagSheet sheet={sheet} flag={showModal} setFlag={setShowModal} title="Talk to a Counselor On Demand" titleSize="2xl" snapPoint="90%">
        <SheetScrollView contentContainerStyle={styles.page}>
          <Text font="Gilroy-Bold" color={Colors.gray}>
            Mental Health Counselors are licensed mental health professionals trained to address general mental health inquiries and concerns
          </Text>
          <View style={styles.notice}>
            <Text font="Gilroy-SemiBoldItalic" size={13} color={Colors.orange}>
              Counselors cannot provide e-medical certificates
            </Text>
          </View>
          <Text font="Gilroy-Bold" color={Colors.gray}>
            What to expect from your on-demand consult
          </Text>
          <MhBullet img={supportAllDay} title="24/7 Mental Health Support">
            Receive first-aid support, counseling, and mental health check-ups from a mental health counselor to ensure your mental well-being.
          </MhBullet>
          <MhBullet img={referrals} title="Access to Referrals" extra=" Mental health counselors cannot provide medical certificates.">
            {'Mental health counselors can further refer you to a psychologist or psychiatrist if needed.\n\n' +
              'For e-medical certificates, you would need a separate appointment with a psychologist or psychiatrist.'}
          </MhBullet>
          <MhBullet img={safeSpace} title="A Safe Space For You">
            100% confidentiality for you to feel at peace in starting or continuing your mental health journey with your mental health counselor.
          </MhBullet>
          <View style={styles.below}>
            <Button text="Got it" onPress={goOn} />
          </View>
        </SheetScrollView>
      </FlagSheet>
      <MentalHealthServices showModal={choosing} setShowModal={setChoosing} />
    </>
  );
}

/**
 * `extra` is nested in the text of the body, so it runs on in the same paragraph in bold instead
 * of starting a block of its own. That is why the caller's text begins with a space: without it
 * the two sentences would touch. `img` is a number because that is what React Native gives for a
 * bundled image.
 */
function MhBullet({ img, title, extra, children }: { img: number; title: string; extra?: string; children: ReactNode }) {
  return (
    <View style={styles.bullet}>
      <Picture source={img} width={32} height={32} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="lg">
          {title}
        </Text>
        <Text color={Colors.secondaryBlack}>
          {children}
          {extra && (
            <Text font="Gilroy-Bold" color={Colors.secondaryBlack}>
              {extra}
            </Text>
          )}
        </Text>
      </View>
    </View>
  );
}

/**
 * `texts` takes the width that the 32-point picture leaves, so long paragraphs wrap beside it and
 * don't run past the edge. `below` has the same top margin as `bullet`, which sets the button as
 * far from the last bullet as the bullets are from each other.
 */
const styles = StyleSheet.create({
  page: { gap: space(4), paddingHorizontal: space(5), paddingTop: space(2), paddingBottom: space(6) },
  notice: { padding: space(3), borderRadius: radii.card, backgroundColor: Colors.textWarningBox },
  // With the page's gap 40 points apart.
  bullet: { flexDirection: 'row', gap: space(3), marginTop: space(6) },
  below: { marginTop: space(6) },
  texts: { flex: 1, gap: space(1) },
});
