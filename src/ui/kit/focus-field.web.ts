import type { View } from 'react-native';

/** Brings a field into view, with all that is said about it, and gives the focus to its input or its first choice. */
export function focusField(field: View): void {
  const element = field as unknown as HTMLElement;
  const control =
    element.querySelector<HTMLElement>('input, textarea') ??
    element.querySelector<HTMLElement>('[tabindex="0"]');
  control?.focus({ preventScroll: true });
  element.scrollIntoView({ block: 'nearest' });
}
