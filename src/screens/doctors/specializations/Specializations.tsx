import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { Container } from '../../../components/layout/Container';
import { ListMessage } from '../../../components/lists/ListMessage';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { errorText } from '../../../utils/errorText';
import type { SpecializationRecord } from '../graphql/records';
import { SpecializationContainer } from './SpecializationContainer';
import { SpecializationsLoading } from './SpecializationsLoading';
import { useSpecializations } from './useSpecializations';

const MOST = 100;

/** A word of the name or of what it treats will do: few patients know the names. */
function matches({ alias, descriptions }: SpecializationRecord, search: string) {
  return `${alias} ${descriptions}`.toLowerCase().includes(search.trim().toLowerCase());
}

export function Specializations() {
  useScreen();
  const goBack = useGoBack();
  const { specializations, loading, error, refetch } = useSpecializations({ limit: MOST });
  const [search, setSearch] = useState('');
  const found = specializations.filter((one) => matches(one, search));

  return (
    <BaseScreen enableInactivity>
      <View style={styles.top}>
        <BackOrCloseButton isCloseIcon size="25" onPress={goBack} />
        <Text role="heading" font="Gilroy-Bold" size="lg" color={Colors.textDark}>
          Select a specialization
        </Text>
      </View>
      <Container>
        {(loading || specializations.length > 0) && (
          <SearchInput showIcon placeholder="Search specializations" value={search} onChangeText={setSearch} clearInputValue={() => setSearch('')} />
        )}
        <View style={styles.found}>
          {loading ? (
            <SpecializationsLoading type="full" />
          ) : (
            <SpecializationContainer type="full" isSearched searchResults={found} />
          )}
          {search !== '' && !loading && found.length === 0 && (
            <ListMessage icon="search" title="No specialization found" text="Try another word for what troubles you." />
          )}
          {error && !loading && <ListMessage icon="imageInverted" title={errorText(error)} onRetry={() => void refetch()} />}
        </View>
      </Container>
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', padding: space(3), zIndex: 1 },
  found: { marginTop: space(3) },
});
