import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { reportsKeyboard } from '#/platform/keyboard';
import { KeyboardToolbarSlot, KeyboardToolbarSlotContext } from '#/ui/keyboard-toolbar/keyboard-toolbar-slot';
import { useKeyboardToolbar } from '#/ui/keyboard-toolbar/use-keyboard-toolbar';
import { useKeyboardVisible } from '#/ui/keyboard-toolbar/use-keyboard-visible';
import { FormArea } from '#/ui/kit/form-area';
import { Text } from '#/ui/kit/text';
import { BackArrow } from '#/ui/layout/back-arrow';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { useBodyScroll } from './use-body-scroll';

interface ClientsScreenProps {
  title: string;
  testID?: string;
  backTestID?: string;
  /** A tab's first screen has nothing to go back to. */
  root?: boolean;
  /** The same for a screen drawn as a detail pane. */
  pane?: boolean;
  right?: ReactNode;
  /** Stays in place above the scrolling content. */
  header?: ReactNode;
  /** False for content that brings its own list (`useBodyScroll`); there is no refresh and no footer then. */
  scroll?: boolean;
  onRefresh?: () => unknown;
  /** Stays in place below the scrolling content, and makes room for the keyboard. */
  footer?: ReactNode;
  children: ReactNode;
}

/** The frame of the company's screens. */
export function ClientsScreen(props: ClientsScreenProps) {
  const { title, testID, backTestID = 'clients-back', root, pane, right, header, scroll = true } = props;
  const { onRefresh, footer, children } = props;
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  usePageTitle(title);
  return (
    // Where the keyboard's coming isn't told, the bar would never show here: the fields keep it.
    <KeyboardToolbarSlotContext value={reportsKeyboard}>
      <View style={[styles.container, { paddingTop: insets.top }]} testID={testID}>
        <View style={styles.topBar}>
          {root || pane ? <View style={styles.spacer} /> : <BackArrow testID={backTestID} />}
          <Text
            role="heading"
            numberOfLines={2}
            style={[styles.title, title.length > 28 && styles.longTitle]}
          >
            {title}
          </Text>
          <View style={styles.right}>{right}</View>
        </View>
        {header}
        <FormArea>
          {scroll ? (
            <ScrollingBody onRefresh={onRefresh} footer={footer}>
              {children}
            </ScrollingBody>
          ) : (
            <View style={styles.fill}>{children}</View>
          )}
        </FormArea>
      </View>
    </KeyboardToolbarSlotContext>
  );
}

function ScrollingBody({
  onRefresh,
  footer,
  children,
}: Pick<ClientsScreenProps, 'onRefresh' | 'footer' | 'children'>) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const underTabBar = useWindowClass() === 'compact';
  const { contentContainerStyle, ...scroll } = useBodyScroll({ onRefresh, hasFooter: Boolean(footer) });
  const keyboardVisible = useKeyboardVisible();
  const hasToolbar = useKeyboardToolbar((toolbar) => toolbar.bar !== null);
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <ScrollView {...scroll} contentContainerStyle={[contentContainerStyle, styles.content]}>
        {children}
      </ScrollView>
      {keyboardVisible && hasToolbar ? <KeyboardToolbarSlot /> : null}
      {footer ? (
        <View
          style={[
            styles.footer,
            { paddingBottom: insets.bottom + (underTabBar ? 104 : 12) },
            // It goes on closing the fields while it saves them.
            keyboardVisible && styles.hidden,
          ]}
        >
          {footer}
        </View>
      ) : null}
    </KeyboardAvoidingView>
  );
}

const useStyles = makeStyles((colors) => ({
  container: { flex: 1, backgroundColor: colors.bg },
  topBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  title: { flex: 1, fontSize: 20, fontWeight: '800', color: colors.text, textAlign: 'center' },
  longTitle: { fontSize: 16 },
  content: { gap: spacing.md },
  fill: { flex: 1 },
  // As wide as the back arrow, so that the title stays in the middle.
  spacer: { width: 24 },
  right: { minWidth: 24, alignItems: 'flex-end' },
  footer: {
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.bg,
  },
  hidden: { display: 'none' },
}));
