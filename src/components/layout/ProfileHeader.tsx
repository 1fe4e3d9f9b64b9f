import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { space } from '../../assets/tokens';
import { useGoBack } from '../buttons/useGoBack';
import { Icon } from '../Icon';
import { draw, type Piece } from '../piece';
import { Text } from '../Text';
import { HeaderButton } from './HeaderButton';

type Props = {
  title?: string;
  titleSize?: 'md' | 'lg';
  /** In place of going one screen back. */
  onClose?: () => void;
  /** In place of the back arrow. */
  CustomButtonIcon?: Piece;
  /** The end of the row, in place of the pencil. */
  CustomLeft?: Piece;
  /** Offers a pencil that opens the profile's editor. */
  viewProfile?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The header of most account, plan and checkout screens. */
export function ProfileHeader({ title = '', titleSize = 'lg', onClose, CustomButtonIcon, CustomLeft, viewProfile = true, style }: Props) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  return (
    <View style={[styles.row, style]}>
      <HeaderButton label={CustomButtonIcon ? 'Close' : 'Go back'} onPress={onClose ?? goBack}>
        {CustomButtonIcon ? draw(CustomButtonIcon) : <Icon name="back_arrow" size={24} />}
      </HeaderButton>
      <View style={styles.title}>
        {title !== '' && (
          <Text role="heading" font={titleSize === 'md' ? 'Gilroy-Bold' : 'Gilroy-SemiBold'} size={titleSize} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7}>
            {title}
          </Text>
        )}
      </View>
      {draw(CustomLeft)}
      {!CustomLeft && viewProfile && (
        <HeaderButton label="Edit profile" onPress={() => navigation.navigate('UpdatePersonalInfo')}>
          <Icon name="edit" size={24} />
        </HeaderButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(3), width: '100%', minHeight: 44 },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: '70%' },
});
