import { useLocalSearchParams } from 'expo-router';

import { VisitDetailScreen } from '#/features/consumers/visits/visit-detail-screen';

export default function VisitDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <VisitDetailScreen id={id} />;
}
