export class EmptyDescriptionError extends Error {
  override readonly message = 'EmptyDescription';
}

export class DescriptionTooLongError extends Error {
  override readonly message = 'DescriptionTooLong';
}

export class InvalidWhatsAppNumberError extends Error {
  override readonly name = 'InvalidWhatsAppNumberError';
  override readonly message = 'InvalidWhatsAppNumber';
}

export class InvalidLocationError extends Error {
  override readonly name = 'InvalidLocationError';
  override readonly message = 'InvalidLocation';
}

export class InvalidAddressError extends Error {
  override readonly name = 'InvalidAddressError';
  override readonly message = 'InvalidAddress';
}
