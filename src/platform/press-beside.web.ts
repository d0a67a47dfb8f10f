export function pressBeside(onPress: () => void): object {
  return { onPress, tabIndex: -1 };
}
