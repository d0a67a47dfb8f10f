import type Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

import type { Palette } from '#/ui/theme/palette';

type Tone = 'success' | 'warning' | 'danger' | 'info' | 'accent' | 'neutral';

interface NotificationIcon {
  name: ComponentProps<typeof Ionicons>['name'];
  tone: Tone;
}

const ICONS = new Map<string, NotificationIcon>([
  ['BookingCreated', { name: 'calendar', tone: 'success' }],
  ['BookingChanged', { name: 'swap-horizontal', tone: 'warning' }],
  ['BookingCancelled', { name: 'close-circle', tone: 'danger' }],
  ['BookingConfirmationRequested', { name: 'help-circle', tone: 'accent' }],
  ['BookingReminder', { name: 'alarm', tone: 'info' }],
  ['CompanyApplicationApproved', { name: 'storefront', tone: 'success' }],
  ['CompanyApplicationRejected', { name: 'storefront', tone: 'danger' }],
  ['WaitlistOffer', { name: 'flash', tone: 'warning' }],
  ['ServiceEvent', { name: 'chatbubble-ellipses', tone: 'info' }],
  ['FollowRequested', { name: 'person-add', tone: 'accent' }],
  ['FollowAccepted', { name: 'person-add', tone: 'success' }],
]);

export function notificationIcon(type: string): NotificationIcon {
  return ICONS.get(type) ?? { name: 'notifications', tone: 'neutral' };
}

export function notificationToneColor(colors: Palette, tone: Tone): string {
  if (tone === 'accent') return colors.booking.accent;
  return tone === 'neutral' ? colors.textSecondary : colors[tone];
}
