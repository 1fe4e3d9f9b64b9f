import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';

import { Colors } from '../../assets/colors';
import { showAlert } from '../../platform/alert';
import { clipboard } from '../../platform/clipboard';
import { Text } from '../Text';
import { pieces } from './links';

type Props = {
  children: string;
  /** A long press copies the whole text. */
  copies?: boolean;
};

/** What somebody wrote; its web addresses open inside the app. */
export const HyperText = memo(function HyperText({ children, copies }: Props) {
  const navigation = useNavigation();

  async function copy() {
    await clipboard.copy(children);
    showAlert({ title: 'Copied', message: 'Text copied to clipboard' });
  }

  return (
    <Text font="Gilroy-Bold" color={Colors.secondaryBlack} onLongPress={copies ? copy : undefined}>
      {pieces(children).map(({ text, isLink }, index) =>
        isLink ? (
          <Text
            key={index}
            role="link"
            font="Gilroy-Bold"
            color={Colors.primary}
            style={{ textDecorationLine: 'underline' }}
            onPress={() => navigation.navigate('BookViaChatCheckout', { url: text })}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  );
});
