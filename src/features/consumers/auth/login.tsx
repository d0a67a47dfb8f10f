import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Image, KeyboardAvoidingView, ScrollView, useColorScheme, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { isGoogleSignInAvailable } from '#/modules/auth';
import { AppleSignInButton } from '#/platform/apple-sign-in';
import { GoogleMark } from '#/platform/google-mark';
import { keyboardScrollProps } from '#/platform/keyboard';
import { useRequestEmailCode } from '#/queries/auth/use-request-email-code';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { FailureText } from '#/ui/kit/failure-text';
import { Pressable } from '#/ui/kit/pressable';
import { TextField } from '#/ui/kit/text-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useWindowClass } from '#/ui/layout/window-class';

import { isEmailAddress } from './is-email-address';
import { BUTTON_RADIUS, useLoginScreenStyles } from './login-screen-styles';
import { TermsCheckbox } from './terms-checkbox';
import { useAppleLogin } from './use-apple-login';
import { useGoogleLogin } from './use-google-login';
import { useMarkTermsAgreed } from './use-mark-terms-agreed';

export function Login() {
  const t = useT();
  const styles = useLoginScreenStyles();
  const router = useRouter();
  const insets = useSafeAreaInsets();
  const isDark = useColorScheme() === 'dark';
  const isWide = useWindowClass() === 'expanded';

  const [email, setEmail] = useState('');
  const [isAgreed, setAgreed] = useState(false);
  const markTermsAgreed = useMarkTermsAgreed();
  const emailCode = useRequestEmailCode();
  const google = useGoogleLogin();
  const apple = useAppleLogin();
  const oneAtATime = useOneAtATime();

  const address = email.trim().toLowerCase();
  const isValid = isEmailAddress(address);
  const isDisabled = !isAgreed || emailCode.loading || google.loading || apple.loading;
  const hasGoogle = isGoogleSignInAvailable();

  const start = (signIn: () => Promise<unknown>) => {
    if (isDisabled) return;
    void oneAtATime(async () => {
      await markTermsAgreed();
      await signIn();
    });
  };
  const handleGoogleSubmit = () => start(google.loginWithGoogle);
  const handleAppleSubmit = () => start(apple.loginWithApple);
  const handleEmailSubmit = () => {
    if (!isValid) return;
    start(async () => {
      if (await emailCode.requestCode(address)) {
        router.push({ pathname: '/verify-code', params: { email: address } });
      }
    });
  };

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ScrollView
        contentContainerStyle={[styles.content, isWide && styles.contentWide]}
        bounces={false}
        showsVerticalScrollIndicator={false}
        {...keyboardScrollProps}
      >
        <View
          style={[styles.hero, { paddingTop: insets.top + 40 }, isWide && styles.heroWide]}
          testID="login-hero"
        >
          <View style={styles.heroColumn}>
            <Image source={require('../../../../assets/icon.png')} style={styles.icon} />
            <AppText
              role="heading"
              variant="display"
              // Already large: enlarged as much as other texts, its longest words would break.
              maxFontSizeMultiplier={1.3}
              style={isWide && styles.titleWide}
            >
              {t('quorvane.auth.hero-title')}
            </AppText>
            <AppText variant={isWide ? 'body' : 'small'} tone="secondary">
              {t('quorvane.auth.hero-body')}
            </AppText>
          </View>
        </View>
        <View style={[styles.form, { paddingBottom: insets.bottom + 24 }, isWide && styles.formWide]}>
          <View style={styles.controls}>
            {apple.available && (
              <View style={isDisabled && styles.disabled} pointerEvents={isDisabled ? 'none' : 'auto'}>
                <AppleSignInButton
                  isDark={isDark}
                  cornerRadius={BUTTON_RADIUS}
                  onPress={handleAppleSubmit}
                  style={styles.appleButton}
                  testID="login-apple-button"
                />
              </View>
            )}
            {apple.error && <FailureText>{t(apple.error)}</FailureText>}
            {hasGoogle && (
              <Pressable
                aria-label={t('quorvane.auth.continue-google')}
                disabled={isDisabled}
                onPress={handleGoogleSubmit}
                style={[styles.googleButton, isDisabled && styles.disabled]}
                testID="login-google-button"
              >
                <GoogleMark size={22} />
                <AppText style={styles.googleLabel}>{t('quorvane.auth.continue-google')}</AppText>
              </Pressable>
            )}
            {google.error && <FailureText>{t(google.error)}</FailureText>}
            {(apple.available || hasGoogle) && (
              <View style={styles.divider}>
                <View style={styles.hairline} />
                <AppText variant="small" tone="tertiary">
                  {t('quorvane.auth.or-email')}
                </AppText>
                <View style={styles.hairline} />
              </View>
            )}
            <TextField
              placeholder={t('quorvane.auth.email-placeholder')}
              accessibilityLabel={t('quorvane.alerts.channel.email')}
              value={email}
              onChangeText={setEmail}
              onSubmitEditing={handleEmailSubmit}
              error={emailCode.error ? t(emailCode.error, emailCode.errorParams) : undefined}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="email"
              inputMode="email"
              style={styles.emailField}
              testID="login-email-input"
            />
            <Button
              title={t('quorvane.auth.send-code')}
              onPress={handleEmailSubmit}
              disabled={!isValid || isDisabled}
              loading={emailCode.loading}
              style={styles.sendButton}
              testID="login-submit-button"
            />
          </View>
          <View style={[styles.terms, isWide && styles.termsWide]}>
            <TermsCheckbox checked={isAgreed} onChange={setAgreed} />
          </View>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}
