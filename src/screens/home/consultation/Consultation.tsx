/*
 * Lays out the screen from which people reach a doctor: a search, an on-demand consultation,
 * specializations, health plans and a list of doctors, one below the other. It holds no data or
 * state of its own: the containers are told by their props how much to show, and the cards and the
 * search lead to other screens through navigation. The header stands outside the ScrollView and so
 * stays in place while the rest scrolls.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { HealthPlanCards, OnDemand } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { DoctorListContainer } from '../../../components/doctors/DoctorListContainer';
import { SpecializationContainer } from '../../../components/doctors/SpecializationContainer';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { Text } from '../../../components/Text';
import { logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { PictureCard } from './PictureCard';

/**
 * Shared by the three headings between the blocks, which keeps them alike and gives them the
 * heading role for screen readers.
 */
const Title = ({ children }: { children: string }) => (
  <Text role="heading" font="Gilroy-Bold" size="xl">
    {children}
  </Text>
);

/** Where people find a doctor: now, or for later. */
export function Consultation() {
  const navigation = useNavigation();

  // The log is started first but not awaited, so OnDemand opens without delay.
  function talkNow() {
    void logEventWithUserDetails('ondemand_select', 'clicked On Demand');
    navigation.navigate('OnDemand');
  }

  // The first card's title is passed in braces because a plain JSX attribute would show \n as two
  // characters instead of breaking the line. The search field is just a way to the Search screen
  // here: a press navigates, and no typed text is kept.
  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Consultation" nextLine right={<ConciergeButton size="7" />} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Text size="lg" color={Colors.textLightGray}>
          Wide selection of doctor&apos;s specialties
        </Text>
        <SearchInput actAs="grayedOut" onPress={() => navigation.navigate('Search')} />
        <PictureCard
          title={'Talk to a doctor\non-demand'}
          text="Videochat with a general practitioner instantly"
          button="Talk to doctor now"
          picture={OnDemand}
          onPress={talkNow}
        />
        <View>
          <Title>Schedule a specialist</Title>
          <Text color={Colors.textLightGray}>Choose from a wide range of specializations</Text>
        </View>
        <SpecializationContainer type="short" Top8Specializations />
        <Title>Explore HealthPlans</Title>
        <PictureCard
          title="HealthPlan Offers"
          text="Subscribe to get premium offers"
          button="Find the Right Plan for You"
          tag="PLUS"
          picture={HealthPlanCards}
          isBlue
          onPress={() => navigation.navigate('Subscriptions')}
        />
        <Title>Available Doctors</Title>
        <DoctorListContainer top viewAll />
      </ScrollView>
    </BaseScreen>
  );
}

/**
 * The gap separates the blocks, so they need no margins of their own. The larger padding at the
 * bottom leaves room under the last doctor when scrolled to the end.
 */
const styles = StyleSheet.create({ content: { gap: space(4), paddingHorizontal: space(4), paddingBottom: space(10) } });
