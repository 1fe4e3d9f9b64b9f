import type { ImageSource } from 'expo-image';
import { memo, useEffect, type ReactElement } from 'react';
import { AccessibilityInfo, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { linkResultFailed } from '../../assets/images/images';
import { radii, shadows, space } from '../../assets/tokens';
import { showAlert } from '../../platform/alert';
import { NotKnown } from '../../services/failure';
import { errorText } from '../../utils/errorText';
import { Icon } from '../Icon';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { ToastStore } from './toastStore';

type Options = {
  ms?: number;
  /** Takes away the toasts on screen first. */
  closeOthers?: boolean;
  /** A second line under a plain text. */
  description?: string;
};

/** A short notice over everything; a toast body or a plain text. */
export function showToast(body: ReactElement | string, { ms = 3000, closeOthers = false, description }: Options = {}) {
  if (closeOthers) closeToasts();
  ToastStore.add(typeof body === 'string' ? <TextToast title={body} description={description} /> : body, ms);
}

/**
 * "Error: " and what went wrong, in words. Takes a failure of any kind, or a message. That something may have worked
 * decides what to do next: it stays until it has been read.
 */
export function toastError(failure: unknown) {
  closeToasts();
  if (failure instanceof NotKnown) showAlert({ title: failure.message });
  else ToastStore.add(<TextToast title={`Error: ${errorText(failure)}`} failed />, 3000);
}

/** A failure in the words of the page that met it. */
export const toastFailure = (message: string, ms?: number) => showToast(<BoxToast message={message} icon={linkResultFailed} />, { ms, closeOthers: true });

export const closeToasts = ToastStore.closeAll;

/** Browsers read a toast out because its frame is a live region; phones are told. */
function useAnnouncement(text: string) {
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text]);
}

function TextToast({ title, description, failed = false }: { title: string; description?: string; failed?: boolean }) {
  useAnnouncement(description ? `${title}. ${description}` : title);
  return (
    <View style={[styles.box, { backgroundColor: Colors.toast }]}>
      {failed && <Icon name="errorExclamation" color={Colors.red} />}
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" color={Colors.white}>
          {title}
        </Text>
        {description ? <Text color={Colors.lighterGray}>{description}</Text> : null}
      </View>
    </View>
  );
}

type BoxToastProps = {
  icon?: ImageSource | number | string;
  message: string;
  fontColor?: string;
  bgColor?: string;
};

function ToastRow({ icon, message, fontColor = Colors.white, bgColor, width }: BoxToastProps & { width?: number }) {
  useAnnouncement(message);
  return (
    <View style={[styles.box, { backgroundColor: bgColor }]}>
      {icon ? <Picture source={icon} width={24} height={24} contentFit="fill" /> : null}
      <Text font="Gilroy-Bold" color={fontColor} style={[styles.message, { width }]}>
        {message}
      </Text>
    </View>
  );
}

export function BoxToast({ bgColor = Colors.standardBlack, ...rest }: BoxToastProps) {
  const { width } = useWindowDimensions();
  return <ToastRow {...rest} bgColor={bgColor} width={width * 0.7} />;
}

export const ThemedBoxToast = memo(function ThemedBoxToast({ bgColor = Colors.black, ...rest }: BoxToastProps) {
  return <ToastRow {...rest} bgColor={bgColor} />;
});

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: 343,
    maxWidth: '100%',
    padding: space(3),
    borderRadius: radii.card,
    boxShadow: shadows.floating,
  },
  texts: { flex: 1, gap: 2 },
  message: { flexShrink: 1 },
});
