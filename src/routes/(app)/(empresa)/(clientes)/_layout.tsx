import { CompanyTabStack } from '#/features/shell/company-mode/company-tab-stack';

export { RouteErrorFallback as ErrorBoundary } from '#/features/shell/route-error-fallback';

export const unstable_settings = { anchor: 'clientes' };

export default function ClientsTabLayout() {
  return <CompanyTabStack tab="(clientes)" />;
}
