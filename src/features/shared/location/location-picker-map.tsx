import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { MAP_BASE_URL } from '#/core/config';
import { useT } from '#/core/texts/use-t';
import type { GeoPoint } from '#/modules/company-content';
import { WebPage, type WebPageHandle } from '#/platform/web-page';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { buildLeafletHtml } from './build-leaflet-html';
import { isAllowedMapNavigation } from './is-allowed-map-navigation';
import { parseMapMessage } from './parse-map-message';
import { setPointScript } from './set-point-script';

export const MAP_HEIGHT = 260;

/** A page whose library can't be had says nothing at all. */
const LONGEST_LOAD_MS = 20_000;

interface LocationPickerMapProps {
  value: GeoPoint | null;
  onChange: (point: GeoPoint) => void;
  height?: number;
  testID?: string;
}

export function LocationPickerMap(props: LocationPickerMapProps) {
  const { value, onChange, height = MAP_HEIGHT, testID = 'location-map' } = props;
  const t = useT();
  const styles = useStyles();
  const [first] = useState(value);
  const [html] = useState(() => buildLeafletHtml(first));
  const [status, setStatus] = useState<'loading' | 'ready' | 'error'>('loading');
  const [generation, setGeneration] = useState(0);
  const page = useRef<WebPageHandle>(null);
  const isPageReady = useRef(false);
  /** What the map shows: where people put the point themselves, it is not told to go there again. */
  const lastPoint = useRef(value);

  useEffect(() => {
    const { latitude, longitude } = lastPoint.current ?? {};
    if (!value || (value.latitude === latitude && value.longitude === longitude)) return;
    lastPoint.current = value;
    if (isPageReady.current) page.current?.run(setPointScript(value));
  }, [value]);

  useEffect(() => {
    if (status !== 'loading') return;
    const timer = setTimeout(() => setStatus('error'), LONGEST_LOAD_MS);
    return () => clearTimeout(timer);
  }, [status]);

  const hear = (text: string) => {
    const message = parseMapMessage(text);
    if (message?.type === 'move') {
      const { latitude, longitude } = message;
      lastPoint.current = { latitude, longitude };
      onChange(lastPoint.current);
    } else if (message) {
      isPageReady.current = true;
      setStatus('ready');
      // A page that loads again, as when a browser moves it, also begins with the first one.
      const point = lastPoint.current;
      if (point && point !== first) page.current?.run(setPointScript(point));
    }
  };

  const retry = () => {
    isPageReady.current = false;
    setStatus('loading');
    setGeneration(generation + 1);
  };

  return (
    <View style={[styles.map, { height }]} testID={testID}>
      <WebPage
        key={generation}
        ref={page}
        html={html}
        baseUrl={MAP_BASE_URL}
        label={t('quorvane.location.map-label')}
        isAllowed={isAllowedMapNavigation}
        onMessage={hear}
        onFailure={() => setStatus('error')}
      />
      {status === 'loading' && (
        <View style={styles.cover} testID={`${testID}-loading`}>
          <Loading afterMs={0} inline />
          <AppText tone="secondary">{t('quorvane.location.map-loading')}</AppText>
        </View>
      )}
      {status === 'error' && (
        <View role="alert" style={styles.cover} testID={`${testID}-error`}>
          <AppText tone="secondary" style={styles.text}>
            {t('quorvane.location.map-error')}
          </AppText>
          <Button
            variant="secondary"
            title={t('quorvane.location.map-retry')}
            onPress={retry}
            testID={`${testID}-retry`}
          />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  map: {
    overflow: 'hidden',
    borderRadius: radii.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surfaceMuted,
  },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: colors.surfaceMuted,
  },
  text: { textAlign: 'center' },
}));
