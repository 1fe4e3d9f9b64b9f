import { useNavigation } from '@react-navigation/native';

import { BaseScreen } from '../../components/BaseScreen';
import { Icon } from '../../components/Icon';
import { CommonHeader } from '../../components/layout/CommonHeader';
import { HeaderButton } from '../../components/layout/HeaderButton';

/** Keeps a place in the Home tab; what people have marked stands on "Favorites". Nothing leads here yet. */
export function Favorite() {
  const navigation = useNavigation();
  return (
    <BaseScreen>
      <CommonHeader
        title="Favorites"
        right={
          <HeaderButton label="Search" onPress={() => navigation.navigate('Search')}>
            <Icon name="star" size={32} />
          </HeaderButton>
        }
      />
    </BaseScreen>
  );
}
