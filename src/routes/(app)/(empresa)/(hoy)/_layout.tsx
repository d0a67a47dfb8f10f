import { CompanyTabStack } from '#/features/shell/company-mode/company-tab-stack';

export { RouteErrorFallback as ErrorBoundary } from '#/features/shell/route-error-fallback';

export const unstable_settings = { anchor: 'hoy' };

export default function AgendaTabLayout() {
  return <CompanyTabStack tab="(hoy)" />;
}
