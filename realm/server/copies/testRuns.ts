import { CS160_InCopyMapSchema, CS3_InitEyeShotSchema } from '#proto/common';
import { MINUTE } from '../../../src/core/timeUnits';
import { dailyTables } from '../../../src/modules/daily/tables';
import { Monster } from '../combat/Monster';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { calendarOf } from '../rules/calendar';
import { rowsOf } from '../tables';
import type { TestClient } from '../testRealm';
import { type CopyRun, runOf } from './CopyRun';

/** For tests: asks to enter, and builds the map as a client would. He has heard what comes on arrival. */
export const enterCopy = (hero: TestClient, mapId: string, param = '') =>
  hero.ask(CS160_InCopyMapSchema, { mapId, param }).ask(CS3_InitEyeShotSchema);

/** For tests: on a busy machine its time would run out before the page has shown it. */
export const stopClock = (run: CopyRun) => run['_limit']?.cancel();

/** For tests: the player fells all that stand in his run. */
export function fellWave(player: Player) {
  strike(fighterOf(player), [...(runOf(player)?.monsters ?? [])], {
    skillId: '',
    amount: Number.MAX_SAFE_INTEGER,
  });
}

/** For tests: waits for each wave and fells it. */
export function fellAll({ player, realm }: TestClient) {
  const run = runOf(player)!;
  while (!run.outcome) {
    realm.pass(Math.max(run.nextWaveTime - realm.game.now(), 1));
    fellWave(player);
  }
}

/** For tests: he fells all monsters of his map but those of some kinds, also those that belong to no wave. */
export function fellEverything(player: Player, spared: readonly string[] = []) {
  const fighter = fighterOf(player);
  const monsters = [...fighter.map.sprites.values()]
    .filter((sprite) => sprite instanceof Monster)
    .filter(({ template }) => !spared.includes(template.id));
  strike(fighter, monsters, { skillId: '', amount: Number.MAX_SAFE_INTEGER });
}

/** For tests: until a timed activity has just begun anew. */
export function minutesUntil(game: GameServer, activityId: string): number {
  const activity = rowsOf(dailyTables.huodongVos)[activityId];
  for (let minutes = 1; ; minutes++) {
    const now = game.now() + minutes * MINUTE;
    const section = activity.sectionAt({ ...calendarOf(game), now });
    if (section && now - section.start < MINUTE) return minutes;
  }
}
