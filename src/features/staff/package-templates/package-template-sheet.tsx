import { useState } from 'react';

import { TranslationSheet } from '#/features/staff/business-catalog/languages/translation-sheet';
import { PACKAGE_NAME_MAX, type PackageTemplate } from '#/modules/clients';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';

import { PackageTemplateForm } from './package-template-form';
import { usePackageTemplateForm } from './use-package-template-form';
import { useSavePackageTemplateTranslation } from './use-package-template-writes';

interface PackageTemplateSheetProps {
  companyId: string;
  /** Null for a new one. */
  template: PackageTemplate | null;
  canEdit: boolean;
  canDelete: boolean;
  onClose: () => void;
}

/** A package that the company sells, or its name in another language. It is drawn only while it is open. */
export function PackageTemplateSheet(props: PackageTemplateSheetProps) {
  const { companyId, template, onClose } = props;
  const languages = useCompanyLanguages(companyId);
  const translation = useSavePackageTemplateTranslation(companyId);
  const form = usePackageTemplateForm(companyId, template, onClose);
  const [language, setLanguage] = useState<string | null>(null);
  if (language === null || !template) {
    return <PackageTemplateForm {...props} form={form} languages={languages} onOpenLanguage={setLanguage} />;
  }

  const stored = template.translations[language];
  const back = () => {
    translation.reset();
    setLanguage(null);
  };
  return (
    <TranslationSheet
      language={language}
      baseLanguage={languages.base}
      base={{ name: template.name, description: '' }}
      initial={stored}
      nameMax={PACKAGE_NAME_MAX}
      saving={translation.isPending}
      error={translation.error}
      onSave={(typed) => translation.mutateAsync({ id: template.id, language, typed }, { onSuccess: back })}
      onBack={back}
      testID="package-template-translation"
    />
  );
}
