/*
 * Shows a heading, with a picture and two lines of text centred below it, for a tab with no
 * content of its own. The layout stays private to the module; a tab is exported as a small wrapper
 * that fills in title, picture and text.
 */
import { StyleSheet, View } from 'react-native';

import { diagnosticIcon } from '../../assets/images/images';
import { greys, space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';

/**
 * The picture is a number because React Native's bundler turns a required image into an asset id.
 */
type Props = { title: string; picture: number; text: string };

/** A tab whose area isn't there yet: what will be here, said honestly. */
function TabPlaceholder({ title, picture, text }: Props) {
  return (
    <BaseScreen enableInactivity>
      <Text role="heading" font="Gilroy-Bold" size="2xl" style={styles.title}>
        {title}
      </Text>
      <View style={styles.content}>
        <Picture source={picture} width={160} height={160} />
        <Text font="Gilroy-Bold" size="lg" align="center">
          We are still building this
        </Text>
        <Text color={greys['gray.500']} align="center">
          {text}
        </Text>
      </View>
    </BaseScreen>
  );
}

/**
 * The title matches the label the dashboard gives this tab, not its route name.
 */
export const EncountersTab = () => (
  <TabPlaceholder title="Records" picture={diagnosticIcon} text="Soon you will find your health records here." />
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: space(6), paddingTop: space(4) },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space(2), paddingHorizontal: space(12) },
});
