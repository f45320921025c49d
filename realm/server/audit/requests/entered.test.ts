/*
 * Sends one hero of the highest level into each map that has a copyType and notes the level from
 * which it admits him, how often, what the first victory brings and the tip that ends it. Before
 * that, boss loot is drawn with forty seeds and its prizes are tallied. All notes are then held
 * against those kept as 'entered'. Since the same hero goes from one dungeon to the next, each
 * trial has to leave him outside and at the highest level.
 */
import { test, vi } from 'vitest';
import { CS160_InCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import { maps } from '../../../content/maps';
import { random } from '../../../content/maps/random';
import { mainTask, story } from '../../../content/tables/tasks/story';
import { runOf } from '../../copies/CopyRun';
import { did } from '../../rules/deeds';
import { seedDraws } from '../../rules/draws';
import { highestLevel } from '../../rules/growth';
import { type TestClient, testRealm } from '../../testRealm';
import { leave } from '../remedies';
import { deeds, effectsOn, expectNoted, listener, withoutTrace, tipsOf } from './takeNotes';

/** Whatever lets him in more often has no limit that matters here. */
const MOST = 12;
/** Draws of each kind, which tell how likely the prizes are. */
const DRAWS = 40;

/** Lets him in, and tells whether it did. */
function enter(hero: TestClient, mapId: string): boolean {
  // Success is judged by a change of map, so he must be outside again before each call.
  const { mapId: before } = hero.player.common;
  hero.ask(CS160_InCopyMapSchema, { mapId, param: '1' });
  return hero.player.common.mapId !== before;
}

function win(hero: TestClient) {
  const run = runOf(hero.send(CS3_InitEyeShotSchema).player);
  if (run && !run.outcome) hero.realm.game.turn.run(() => run.finish('won'));
  leave(hero);
}

/** The lowest level at which it lets him in. */
function levelFor(hero: TestClient, mapId: string): number {
  // Halving presumes that he gets in at the highest level, which the caller has tried, and at each
  // level above the lowest that will do. If 6 of 8 is that level, 4 fails, 6 succeeds, 5 fails,
  // and 6 is left.
  let [low, high] = [1, highestLevel()];
  while (low < high) {
    const middle = (low + high) >> 1;
    hero.command(`@level ${middle}`);
    const isIn = enter(hero, mapId);
    if (isIn) leave(hero);
    [low, high] = isIn ? [low, middle] : [middle + 1, high];
  }
  hero.command(`@level ${highestLevel()}`);
  return low;
}

function* tryDungeon(hero: TestClient, mapId: string): Generator<string> {
  // Each dungeon starts from the same seed, so that a change in one leaves the draws of the next
  // alone.
  seedDraws(hero.realm.game, 1);
  if (!enter(hero, mapId)) return yield `${mapId} refuses him: tip ${tipsOf(hero)}\n`;
  leave(hero);
  let level = 0;
  withoutTrace(hero, () => (level = levelFor(hero, mapId)));
  let times = 0;
  const effects: string[] = [];
  for (; times < MOST && enter(hero, mapId); times++) {
    const more = effectsOn(hero, () => win(hero));
    if (!times) effects.push(...more.map((effect) => `  ${effect}\n`));
  }
  // A refusal at the third try leaves `times` at 2 and gives its tip; after 12 entries no further
  // one is tried, hence no tip.
  const end = times < MOST ? `, then tip ${tipsOf(hero)}` : ' or more';
  yield `${mapId} from level ${level}, ${times} times a day${end}\n${effects.join('')}`;
}

/** What a boss's loot brings by sheer luck, if it always brings something. */
function windfalls(hero: TestClient): string {
  const won = new Map<string, number>();
  hero.command('@fortune 1000');
  for (let seed = 1; seed <= DRAWS; seed++)
    withoutTrace(hero, () => {
      seedDraws(hero.realm.game, seed);
      deeds.length = 0;
      did(hero.player, { kind: 'loot', monsterId: '1', itemIds: [] });
      for (const [name, { reward }] of Object.entries(
        hero.player.keep<Record<string, { reward: unknown }>>('pendingPrizes', () => ({})),
      )) {
        // Digits at the end of a name are cut off, so that numbered prizes of one kind count
        // together.
        const prize = `${name.replace(/\d+$/, '')} ${JSON.stringify(reward).replaceAll('"', '')}`;
        won.set(prize, (won.get(prize) ?? 0) + 1);
      }
    });
  hero.command('@fortune 0');
  return Array.from(won, ([prize, times]) => `${times} of ${DRAWS} windfalls are ${prize}\n`)
    .sort()
    .join('');
}

test('each dungeon lets him in from its level, as often as it did, and pays the same', async () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const realm = testRealm({ features: [listener] });
  const hero = realm.play({ lv: highestLevel(), gold: 1e6, packIndex: 1000 });
  for (const text of [`@task ${mainTask(story.at(-1)!.title)}`, '@guild 问剑阁', '@vip 10'])
    hero.command(text);
  const notes = [windfalls(hero)];
  for (const { id, config } of maps) if (config?.copyType) notes.push(...tryDungeon(hero, id));
  await expectNoted('entered', notes);
});
