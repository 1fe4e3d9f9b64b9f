import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';

import { Colors } from '../../assets/colors';
import { showAlert } from '../../platform/alert';
import { clipboard } from '../../platform/clipboard';
import { outside } from '../../platform/outside';
import { Text } from '../Text';
import { pieces } from './links';

type Props = {
  children: string;
  /** A long press copies the whole text. */
  copies?: boolean;
};

/** What somebody wrote; its web addresses open inside the app, which loads nothing in clear text: that is left to the phone's browser. */
export const HyperText = memo(function HyperText({ children, copies }: Props) {
  const navigation = useNavigation();

  const open = (url: string) => (/^https:/i.test(url) ? navigation.navigate('BookViaChatCheckout', { url }) : void outside.open(url));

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
            onPress={() => open(text)}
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
