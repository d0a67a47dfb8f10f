import type { Scene } from '../pictures/svg';

/** What businesses of one kind do, and how they write about it. */
export interface Trade {
  /** Under which its posts are found. */
  category: { id: string; code: string; name: string; nameEn: string; nameFr: string };
  /** How a business of the trade presents itself. */
  about: string[];
  /** What its photos show, as often as it stands here. */
  scenes: Scene[];
  works: Work[];
  /** What it posts that is about no service. */
  news: string[];
}

export interface Work {
  /** The service's, in every business that offers it. */
  id: string;
  name: string;
  /** In thousands of pesos. */
  price: number;
  minutes: number;
  description: string;
  posts: string[];
}
