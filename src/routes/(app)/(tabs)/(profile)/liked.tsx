import { useLocalSearchParams } from 'expo-router';

import { Liked } from '#/features/consumers/profile/liked';

export default function LikedPosts() {
  const { postId } = useLocalSearchParams<{ postId?: string }>();
  return <Liked postId={postId} />;
}
