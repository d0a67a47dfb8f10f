import type { Write } from './write';

export const moderation: Record<string, Write> = {
  'reporting a post': {
    as: 'ana',
    path: '/',
    prepare: async (page) => {
      await page
        .getByTestId(/^post-moderate-/)
        .first()
        .click();
      await page.getByTestId('moderation-report').click();
      await page.getByTestId('moderation-reason-spam').click();
    },
    press: ['moderation-send'],
    request: 'POST /api/content-reports',
    // Told twice, it is still one report.
    done: ({ contentReports }) => contentReports.length > 0,
    saysDone: 'Gracias por avisarnos',
    saysFailed: 'No se pudo enviar el reporte.',
  },
};
