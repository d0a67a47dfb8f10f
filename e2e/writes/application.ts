import { choosePhoto } from '../choose-photo';

import type { Write } from './write';

export const application: Record<string, Write> = {
  'asking to open a company': {
    as: 'ana',
    path: '/company-application',
    prepare: async (page) => {
      await page.getByTestId('application-name').fill('Salón Aurora');
      await page.getByTestId('application-description').fill('Cortes y color');
      await page.getByTestId('application-category-cabello').click();
      await choosePhoto(page, 'application-add-photos');
      await page.getByTestId('application-address').fill('Calle 45 # 12-34');
      await page.getByTestId('application-whatsapp').fill('3001112233');
      await page.getByTestId('application-instagram').fill('salon.aurora');
      await page.getByTestId('location-map').click();
    },
    press: ['application-submit'],
    request: 'POST /api/company-applications',
    done: ({ applications }) => applications.length,
    saysDone: 'Solicitud enviada',
    saysFailed: 'No pudimos enviar tu solicitud',
  },
};
