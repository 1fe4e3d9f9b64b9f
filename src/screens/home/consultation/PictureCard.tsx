import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = { title: string; text: string; button: string; picture: number; isBlue?: boolean; onPress: () => void };

/** An offer with a picture beside it. All of it is the button. */
export const PictureCard = ({ title, text, button, picture, isBlue = false, onPress }: Props) => (
  <Press onPress={onPress} aria-label={`${title}: ${button}`} style={[styles.card, isBlue && styles.blue]}>
    <Picture source={picture} width={200} height={HEIGHT} contentFit="cover" style={styles.picture} />
    <View style={styles.texts}>
      <Text font="Gilroy-Bold" size="lg" color={isBlue ? Colors.white : Colors.black}>
        {title}
      </Text>
      <Text color={isBlue ? Colors.white : Colors.secondaryBlack}>{text}</Text>
      <View style={[styles.button, isBlue && styles.white]}>
        <Text font="Gilroy-Bold" color={isBlue ? Colors.black : Colors.white} numberOfLines={1} adjustsFontSizeToFit>
          {button}
        </Text>
      </View>
    </View>
  </Press>
);

const HEIGHT = 180;

const styles = StyleSheet.create({
  card: { height: HEIGHT, borderRadius: 20, overflow: 'hidden', backgroundColor: Colors.white, boxShadow: shadows.raised },
  blue: { backgroundColor: Colors.primary },
  picture: { position: 'absolute', right: 0 },
  texts: { flex: 1, justifyContent: 'center', gap: space(1), paddingLeft: space(5), paddingRight: 130 },
  button: { alignSelf: 'flex-start', marginTop: space(3), paddingHorizontal: space(4), paddingVertical: space(2.5), borderRadius: 100, backgroundColor: Colors.primary },
  white: { backgroundColor: Colors.white },
});
