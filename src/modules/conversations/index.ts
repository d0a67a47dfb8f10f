export { BODY_MAX, BUTTON_LABEL_MAX, FOOTER_MAX, HEADER_MAX } from './text-format/limits';
export { cleanPlainLine, filterPlainLine } from './text-format/plain-line';
export { type ComposedMessage, composeMessage, previewLines } from './text-format/preview';
export {
  insertToken,
  type TextEdit,
  type TextSelection,
  toggleBullet,
  toggleMarker,
} from './text-format/text-edits';
export { type TextSpan, toSpans } from './text-format/to-spans';
export { unknownTokens } from './text-format/tokens';
