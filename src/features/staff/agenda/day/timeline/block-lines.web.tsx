import Ionicons from '@expo/vector-icons/Ionicons';

import { pageFontSize } from '#/ui/kit/page-font-size';
import { MAX_FONT_SCALE } from '#/ui/kit/text';
import { spacing } from '#/ui/theme/scales';

import type { BlockLinesProps } from './block-lines';

const LINK = String.fromCodePoint(Ionicons.glyphMap.link as number);

/** One text of several lines: with an element for each, a full day takes the browser twice as long to draw. */
export function BlockLines({ client, isStruck, linkColor, others, colors }: BlockLinesProps) {
  return (
    <div style={{ ...text, color: colors.textBody }}>
      <span style={{ ...title, color: colors.text, textDecoration: isStruck ? 'line-through' : undefined }}>
        {client}
      </span>
      {linkColor && (
        <span style={{ fontFamily: Ionicons.getFontFamily(), color: linkColor }}>{` ${LINK}`}</span>
      )}
      {others.map((line) => `\n${line}`).join('')}
    </div>
  );
}

const scaled = (size: number) => pageFontSize(size, MAX_FONT_SCALE);
const FONTS = '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';

const text = {
  boxSizing: 'border-box',
  width: '100%',
  paddingRight: spacing.xs,
  overflow: 'hidden',
  // Whole lines only.
  maxHeight: `round(down, 100%, ${scaled(14)})`,
  font: `${scaled(11)}/${scaled(14)} ${FONTS}`,
  textAlign: 'start',
  whiteSpace: 'pre',
  textOverflow: 'ellipsis',
} as const;
const title = { fontSize: scaled(12), fontWeight: 700 };
