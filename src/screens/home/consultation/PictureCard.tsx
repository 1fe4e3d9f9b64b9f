/*
 * Draws a wide card with a picture at its right, a title, a line of text and what looks like a
 * button, in a white or a blue variant. One Press wraps it all, so a touch anywhere calls onPress,
 * and the inner button is a plain View without a handler. The picture is laid out absolutely and
 * comes before the texts, which are therefore painted over it where they meet.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/**
 * A picture is a number because React Native refers to a bundled image by one; an address of a
 * remote image doesn't fit. Title and button together make the label for screen readers, while
 * text and tag are left out of it.
 */
type Props = { title: string; text: string; button: string; picture: number; tag?: string; isBlue?: boolean; onPress: () => void };

/** An offer with a picture beside it. All of it is the button. */
export const PictureCard = ({ title, text, button, picture, tag, isBlue = false, onPress }: Props) => (
  <Press onPress={onPress} feedback="dim" aria-label={`${title}: ${button}`} style={[styles.card, isBlue && styles.blue]}>
    <Picture source={picture} width="100%" height={HEIGHT} contentFit="cover" style={styles.picture} />
    <View style={styles.texts}>
      <Text font="Gilroy-Bold" size="xl" color={isBlue ? Colors.white : Colors.black}>
        {title}
      </Text>
      <Text size={isBlue ? 'md' : 'sm'} color={isBlue ? Colors.white : Colors.secondaryBlack}>
        {text}
      </Text>
      <View style={[styles.button, isBlue && styles.white]}>
        <Text font="Gilroy-Bold" size={isBlue ? 13 : 16} color={isBlue ? Colors.black : Colors.white} numberOfLines={1} adjustsFontSizeToFit style={styles.shrinks}>
          {button}
        </Text>
        {tag && (
          <LinearGradient colors={['#C9B3F1', '#5A00FF']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.tag}>
            <Text font="Gilroy-Bold" size={10} color={Colors.white}>
              {tag}
            </Text>
          </LinearGradient>
        )}
      </View>
    </View>
  </Press>
);

/**
 * The height of the picture and the least height of the card. Longer texts make the card grow, and
 * the picture then stays at its bottom edge.
 */
const HEIGHT = 180;

/**
 * Order matters where styles are combined, since the later one wins: white raises the button's
 * maxWidth from 192 to 250, and blue replaces the card's background. On a card 360 wide the
 * picture takes 56%, about 202, and so begins about 158 from the left.
 */
const styles = StyleSheet.create({
  card: { minHeight: HEIGHT, borderRadius: 20, overflow: 'hidden', backgroundColor: Colors.white, boxShadow: shadows.raised },
  blue: { backgroundColor: Colors.primary },
  // 200 points of a usual phone.
  picture: { position: 'absolute', right: 0, bottom: 0, width: '56%' },
  texts: { flex: 1, justifyContent: 'center', gap: space(1), paddingVertical: space(4), paddingLeft: space(5), paddingRight: 112 },
  // Longer than the lines above it on a narrow phone: it may lie on the picture.
  button: { flexDirection: 'row', alignItems: 'center', gap: space(1.5), alignSelf: 'flex-start', maxWidth: 192, marginTop: space(3), paddingHorizontal: space(4), paddingVertical: space(2.5), borderRadius: 100, backgroundColor: Colors.primary },
  shrinks: { flexShrink: 1 },
  tag: { paddingHorizontal: space(1.5), borderRadius: 6 },
  // Stands out where it lies on a white part of the picture.
  white: { maxWidth: 250, paddingHorizontal: space(3), backgroundColor: Colors.white, boxShadow: shadows.raised },
});
