import { useLocalSearchParams } from 'expo-router';

import { CompanyProfileScreen } from '#/features/company-profile/company-profile-screen';

export default function Company() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  return <CompanyProfileScreen slug={slug} />;
}
