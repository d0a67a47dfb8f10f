import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';

import { useIsPane } from './pane';

export function BackArrow({ testID }: { testID?: string }) {
  const t = useT();
  const router = useRouter();
  // A spacer as wide as the arrow keeps a centred title in the middle.
  if (useIsPane()) return <View style={{ width: 24 }} />;
  return (
    <IconButton
      icon="chevron-back"
      label={t('quorvane.common.back')}
      onPress={() => router.back()}
      testID={testID}
    />
  );
}
