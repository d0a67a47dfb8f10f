import type { ComponentProps } from 'react';

import { Button } from '#/ui/kit/button';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

/** The kit's button as the company's screens have it. `ButtonRow` holds several side by side. */
export function BusinessButton({ variant, style, ...rest }: ComponentProps<typeof Button>) {
  const styles = useStyles();
  return (
    <Button
      {...rest}
      variant={variant}
      style={[styles.pill, variant === 'secondary' && styles.outlined, style]}
    />
  );
}

const useStyles = makeStyles((colors) => ({
  pill: { minHeight: 50, borderRadius: radii.pill },
  outlined: { borderColor: colors.borderStrong, backgroundColor: colors.bg },
}));
