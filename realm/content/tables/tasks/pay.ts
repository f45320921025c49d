// What the chapters after the first evening pay: half as much as bounties of their level for the same time, and for their end as much
// as a lord who falls for the first time.
import { standIns } from '../../../../src/core/helpers/goods';
import { needExp } from '../rows/levels';
import type { Reward } from './branch';
import type { Step } from './Step';
import { theSeven } from './theSeven';

/** So many kills, or what takes as long, are worth a level. */
const KILLS_PER_LEVEL = 60;

/** How many kills take about as long. */
const kills = { talk: 1, thing: 2, lord: 20, errand: 15 };
/** 元宝 for each level of the chapter, at its end. */
const GOLD = 3;

function effortOf({ to, kill, gather, find, errand }: Step): number {
  const [, foes = 0] = kill ?? [];
  const things = gather?.[1] ?? find?.what.length ?? 0;
  const deed = (foes === 1 ? kills.lord : foes) + things * kills.thing + (errand ? kills.errand : 0);
  return deed + (to ? kills.talk : 0);
}

function payFor(step: Step, level: number): Reward {
  const items = step.items ?? [];
  if (step.endsChapter) return { exp: needExp(level), items: [[standIns.gold, level * GOLD], ...items] };
  return { exp: Math.round((needExp(level) * effortOf(step)) / KILLS_PER_LEVEL), items };
}

/** By the id of a step. */
export const chapterPay: Record<string, Reward | undefined> = Object.fromEntries(
  theSeven.flatMap(({ level, steps }) => steps.map((step) => [step.id, payFor(step, level)])),
);
