import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { LanguageRows } from '#/features/staff/business-catalog/languages/language-rows';
import { languageStates } from '#/features/staff/business-catalog/languages/language-status';
import { type CompanySession, useBusinessModules } from '#/modules/accounts';
import {
  copyOfRole,
  draftOfRole,
  editRole,
  type PermissionEntry,
  type Role,
  ROLE_DESCRIPTION_MAX,
  ROLE_NAME_MAX,
  type RoleDraft,
  type RoleEdits,
} from '#/modules/team';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';
import { teamErrorKey } from '#/queries/team/team-error-key';
import { useDeleteRole, useSaveRole } from '#/queries/team/use-team-writes';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { ClientSheet } from '#/ui/business/client-sheet';
import { DeleteButton } from '#/ui/business/delete-button';
import { SheetFooter } from '#/ui/business/sheet-footer';
import { useSheetWrites } from '#/ui/business/use-sheet-writes';
import { AppText } from '#/ui/kit/app-text';

import { type PermissionSearch, RolePermissions } from './role-permissions';
import { RoleTranslation } from './role-translation';

interface RoleSheetProps {
  session: CompanySession;
  /** Null for a new one. */
  role: Role | null;
  /** What a new role begins as. */
  copied?: Role;
  /** All that a role may allow. */
  permissions: readonly PermissionEntry[];
  onCopy: (role: Role) => void;
  onClose: () => void;
}

const NEW: RoleDraft = { name: '', description: '', permissionCodes: [] };

/** A role and what it allows, or its text in another language. It is drawn only while it is open. */
export function RoleSheet(props: RoleSheetProps) {
  const { session, role, copied, permissions, onCopy, onClose } = props;
  const { companyId, permissions: heldCodes } = session;
  const t = useT();
  const { createRole, editRole: mayEdit, deleteRole } = useBusinessModules();
  const languages = useCompanyLanguages(companyId);
  // What nobody has touched here follows the server, where others may change it meanwhile.
  const [edits, setEdits] = useState<RoleEdits>({ permissions: {} });
  // Here, so that it is still there after a translation.
  const [search, setSearch] = useState<PermissionSearch>({ text: '', expanded: [] });
  const [language, setLanguage] = useState<string | null>(null);
  const { isBusy, error, save, remove } = useSheetWrites({
    saving: useSaveRole(companyId),
    deletion: useDeleteRole(companyId),
    errorKey: teamErrorKey,
    onDone: onClose,
  });

  if (role && language !== null) {
    return (
      <RoleTranslation
        companyId={companyId}
        role={role}
        language={language}
        baseLanguage={languages.base}
        onBack={() => setLanguage(null)}
      />
    );
  }

  const start = role ? draftOfRole(role) : copied ? copyOfRole(copied, heldCodes) : NEW;
  const { name, description, permissionCodes } = editRole(start, edits);
  const canEdit = role ? mayEdit && !role.isSystem : createRole;
  const title = role ? t('quorvane.team.role.edit') : t('quorvane.team.role.new');

  return (
    <ClientSheet
      visible
      title={role?.isSystem ? role.name : title}
      onClose={onClose}
      testID="role-sheet"
      footer={
        <>
          {role?.isSystem && createRole && (
            <BusinessButton
              title={t('quorvane.team.role.copy')}
              onPress={() => onCopy(role)}
              testID="role-copy"
            />
          )}
          <SheetFooter
            failure={error && t(teamErrorKey(error))}
            busy={isBusy}
            label={t('quorvane.team.save')}
            onSave={canEdit && (() => save({ id: role?.id, start, edits }))}
            onClose={onClose}
            testID="role"
          />
        </>
      }
    >
      {role?.isSystem && <AppText tone="secondary">{t('quorvane.team.role.system-hint')}</AppText>}
      <BusinessField
        label={t('quorvane.team.role.name')}
        value={name}
        onChangeText={(text) => setEdits({ ...edits, name: text })}
        maxLength={ROLE_NAME_MAX}
        editable={canEdit}
        testID="role-name"
      />
      <BusinessField
        label={t('quorvane.team.role.description')}
        value={description}
        onChangeText={(text) => setEdits({ ...edits, description: text })}
        maxLength={ROLE_DESCRIPTION_MAX}
        multiline
        editable={canEdit}
        testID="role-description"
      />
      {role && canEdit && languages.isMulti && (
        <LanguageRows
          rows={languageStates(languages.all, languages.base, role.translations, role.textChangedAt)}
          onOpen={setLanguage}
          testID="role-languages"
        />
      )}
      <RolePermissions
        permissions={permissions}
        chosenCodes={permissionCodes}
        heldCodes={heldCodes}
        canEdit={canEdit}
        search={search}
        onSearch={setSearch}
        onSwitch={(code, isOn) => setEdits({ ...edits, permissions: { ...edits.permissions, [code]: isOn } })}
      />
      {role && !role.isSystem && deleteRole && (
        <DeleteButton
          title={t('quorvane.team.role.delete')}
          question={t('quorvane.team.role.delete-title')}
          message={t('quorvane.team.role.delete-body', { name: role.name })}
          disabled={isBusy}
          onDelete={() => remove(role.id)}
          testID="role-delete"
        />
      )}
    </ClientSheet>
  );
}
