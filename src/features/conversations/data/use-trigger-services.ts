import { useMyBusinessCatalog } from '#/features/business-catalog/use-my-business-catalog';

/** The services at which a template may be offered. */
export function useTriggerServices(companyId: string, enabled: boolean): { id: string; name: string }[] {
  const { data } = useMyBusinessCatalog(companyId, enabled);
  const active = data?.services.filter(({ isActive }) => isActive) ?? [];
  return active.map(({ id, name }) => ({ id, name }));
}
