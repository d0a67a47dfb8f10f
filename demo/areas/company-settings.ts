import type { Area } from '../area';

/** The settings that a company's staff work with. */
export const addCompanySettings: Area = (api, _world, sessions) => {
  api.get('/api/admin/me', async (request) => {
    const { company, person } = sessions.staff(request);
    return {
      name: person.name,
      companyName: company.name,
      companyCurrency: company.currency,
      companyNumberFormat: 'dot_thousands',
      companyRequiresCashRegister: company.requiresCashRegister,
      companyTimeZoneId: company.timeZone,
      companyDefaultLanguage: 'es',
      companySupportedLanguages: ['es', 'en', 'fr'],
    };
  });
};
