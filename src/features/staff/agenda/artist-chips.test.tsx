import { render, screen } from '@testing-library/react-native';

import { ArtistChips } from './artist-chips';

test('whose absence or hours are open shows, also when nobody works there any more', () => {
  const luz = { id: 'luz', name: 'Luz', color: 'red', photoBlobId: null, initials: 'L', isActive: false };
  render(
    <ArtistChips label="Artista" artists={[luz]} hasNone value="luz" onChange={() => {}} testID="who" />,
  );
  screen.getByText('Luz');
});
