import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { Button } from './button';
import { focusField } from './focus-field';
import { FormArea } from './form-area';
import { TextField } from './text-field';

jest.mock('./focus-field', () => ({ focusField: jest.fn() }));

function Form() {
  const [name, setName] = useState('');
  const [wasTried, setTried] = useState(false);
  return (
    <FormArea>
      <FormArea>
        <TextField />
      </FormArea>
      <FormArea>
        <TextField
          value={name}
          onChangeText={setName}
          error={wasTried && !name ? 'missing' : undefined}
          testID="name"
        />
      </FormArea>
      <Button title="Save" onPress={() => setTried(true)} />
    </FormArea>
  );
}

test('a refused save shows the field with the error, in whichever card it is; typing shows none', () => {
  render(<Form />);
  fireEvent.press(screen.getByText('Save'));
  expect(focusField).toHaveBeenCalledTimes(1);
  fireEvent.changeText(screen.getByTestId('name'), 'Laura');
  fireEvent.press(screen.getByText('Save'));
  fireEvent.changeText(screen.getByTestId('name'), '');
  screen.getByText('missing');
  expect(focusField).toHaveBeenCalledTimes(1);
});
