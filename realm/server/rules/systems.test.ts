/*
 * Checks when a system is open to a player: by the terms of its row, by what he has opened before,
 * and after a restart. The first two tests change one player and ask again. The last stops a realm
 * and starts a second from the same file, which carries the players over.
 */
import { expect, test } from 'vitest';
import { GameEnum } from '../../../src/core/GameEnum';
import { ID_DUAL_BLADES } from '../../../src/modules/dualBlades/terms';
import { ID_HANDBOOK } from '../../../src/modules/handBook/tables';
import { handBookCards } from '../../content/tables/handBookCards';
import { newFile } from '../testFile';
import { testRealm } from '../testRealm';
import { demandOpen, isOpen } from './systems';

const { ID_BAG, ID_VIP } = GameEnum;
const WITHOUT_ROW = 9999;

test('a system is open by the terms of its row, and never without one', () => {
  const hero = testRealm().play();
  const open = () => [ID_BAG, ID_VIP, WITHOUT_ROW].filter((id) => isOpen(hero.player, id));
  expect(open()).toEqual([ID_BAG]);
  expect([demandOpen(hero.player, ID_VIP), demandOpen(hero.player, WITHOUT_ROW)]).toEqual([false, false]);
  // The first tip names the term that he fails for VIP; 21 is what `demandOpen` says when there is
  // no row.
  expect(hero.tips).toEqual([13, 21]);
  hero.command('@level 80');
  expect(open()).toEqual([ID_BAG, ID_VIP]);
});

test('what has once been open stays so, but for what may end', () => {
  const ELVES = 235;
  const hero = testRealm().play({ lv: 100 }).command('@pet');
  const open = () => [ID_DUAL_BLADES, ELVES, ID_VIP].map((id) => isOpen(hero.player, id));
  expect(open()).toEqual([true, true, true]);
  // As when a later table asks for more than he has.
  hero.command('@level 5');
  expect(open()).toEqual([true, true, true]);
  // The elves depend on his pet, so unlike the others they close again when he has none.
  hero.state.petId = 0;
  expect(open()).toEqual([true, false, true]);
});

test('whoever played before openings were kept has what was open to his level then; a newcomer waits for it', () => {
  const file = newFile();
  const realm = testRealm({ file });
  const [veteran, novice, newcomer] = [90, 70, 90].map((lv) => realm.play({ lv }));
  const card = handBookCards[0].itemId;
  const buyer = realm.play({ lv: 20, items: { [card]: 1 } });
  // An empty list makes them look like players from before openings were kept. The newcomer keeps
  // his.
  for (const { player } of [veteran, novice, buyer]) player.state.openedSystems = [];
  realm.game.stop();
  const later = testRealm({ file });
  const open = [veteran, novice, newcomer].map(({ player }) => {
    const { player: again, state } = later.playAs(player.id);
    return [isOpen(again, ID_DUAL_BLADES), state.openedSystems.includes(ID_DUAL_BLADES)];
  });
  // Veteran and newcomer are both of level 90: only the one without a list is given what his level
  // had opened.
  expect(open).toEqual([
    [true, true],
    [false, false],
    [false, false],
  ]);
  // He has paid for a card that only the handbook takes.
  const ofCards = [buyer, veteran].map(({ player }) => isOpen(later.playAs(player.id).player, ID_HANDBOOK));
  expect(ofCards).toEqual([true, true]);
});
