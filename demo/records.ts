import type { z } from 'zod';

import type {
  BusinessHours,
  DayOff,
  HoursRange,
  WeeklyClosure,
  WorkOverride,
} from '../src/modules/agenda/records/types';
import type {
  ClientPackageDtoSchema,
  PackageTemplateDtoSchema,
} from '../src/modules/clients/records/package-schemas';
import type { MyService } from '../src/modules/business-catalog';
import type { PromotionDtoSchema } from '../src/modules/promotions/promotion-schemas';
import type { RoleDtoSchema } from '../src/modules/team/team-schemas';
import type { Position } from '../src/platform/location';

/** The records that several areas read. */

export interface Person {
  id: string;
  email: string;
  /** Null until the profile is complete. */
  name: string | null;
  /** Digits only, the country's calling code first. */
  phone: string | null;
  /** Told to whoever tries the app. */
  about: string;
  language: string;
  /** Versions of the terms, oldest first. The app asks for one at a time. */
  termsToAccept: string[];
}

/** What a company offers, to whom and when, and who works there. */
export interface Company extends Schedule, Showcase, Operations {
  id: string;
  name: string;
  slug: string;
  photoBlobId: string | null;
  timeZone: string;
  /** Others have a page and a showcase, and no agenda. */
  hasFullService: boolean;
  /** What the company can switch off, and whether it is on. */
  modules: Record<string, boolean>;
  staff: StaffMember[];
  squads: Squad[];
  roles: Role[];
  currency: string;
  /** Whether the staff open and close the day's register themselves. */
  requiresCashRegister: boolean;
  timeFormat: '12h' | '24h';
  showPrices: boolean;
  whatsApp: string | null;
  categories: { id: string; name: string; translations: Record<string, string>; sortOrder: number }[];
  services: Service[];
  employees: Employee[];
  promotions: Promotion[];
  packageTemplates: PackageTemplate[];
}

/** When a company works. */
export interface Schedule {
  businessHours: BusinessHours;
  hoursRanges: HoursRange[];
  weeklyClosures: WeeklyClosure[];
  workOverrides: WorkOverride[];
  dayOffs: DayOff[];
}

/** How a company presents itself to whoever finds it. */
export interface Showcase {
  description: string;
  address: string | null;
  /** Null when nobody is to find it by where it is. */
  position: Position | null;
  /** How a client begins to ask for a service, by language, with {servicio} and {artista} in it. */
  whatsAppMessages: Record<string, string>;
  /** Then it is found by nobody, and only its followers see what it posts. */
  isPrivate: boolean;
  showAddressInProfile: boolean;
  /** Whether a new post shows the address unless somebody switches it off. */
  addressInPostsDefault: boolean;
  /** Those who have no account here. */
  otherFollowers: number;
}

/** How a company works, as whoever runs it sets it. */
export interface Operations {
  numberFormat: 'dot_thousands' | 'comma_thousands';
  defaultCountryCode: string;
  /** What only the people behind the app change. */
  pilotModeEnabled: boolean;
  flavor: string;
  defaultCommissionEnabled: boolean;
  /** Null as long as there is none. */
  defaultCommissionPercentage: number | null;
  /** None for a company that writes in one language. */
  supportedLanguages: string[];
  defaultLanguage: string;
  /** How many hours ahead clients must book. */
  toleranceHours: number | null;
  reminderSendHour: number;
  confirmationCutoffHour: number;
  waitlistOfferIntervalMinutes: number;
}

export interface Post {
  id: string;
  companyId: string;
  caption: string | null;
  createdAt: string;
  /** The end of a story; null for what stays. */
  expiresAt: string | null;
  images: { id: string; photoBlobId: string }[];
  categoryIds: string[];
  serviceId: string | null;
  /** The artist whose work it shows. */
  employeeId: string | null;
  showsAddress: boolean;
  /** Then only the company's staff see it. */
  isHidden: boolean;
  /** Of those who have no account here. */
  otherLikes: number;
}

export interface StaffMember {
  personId: string;
  /** Null for those who serve nobody themselves. */
  employeeId: string | null;
  /** The employees of the person's squad. */
  squad: readonly string[];
  isOwner: boolean;
  rights: readonly string[];
  /** Where the rights came from. */
  roleId: string;
  /** Until they first act for the company. */
  isInvited?: boolean;
  /** What the company has written down, when that isn't the person's own. */
  phone?: string | null;
}

/** Artists under one of them, by their ids. */
export interface Squad {
  id: string;
  name: string;
  leaderId: string;
  memberIds: string[];
}

export type Role = z.input<typeof RoleDtoSchema>;

/** Somebody whom a company serves and who has no account. */
export interface WalkIn {
  id: string;
  companyId: string;
  name: string;
  phone: string | null;
  language: string | null;
  createdAt: string;
}

/** From which clients get packages. */
export type PackageTemplate = z.input<typeof PackageTemplateDtoSchema>;

/** A package that a client has from a company. */
export type HeldPackage = z.input<typeof ClientPackageDtoSchema> & { companyId: string };

export interface Service {
  id: string;
  categoryId: string;
  name: string;
  description: string;
  shortCode: string | null;
  price: number;
  durationMinutes: number;
  /** Where it comes among the services of one visit. */
  multiBookingOrder: number;
  photoBlobId: string | null;
  isActive: boolean;
  /** When the name or the description last changed. */
  textChangedAt: string;
  /** By language. */
  translations: MyService['translations'];
}

export interface Employee {
  id: string;
  name: string;
  color: string | null;
  photoBlobId: string | null;
  isActive: boolean;
  /** What the artist gets of each price. */
  commissionPercent: number;
  /** By service, where the artist gets something else; null for nothing. */
  commissions?: Record<string, Commission | null>;
  services: Offer[];
}

export interface Commission {
  value: number;
  /** 0: a percentage, 1: an amount. */
  type: 0 | 1;
}

/** A service as one artist does it. */
export interface Offer {
  serviceId: string;
  price: number;
  durationMinutes: number;
}

/** Lowers or raises the prices of a company. */
export type Promotion = z.input<typeof PromotionDtoSchema>;

/** One service, and who should do it: null for anyone. */
export interface Wish {
  serviceId: string;
  employeeId: string | null;
}

/** A service as an artist does it, at a time (HH:MM). */
export interface Place extends Offer {
  employeeId: string;
  startTime: string;
}

interface Discount {
  id: string;
  name: string;
  delta: number;
}

export interface Booking extends Place {
  id: string;
  /** Those of one visit share it. */
  groupId: string;
  companyId: string;
  /** Of a person, or of a walk-in. */
  personId: string;
  /** YYYY-MM-DD */
  date: string;
  /** What took the place's price down to the booking's: promotions, by the ids of their rules, and then packages. */
  promotions: Discount[];
  packages: Discount[];
  /** What was charged in the end, when that wasn't the price. */
  finalPrice?: number;
  note: string | null;
  status: 'pending' | 'confirmed' | 'cancelled' | 'completed' | 'noShow';
  confirmationOpensAt: string;
}

/** A change of a booking. */
export interface HistoryEntry {
  id: string;
  bookingId: string;
  /** 0: created, 1: updated, 2: deleted. */
  action: 0 | 1 | 2;
  changedByName: string | null;
  changedAt: string;
  /** From the name of each field that changed to {from, to}. */
  changesJson: string;
}

export interface WaitlistEntry extends Wish {
  id: string;
  personId: string;
  companyId: string;
  /** From a time (HH:MM) on the first day to one on the last. */
  fromDate: string;
  fromTime: string;
  toDate: string;
  toTime: string;
  createdAt: string;
  /** The one that waits for an answer. */
  offer: TimeOffer | null;
  /** All that there were. */
  offers: TimeOffer[];
}

/** A free time that somebody who waits was told of. */
export interface TimeOffer extends Place {
  id: string;
  date: string;
  outcome: 'pending' | 'took' | 'declined' | 'lost' | 'left';
  notifiedAt: string;
  respondedAt: string | null;
}

/** An entry of somebody who no longer waits. */
export interface EndedWait extends WaitlistEntry {
  state: 'took' | 'left' | 'removed' | 'expired';
  endedAt: string;
}

export interface Notification {
  id: string;
  personId: string;
  companyId: string;
  createdAt: string;
  read: boolean;
  type: string;
  bookingGroupId?: string;
  waitlistEntryId?: string;
  actionState?: 'pending' | 'confirmed' | 'cancelled' | 'expired';
  /** What the text of its type tells of. */
  visit?: { date: string; places: readonly Place[] };
  /** In the words of whoever wrote it. */
  message?: { title: string; body: string; footer?: string; imageBlobId?: string };
}
