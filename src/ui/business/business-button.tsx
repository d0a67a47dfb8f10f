import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '#/ui/kit/button';
import { radii } from '#/ui/theme/scales';

/** The kit's button as the company's screens have it. `ButtonRow` holds several side by side. */
export function BusinessButton({ variant, style, ...rest }: ComponentProps<typeof Button>) {
  return (
    <Button
      {...rest}
      variant={variant}
      style={[styles.pill, variant === 'secondary' && styles.outlined, style]}
    />
  );
}

const styles = StyleSheet.create({
  pill: { minHeight: 50, borderRadius: radii.pill },
  outlined: { backgroundColor: 'transparent' },
});
