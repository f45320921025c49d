/*
 * Pits a `Volunteer` and then a player against a called boss, with the same enormous blow, to show
 * that only the volunteer's is capped.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { field } from '../combat/testField';
import { callBoss } from './callBoss';
import { Volunteer } from './Volunteer';

afterEach(() => vi.restoreAllMocks());

test("the realm's own people wear a boss down to its end, but the blow that fells it is a player's", () => {
  const { join, spawn } = field();
  const [hero, other] = [join({ lv: 60 }), join({ lv: 60 })];
  const boss = callBoss(spawn('黑风寨主', 3), 60, 1);
  const volunteer = new Volunteer(other.player, boss, hero.player, 1000, () => {});
  const blow = { skillId: '', amount: 1e9 };
  const shares = Array.from({ length: 3 }, () => {
    const before = boss.hp;
    strike(volunteer, [boss], blow);
    return boss.hp / before;
  });
  // Each share is of what was left before that blow: three leave about 0.9 × 0.9 × 0.9 = 0.73 of
  // the health.
  for (const share of shares) expect(share).toBeCloseTo(0.9, 2);
  strike(fighterOf(hero.player), [boss], blow);
  expect(boss.isDead).toBe(true);
});
