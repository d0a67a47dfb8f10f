/** Begins the key of everything that is read to book a visit. */
export const BOOKING_KEY = ['booking'];
