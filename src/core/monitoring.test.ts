import { startCrashReports } from '#/platform/crash-reports';

jest.mock('#/platform/crash-reports', () => ({ startCrashReports: jest.fn() }));

test('what people typed into an address stays out of the reports', () => {
  process.env.EXPO_PUBLIC_SENTRY_DSN = 'https://key@reports.example.com/1';
  jest.requireActual<typeof import('./monitoring')>('./monitoring').initMonitoring();
  const { beforeSend, beforeBreadcrumb } = jest.mocked(startCrashReports).mock.calls[0]![0];

  const loop: unknown[] = ['/x?email=ana@example.com'];
  loop.push(loop);
  const scope = new Error('one of the client’s own');
  expect(
    beforeSend({
      request: { url: 'https://app.example.com/verify-code?email=ana%40example.com#form', headers: {} },
      exception: { values: [{ value: 'https://api.example.com/clients?search=ana -> sin respuesta' }] },
      breadcrumbs: [{ timestamp: 1, data: { from: '/login', to: "/verify-code?email=o'neil@example.com" } }],
      extra: { body: '{"next":"/p/1?by=ana"}', question: '¿Qué? #3', nothing: null },
      sdkProcessingMetadata: { scope },
    }),
  ).toEqual({
    request: { url: 'https://app.example.com/verify-code', headers: {} },
    exception: { values: [{ value: 'https://api.example.com/clients -> sin respuesta' }] },
    breadcrumbs: [{ timestamp: 1, data: { from: '/login', to: '/verify-code' } }],
    extra: { body: '{"next":"/p/1"}', question: '¿Qué? #3', nothing: null },
    sdkProcessingMetadata: { scope },
  });
  expect(beforeBreadcrumb({ data: { arguments: loop } }).data.arguments[0]).toBe('/x');
});
