import { useLocalSearchParams } from 'expo-router';

import { MessageScreen } from '#/features/notifications/message-screen';

export default function Message() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <MessageScreen id={id} />;
}
