import type { ComponentProps } from 'react';

import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { Switch } from '#/ui/kit/switch';

interface SwitchCardProps extends ComponentProps<typeof Switch> {
  hint: string;
}

/** A switch that needs a word of explanation. */
export function SwitchCard({ hint, ...choice }: SwitchCardProps) {
  return (
    <BusinessCard rows>
      <BusinessRow title={choice.label} subtitle={hint} right={<Switch {...choice} />} />
    </BusinessCard>
  );
}
