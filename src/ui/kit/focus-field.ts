import type { ScrollView, TextInput, View } from 'react-native';

type Element = NonNullable<View['parentElement']>;
type Scroller = Element & Pick<ScrollView, 'scrollTo'>;

const MARGIN = 16;

/** Brings a field into view, with all that is said about it, and gives the focus to its input. */
export function focusField(field: View): void {
  let content: Element = field;
  while (content.parentElement && !isScroller(content.parentElement)) content = content.parentElement;
  const scroller = content.parentElement as Scroller | null;
  const y = field.getBoundingClientRect().top - content.getBoundingClientRect().top;
  scroller?.scrollTo({ y: Math.max(0, y - MARGIN) });
  focusInput(field);
}

function isScroller(element: Element): boolean {
  return 'scrollTo' in element;
}

/** Tells whether there was one. */
function focusInput(element: Element): boolean {
  const isInput = 'clear' in element;
  if (isInput) (element as Element & TextInput).focus();
  return isInput || [...element.children].some(focusInput);
}
