import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { ShimmerLoading } from '../../../components/lists/ShimmerLoading';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import { GET_INSTITUTIONS } from '../graphql/institutionQueries';
import type { InstitutionRecord, SpecializationRecord } from '../graphql/records';
import { SectionHeading } from '../../../components/layout/SectionHeading';
import { InstitutionList } from './InstitutionList';
import { InstitutionListModal } from './InstitutionListModal';

/** The institutions that offer a specialization. */
export function useInstitutions(specializationId: string) {
  const { data, loading } = useQuery(GET_INSTITUTIONS, { variables: { specializationId }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  return { institutions: data?.getInstitutions?.docs ?? [], loading };
}

type Props = {
  specialization: SpecializationRecord;
  institutions: InstitutionRecord[];
  loading: boolean;
  /** Shows a heading and the first five, with a link to all of them. */
  viewAll?: boolean;
};

export function SpecializationInstitutionContainer({ specialization, institutions, loading, viewAll }: Props) {
  const navigation = useNavigation();
  const all = useRef<Pick<SheetHandle, 'present'>>(null);
  const open = (item: InstitutionRecord) => navigation.navigate('Institution', { item, specialization });

  return (
    <View>
      {viewAll && (
        <SectionHeading
          title="Institutions"
          about="Wide-range of medical institutions"
          right={
            institutions.length > 5 && (
              <Press hitSlop={12} style={{ paddingLeft: 12, paddingBottom: 12 }} onPress={() => all.current?.present()}>
                <Text font="Gilroy-Bold" size="md" color={Colors.primary}>
                  See All
                </Text>
              </Press>
            )
          }
        />
      )}
      {loading ? (
        <View style={styles.loading}>
          <ShimmerLoading type="short" iconType="user" />
        </View>
      ) : (
        <InstitutionList data={viewAll ? institutions.slice(0, 5) : institutions} onPress={open} />
      )}
      <InstitutionListModal ref={all} title="How do you want to consult?" data={institutions} onPress={open} />
    </View>
  );
}

// As high as the strip of institutions.
const styles = StyleSheet.create({ loading: { minHeight: 126, paddingVertical: space(2) } });
