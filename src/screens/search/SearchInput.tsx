import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { sortSettings } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { SearchInput as SearchField } from '../../components/inputs/SearchInput';
import { HeaderButton } from '../../components/layout/HeaderButton';
import { Picture } from '../../components/Picture';
import type { ApplyFilter } from './searchParams';

type Props = Omit<ComponentProps<typeof SearchField>, 'actAs' | 'right'> & {
  /** "searched": results show, and the filter takes the place of the cross that clears. */
  actAs: 'input' | 'searched';
  /** A search is on its way: a sign beside the filter tells so. */
  loading: boolean;
  onApplyFilter: ApplyFilter;
};

/** The field that searches everything. */
export function SearchInput({ actAs, loading, onApplyFilter, ...field }: Props) {
  const navigation = useNavigation();
  const filter = (
    <View style={styles.end}>
      {loading && <ActivityIndicator color={Colors.primary} aria-label="Searching" />}
      <HeaderButton label="Filters" onPress={() => navigation.navigate('SearchFilter', { onApply: onApplyFilter })}>
        <Picture source={sortSettings} width={20} height={20} />
      </HeaderButton>
    </View>
  );
  return <SearchField {...field} autoCorrect={undefined} autoComplete={undefined} right={actAs === 'searched' ? filter : undefined} />;
}

const styles = StyleSheet.create({ end: { flexDirection: 'row', alignItems: 'center', gap: space(3) } });
