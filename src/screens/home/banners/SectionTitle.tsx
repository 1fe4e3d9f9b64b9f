import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Text } from '../../../components/Text';

/** The title over a section of Home, and a line about it. */
export const SectionTitle = ({ title, about, color }: { title: ReactNode; about: string; color?: string }) => (
  <View style={{ gap: 2 }}>
    <Text role="heading" font="Gilroy-Bold" size="lg" color={color}>
      {title}
    </Text>
    <Text color={Colors.secondaryBlack}>{about}</Text>
  </View>
);
