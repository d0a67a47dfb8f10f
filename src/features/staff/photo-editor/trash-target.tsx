import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

/** Where a text is dropped to be rid of it. */
export function TrashTarget({ isHit }: { isHit: boolean }) {
  return (
    <View testID="photo-text-editor-trash" style={[styles.target, isHit && styles.hit]}>
      <Ionicons name="trash-outline" size={26} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  target: {
    width: 58,
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 29,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: 'rgba(0,0,0,0.35)',
    pointerEvents: 'none',
  },
  hit: { backgroundColor: '#FF3B30', transform: [{ scale: 1.2 }] },
});
