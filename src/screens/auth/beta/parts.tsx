/*
 * Supplies the building blocks of the beta screens: a page frame, a heading with its text, and a
 * button that looks like an input field. Screens nest Entry and Option in Notice, and the style
 * props a caller passes are merged after the defaults. None of them keeps state; what a press does
 * comes in as a prop.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Colors } from '../../../assets/colors';
import { continueArrow } from '../../../assets/images/images';
import { shadows, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { Press } from '../../../components/buttons/Press';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/**
 * Leaving out onBack or buttons removes that part entirely: JoinTheWaitList passes no buttons and
 * gets no PageFoot, WaitListSuccess passes no onBack and gets no back button.
 */
type NoticeProps = { children: ReactNode; onBack?: () => void; buttons?: ReactNode; centred?: boolean };

/** A page to read, with the ways on below it. */
export function Notice({ children, onBack, buttons, centred = false }: NoticeProps) {
  return (
    <BaseScreen>
      {onBack && (
        <View style={styles.back}>
          <BackOrCloseButton onPress={onBack} />
        </View>
      )}
      <ScrollView bounces={false} contentContainerStyle={[styles.content, centred && styles.centred]}>
        {children}
      </ScrollView>
      {buttons && <PageFoot>{buttons}</PageFoot>}
    </BaseScreen>
  );
}

type EntryProps = {
  title: string;
  details: string;
  titleStyle?: StyleProp<TextStyle>;
  detailsStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/**
 * In a style array the later entry wins, so titleStyle and detailsStyle can override the top
 * margins; a style such as { textAlign: 'center' } leaves them in place.
 */
export function Entry({ title, details, titleStyle, detailsStyle, containerStyle }: EntryProps) {
  return (
    <View style={containerStyle}>
      <Text role="heading" font="Gilroy-Bold" size="xl" style={[{ marginTop: space(4) }, titleStyle]}>
        {title}
      </Text>
      <Text color={Colors.secondaryBlack} style={[{ marginTop: space(2) }, detailsStyle]}>
        {details}
      </Text>
    </View>
  );
}

/**
 * leftIcon is a number because React Native hands out a bundled image as a numeric id.
 */
type OptionProps = { placeholder: string; onPress: () => void; leftIcon: number; leftIconStyle?: StyleProp<ImageStyle> };

export function Option({ placeholder, onPress, leftIcon, leftIconStyle }: OptionProps) {
  return (
    <Press onPress={onPress} style={styles.option}>
      <Picture source={leftIcon} width={24} height={24} style={[{ marginRight: space(2) }, leftIconStyle]} />
      <Text font="Gilroy-SemiBold" size="md" color="#828BA6" style={{ flex: 1 }}>
        {placeholder}
      </Text>
      <Picture source={continueArrow} width={32.47} height={32} />
    </Press>
  );
}

/**
 * flexGrow: 1 lets short content fill the scroll view; without it centred would have no spare
 * height to centre in. centred also keeps children from stretching to the full width, so option
 * asks for alignSelf 'stretch'. Its radius of 29 is half the height of 58, which makes the ends
 * fully round.
 */
const styles = StyleSheet.create({
  back: { alignSelf: 'flex-start', paddingHorizontal: space(6), paddingTop: space(2) },
  content: { flexGrow: 1, gap: space(3), paddingHorizontal: space(6), paddingVertical: space(4) },
  centred: { alignItems: 'center', justifyContent: 'center' },
  option: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    height: 58,
    paddingLeft: 24,
    paddingRight: 13,
    borderRadius: 29,
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
});
