/*
 * Displays people, posts and account inputs that look up their data in the store by id. The slices
 * listed here must be part of that store, and the sample records have to be added to it before the
 * ids can be found. The tiles and avatars then receive nothing but an id, so the lists of ids feed
 * both the records and the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VerificationCodeInput } from '@/components/account/VerificationCodeInput/VerificationCodeInput';
import { PostTile } from '@/components/posts/PostTile/PostTile';
import { UserAvatar } from '@/components/social/Avatar/UserAvatar';
import { AvatarStack } from '@/components/social/AvatarStack/AvatarStack';
import { auth } from '@/state/account/auth';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { productSize } from '@/state/closet/productSize';
import { PROCESSING_STATE } from '@/state/posts/constants';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import type { AppStore } from '@/state/store';
import { COLORS } from '@/theme/colors';
import { BlinkingDot } from '@/ui/BlinkingDot/BlinkingDot';
import { CountBadge } from '@/ui/CountBadge/CountBadge';
import { Field } from '@/ui/Field/Field';
import { PhoneInput } from '@/ui/PhoneInput/PhoneInput';
import { ProgressRing } from '@/ui/ProgressRing/ProgressRing';
import { StepPicture } from '@/ui/StepPicture/StepPicture';
import { Input } from '@/ui/TextInput/Input';

/** What the parts here read from the store. */
export const peopleSlices = [auth, phoneCredentials, post, productSize, user];

// Pictures of the local service.
const PEOPLE = ['dario', 'elif', 'freya'];
/**
 * Each id also ends the path of its picture, so renaming one changes which file is asked for.
 */
const LOOKS = ['elif-gallery-day', 'dario-last-train', 'freya-errand-run', 'not-there'];

/**
 * Turns the ids into records keyed by id: 'elif' becomes { _id: 'elif', picture:
 * '/media/people/elif' }. The user 'nobody' is added without a picture, to show an avatar that has
 * none. Users and posts go to their own slices in two separate updates.
 */
export const addPeople = ({ dispatch }: AppStore) => {
  const people = PEOPLE.map(_id => [_id, { _id, picture: `/media/people/${_id}` }]);
  dispatch(
    user.creators.updateData(Object.fromEntries([...people, ['nobody', { _id: 'nobody' }]])),
  );
  // The fields that the looks have in common, spread before the id and the picture are added. They
  // all belong to one user.
  const look = { item: 'dress', user: 'elif', voteResult: 86 };
  // The live show and the video in processing are written out, since they have other fields than a
  // look. Their keys must equal their _id, because the tiles ask for them by that name.
  dispatch(
    post.creators.updateData({
      ...Object.fromEntries(
        LOOKS.map(_id => [_id, { ...look, _id, mediaType: 'image', image: `/media/looks/${_id}` }]),
      ),
      show: {
        _id: 'show',
        type: 'live',
        title: 'Summer dresses under fifty dollars',
        imageUrl: '/media/looks/freya-errand-run',
        user: 'freya',
      },
      processing: { _id: 'processing', mediaType: 'video', externalMediaStatus: PROCESSING_STATE },
    }),
  );
};

const ignore = () => {};

/**
 * Lists the looks and then the two special posts, in that order. The play button is given to one
 * look alone, so it can be compared with its neighbours.
 */
export function Tiles() {
  return (
    <View style={styles.grid}>
      {[...LOOKS, 'show', 'processing'].map(id => (
        <PostTile key={id} postId={id} onPress={ignore} hasPlayButton={id === 'dario-last-train'} />
      ))}
    </View>
  );
}

export function People() {
  // Starts with a complete number, so the formatting of the field can be seen without typing.
  const [phone, setPhone] = useState('3105550123');
  return (
    <>
      <View style={styles.row}>
        {[...PEOPLE, 'nobody'].map(id => (
          <UserAvatar key={id} userId={id} size={48} />
        ))}
        <AvatarStack users={PEOPLE} />
        <CountBadge>{3}</CountBadge>
        <CountBadge>{128}</CountBadge>
        <BlinkingDot color={COLORS.red} />
        <View style={styles.ring}>
          <ProgressRing angle={230} diameter={40} strokeWidth={3} color={COLORS.primary} />
        </View>
      </View>
      <View style={styles.step}>
        <StepPicture name="envelope" />
      </View>
      <Field label="Phone number">
        <Input Component={PhoneInput} value={phone} onChangeText={setPhone} />
      </Field>
      <VerificationCodeInput />
    </>
  );
}

/**
 * The ring's box matches its diameter of 40. The margin of -14 lets the grid reach past its
 * container on both sides.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4, marginHorizontal: -14 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  ring: { width: 40, height: 40 },
  step: { alignItems: 'center' },
});
