import { initials } from '#/ui/format/initials';

const COLORS = ['#B8577A', '#7A5C9E', '#3F8F7A', '#C08A3E', '#4E7FB0', '#A85A3E'];

/** What stands for an artist without a photo. The colour hangs on the id alone, so every device shows the same. */
export function employeeAvatar(employeeId: string, name: string): { initials: string; color: string } {
  let hash = 0;
  for (let i = 0; i < employeeId.length; i++) hash = (hash * 31 + employeeId.charCodeAt(i)) >>> 0;
  return {
    initials: initials(name),
    color: COLORS[hash % COLORS.length]!,
  };
}
