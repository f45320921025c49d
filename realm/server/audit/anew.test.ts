// What is counted for a day, a week, a season or an office begins with nothing when the next one does.
import { expect, test } from 'vitest';
import { CS2381_XiangYaoRewardSchema } from '#proto/player';
import { DAY } from '../../../src/core/timeUnits';
import { KillType, officialTables } from '../../../src/modules/official/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { isBossKind } from '../combat/Monster';
import { happened } from '../game/official';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';
import { questions } from './questions';

/** What a day, a week or a season has left behind: more of everything. */
function used(value: unknown): unknown {
  // Later are moments, which tell when it ends.
  if (typeof value === 'number') return value < 1e9 ? value + 5 : value;
  // A flag is turned round, so one that was not renewed can't pass for a fresh one.
  if (typeof value === 'boolean') return !value;
  // An empty list gets a 7, since a list without entries would otherwise show no trace of use.
  if (Array.isArray(value)) return value.length ? value.map(used) : [7];
  if (typeof value !== 'object' || !value) return value;
  // A value under the key "season" stays as it is, whatever its type: { season: 3, score: 10 }
  // becomes { season: 3, score: 15 }.
  const entries = Object.entries(value).map(([key, one]) => [key, key === 'season' ? one : used(one)]);
  // An empty record likewise gets an entry, so {} becomes { 7: 5 }.
  return Object.fromEntries(entries.length ? entries : [[7, 5]]);
}

const isOfDay = (name: string) => name.startsWith('day:');
const isOfWeek = (name: string) => name.startsWith('week:');
const isOfSeason = (name: string) => ['arena', 'battlePass', 'orderWar'].includes(name);

/** What is meant to outlive it: yesterday's deeds are recovered, bought tries wait, and the sales take turns. */
test.each([
  {
    period: 'day',
    days: 1,
    isOfIt: isOfDay,
    least: 30,
    last: [
      'activity',
      'arenaDay',
      'boss challenges 1',
      'boss challenges 5',
      ...['F400', 'F401', 'F402', 'F403', 'F404', 'expCopy'].map((dungeon) => `entries ${dungeon}`),
      'officialPackets',
    ],
  },
  { period: 'week', days: 7, isOfIt: isOfWeek, least: 6, last: ['limitGift'] },
  { period: 'season', days: 28, isOfIt: isOfSeason, least: 3, last: [] },
])('who has used up a $period begins the next one as others do', ({ days, isOfIt, least, last }) => {
  const realm = testRealm();
  const heroes = [1, 2].map(() => realm.play({ lv: 400 }).command('@guild 青云门'));
  const look = () => heroes.forEach((hero) => questions.forEach((question) => hero.ask(question)));
  const keptOf = ({ player }: TestClient) => player.character.kept as Record<string, object>;
  look();
  const [busy, idle] = heroes.map(keptOf);
  // The names are taken after the first look, so records that come into being only when somebody
  // asks are among them. The least number keeps the test from passing with hardly anything to
  // compare.
  const names = Object.keys(busy).filter(isOfIt);
  expect(names.length).toBeGreaterThanOrEqual(least);
  // These are the hero's own records and no copies: what is written here is what the realm finds
  // later. The idle hero's stay untouched as the measure.
  for (const name of names) busy[name] = used(busy[name]) as object;
  realm.pass(days * DAY);
  // Both look once more before the comparison, so that what is renewed only on being asked has had
  // its occasion.
  look();
  const differ = names.filter((name) => JSON.stringify(busy[name]) !== JSON.stringify(idle[name]));
  // Everything up to the last colon is cut off. The names are sorted but "last" is not, so it must
  // be written in sorted order, with capitals before small letters: "entries F404" stands before
  // "entries expCopy". A listed name that no longer differs fails the test too.
  expect(differ.map((name) => name.replace(/.*:/, '')).sort()).toEqual(last);
});

test('each office asks for all of its kills anew', () => {
  const hero = testRealm().play({ lv: 400 });
  const kinds = Object.keys(rowsOf(sceneTables.monsterTemps));
  const boss = kinds.find(isBossKind)!;
  const monster = kinds.find((id) => !isBossKind(id))!;
  const kill = (monsterId: string) => happened(hero.player, { kind: 'kill', monsterId, mapId: '' });
  const rise = () => hero.ask(CS2381_XiangYaoRewardSchema).state.xiangYaoId;
  // One hero climbs through all rows in turn, so each row relies on his holding the office of that
  // id when it begins. Rows without kills are passed over.
  const wrong = Object.values(rowsOf(officialTables.redPacketVo)).flatMap(({ id, kills }) => {
    if (!kills) return [];
    // The needs are written as "type,count" and parted by semicolons. "1,2;2,3" would become five
    // kills, of which the first is held back as "last" and the other four come before it.
    const [last, ...others] = kills.split(';').flatMap((need) => {
      const [type, count] = need.split(',').map(Number);
      return Array.from({ length: count }, () => (type === KillType.BOSS ? boss : monster));
    });
    others.forEach(kill);
    const early = rise();
    kill(last);
    // With one kill lacking he must not have risen: for the row with id 3, "early" may be at most
    // 3, and 4 would mean that kills for a former office still counted. After the held-back kill
    // the answer must be exactly 4.
    return early > id || rise() !== id + 1 ? [id] : [];
  });
  expect(wrong).toEqual([]);
});
