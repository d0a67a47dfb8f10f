import { useLocalSearchParams } from 'expo-router';

import { CompanyProfileScreen } from '#/features/shared/company-profile/company-profile-screen';

export default function Company() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  return <CompanyProfileScreen slug={slug} />;
}
