import { useLocalSearchParams } from 'expo-router';

import { MessageScreen } from '#/features/consumers/notifications/message-screen';

export default function Message() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <MessageScreen id={id} />;
}
