import { TranslationSheet } from '#/features/staff/business-catalog/languages/translation-sheet';
import { useSaveRoleTranslation } from '#/queries/team/use-team-writes';
import { type Role, ROLE_DESCRIPTION_MAX, ROLE_NAME_MAX } from '#/modules/team';

interface RoleTranslationProps {
  companyId: string;
  role: Role;
  language: string;
  baseLanguage: string;
  onBack: () => void;
}

export function RoleTranslation({ companyId, role, language, baseLanguage, onBack }: RoleTranslationProps) {
  const { mutateAsync, isPending, error } = useSaveRoleTranslation(companyId);
  return (
    <TranslationSheet
      language={language}
      baseLanguage={baseLanguage}
      base={{ name: role.baseName, description: role.baseDescription ?? '' }}
      initial={role.translations[language]}
      nameMax={ROLE_NAME_MAX}
      descriptionMax={ROLE_DESCRIPTION_MAX}
      saving={isPending}
      error={error}
      onSave={(typed) => mutateAsync({ id: role.id, language, typed }, { onSuccess: onBack })}
      onBack={onBack}
      testID="role-translation"
    />
  );
}
