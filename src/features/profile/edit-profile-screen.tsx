import { useRouter } from 'expo-router';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { keyboardScrollProps } from '#/platform/keyboard';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { useCollapseOnScroll } from '#/ui/layout/collapse-on-scroll';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { MyAccountForm } from './my-account-form';

const BACK_SIZE = 26;

export function EditProfileScreen() {
  const t = useT();
  const styles = useStyles();
  const router = useRouter();
  const insets = useSafeAreaInsets();
  const collapseOnScroll = useCollapseOnScroll();
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, { paddingTop: insets.top }]}>
      <View style={styles.topBar}>
        <IconButton
          icon="chevron-back"
          size={BACK_SIZE}
          label={t('quorvane.common.back')}
          onPress={() => router.back()}
          testID="edit-profile-back"
        />
        <AppText role="heading" variant="title" numberOfLines={1} style={styles.title}>
          {t('quorvane.company.edit-profile')}
        </AppText>
        <View style={{ width: BACK_SIZE }} />
      </View>
      <ScrollView contentContainerStyle={styles.content} {...keyboardScrollProps} {...collapseOnScroll}>
        <MyAccountForm />
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  topBar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  title: { flex: 1, textAlign: 'center' },
  content: {
    width: '100%',
    maxWidth: FORM_MAX_WIDTH,
    alignSelf: 'center',
    padding: spacing.lg,
    // Room for the tab bar, which floats above.
    paddingBottom: 120,
  },
}));
