import { useLocalSearchParams } from 'expo-router';

import { Saved } from '#/features/consumers/profile/saved';

export default function SavedPosts() {
  const { postId } = useLocalSearchParams<{ postId?: string }>();
  return <Saved postId={postId} />;
}
