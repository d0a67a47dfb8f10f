import { useLocalSearchParams } from 'expo-router';

import { CompanyPostsViewer } from '#/features/company-profile/company-posts-viewer';
import { useActiveAccountView } from '#/modules/accounts';

export default function BusinessPosts() {
  const { postId, tab } = useLocalSearchParams<{ postId?: string; tab?: string }>();
  const { company } = useActiveAccountView();
  return company && <CompanyPostsViewer slug={company.slug} postId={postId} tab={tab} manage />;
}
