/*
 * Turns a short tuple of words, emblem and colours into a banner of a fixed or given size.
 */
import type { Emblem } from '../parts/emblems';
import { banner, type BannerLook } from './banner';

type Look = [
  title: string,
  motto: string,
  emblem: Emblem,
  colours: BannerLook['colours'],
  motif: BannerLook['motif'],
];

const WIDTH = 1051;
/** The heights of `activityHead` and `posterHead` (src/ui/activity). */
const [HEAD, POSTER] = [150, 340];

export const eventBanner = (w: number, h: number, ...[title, motto, emblem, colours, motif]: Look) =>
  banner(w, h, { title, motto, emblem, colours, motif });

/**
 * Head and poster are both wider than 1.8 times their height, so `banner` puts the emblem right
 * and the words left.
 */
export const eventHead = (...look: Look) => eventBanner(WIDTH, HEAD, ...look);
export const eventPoster = (...look: Look) => eventBanner(WIDTH, POSTER, ...look);

export const sign = (shape: string, ...of: Emblem['of']): Emblem => ({ shape, of });
