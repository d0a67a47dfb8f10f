import { useT } from '#/core/texts/use-t';
import type { Squad } from '#/modules/team';
import { RecordCard } from '#/ui/business/record-card';
import { AppText } from '#/ui/kit/app-text';

interface SquadCardProps {
  squad: Squad;
  onPress: (squad: Squad) => void;
}

export function SquadCard({ squad, onPress }: SquadCardProps) {
  const t = useT();
  const { id, name, leaderName, members } = squad;
  const names = members.map((member) => member.name).join(', ');
  return (
    <RecordCard title={name} onPress={() => onPress(squad)} testID={`squad-${id}`}>
      <AppText tone="secondary">{t('quorvane.team.squad.leader', { name: leaderName })}</AppText>
      <AppText variant="small" tone="tertiary">
        {names
          ? t('quorvane.team.squad.members', { n: members.length, names })
          : t('quorvane.team.squad.no-members')}
      </AppText>
    </RecordCard>
  );
}
