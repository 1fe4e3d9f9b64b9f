/*
 * Lays out a page about a package: a header with a help link, a scrolling middle for the caller's
 * content and a single button at the foot. The foot is outside the scroll view, so the button
 * stays in reach however long the content grows.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { NextButton } from '../../../components/buttons/NextButton';
import { GetHelp } from '../../../components/header/GetHelp';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { Separator } from '../../../components/layout/Separator';
import { Icon } from '../../../components/Icon';
import { Text } from '../../../components/Text';

type Props = {
  title: string;
  /** What the agents call the page. */
  helpPage: string;
  /**
   * Goes to the header as its onClose. ConciergePlan leaves it out, and the header then gets
   * undefined.
   */
  onBack?: () => void;
  /**
   * Spread onto NextButton as it is, so the keys must be that button's prop names. The type of
   * busy is taken from NextButton and follows any change there.
   */
  button: { title: string; onPress: () => void; busy?: Parameters<typeof NextButton>[0]['busy'] };
  children: ReactNode;
};

/** A page about a package that is bought once. */
export const PackagePage = ({ title, helpPage, onBack, button, children }: Props) => (
  <BaseScreen backgroundColor={Colors.white}>
    <ProfileHeader title={title} onClose={onBack} CustomLeft={<GetHelp page={helpPage} />} style={styles.header} />
    <Separator />
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <PageFoot line>
      <NextButton {...button} />
    </PageFoot>
  </BaseScreen>
);

/** Something that the package brings. */
export const Check = ({ children }: { children: string }) => (
  <View style={styles.check}>
    <Icon name="check" size={18} color={Colors.primary} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

/**
 * In a benefit's row, flex 1 holds the text to the width beside the icon, so a long one wraps
 * instead of running past the edge.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(4), padding: space(5) },
  check: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  text: { flex: 1 },
});
