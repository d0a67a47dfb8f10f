import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';

import { useIsPane } from './pane';

export function BackArrow({ size = 24, testID }: { size?: number; testID?: string }) {
  const t = useT();
  const router = useRouter();
  // A spacer as wide as the arrow keeps a centred title in the middle.
  if (useIsPane()) return <View style={{ width: size }} />;
  return (
    <IconButton
      icon="chevron-back"
      size={size}
      label={t('quorvane.common.back')}
      onPress={() => router.back()}
      testID={testID}
    />
  );
}
