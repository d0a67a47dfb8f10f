import { act } from '@testing-library/react-native';
import { type Href, router, Stack, Tabs } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { openVisits } from './open-visits';

const nothing = () => null;
const routes = {
  '(app)/_layout': () => <Stack />,
  '(app)/agendar': nothing,
  '(app)/(tabs)/_layout': () => <Tabs />,
  '(app)/(tabs)/(discover)/discover': nothing,
  '(app)/(tabs)/(citas)/citas': nothing,
  '(app)/(tabs)/(citas,discover)/_layout': () => <Stack />,
  '(app)/(tabs)/(citas,discover)/cita': nothing,
  '(app)/(tabs)/(citas,discover)/company': nothing,
};

test.each([[['/discover']], [['/discover', '/company']], [['/citas']], [['/citas', '/cita']]])(
  'a booking that was opened from %j leads to the visits, with nothing beneath them',
  ([initialUrl, ...pages]) => {
    const app = renderRouter(routes, { initialUrl });
    for (const page of [...pages, '/agendar']) act(() => router.push(page as Href));
    act(openVisits);
    act(() => jest.runAllTimers());
    expect(app.getPathname()).toBe('/citas');
    expect(router.canDismiss()).toBe(false);
  },
);
