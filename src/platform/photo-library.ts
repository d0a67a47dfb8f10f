import * as ImagePicker from 'expo-image-picker';

export interface LibraryPhoto {
  uri: string;
  /** Not every library tells the name and the type. */
  fileName?: string | null;
  mimeType?: string;
}

/** The photos that the user chooses, in the order of the taps. None when access is refused or the user cancels. */
export async function choosePhotos(limit: number): Promise<LibraryPhoto[]> {
  const { granted } = await ImagePicker.requestMediaLibraryPermissionsAsync();
  if (!granted) return [];
  const { assets } = await ImagePicker.launchImageLibraryAsync({
    mediaTypes: ['images'],
    quality: 1,
    allowsMultipleSelection: limit > 1,
    orderedSelection: true,
    selectionLimit: limit,
  });
  // Browsers know no limit.
  return assets?.slice(0, limit) ?? [];
}
