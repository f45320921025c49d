/*
 * Checks the item tables against their own Chinese texts. The first test uses each item that has
 * an effect, turns everything that changed into words written as the text writes them, and looks
 * for each promise among them. The second only reads the tables and compares the pieces in a box
 * with the make that its name or text tells. Both gather the offenders in a list, so that a
 * failure names them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CS303_ItemsUseSchema, ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import type { ItemVo } from '../../../src/core/tables/ItemVo';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { DAY, SECOND } from '../../../src/core/timeUnits';
import { propsTables } from '../../../src/modules/bag/tables';
import { readOptions } from '../../../src/modules/itemBox/options';
import { skillTables } from '../../../src/modules/skill/tables';
import { random } from '../../content/maps/random';
import { propertyOf, setProperties } from '../amounts';
import { numbersIn } from '../numbersIn';
import { seedDraws } from '../rules/draws';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';
import { inventoryOf, templateOf } from './Inventory';

const { BACKPACK } = ItemContainerTypeEnum;
const JOBS = 3;
/** Longer than any item's pause. */
const REST = 6 * SECOND;
/** In so many uses everything has come that a box may hold. */
const MOST_USES = 24;
const bars = [
  [PropertyType.nowHp, PropertyType.maxHp],
  [PropertyType.nowMp, PropertyType.maxMp],
] as const;

// Draws repeat from run to run this way. `void` matters: vitest calls a function that `beforeEach`
// returns as a cleanup, and the spy is a function.
beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

/** "500", "30%", "7天", "玄铁×3", "技能“毒雾”" */
function promisesOf({ des }: ItemVo): string[] {
  // Amounts in 万 are written out first, so "5万" is sought as "50000".
  const plain = des.replace(/(\d+)万/g, (_, count) => `${Number(count) * 10_000}`);
  // The order counts: a name with its "×3" is tried before bare digits, so that it stays one
  // promise.
  return plain.match(/\p{Script=Han}+×\d+|\d+[%天]?|技能“.*?”/gu) ?? [];
}

function heldBy({ player }: TestClient): Map<string, number> {
  const held = new Map<string, number>();
  // Adds up all containers, as one template may lie in several stacks.
  for (const { id, count } of inventoryOf(player).all()) held.set(id, (held.get(id) ?? 0) + count);
  return held;
}

const skillsOf = ({ state }: TestClient) =>
  state.learnedSkillData.map(({ id }) => `技能“${rowsOf(sharedTables.tbSkillData)[Number(id)].name}”`);

/** A book that is put on takes the place of another, so the hero gains only what it has more. */
const bookGives = (id: string) => rowsOf(skillTables.tbSecretItemData)[id]?.attributeParam.split(';') ?? [];
const bookPlaces = () =>
  Object.values(rowsOf(skillTables.tbSecretPosData)).map(({ addExp }) => `${addExp}`.split(/\D/)[0]);

/** Uses one, and answers all that this has changed, in the words of a text. */
function use(hero: TestClient, { id, useMagicPropar, openLink }: ItemVo, time: number): string[] {
  const { player, realm } = hero;
  // Several are given, since one use may take more than one; how many it took is among the
  // answers.
  inventoryOf(player).give({ id, count: 5 });
  // Nearly empty bars let any healing show; the 1 is taken off again below.
  setProperties(player, { [PropertyType.nowHp]: 1, [PropertyType.nowMp]: 1 });
  const [position, { realId }] = inventoryOf(player)
    .cells(BACKPACK)
    .find(([, cell]) => cell.id === id)!;
  // Where the player picks from a box, each use picks the next option: with three of them, uses 0
  // to 3 pick 0, 1, 2 and 0.
  const index = openLink[0] ? time % readOptions(useMagicPropar).length : 0;
  // Noted only after the gift and the emptied bars, so that these don't count as effects of the
  // use.
  const [numbers, held] = [numbersIn(player.character), heldBy(hero)];
  hero.ask(CS303_ItemsUseSchema, { itemContainerType: BACKPACK, position, realId, index });
  const now = heldBy(hero);
  // Each changed number is told twice: by how much it changed, and how far it lies from now. A
  // moment set seven days ahead thus becomes "7天".
  const changes = [...numbersIn(player.character)]
    .filter(([path, value]) => numbers.get(path) !== value)
    .flatMap(([path, value]) => [value - (numbers.get(path) ?? 0), value - realm.game.now()]);
  return [
    ...changes.flatMap((change) => [`${Math.abs(change)}`, `${change / DAY}天`]),
    ...bars.flatMap(([bar, max]) => {
      const gain = propertyOf(player, bar) - 1;
      // With a maximum of 1000, a gain of 300 also reads as "30%".
      return [`${gain}`, `${Math.round((gain / propertyOf(player, max)) * 100)}%`];
    }),
    `${held.get(id)! - (now.get(id) ?? 0)}`,
    ...Array.from(now, ([one, count]) => `${templateOf(one)!.name}×${count - (held.get(one) ?? 0)}`),
    ...[id, ...now.keys()].filter((one) => one === id || !held.has(one)).flatMap(bookGives),
    ...skillsOf(hero),
  ];
}

test('what the text of an item promises is what its use does', () => {
  const realm = testRealm();
  seedDraws(realm.game, 1);
  // A share counts for the strong, the least for the weak; and a box shows only what one has not got yet.
  const heroes = [99, 20, 99].map((lv) =>
    realm.play({ lv, gold: 1000, packIndex: 250 }).command('@guild 问剑阁').command('@elf'),
  );
  const broken = Object.values(rowsOf(propsTables.itemVos)).flatMap((item) => {
    const said = item.useMagicProId ? promisesOf(item) : [];
    const levels = item.des.includes('秘籍位') ? bookPlaces() : [];
    // Starts with numbers that a text may mention but a use doesn't show, so they aren't reported
    // as missing.
    const seen = new Set([`${item.lv}`, `${item.useCountLife}`, ...levels]);
    // Worked out anew at each call, so the uses stop as soon as every promise was seen.
    const missing = () => said.filter((one) => !seen.has(one));
    for (const hero of heroes)
      for (let i = 0; i < MOST_USES && missing().length; i++) {
        // The job changes with each use, 1, 2, 3 and again 1, for what depends on it.
        hero.player.data.vocation = 1 + (i % JOBS);
        for (const change of use(hero, item, i)) seen.add(change);
        realm.pass(REST);
      }
    return missing().map((one) => `${item.id} ${item.name}: ${one}`);
  });
  expect(broken).toEqual([]);
});

test('a box holds pieces of the make that its name or text tells', () => {
  // The first two characters of a piece's name stand for its make.
  const makeOf = (name: string) => name.slice(0, 2);
  const names = Object.values(rowsOf(propsTables.equipVos)).map(({ name }) => name);
  // Only a beginning shared by at least ten pieces counts as a make; rarer ones are passed over.
  const makes = new Set(
    names.map(makeOf).filter((make, _, all) => all.filter((one) => one === make).length > 9),
  );
  const wrong = Object.values(rowsOf(propsTables.itemVos)).flatMap(({ name, des, useMagicPropar }) => {
    const told = [...makes].filter((make) => (name + des).includes(make));
    const held = (useMagicPropar.match(/E\d+/g) ?? []).map((id) => templateOf(id)!.name);
    // A box that tells no make can't be wrong, nor can a piece whose make isn't known.
    return held
      .filter((piece) => told.length && makes.has(makeOf(piece)) && !told.includes(makeOf(piece)))
      .map((piece) => `${name}: ${piece}`);
  });
  expect(wrong).toEqual([]);
});
