import { byName } from '#/core/by-name';
import { type Toggles, withToggles } from '#/core/toggles';
import { InvalidPackageTemplateError } from '#/modules/clients/errors';
import type { PackageTemplate, PackageTemplateDraft } from '#/modules/clients/records/package-schemas';

/** Of a name in any language. */
export const PACKAGE_NAME_MAX = 200;

/** What a new one begins with. */
const NEW_PACKAGE_TEMPLATE: PackageTemplateDraft = {
  name: '',
  durationDays: 30,
  maxServices: null,
  discountType: 'percentage',
  value: 0,
  isInclude: true,
  active: true,
  serviceIds: [],
};

export function assignableTemplates(templates: readonly PackageTemplate[]): PackageTemplate[] {
  return templates.filter(({ active }) => active).sort(byName);
}

/** The active ones first. */
export function sortTemplates(templates: readonly PackageTemplate[]): PackageTemplate[] {
  return [...templates].sort((a, b) => Number(b.active) - Number(a.active) || byName(a, b));
}

export interface PackageTemplateEdits extends Partial<Omit<PackageTemplateDraft, 'serviceIds'>> {
  services?: Toggles;
}

/** A template, or a new one (null), with what was changed of it. */
export function editPackageTemplate(
  template: PackageTemplate | null,
  { services = {}, ...fields }: PackageTemplateEdits,
): PackageTemplateDraft {
  const draft = template ? draftOfTemplate(template) : NEW_PACKAGE_TEMPLATE;
  return { ...draft, ...fields, serviceIds: withToggles(draft.serviceIds, services) };
}

function draftOfTemplate({
  id: _id,
  textChangedAt: _textChangedAt,
  translations: _translations,
  ...terms
}: PackageTemplate): PackageTemplateDraft {
  return { ...terms, value: Math.abs(terms.value) };
}

export function packageTemplateInput(draft: PackageTemplateDraft): PackageTemplateDraft {
  const { value, discountType, maxServices } = draft;
  const name = draft.name.trim();
  if (!name) throw new InvalidPackageTemplateError('name');
  if (!(value > 0)) throw new InvalidPackageTemplateError('value');
  if (discountType === 'percentage' && value > 100) throw new InvalidPackageTemplateError('percent');
  if (maxServices !== null && !(maxServices >= 1)) throw new InvalidPackageTemplateError('max');
  return { ...draft, name: name.slice(0, PACKAGE_NAME_MAX), serviceIds: [...new Set(draft.serviceIds)] };
}
