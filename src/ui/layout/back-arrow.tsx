import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';

import { useIsPane } from './pane';

interface BackArrowProps {
  size?: number;
  /** Left out, it goes back. */
  onPress?: () => void;
  testID?: string;
}

export function BackArrow({ size = 24, onPress, testID }: BackArrowProps) {
  const t = useT();
  const router = useRouter();
  // A spacer as wide as the arrow keeps a centred title in the middle.
  if (useIsPane()) return <View style={{ width: size }} />;
  return (
    <IconButton
      icon="chevron-back"
      size={size}
      label={t('quorvane.common.back')}
      onPress={onPress ?? (() => router.back())}
      testID={testID}
    />
  );
}
