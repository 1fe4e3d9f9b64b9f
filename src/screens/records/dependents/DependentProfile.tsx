/*
 * Shows one dependent's details read-only, with a way to the edit form. The id from the route
 * drives the read through useDependent, PageState receives the request's state, and its function
 * child draws the avatar and rows from the person it is handed. The foot stands outside PageState,
 * so it is there whatever the request's state.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { DetailRows } from '../../../components/layout/DetailRows';
import { PageFoot } from '../../../components/layout/PageFoot';
import { PageState } from '../../../components/layout/PageState';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { MainAvatar } from '../../../components/profile/MainAvatar';
import { useParams } from '../../../navigation/useParams';
import { toSentenceCase } from '../../../utils/CommonUtils';
import { formatDay, storedDay } from '../../../utils/dates';
import { fullName, sexName } from '../../../utils/names';
import { type DependentDetails, useDependent } from './useDependent';

/**
 * A missing nickname or relationship becomes an empty text, so its row keeps its place. The
 * birthday passes through storedDay before it is formatted, in a pattern that gives, for instance,
 * March 05, 2015.
 */
const rowsOf = ({ firstName, middleName, lastName, suffix, nickname, birthdate, sex, relationship }: DependentDetails) => [
  { label: 'Complete name', value: fullName(firstName, middleName, lastName, suffix) },
  { label: 'Nickname', value: nickname ?? '' },
  { label: 'Birthday', value: formatDay(storedDay(birthdate), 'MMMM DD, YYYY') },
  { label: 'Sex', value: sexName(sex) },
  { label: 'Relationship', value: toSentenceCase(relationship ?? '') },
];

/** What the account knows of one dependent. */
export function DependentProfile() {
  const { _id } = useParams('DependentProfile');
  const navigation = useNavigation();
  // `dependent` is split off so that the rest can be spread onto PageState. It also keeps the edit
  // button disabled until there is a person to edit.
  const { dependent, ...request } = useDependent(_id);
  return (
    <BaseScreen>
      <ProfileHeader title="Dependent profile" viewProfile={false} style={styles.header} />
      <PageState {...request} of={dependent}>
        {(person) => (
          <ScrollView contentContainerStyle={styles.content}>
            <View style={styles.photo}>
              <MainAvatar user={{ fetchUserDataV2: person }} fontSize="3xl" circleSize={17.5} />
            </View>
            <DetailRows title="Personal Information" rows={rowsOf(person)} />
          </ScrollView>
        )}
      </PageState>
      <PageFoot>
        <NextButton title="Edit dependent" disabled={!dependent} onPress={() => navigation.navigate('DependentsForm', { state: 'Edit', _id })} />
      </PageFoot>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(6), padding: space(5) },
  photo: { alignItems: 'center' },
});
