import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { FlatList, Keyboard, Text } from 'react-native';

import { AppWindow } from './app-window';

jest.useFakeTimers();

const log: string[] = [];
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function appWindow(name: string, visible = true) {
  return (
    <AppWindow
      key={name}
      visible={visible}
      animationType="fade"
      onRequestClose={() => {}}
      onShow={() => log.push(`${name} has come`)}
    >
      <Text>{name}</Text>
    </AppWindow>
  );
}

beforeEach(() => log.splice(0));

test('one window takes the place of another at once', () => {
  const { rerender } = render(<>{[appWindow('promotion'), appWindow('rule', false)]}</>);
  expect(screen.queryByText('rule')).toBeNull();
  pass(250);
  rerender(<>{[appWindow('promotion', false), appWindow('rule')]}</>);
  screen.getByText('rule');
  pass(249);
  screen.getByText('promotion');
  expect(log).toEqual(['promotion has come']);
  pass(1);
  expect(screen.queryByText('promotion')).toBeNull();
  expect(log).toEqual(['promotion has come', 'rule has come']);
});

test('a window that opens again while it goes stays', () => {
  const { rerender } = render(appWindow('sheet'));
  pass(250);
  rerender(appWindow('sheet', false));
  pass(200);
  rerender(appWindow('sheet'));
  pass(1000);
  screen.getByText('sheet');
  expect(log).toEqual(['sheet has come', 'sheet has come']);
});

test('the keyboard of the page goes before a window comes, whose own fields may want it', () => {
  const keyboard = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const { rerender } = render(appWindow('client', false));
  expect(dismiss).not.toHaveBeenCalled();
  rerender(appWindow('client'));
  expect(dismiss).toHaveBeenCalled();
  expect(screen.queryByText('client')).toBeNull();
  pass(100);
  screen.getByText('client');
  keyboard.mockRestore();
});

test('a list in a window scrolls by itself, also where a list of the page holds the window', () => {
  const list = (name: string, row: ReactElement) => (
    <FlatList testID={name} data={[name]} renderItem={() => row} />
  );
  const inner = list('variables', <Text>Name</Text>);
  render(list('page', <AppWindow onRequestClose={() => {}}>{inner}</AppWindow>));
  expect(screen.getByTestId('variables').type).toBe(screen.getByTestId('page').type);
});

test('touches end at the window, and what takes them there is no obstacle to its lists', () => {
  render(
    <AppWindow onRequestClose={() => {}}>
      <FlatList testID="variables" data={[]} renderItem={null} />
    </AppWindow>,
  );
  // An iPhone's list doesn't scroll while something around it has taken the touch.
  const around = [];
  for (let view = screen.getByTestId('variables').parent; view; view = view.parent) around.push(view);
  const edge = around.findLastIndex(({ type }) => String(type) === 'RNSFullWindowOverlay');
  const taker = around.findIndex(({ props }) => props.onStartShouldSetResponder?.());
  expect(edge).toBeGreaterThan(0);
  expect(taker).toBeGreaterThan(edge);
});
