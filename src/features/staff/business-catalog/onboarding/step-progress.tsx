import { View } from 'react-native';

import { ShareBar } from '#/ui/business/share-bar';

interface StepProgressProps {
  /** Says in words what the bar shows. */
  label: string;
  done: number;
  total: number;
}

export function StepProgress({ label, done, total }: StepProgressProps) {
  return (
    <View role="progressbar" aria-label={label} aria-valuemin={0} aria-valuemax={total} aria-valuenow={done}>
      <ShareBar share={done / total} tone="success" />
    </View>
  );
}
