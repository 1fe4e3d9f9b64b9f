import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';

import { sortSettings } from '../../assets/images/images';
import { SearchInput as SearchField } from '../../components/inputs/SearchInput';
import { HeaderButton } from '../../components/layout/HeaderButton';
import { Picture } from '../../components/Picture';
import type { ApplyFilter } from './searchParams';

type Props = Omit<ComponentProps<typeof SearchField>, 'actAs' | 'right'> & {
  /** "searched": results show, and the filter takes the place of the cross that clears. */
  actAs: 'input' | 'searched';
  onApplyFilter: ApplyFilter;
};

/** The field that searches everything. */
export function SearchInput({ actAs, onApplyFilter, ...field }: Props) {
  const navigation = useNavigation();
  const filter = (
    <HeaderButton label="Filters" onPress={() => navigation.navigate('SearchFilter', { onApply: onApplyFilter })}>
      <Picture source={sortSettings} width={20} height={20} />
    </HeaderButton>
  );
  return <SearchField {...field} autoCorrect={undefined} autoComplete={undefined} right={actAs === 'searched' ? filter : undefined} />;
}
