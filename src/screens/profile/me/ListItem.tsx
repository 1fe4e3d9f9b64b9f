/*
 * Draws one menu row and decides at the press where it leads. A web link comes first, then the
 * special case of the subscriptions, then a plain screen name. The row keeps no state; its content
 * and its analytics callback come in as props.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = {
  title: string;
  /**
   * The number by which React Native refers to a bundled image, passed on as the picture's source.
   */
  Svg: number;
  navigateTo?: keyof ReactNavigation.RootParamList;
  /** The address of a web page to show within the app. */
  webLink?: string;
  analyticsLog?: () => void;
};

/** A row of a menu: a line drawing, where it leads, and an arrow. */
export function ListItem({ title, Svg, navigateTo, webLink, analyticsLog }: Props) {
  const navigation = useNavigation();

  function onPress() {
    // A row with a web link ends here: its analyticsLog isn't called and its navigateTo is
    // ignored.
    if (webLink) return navigation.navigate('WebView', { uri: webLink });
    analyticsLog?.();
    // 'Subscriptions' is opened as the screen SubscriptionPackages inside ConciergeNav, not under
    // its own name. A row without any target only logs.
    if (navigateTo === 'Subscriptions') navigation.navigate('ConciergeNav', { screen: 'SubscriptionPackages' });
    else if (navigateTo) navigation.navigate(navigateTo as never);
  }

  return (
    <Press feedback="dim" onPress={onPress} style={styles.row}>
      <Picture source={Svg} width={24} height={24} />
      <Text font="Gilroy-Bold" size="md" color={Colors.textBlack} style={styles.title}>
        {title}
      </Text>
      <View>
        <Icon name="chevronRight" size={22} color={Colors.black} />
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  title: { flex: 1 },
});
