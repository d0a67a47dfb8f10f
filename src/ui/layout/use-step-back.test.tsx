import { act, fireEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { useState } from 'react';
import { Text } from 'react-native';

import { useStepBack } from './use-step-back';

function Steps() {
  const [depth, setDepth] = useState(0);
  const [isHeld, setHeld] = useState(false);
  useStepBack({ depth, isHeld, onBack: () => setDepth((steps) => steps - 1) });
  return (
    <>
      <Text onPress={() => setDepth(depth + 1)}>{`step ${depth}`}</Text>
      <Text onPress={() => setHeld(!isHeld)}>hold</Text>
    </>
  );
}

test('the way back leads through the steps, not while they are held, and any other way out of them', () => {
  renderRouter({ index: () => <Text>home</Text>, citas: Steps }, { initialUrl: '/' });
  const goBack = () => act(() => router.back());
  act(() => router.push('/citas'));
  fireEvent.press(screen.getByText('step 0'));
  fireEvent.press(screen.getByText('step 1'));
  goBack();
  fireEvent.press(screen.getByText('hold'));
  goBack();
  screen.getByText('step 1');
  fireEvent.press(screen.getByText('hold'));
  goBack();
  screen.getByText('step 0');
  goBack();
  screen.getByText('home');

  act(() => router.push('/citas'));
  fireEvent.press(screen.getByText('step 0'));
  act(() => router.dismissTo('/'));
  screen.getByText('home');
});
