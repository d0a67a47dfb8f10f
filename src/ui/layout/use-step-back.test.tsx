import { act, fireEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { useState } from 'react';
import { BackHandler, Text } from 'react-native';

import { useHeldScreen, useStepBack } from './use-step-back';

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

function Form() {
  const [isSending, setSending] = useState(false);
  useHeldScreen(isSending);
  return (
    <>
      <Text onPress={() => setSending(true)}>send</Text>
      <Text onPress={() => router.back()}>close</Text>
    </>
  );
}

test('a phone’s back key leaves a form unless that is being sent, which then closes by itself', () => {
  const listeners = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  const pressBackKey = () => act(() => void [...listeners].reverse().some((listen) => listen({} as never)));
  renderRouter({ index: () => <Text>home</Text>, 'new-post': Form }, { initialUrl: '/' });
  act(() => router.push('/new-post'));
  fireEvent.press(screen.getByText('send'));
  pressBackKey();
  fireEvent.press(screen.getByText('close'));
  screen.getByText('home');

  act(() => router.push('/new-post'));
  pressBackKey();
  screen.getByText('home');
});
