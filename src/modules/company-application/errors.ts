export type InvalidApplicationReason =
  | 'name-required'
  | 'name-too-long'
  | 'description-required'
  | 'description-too-long'
  | 'category-required'
  | 'photo-required'
  | 'too-many-photos'
  | 'location-required'
  | 'whatsapp-invalid'
  | 'instagram-invalid'
  | 'address-invalid';

export class InvalidCompanyApplicationError extends Error {
  override readonly name = 'InvalidCompanyApplicationError';

  constructor(
    readonly reason: InvalidApplicationReason,
    /** How much there may be of it. */
    readonly max?: number,
  ) {
    super(reason);
  }
}

export class CompanyApplicationAlreadyApprovedError extends Error {
  override readonly name = 'CompanyApplicationAlreadyApprovedError';
  override readonly message = 'CompanyApplicationAlreadyApproved';
}
