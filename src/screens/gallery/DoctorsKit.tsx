/*
 * Maps a fixed list of titles and ready elements to headed blocks, one below the other. The blocks
 * get their settings from that list and share no state here, so one can be added or dropped
 * without touching the component.
 */
import { View } from 'react-native';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { Container } from '../../components/layout/Container';
import { Text } from '../../components/Text';
import { DoctorListContainer } from '../../components/doctors/DoctorListContainer';
import { SpecializationContainer } from '../../components/doctors/SpecializationContainer';

/**
 * Titles double as React keys, so they must differ from one another.
 */
const sections = [
  { title: 'Top specializations', content: <SpecializationContainer type="short" Top8Specializations /> },
  { title: 'Available doctors', content: <DoctorListContainer top viewAll /> },
  { title: 'On demand now', content: <SpecializationContainer type="list" onDemand /> },
];

/** What the pages of other areas show of this one, on a page of its own. */
export function DoctorsKit() {
  return (
    <BaseScreen>
      <Container>
        {sections.map(({ title, content }) => (
          <View key={title} style={{ gap: space(4), marginTop: space(6) }}>
            <Text role="heading" font="Gilroy-Bold" size="xl">
              {title}
            </Text>
            {content}
          </View>
        ))}
      </Container>
    </BaseScreen>
  );
}
