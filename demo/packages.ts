import type { PackageTemplate } from './records';

/** Estudio Norte's, one of them no longer sold. */
export function createPackageTemplates(): PackageTemplate[] {
  const template = (id: string, name: string, details: Partial<PackageTemplate>): PackageTemplate => ({
    id,
    name,
    durationType: null,
    maxServices: null,
    discountType: 0,
    value: -10,
    isInclude: true,
    status: 0,
    serviceIds: [],
    ...details,
  });
  return [
    template('cortes', 'Cinco cortes', {
      maxServices: 5,
      value: -20,
      isInclude: false,
      serviceIds: ['corte'],
    }),
    template('mes-de-manos', 'Mes de manos', {
      durationType: 3,
      value: -15,
      serviceIds: ['manicure', 'semipermanente', 'pedicure'],
    }),
    template('navidad', 'Regalo de Navidad', { durationType: 2, discountType: 1, value: -20_000, status: 1 }),
  ];
}
