import { Switch as PlatformSwitch } from 'react-native';

import { useColors } from '#/ui/theme/use-colors';

import { useWhileOpen } from './form-area';

interface SwitchProps {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  testID?: string;
}

/** The platform's switch in one colour everywhere; `label` is what screen readers say. */
export function Switch({ label, value, onChange, disabled = false, testID }: SwitchProps) {
  const colors = useColors();
  const change = useWhileOpen(onChange);
  // Their switch has a colour of its own for the thumb that is on, which the types don't know.
  const inBrowsers = { activeThumbColor: colors.onMedia };
  return (
    <PlatformSwitch
      accessibilityLabel={label}
      value={value}
      onValueChange={change}
      disabled={disabled}
      testID={testID}
      trackColor={{ true: colors.success, false: colors.borderStrong }}
      thumbColor={colors.onMedia}
      // Else the iPhone's lies at the top of its row.
      style={{ alignSelf: 'auto' }}
      {...inBrowsers}
    />
  );
}
