/*
 * Shows the person's avatar dressed by their plan and lets them pick another photo. `AvatarV2`
 * reads the current plan and chooses between a shimmer and `Avatar`, which queries the profile and
 * draws the photo or initial through `MainAvatar`, the ring around it and the `Plan` pill below. A
 * press on the pencil either calls `onNavigate` or opens the picture sheet, whose result flows
 * through `take` to the local state, the store and the caller.
 */
import { useQuery } from '@apollo/client/react';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { editBadge } from '../../assets/images/images';
import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import type { LocalFile } from '../../platform/files/file';
import { type CurrentPlan, useCurrentPlan } from '../../services/plans/useCurrentPlan';
import { UserStatusStore } from '../../stores/UserStatusStore';
import { PictureSheet } from '../attachments/PictureSheet';
import { Press } from '../buttons/Press';
import { Shimmer } from '../lists/Shimmer';
import { Picture } from '../Picture';
import { MainAvatar, profilePhoto } from './MainAvatar';
import { Plan } from './Plan';
import { planColors } from './planColors';

type Props = {
  /** False while the caller's profile loads: a placeholder shows. */
  loading?: boolean;
  /** Shows the pencil. */
  onEdit?: boolean;
  /** What the pencil does in place of asking for a photo. */
  onNavigate?: () => void;
  /** Takes each photo that was picked; the caller sends it. */
  fileData?: (photo: LocalFile) => void;
};

/** The person's avatar with the ring and the pill of their plan, and the way to another photo. */
export function AvatarV2({ loading = true, ...rest }: Props) {
  // Read before the branch, as hooks must run on each render, and handed down so that the avatar
  // and the placeholder judge by the same plan.
  const current = useCurrentPlan();
  // Switching to the placeholder unmounts `Avatar`, and the picked photo in its `tmpUri` goes with
  // it; the value in `UserStatusStore` is not touched here.
  if (loading) return <Avatar {...rest} current={current} />;
  return (
    <View style={styles.block}>
      <View style={[styles.loading, current.isExpected && styles.ring]}>
        <Shimmer width={80} height={80} radius={40} style={styles.placeholder} />
      </View>
      {current.isExpected && <View style={styles.pill} />}
    </View>
  );
}

function Avatar({ onEdit = false, onNavigate, fileData, current }: Omit<Props, 'loading'> & { current: CurrentPlan }) {
  const { data: user } = useQuery(FETCH_USER_DATA_V2);
  const { plan, active, isExpected, billDue, isLegacy, isPersonal, loading } = current;
  const [tmpUri, setTmpUri] = useState<string>();
  const [picking, setPicking] = useState(false);
  const kind = { billDue, isLegacy, isPersonal };
  // The coloured ring and the named pill need loaded plan data with `active` above 0. Otherwise
  // `isExpected` alone reserves their room: 4 points of padding on each side turn the 90-point
  // avatar into 98, just as the gradient does, and an empty box takes the pill's place.
  const ringed = !loading && active > 0;
  const avatar = <MainAvatar user={user} tmpUri={tmpUri} />;

  // Shows the picked file at once from its local URI, without waiting for the caller to send it.
  // `fileData` is optional; without it the photo goes no further than the local state and the
  // store.
  function take(photo: LocalFile) {
    setTmpUri(photo.uri);
    UserStatusStore.setTempImage(photo.uri);
    fileData?.(photo);
  }

  return (
    <View style={styles.block}>
      <View>
        {ringed ? (
          <LinearGradient {...planColors(kind).ring} style={styles.ring}>
            {avatar}
          </LinearGradient>
        ) : (
          <View style={isExpected && styles.ring}>{avatar}</View>
        )}
        {onEdit && (
          <Press
            aria-label="Change photo"
            feedback="dim"
            hitSlop={9}
            onPress={onNavigate ?? (() => setPicking(true))}
            style={[styles.pencil, isExpected || tmpUri || profilePhoto(user) ? undefined : styles.onInitial]}
          >
            <Picture source={editBadge} width={27} height={27} />
          </Press>
        )}
      </View>
      {ringed ? <Plan plan={plan} {...kind} /> : isExpected && <View style={styles.pill} />}
      <PictureSheet open={picking} title="Add profile photo" crop={[1, 1]} onClose={() => setPicking(false)} onPicture={take} />
    </View>
  );
}

/**
 * `onInitial` comes after `pencil` in the style array and so overrides its corner: with no plan
 * expected and no photo, the pencil moves 2 points outwards and 2 up.
 */
const styles = StyleSheet.create({
  placeholder: { borderWidth: 4, borderColor: Colors.lighterGray },
  // As large as the avatar to come.
  loading: { width: 90, height: 90, alignItems: 'center', justifyContent: 'center' },
  block: { alignItems: 'center', alignSelf: 'stretch' },
  ring: { padding: 4, borderRadius: 100 },
  // As high as the plan's name to come.
  pill: { height: 36 },
  pencil: { position: 'absolute', right: 0, bottom: 0 },
  onInitial: { right: -2, bottom: 2 },
});
