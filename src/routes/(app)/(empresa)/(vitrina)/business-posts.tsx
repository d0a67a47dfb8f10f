import { useLocalSearchParams } from 'expo-router';

import { AwaitedCompany } from '#/features/shared/company-profile/awaited-company';
import { CompanyPostsViewer } from '#/features/shared/company-profile/company-posts-viewer';
import { useActiveAccountView } from '#/modules/accounts';

export default function BusinessPosts() {
  const { postId, tab } = useLocalSearchParams<{ postId?: string; tab?: string }>();
  const { company } = useActiveAccountView();
  if (!company) return <AwaitedCompany />;
  return <CompanyPostsViewer slug={company.slug} postId={postId} tab={tab} manage />;
}
