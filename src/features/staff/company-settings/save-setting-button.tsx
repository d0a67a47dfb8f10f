/*
 * Draws a save button while its setting differs from what is stored, and nothing otherwise. During
 * a save it stays in place, disabled and with another title, so a second press can't send the same
 * change again.
 */
import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';

interface SaveSettingButtonProps {
  setting: { isChanged: boolean; isSaving: boolean; save: () => void };
  title: TranslationKey;
  disabled?: boolean;
  testID: string;
}

/** Stands below a setting that was changed. */
export function SaveSettingButton({ setting, title, disabled = false, testID }: SaveSettingButtonProps) {
  const t = useT();
  const { isChanged, isSaving, save } = setting;
  return (
    isChanged && (
      <BusinessButton
        title={t(isSaving ? 'quorvane.common.saving' : title)}
        disabled={disabled || isSaving}
        onPress={save}
        testID={testID}
      />
    )
  );
}
