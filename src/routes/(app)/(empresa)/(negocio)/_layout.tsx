import { CompanyTabStack } from '#/features/shell/company-mode/company-tab-stack';

export { RouteErrorFallback as ErrorBoundary } from '#/features/shell/route-error-fallback';

export const unstable_settings = { anchor: 'mi-negocio' };

export default function BusinessTabLayout() {
  return <CompanyTabStack tab="(negocio)" />;
}
