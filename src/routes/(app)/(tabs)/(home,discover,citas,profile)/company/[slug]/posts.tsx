import { useLocalSearchParams } from 'expo-router';

import { CompanyPostsViewer } from '#/features/shared/company-profile/company-posts-viewer';

export default function CompanyPosts() {
  const { slug, postId, tab } = useLocalSearchParams<{ slug: string; postId?: string; tab?: string }>();
  return <CompanyPostsViewer slug={slug} postId={postId} tab={tab} />;
}
