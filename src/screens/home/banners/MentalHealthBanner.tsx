/*
 * Draws the mental health section of Home: a title, a card with one picture behind its text and
 * another beside it, and the modal with more about the service. A press on the card's button logs
 * the event and turns showsInfo on, which the modal follows. The modal gets the setter too, so
 * that it can turn the same state off when it closes.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { bannerBg, mentalHealthModel } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { FixedPill } from '../../../components/buttons/FixedPill';
import { MentalHealthInfo } from '../../../components/consultations/MentalHealthInfo';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { SectionTitle } from './SectionTitle';

/**
 * Without props, memo spares this banner a render when Home renders again; its own state still
 * redraws it.
 */
export const MentalHealthBanner = memo(function MentalHealthBanner() {
  const [showsInfo, setShowsInfo] = useState(false);
  function open() {
    // Not awaited: the modal opens at once, however long the log takes.
    void logEventWithUserDetails('home_banner_mental_health', 'Mental Health Support banner in home screen tapped');
    setShowsInfo(true);
  }
  return (
    <View style={styles.section}>
      <SectionTitle title="Make your mind a priority" about="You are not alone" />
      <View style={styles.card}>
        <Picture source={bannerBg} width="100%" height={HEIGHT} contentFit="cover" style={StyleSheet.absoluteFill} />
        <View style={styles.texts}>
          <Text font="Gilroy-Bold" size="lg">
            Mental Health Support
          </Text>
          <Text size="xs" color={Colors.secondaryBlack}>
            Talk to a Mental Health Counselor via chat or video anytime you need to
          </Text>
          <FixedPill label="Consult now" onPress={open} style={styles.button} />
        </View>
        <Picture source={mentalHealthModel} width={130} height={HEIGHT} contentPosition="bottom" />
      </View>
      <MentalHealthInfo showModal={showsInfo} setShowModal={setShowsInfo} />
    </View>
  );
});

/**
 * Shared by the card and both pictures, so that they end at the same edge. The component reads it
 * when it renders, but the styles below read it as the module loads: it has to stand above them.
 */
const HEIGHT = 190;

const styles = StyleSheet.create({
  section: { gap: space(4), paddingHorizontal: space(4) },
  card: { flexDirection: 'row', height: HEIGHT, borderRadius: radii.card, overflow: 'hidden', backgroundColor: Colors.disabledPrimary },
  texts: { flex: 1, justifyContent: 'center', gap: space(2), paddingLeft: space(4) },
  button: { alignSelf: 'flex-start', marginTop: space(1), paddingHorizontal: space(6) },
});
