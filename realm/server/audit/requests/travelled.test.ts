import { test, vi } from 'vitest';
import { CS157_SwitchMapFreeSchema, CS160_InCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import { MINUTE } from '../../../../src/core/timeUnits';
import { dailyTables } from '../../../../src/modules/daily/tables';
import { sceneTables } from '../../../../src/world/scene/tables';
import { maps } from '../../../content/maps';
import { random } from '../../../content/maps/random';
import { mainTask, story } from '../../../content/tables/tasks/story';
import { fellEverything, minutesUntil } from '../../copies/testRuns';
import { seedDraws } from '../../rules/draws';
import { highestLevel } from '../../rules/growth';
import { rowsOf } from '../../tables';
import { type TestClient, testRealm } from '../../testRealm';
import { effectsOn, expectNoted, FIGHT, listener, withoutTrace } from './takeNotes';

const [{ id: TOWN }] = maps;
const TOLD = /^(SC|[+-]?\d)/;
/** With each new chapter more of the story's live on a map, and sometimes another crowd does: these stand for all. */
const CROWDS = 4;
const spared = maps.flatMap(({ monsters }) => {
  const others = monsters.filter(({ isOfStory }) => !isOfStory);
  const felled = [
    ...others.filter(({ count }) => count === 1),
    ...others.filter(({ count }) => count > 1).slice(0, CROWDS),
  ];
  return monsters.filter((one) => !felled.includes(one)).map(({ id }) => id);
});
const transfers = Object.entries(rowsOf(sceneTables.transferData));

/** By a door of the map, or by a transfer that leads there. */
function enter(hero: TestClient, mapId: string) {
  const { common } = hero.player;
  hero.ask(CS160_InCopyMapSchema, { mapId });
  for (const [id, { mapID }] of transfers)
    if (mapID === mapId && common.mapId !== mapId) hero.send(CS157_SwitchMapFreeSchema, { id });
  hero.send(CS3_InitEyeShotSchema);
}

/** Twice, as what the first visit has left behind may show in the next. */
function* visit(hero: TestClient, mapId: string): Generator<string> {
  const { player, realm } = hero;
  seedDraws(realm.game, 1);
  vi.mocked(Math.random).mockImplementation(random(1));
  const steps: Record<string, () => void> = {
    enters: () => enter(hero, mapId),
    'fells all': () => realm.game.turn.run(() => fellEverything(player, spared)),
    stays: () => realm.pass(MINUTE),
    leaves: () => hero.command(`@teleport ${TOWN}`).send(CS3_InitEyeShotSchema),
  };
  for (let times = 0; times < 2; times++)
    for (const [name, step] of Object.entries(steps)) {
      // What is only counted of him, other notes tell.
      const effects = effectsOn(hero, step).filter((effect) => TOLD.test(effect) && !FIGHT.test(effect));
      // What is told again and again is told once.
      const firsts = new Map(effects.toReversed().map((effect) => [effect.replace(/ .*/, ''), effect]));
      yield `${mapId} ${name}\n${[...firsts.values()]
        .reverse()
        .map((effect) => `  ${effect}\n`)
        .join('')}`;
      player.common.death = false;
      if (player.common.mapId === TOWN) break;
    }
}

test('who goes everywhere, and wherever something begins today, meets there what he did', async () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const realm = testRealm({ features: [listener] });
  const { game } = realm;
  const hero = realm.play({ lv: highestLevel(), gold: 1e6 });
  hero.command(`@task ${mainTask(story.at(-1)!.title)}`).command('@guild 问剑阁');
  const noon = game.now();
  const later = Object.values(rowsOf(dailyTables.huodongVos))
    .filter(({ mapID }) => mapID)
    .map(({ id, mapID }) => ({ mapId: mapID, time: noon + (minutesUntil(game, id) + 1) * MINUTE }));
  const notes: string[] = [];
  // Each map begins afresh: one monster more on the first would be counted on all others.
  const note = (mapId: string) => withoutTrace(hero, () => notes.push(...visit(hero, mapId)));
  for (const { id } of maps) note(id);
  for (const { mapId, time } of later.sort((a, b) => a.time - b.time)) {
    // He is away meanwhile, or the realm would move him step by step.
    hero.logOut();
    realm.pass(Math.max(time - game.now(), 0));
    hero.logIn();
    note(mapId);
  }
  await expectNoted('travelled', notes);
});
