import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { BackOrCloseButton } from '../buttons/BackOrCloseButton';
import { NextButton } from '../buttons/NextButton';
import { Text } from '../Text';
import type { Busy } from '../useAction';
import { FormScroll } from './FormScroll';
import { PageFoot } from './PageFoot';

type Props = {
  /** A small line over the title: where in a row of questions this one stands. */
  step?: string;
  title: string;
  text?: ReactNode;
  /** The field and what belongs to it. */
  children: ReactNode;
  button: { title: string; onPress: () => void; disabled?: boolean; busy?: Busy };
  /** Without it no back arrow shows: whoever frames the page has one. */
  onBack?: () => void;
  /** A cross that leaves the flow, in place of the arrow. */
  isCloseIcon?: boolean;
};

/** A page that asks for one thing: the way back, the question, the answer's field, and the button above the keyboard. */
export function Question({ step, title, text, children, button, onBack, isCloseIcon }: Props) {
  return (
    <View style={styles.page}>
      <FormScroll contentContainerStyle={styles.content}>
        {onBack && (
          <View style={styles.back}>
            <BackOrCloseButton onPress={onBack} isCloseIcon={isCloseIcon} size={step ? '25' : undefined} />
          </View>
        )}
        {step && (
          <Text font="Gilroy-Bold" color={Colors.primary}>
            {step}
          </Text>
        )}
        <Text role="heading" font="Gilroy-Bold" size="2xl">
          {title}
        </Text>
        {text ? (
          <Text size="md" color={greys['gray.500']}>
            {text}
          </Text>
        ) : null}
        <View style={styles.answer}>{children}</View>
      </FormScroll>
      <PageFoot>
        <NextButton {...button} />
      </PageFoot>
    </View>
  );
}

/** What went wrong, beside the field. Its line is there from the start, so that nothing jumps. */
export function FieldError({ children }: { children: string }) {
  return (
    <Text font="Gilroy-Bold" color={Colors.danger} align="center" role="alert" style={styles.error}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space(2), paddingHorizontal: space(6), paddingTop: space(2), paddingBottom: space(4) },
  back: { alignSelf: 'flex-start', marginBottom: space(2) },
  answer: { gap: space(2), marginTop: space(4) },
  error: { minHeight: 20 },
});
