/*
 * Lays out a doctor's profile as one column: name, specializations and price, the next free time,
 * hours, a band with experience and rating, then the text about the doctor, languages and
 * affiliations. The wording comes from the helpers in doctorTexts, and the free time from
 * useSchedule. Two small components give the repeated parts their look: Section for a picture
 * beside a title and text, Fact for a label above a value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { affiliations, language, schedule, star } from '../../../assets/images/images';
import { radii, space, type TextSize } from '../../../assets/tokens';
import { pageMargin } from '../../../components/layout/Container';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { DoctorProfile } from '../../../graphql/DoctorQueries';
import { NextFreeTime } from '../schedule/NextFreeTime';
import { useSchedule } from '../schedule/useSchedule';
import { DoctorDottedDivider } from './DoctorDottedDivider';
import { aliases, hoursText, languagesText, priceText } from './doctorTexts';

/**
 * The name is passed in ready for display, apart from the doctor, and is shown as it is.
 */
type Props = { doctor: DoctorProfile; name: string; specializationId?: string };

/** All that is known of a doctor, below the photo. */
export function DoctorDetails({ doctor, name, specializationId }: Props) {
  const { id, about, experience, rating } = doctor;
  // useSchedule is a hook although it is called among the props of NextFreeTime, so that element
  // must not become conditional or move into a loop. A rating of 0 is falsy, as null is, and reads
  // “No ratings yet”. Affiliations that come out as an empty string are replaced by “No
  // Affiliates”, which is why that line uses || and not ??.
  return (
    <View style={styles.details}>
      <View>
        <Text role="heading" font="Gilroy-Bold" size={26} numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text size="md" color={Colors.secondaryBlack}>
          {aliases(doctor.specializations)}
        </Text>
        <Text font="Gilroy-Bold" size="xl" style={styles.price}>
          {priceText(doctor)}
          <Text font="Gilroy-Bold">/consultation</Text>
        </Text>
        <NextFreeTime {...useSchedule({ doctorId: id, specializationId })} />
      </View>
      <Section picture={schedule} title="Online consultation Schedule">
        {hoursText(doctor)}
      </Section>
      <View style={styles.band}>
        <Fact label="Experience">
          <Text font="Gilroy-Bold" size="xl" numberOfLines={1}>
            {experience}
          </Text>
        </Fact>
        <DoctorDottedDivider />
        <Fact label="Ratings">
          {rating ? (
            <View style={styles.rating}>
              <Picture source={star} width={20} height={20} />
              <Text font="Gilroy-Bold" size="xl">
                {rating}
              </Text>
            </View>
          ) : (
            <Text font="Gilroy-Bold" size={15}>
              No ratings yet
            </Text>
          )}
        </Fact>
      </View>
      <View style={styles.about}>
        <Text role="heading" font="Gilroy-Bold" size="xl">
          About
        </Text>
        <Text size={15} color="#788896">
          {about}
        </Text>
      </View>
      <Section picture={language} title="Languages" size="md">
        {languagesText(doctor)}
      </Section>
      <Section picture={affiliations} title="Affiliations" size="md">
        {aliases(doctor.affiliations) || 'No Affiliates'}
      </Section>
    </View>
  );
}

/**
 * The children are a string and not any node, because they are put inside a Text here. Without a
 * size, Text is given undefined and falls back on its own default, as with the schedule's hours.
 */
function Section({ picture, title, size, children }: { picture: number; title: string; size?: TextSize; children: string }) {
  return (
    <View style={styles.section}>
      <View style={styles.sign}>
        <Picture source={picture} width={20} height={20} />
      </View>
      <View style={styles.texts}>
        <Text role="heading" font="Gilroy-Bold" size="md">
          {title}
        </Text>
        <Text size={size} color={Colors.secondaryBlack}>{children}</Text>
      </View>
    </View>
  );
}

/**
 * Takes any node as its value, unlike Section, since the rating is a row with a star while the
 * experience is plain text. The caller therefore brings its own Text.
 */
function Fact({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.fact}>
      <Text size="xs" color={Colors.secondaryBlack}>
        {label}
      </Text>
      {children}
    </View>
  );
}

/**
 * In the band both facts have flex 1 and so share the width equally on either side of the divider.
 * They are stretched to the same height, and space-between puts the labels at the top and the
 * values at the bottom, so they line up even if one value is taller. In a section, flex 1 on the
 * texts makes long lines wrap beside the 40 wide sign instead of running off the screen.
 */
const styles = StyleSheet.create({
  details: { gap: space(5), paddingHorizontal: pageMargin },
  name: { lineHeight: 32 },
  price: { marginTop: 10 },
  section: { flexDirection: 'row', gap: space(3) },
  sign: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: radii.card, backgroundColor: Colors.bgLightBlue },
  texts: { flex: 1, gap: 2 },
  band: {
    flexDirection: 'row',
    alignItems: 'stretch',
    paddingVertical: space(4),
    borderTopWidth: 2,
    borderBottomWidth: 2,
    borderColor: Colors.lightGrayer,
  },
  fact: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'space-between' },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  about: { gap: space(1) },
});
