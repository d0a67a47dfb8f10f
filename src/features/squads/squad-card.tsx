import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { Squad } from '#/modules/team';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';

interface SquadCardProps {
  squad: Squad;
  onPress: (squad: Squad) => void;
}

export function SquadCard({ squad, onPress }: SquadCardProps) {
  const t = useT();
  const { id, name, leaderName, members } = squad;
  const names = members.map((member) => member.name).join(', ');
  return (
    <Pressable onPress={() => onPress(squad)} testID={`squad-${id}`} style={styles.pressable}>
      <BusinessCard>
        <AppText bold numberOfLines={1}>
          {name}
        </AppText>
        <AppText tone="secondary">{t('quorvane.team.squad.leader', { name: leaderName })}</AppText>
        <AppText variant="small" tone="tertiary">
          {names
            ? t('quorvane.team.squad.members', { n: members.length, names })
            : t('quorvane.team.squad.no-members')}
        </AppText>
      </BusinessCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressable: { borderRadius: 14 } });
