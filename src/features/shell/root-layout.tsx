import { QueryClientProvider } from '@tanstack/react-query';
import { DarkTheme, DefaultTheme, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { StyleSheet, useColorScheme } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ContainerProvider } from '#/container/container-provider';
import { createContainer } from '#/container/create-container';
import { startUp } from '#/container/start-up';
import { API_BASE_URL } from '#/core/config';
import { initMonitoring } from '#/core/monitoring';
import { gcFeedFirstPages } from '#/core/query/feed-first-pages';
import { queryClient } from '#/core/query/query-client';
import { removeLegacyQueryCache } from '#/core/query/remove-legacy-query-cache';
import { useLanguage } from '#/core/texts/use-t';
import { setPageLanguage } from '#/platform/page-language';
import { ModerationHost } from '#/features/shared/moderation/moderation-host';
import { AlertHost } from '#/ui/kit/alert-host';
import { PaletteContext, paletteFor } from '#/ui/theme/use-colors';

import { RootNavigator } from './root-navigator';
import { readFirstScreen } from './start-up/read-first-screen';
import { holdSplash, useSplashSafetyNet } from './start-up/splash';

import '#/ui/kit/stray-press';
import '#/platform/browser-input';

initMonitoring();
holdSplash();
const container = createContainer(API_BASE_URL);
const started = startUp(container, readFirstScreen);
void removeLegacyQueryCache();
// The first screen comes before it in the database.
void started.then(gcFeedFirstPages);

export function RootLayout() {
  useSplashSafetyNet();
  const language = useLanguage();
  useEffect(() => setPageLanguage(language), [language]);
  const scheme = useColorScheme();
  const palette = paletteFor(scheme);
  const { bg, text, border } = palette;
  const base = scheme === 'dark' ? DarkTheme : DefaultTheme;
  const theme = { ...base, colors: { ...base.colors, background: bg, card: bg, text, border } };
  return (
    <GestureHandlerRootView style={styles.fill}>
      <SafeAreaProvider>
        <QueryClientProvider client={queryClient}>
          <ContainerProvider container={container} started={started}>
            <ThemeProvider value={theme}>
              <PaletteContext value={palette}>
                <StatusBar style="auto" />
                <RootNavigator />
                <ModerationHost />
                <AlertHost />
              </PaletteContext>
            </ThemeProvider>
          </ContainerProvider>
        </QueryClientProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
