export class InvalidClientError extends Error {
  override readonly name = 'InvalidClientError';

  constructor(readonly field: 'name' | 'reason') {
    super(`Cliente inválido: ${field}`);
  }
}

/** Clients are blocked by their phone. */
export class ClientWithoutPhoneError extends Error {
  override readonly name = 'ClientWithoutPhoneError';
  override readonly message = 'El cliente no tiene teléfono';
}

export class InvalidPackageAssignmentError extends Error {
  override readonly name = 'InvalidPackageAssignmentError';

  constructor(readonly reason: 'template' | 'dates') {
    super(`Asignación de bono inválida: ${reason}`);
  }
}

export class InvalidPackageTemplateError extends Error {
  override readonly name = 'InvalidPackageTemplateError';

  constructor(readonly field: 'name' | 'value' | 'percent' | 'max') {
    super(`Bono inválido: ${field}`);
  }
}

export class InvalidWaitlistError extends Error {
  override readonly name = 'InvalidWaitlistError';

  constructor(
    readonly field: 'client' | 'service' | 'range' | 'past' | 'artist',
    options?: ErrorOptions,
  ) {
    super(`Lista de espera inválida: ${field}`, options);
  }
}

export class WaitlistOfferRejectedError extends Error {
  override readonly name = 'WaitlistOfferRejectedError';

  constructor(
    readonly reason: 'not-waiting' | 'unreachable' | 'no-hours' | 'slot-taken' | 'offer-open',
    options?: ErrorOptions,
  ) {
    super(`Oferta rechazada: ${reason}`, options);
  }
}
