import { story } from '../../content/tables/tasks/story';
import { newCharacter } from '../newCharacter';
import { seedDraws } from '../rules/draws';
import { setLevel } from '../rules/growth';
import { items, trade } from '../rules/trade';
import type { TestRealm } from '../testRealm';
import { Newcomer } from './Newcomer';

/** For tests: somebody new of that job. */
export function arrive(realm: TestRealm, vocation: number, seed = 1): Newcomer {
  const id = `newcomer${realm.game.store.characters.size}`;
  seedDraws(realm.game, seed);
  realm.game.store.characters.set(
    id,
    newCharacter(id, { account: id, serverId: '1', name: id, vocation, gender: 1 }),
  );
  return new Newcomer(realm.playAs(id));
}

/** The same at a level, with only what the line has given him on the way. */
export function arriveAt(realm: TestRealm, vocation: number, lv: number, seed?: number): Newcomer {
  const hero = arrive(realm, vocation, seed);
  setLevel(hero.player, lv);
  // The gifts of the last tasks before it he may not have yet: fights carry him ahead of the line.
  for (const step of story.filter((one) => one.lv < lv - 2)) {
    trade(
      hero.player,
      [],
      (step.items ?? []).map(([id, count]) => items(id, count)),
    );
    hero.takeOffers();
  }
  return hero;
}
