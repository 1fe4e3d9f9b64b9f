/*
 * Shows one institution's doctors under a header tinted with the colour of its picture. Control
 * passes through three components: the first reads the route's params, the second waits for the
 * tint, and the third lays out the page once both colours are known. There a single hook supplies
 * both the header's state and the list's scroll view, so the header follows the offset of that
 * same list.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useParams } from '../../../navigation/useParams';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { BaseScreen } from '../../../components/BaseScreen';
import { DoctorListContainer } from '../../../components/doctors/DoctorListContainer';
import { pageMargin } from '../../../components/layout/Container';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { LOGO_SIZE } from '../header/collapse';
import { CollapsingHeader } from '../header/CollapsingHeader';
import { useCollapsingHeader } from '../header/useCollapsingHeader';
import type { DoctorsParams } from '../routes';
import { type Tint, useTint } from './useTint';

/** One institution, in its own colour, with its doctors of a specialization. */
export function Institution() {
  const params = useParams('Institution');
  // The key gives another institution a fresh mount. useTint takes its first state from the
  // picture it starts with, and would otherwise keep the former colour until the new one is found.
  return <TintedInstitution key={params.item._id} {...params} />;
}

function TintedInstitution(params: DoctorsParams['Institution']) {
  const tint = useTint(params.item.pictureUrl);
  // Without a picture the tint is there on the first render, and the waiting text is skipped.
  if (tint) return <InstitutionPage {...params} {...tint} />;
  return (
    <View style={styles.waiting}>
      <Text font="Gilroy-Bold" size="2xs">
        LOADING...
      </Text>
    </View>
  );
}

function InstitutionPage({ item, specialization, colorFadedRgb, colorHex }: DoctorsParams['Institution'] & Tint) {
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // The tint runs up under the status bar, whose signs stay clear of the arrow.
  const margin = Math.max(top, width * 0.08);
  // Only the part of the inset beyond 8% of the width makes the header higher. At width 400 and
  // inset 47 the margin is 47 and 15 is added, for heights of 240 and 102; at inset 20 the margin
  // is 32 and nothing is added.
  const { header, maxHeight, renderScrollComponent } = useCollapsingHeader(sizesAt(margin - width * 0.08));

  // The list starts with an empty block 5 higher than the open header, so the first doctor is not
  // covered. The gradient runs from bottom to top over four evenly spread stops, the last three
  // alike, so the fade takes up only the lowest third.
  return (
    <BaseScreen enableInactivity fullScreen>
      <DoctorListContainer
        specializationId={specialization?._id}
        institutionId={item._id}
        ListHeaderComponent={<View style={{ height: maxHeight + 5 }} />}
        renderScrollComponent={renderScrollComponent}
        contentContainerStyle={{ paddingHorizontal: pageMargin, paddingBottom: 20 + bottom }}
      />
      <CollapsingHeader
        header={header}
        marginTop={margin}
        raised
        title={item.alias ?? ''}
        description={specialization?.alias ?? ''}
        background={
          <LinearGradient
            colors={[colorFadedRgb, colorHex, colorHex, colorHex]}
            start={{ x: 0, y: 1 }}
            end={{ x: 0, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        }
        picture={
          item.pictureUrl ? (
            <Picture source={item.pictureUrl} width={LOGO_SIZE} height={LOGO_SIZE} style={styles.logo} />
          ) : (
            <View style={[styles.logo, styles.noPicture]}>
              <Text font="Gilroy-Bold" size="2xs" color={Colors.white} align="center" style={{ lineHeight: 10 }}>
                {'No\nImage'}
              </Text>
            </View>
          )
        }
      />
    </BaseScreen>
  );
}

/**
 * Both heights grow by the same amount, so the way between them stays 138.
 */
const sizesAt = (lower: number) => ({ H_MAX_HEIGHT: 225 + lower, H_MIN_HEIGHT: 87 + lower, LOGO_MARGIN_TOP: 5 });

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { width: '100%', height: '100%' },
  noPicture: { justifyContent: 'center', backgroundColor: Colors.secondaryBlack },
});
