import { View } from 'react-native';

import { Icon } from '../../components/Icon';
import { Text } from '../../components/Text';

export function Splash() {
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Icon name="heart" size={60} />
      <Text font="Gilroy-Bold" size="3xl">
        VeloraMD ₱ 1,234.00
      </Text>
    </View>
  );
}
