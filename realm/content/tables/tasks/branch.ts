// How a feature adds branch tasks from its own rows file.
import { GameEnum } from '../../../../src/core/GameEnum';
import type { Row } from '../../../../src/core/tables/record';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { TbZhiXianTask } from '../../../../src/core/tables/TbZhiXianTask';
import { EXP_COPY_LEVEL } from '../../maps/places/expCopy';
import { isBehindCap } from '../rebirths';
import { rows, type TableRows } from '../rows';
import { hasTransfers, spawns, tile } from '../rows/maps';

export interface BranchTask {
  /** In its branch, for good, wherever it stands there. */
  no: number;
  title: string;
  /** What is to be done, in ten characters at most. */
  text: string;
  /** A subject, if the branch has one, and the number to reach. */
  goal: (string | number)[];
  /** From this level on it is given by itself; without one, only by `giveBranchTask`. */
  level?: number;
  /** What a click follows while it runs. */
  link?: number;
  reward: Reward;
  more?: Row<typeof TbZhiXianTask>;
}

export interface Reward {
  exp?: number;
  money?: number;
  gold?: number;
  items?: readonly (readonly [id: string, count: number])[];
}

/** The two columns of a reward. */
export function rewardColumns({
  exp,
  money,
  gold,
  items = [],
}: Reward): [kinds: string[], params: string[][]] {
  const amounts = Object.entries({ e_TaskExp: exp, e_AddMoney: money, e_AddGold: gold }).filter(([, n]) => n);
  return [
    [...amounts.map(([kind]) => kind), ...items.map(() => 'e_AddItem')],
    [...amounts.map(([, count]) => [String(count)]), ...items.map((item) => item.map(String))],
  ];
}

export const branchTaskId = (type: number, no: number) => `ZX${type * 100 + no}`;

/**
 * The tasks of one branch, which the player is given one after another. `type` is a `TaskConditionType`.
 *
 *     branch(TaskConditionType.ZHI_XIAN_COPY, [
 *       { no: 1, title: '初探秘境', text: '通关材料副本', goal: ['F400', 1], level: 25, link: 624, reward: { money: 5000 } },
 *     ])
 */
export function branch(type: number, tasks: readonly BranchTask[]): TableRows {
  return rows(
    sharedTables.tbZhiXianTaskData,
    tasks.map(({ no, title, text, goal, level, link, reward, more }, i) => {
      const [rewards, rewardParams] = rewardColumns(reward);
      return {
        id: branchTaskId(type, no),
        type,
        sort: type * 100 + i + 1,
        conditionpars: goal.map(String),
        ...(level && { conditions: ['checkLevel'], conditionParams: [String(level)] }),
        accept: title,
        accepttask: text,
        completetask: '已完成，点此领奖',
        linkID: link,
        rewards,
        rewardParams,
        ...more,
      };
    }),
  );
}

/** Map pixels: where a hunt begins whose monsters live around a boss. In their midst one would have all at once. */
const outskirts: Record<string, readonly [number, number] | undefined> = {
  黑风山贼: [6160, 4620],
  封门石卫: [3460, 1620],
  拜石教徒: [6610, 1440],
  王座石卫: [1600, 3330],
};

const HUNT_LINKS = 30_000;

/** The monsters of the open maps, weakest first. Each ground has a link that leads there and begins the fight. */
export const huntingGrounds = spawns
  .filter(({ map }) => hasTransfers(map))
  .sort((a, b) => a.ground.level - b.ground.level)
  .map((spawn) => ({
    ...spawn,
    ground: { ...spawn.ground, at: outskirts[spawn.ground.name] ?? spawn.ground.at },
  }))
  .map(({ map, ground, kind }) => ({
    ...ground,
    id: kind.id,
    mapId: map.id,
    // Of the monster's own: a new one moves no other's.
    link: HUNT_LINKS + Number(kind.id),
    does: [GameEnum.MOVE_KILL, map.id, ...tile(ground.at), kind.id] as const,
  }));

export function huntingGround(name: string) {
  const ground = huntingGrounds.find((one) => one.name === name);
  if (!ground) throw new Error(`No ${name} lives on the open maps`);
  return ground;
}

const BOUNTY_LINK = 18;
export const BOUNTIES_FROM = 20;
/** The page of the experience dungeon. */
export const EXP_COPY_LINK = 20_101;

/** The column of the ways to a level, the quickest first. */
export function waysToLevel(prey: string, lv: number): string {
  const { level, link } = huntingGround(prey);
  const ways: [caption: string, link: number][] = [['btnFont_yewaishaguai', link]];
  if (level >= BOUNTIES_FROM) ways.push(['btnFont_xuanshangrenwu', BOUNTY_LINK]);
  if (level >= EXP_COPY_LEVEL) ways.unshift(['btnFont_jingyanfuben', EXP_COPY_LINK]);
  if (isBehindCap(lv)) ways.unshift(['btnFont_zhuansheng', GameEnum.LINK_ID_REBIRTH]);
  return ways.join(';');
}
