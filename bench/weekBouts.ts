// What somebody can win who stands as the player of `week.ts` does at the end of an evening.
import {
  abyssBosses,
  type Boss,
  personalBosses,
  rareBosses,
  welfareBosses,
  worldTypes,
} from '../realm/content/bosses';
import { copySpots } from '../realm/content/maps/copyMaps';
import { random } from '../realm/content/maps/random';
import { arenaRobots, arenaTiers } from '../realm/content/tables/arenaTiers';
import { demonStoreys } from '../realm/content/tables/demonStoreys';
import { difficultiesOf, materialCopies } from '../realm/content/tables/materialCopies';
import { huntingGround, huntingGrounds } from '../realm/content/tables/tasks/branch';
import { theSeven } from '../realm/content/tables/tasks/theSeven';
import { trialBosses } from '../realm/content/tables/trials';
import { Newcomer } from '../realm/server/audit/Newcomer';
import type { MonsterOptions } from '../realm/server/combat/Monster';
import { startCopy } from '../realm/server/copies/CopyRun';
import { Dweller } from '../realm/server/game/demonTower';
import { tileOf } from '../realm/server/scene/places';
import { sceneOf } from '../realm/server/scene/Scene';
import { type TestRealm, testRealm } from '../realm/server/testRealm';
import { MINUTE } from '../src/core/timeUnits';

/**
 * The limit of a single fight, in the game's time: a duel stops at it, and a copy is started with
 * it as its length.
 */
const LONGEST = 3 * MINUTE;
/**
 * All duels are fought on the map of the first personal boss, wherever the foe otherwise lives, so
 * only the foe differs from one to the next.
 */
const CAVE = personalBosses[0].mapId;

/** How a fight ends, from the worst. */
const Outcome = { SHUT: '·', LOST: 'x', BY_HAND: 'h', AUTOMATIC: 'a', TRIVIAL: 't' } as const;

/**
 * The name is also the key under which the outcome is kept, so two bouts of one name would count
 * as one. The level decides from when the bout is open.
 */
interface Bout {
  name: string;
  level: number;
  /** Answers whether it is won. */
  fight(hero: Newcomer): boolean;
}

/**
 * The level given here only names the bout and opens it; the foe is spawned from its id and the
 * options.
 */
function duel(name: string, level: number, id: string, options?: MonsterOptions): Bout {
  return {
    name: `${name} ${level}`,
    level,
    fight(hero) {
      const { player, fighter } = hero;
      const cave = sceneOf(player).open(CAVE);
      sceneOf(player).send(player, cave);
      hero.wait(0);
      const foe = cave.spawn(id, tileOf(copySpots.middle), 0, options);
      const end = hero.now + LONGEST;
      // Ends with the first of three: the foe dead, the hero dead, or the time over. Only the
      // foe's death counts as won, so a foe that outlasts the limit is a loss.
      while (!foe.isDead && !fighter.isDead && hero.now < end) hero.fight(id);
      return foe.isDead;
    },
  };
}

const bosses = (kind: string, list: readonly Boss[]) =>
  list.map(({ id, name, level }) => duel(`${kind}·${name}`, level, id));

/**
 * Unlike a duel this has no clock of its own: it goes on until the run has an outcome, and
 * anything but 'won' is a loss.
 */
function waves(name: string, level: number, mapId: string): Bout {
  return {
    name: `${name} ${level}`,
    level,
    fight(hero) {
      const run = startCopy(hero.player, mapId, { lasts: LONGEST, losesOnDeath: true, ended() {} });
      hero.wait(0);
      while (!run.outcome) hero.fight();
      return run.outcome === 'won';
    },
  };
}

const bouts: Bout[] = [
  ...huntingGrounds
    .filter(({ level, count }) => level > 80 || count === 1)
    .map(({ id, name, level }) => duel(`野外·${name}`, level, id)),
  ...bosses('个人首领', personalBosses),
  ...bosses('福利首领', welfareBosses),
  ...bosses('稀有首领', rareBosses),
  ...bosses('深渊首领', abyssBosses),
  ...worldTypes.flatMap(({ name, bosses: list }) => bosses(name, list)),
  ...trialBosses.map(({ boss }) => duel(`首领试炼·${boss.of[1]}`, boss.level, boss.id)),
  ...arenaTiers.map(({ name }, tier) => {
    // Tiers count from 0 here and groups from 1, so the first tier looks for group 1. Of several
    // robots in a group the last in the list stands for the tier.
    const robot = arenaRobots.findLast(({ group }) => group === tier + 1)!;
    return duel(`竞技场·${name}`, robot.level, robot.id);
  }),
  duel('九层妖塔·顶层', demonStoreys.at(-1)!.level, demonStoreys.at(-1)!.boss.id, { kind: Dweller }),
  duel('全民屠魔', 30, '31011'),
  ...materialCopies
    .slice(0, 1)
    .flatMap((copy) =>
      difficultiesOf(copy).map(({ mapId, level }) => waves(`材料副本·${copy.name}`, level, mapId)),
    ),
];

type Prepare = (hero: Newcomer) => void;
/**
 * The order matters: `prove` takes the first manner that wins, so the one that asks least of the
 * player comes first.
 */
const manners: [outcome: string, prepare: Prepare, words: string][] = [
  [Outcome.TRIVIAL, (hero) => (hero.stepsAside = false), 'standing still'],
  [Outcome.AUTOMATIC, () => {}, 'automatically'],
  [Outcome.BY_HAND, (hero) => (hero.seesAll = true), 'by hand'],
];

/** Somebody who has all that he has, in a realm of his own. */
function doubleOf({ player }: Newcomer, realm: TestRealm): Newcomer {
  // The copy is taken from `character`, so the player is saved before it.
  player.save();
  const double = structuredClone(player.character);
  const { characters } = realm.game.store;
  // The number of characters grows with each double that is stored, so those who share a realm get
  // different names: with 4 there, the next is `double4`.
  double.id = double.account = double.name = `double${characters.size}`;
  const { commonData } = (double.state as { playerData: { commonData: { id: string; name: string } } })
    .playerData;
  commonData.id = commonData.name = double.id;
  characters.set(double.id, double);
  return new Newcomer(realm.playAs(double.id));
}

/** A letter for each kind of fight. His own week goes on as if there had been none. */
export type Outcomes = Record<string, string>;

/** How many of those that are open he can lose. */
export function countFights(outcomes: Outcomes): string {
  // Whatever is not trivial is lost by standing still. The letters t, a, h, x and · give 3 such
  // fights, 1 won by hand alone and 1 by nobody; the shut one is not counted.
  const count = (...letters: string[]) =>
    Object.values(outcomes).filter((letter) => letters.includes(letter)).length;
  const { LOST, BY_HAND, AUTOMATIC } = Outcome;
  return `${count(LOST, BY_HAND, AUTOMATIC)} fights are lost by standing still, ${count(BY_HAND)} of them are won by hand alone, ${count(LOST)} by nobody`;
}

type IsWon = (bout: Bout, prepare: Prepare, seed?: number) => boolean;

/** Lets his doubles fight. */
function tryOut<T>(hero: Newcomer, look: (isWon: IsWon) => T): T {
  // The fights replace `Math.random`, which the week itself draws from. It is put back afterwards,
  // so that the week's own sequence goes on where it was.
  const draws = Math.random;
  const realm = testRealm({ stoppedAt: hero.now });
  const result = look(({ fight }, prepare, seed = 1) => {
    // Seeded anew for each fight, so its draws don't depend on which fights came before.
    Math.random = random(seed);
    const double = doubleOf(hero, realm);
    prepare(double);
    const won = fight(double);
    double.client.logOut();
    return won;
  });
  Math.random = draws;
  return result;
}

function prove(hero: Newcomer, list: readonly Bout[]): Outcomes {
  // Spares the setting up of a realm when no new fight has opened.
  if (!list.length) return {};
  return tryOut(hero, (isWon) =>
    Object.fromEntries(
      list.map((bout) => {
        // Stops at the first win: a trivial fight is fought once, a lost one three times.
        const [letter] = manners.find(([, prepare]) => isWon(bout, prepare)) ?? [Outcome.LOST];
        return [bout.name, letter];
      }),
    ),
  );
}

const TRIES = 9;

/** The last foe of the chapter with which an evening begins, and how often he is beaten then. */
export function proveChapter(hero: Newcomer, evening: number): string {
  // The first entry belongs to the second evening, so this must not be asked for evening 1.
  const { steps } = theSeven[evening - 2];
  const [name] = steps.find(({ kill }) => kill?.[1] === 1)!.kill!;
  const lord = huntingGround(name);
  const bout = duel(name, lord.level, lord.id);
  return tryOut(hero, (isWon) => {
    const shares = manners.map(([, prepare, words]) => {
      // Each manner gets the same seeds, 1 to 9, so the shares differ by the manner and not by the
      // luck of the draw.
      const wins = Array.from({ length: TRIES }, (_, i) => isWon(bout, prepare, i + 1)).filter(Boolean);
      return `${words} ${wins.length} of ${TRIES}`;
    });
    return `${bout.name} is beaten ${shares.join(', ')}`;
  });
}

const isOpen = ({ level }: Bout, hero: Newcomer) => level <= hero.player.common.lv;

/** Those whose level he has just reached. */
export const proveNew = (hero: Newcomer, known: Outcomes): Outcomes =>
  prove(
    hero,
    bouts.filter((bout) => isOpen(bout, hero) && !(bout.name in known)),
  );

/** All of them. What was trivial on an evening before is so again. */
export function proveAll(hero: Newcomer, before: Outcomes): Outcomes {
  // Trivial fights are not repeated, which saves time as the week goes on. With an empty `before`,
  // all open ones are fought.
  const isTrivial = ({ name }: Bout) => before[name] === Outcome.TRIVIAL;
  const proven = prove(
    hero,
    bouts.filter((bout) => isOpen(bout, hero) && !isTrivial(bout)),
  );
  // What was neither fought now nor trivial before is a fight above his level, hence shut.
  const letter = (bout: Bout) => proven[bout.name] ?? (isTrivial(bout) ? Outcome.TRIVIAL : Outcome.SHUT);
  return Object.fromEntries(bouts.map((bout) => [bout.name, letter(bout)]));
}
