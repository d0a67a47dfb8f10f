import { expect, test } from './test';

test('a message is written with formats and variables, which show as clients will see them', async ({
  page,
  returnAs,
}) => {
  const body = page.getByTestId('template-body');
  const selected = () =>
    body.evaluate(({ value, selectionStart, selectionEnd }: HTMLTextAreaElement) =>
      value.slice(selectionStart, selectionEnd),
    );
  await returnAs('luis', { companyId: 'estudio-norte', path: '/plantilla?id=new' });
  await body.fill('Hola mundo');
  await body.press('Control+Shift+ArrowLeft');
  await page.getByTestId('template-body-bar-bold').click();
  await expect(body).toHaveValue('Hola *mundo*');
  expect(await selected()).toBe('mundo');
  await body.press('Control+Z');
  await expect(body).toHaveValue('Hola mundo');
  await body.press('Control+Shift+Z');
  await expect(body).toHaveValue('Hola *mundo*');
  await body.press('Home');
  for (let letter = 0; letter < 6; letter++) await body.press('ArrowRight');
  await body.press('Control+Shift+ArrowRight');
  await expect(page.locator('.styled-input span', { hasText: 'mundo' })).not.toHaveCSS(
    '-webkit-text-stroke-width',
    '0px',
  );
  await page.keyboard.type('a todos');
  await body.press('End');
  await page.keyboard.type(' ');
  await page.getByTestId('template-body-bar-variable').click();
  await page.getByTestId('template-body-variables-search').fill('telef');
  await page.getByTestId(/^template-body-variables-(?!search|close|backdrop)/).click();
  // People type on at once, and can take it back.
  await page.keyboard.type('!');
  await body.press('Control+Z');
  await expect(body).toHaveValue('Hola *a todos* ');
  await body.press('Control+Shift+Z');
  await expect(body).toHaveValue('Hola *a todos* {{telefono}}!');
  await expect(page.getByTestId('template-preview')).toHaveText('Hola a todos 300 444 5566!');

  // What is drawn lies beneath what is typed, line by line, and the last line is in view.
  await body.fill(
    '*Hola* {{nombre}}, _te esperamos_ el ~lunes~ martes. *Trae lo que quieras cambiar.*\n'.repeat(40),
  );
  await body.press('Control+End');
  const heights = await body.evaluate((input) => [
    input.scrollHeight,
    input.previousElementSibling!.scrollHeight,
  ]);
  expect(heights[0]).toBe(heights[1]);
  await expect(body).toHaveJSProperty('scrollTop', 0);
});
