export class InvalidTemplateError extends Error {
  override readonly name = 'InvalidTemplateError';

  constructor(
    readonly problem:
      'name' | 'name-long' | 'header' | 'header-long' | 'body' | 'body-long' | 'footer-long' | 'variable',
  ) {
    super(`Plantilla inválida: ${problem}`);
  }
}

export class InvalidFlowMessageError extends Error {
  override readonly name = 'InvalidFlowMessageError';

  constructor(
    readonly problem:
      | 'body'
      | 'body-long'
      | 'header-long'
      | 'footer-long'
      | 'variable'
      | 'buttons'
      | 'button-empty'
      | 'button-long',
  ) {
    super(`Mensaje de flujo inválido: ${problem}`);
  }
}
