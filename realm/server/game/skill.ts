import { create } from '@bufbuild/protobuf';
import {
  CS361_LearnSkillSchema,
  CS366_SkillJueXueInfoSchema,
  CS367_SkillJueXueLevelUpSchema,
  CS374_QuickBarSetSchema,
  LearnedSkillDataSchema,
  QuickBarDataSchema,
  SC361_LearnSkillSchema,
  SC366_SkillJueXueInfoSchema,
} from '#proto/skill';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { readEntries } from '../../../src/core/helpers/goods';
import { skillLevels } from '../../../src/core/tables/SkillLvVo';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { propsTables } from '../../../src/modules/bag/tables';
import { skillTables } from '../../../src/modules/skill/tables';
import { branches } from '../../../src/modules/skill/terms';
import { SKILL_PAGE } from '../../content/items';
import { tell } from '../amounts';
import { branchesOf, branchRow } from '../combat/branches';
import { fighterOf } from '../combat/PlayerFighter';
import { on } from '../feature';
import type { Use } from '../items/uses';
import type { Player } from '../Player';
import type { Command } from '../rules/commands';
import { demand, meets } from '../rules/conditions';
import { did } from '../rules/deeds';
import { takenBy } from '../rules/materials';
import { canPay, items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

declare module '../rules/deeds' {
  interface Deeds {
    learnSkill: { skillId: string };
    raiseSkill: { skillId: string; branch: number; level: number };
  }
}

const TIP_KNOWN = 13003;
const TIP_NOT_ACTIVE = 13004;
const TIP_OTHER_JOB = 13005;
const LEARNED = 1;
const PAGES_FOR_BOOK = 5;
/** A player may not fill the realm's file: so many slots, with ids of so many characters. */
const MOST_SLOTS = 20;
const LONGEST_ID = 20;
/** The slots that the screen shows, and the `type` of one with a skill. */
const SKILL_SLOTS = [1, 2, 3, 4, 5, 6, 7];
const SKILL_SLOT = 2;
/** What each level of a branch adds to the player's power: about a hundredth of a level 40's. */
const BRANCH_POWER = 12;

// ---------------------------------------------------------------- learning

const knows = ({ state }: Player, id: string) => state.learnedSkillData.some((skill) => skill.id === id);

/** Those of his job that are learned, in their order. The plain attack is not: every client knows its own. */
const skillsOf = ({ data }: Player) =>
  Object.values(rowsOf(sharedTables.tbSkillData)).flatMap(({ id, pro, pos }) =>
    pro === data.vocation && pos ? String(id) : [],
  );

const isOfJob = ({ data }: Player, id: string) =>
  rowsOf(sharedTables.tbSkillData)[Number(id)]?.pro === data.vocation;

/** What learning a skill asks for. */
const termsOf = (id: string) => rowsOf(skillLevels)[`${id}_0`];

/** The tip that says why he cannot learn it; 0 if he can. */
const hindrance = (player: Player, id: string) =>
  knows(player, id) ? TIP_KNOWN : skillsOf(player).includes(id) ? 0 : TIP_OTHER_JOB;

function learn(player: Player, ...ids: string[]) {
  const data = ids.map((id) => create(LearnedSkillDataSchema, { id, lv: 1 }));
  player.game.turn.guard(player.state);
  player.state.learnedSkillData = [...player.state.learnedSkillData, ...data];
  player.send(SC361_LearnSkillSchema, { type: LEARNED, data });
  for (const skillId of ids) did(player, { kind: 'learnSkill', skillId });
}

function learnForCost(player: Player, id: string) {
  const tip = hindrance(player, id);
  if (tip) return tell(player, tip);
  const { lvUpCondition, lvUpPars, lvUpCost, lvUpCostPars } = termsOf(id);
  if (demand(player, lvUpCondition, lvUpPars) && trade(player, readEntries(lvUpCost, lvUpCostPars)))
    learn(player, id);
}

export function enter(player: Player) {
  const [first] = skillsOf(player);
  if (first && !knows(player, first)) learn(player, first);
  fillQuickBar(player);
}

/** A client gives a slot only to a skill that it sees being learned. All others get theirs here, behind the plain attack. */
function fillQuickBar(player: Player) {
  const { state } = player;
  const bar = [...state.quickBarData];
  for (const id of [fighterOf(player).attackId, ...state.learnedSkillData.map((skill) => skill.id)]) {
    const index = SKILL_SLOTS.find((free) => !bar.some((slot) => slot.index === free));
    if (!index || bar.some((slot) => slot.id === id)) continue;
    bar.push(create(QuickBarDataSchema, { id, index, type: SKILL_SLOT, status: true }));
  }
  state.quickBarData = bar;
}

export const uses: Record<string, Use> = {
  M_LearnSkill(player, id) {
    // A skill of no job is learned from its book alone.
    const isForAll = rowsOf(sharedTables.tbSkillData)[Number(id)]?.pro === 0;
    const tip = isForAll && !knows(player, id) ? 0 : hindrance(player, id);
    if (!tip) learn(player, id);
    return tip;
  },
  /**
   * "I1;I2;I3": of the books, that of the player's job is read at once. Who can't learn from it yet gets it; who knows
   * the skill gets pages for its branches.
   */
  M_ReadJobBook(player, parameter) {
    const book = parameter.split(';')[player.data.vocation - 1];
    const id = rowsOf(propsTables.itemVos)[book].useMagicPropar;
    const { lvUpCondition, lvUpPars } = termsOf(id);
    const isKnown = knows(player, id);
    if (hindrance(player, id) || !meets(player, lvUpCondition, lvUpPars)) {
      const gift = isKnown ? items(SKILL_PAGE, PAGES_FOR_BOOK) : items(book);
      return trade(player, [], [gift]) ? 0 : TIP_BAG_FULL;
    }
    learn(player, id);
    return 0;
  },
};

// ---------------------------------------------------------------- branches

const levelOf = (player: Player, skillId: string, type: number) => branchesOf(player)[skillId]?.[type] ?? 0;

/** Of a branch's next level; nothing at its last. */
function costAt(skillId: string, type: number, level: number) {
  const cost = branchRow(skillId, type, level + 1) && branchRow(skillId, type, level)?.upCostArr;
  return cost && [items(cost[0], Number(cost[1]))];
}
const costOf = (player: Player, skillId: string, type: number) =>
  costAt(skillId, type, levelOf(player, skillId, type));

/** Pages and books, for the branches of his job's skills. */
export const stillTakes = takenBy({
  rows: () => rowsOf(skillTables.tbRoleSkillList),
  cost: ({ skillID, type, level }) => costAt(skillID, type, level) ?? [],
  times: (player, { skillID, type, level }) =>
    Number(level >= levelOf(player, skillID, type) && isOfJob(player, skillID)),
});

export function power(player: Player): number {
  const levels = Object.values(branchesOf(player)).flatMap((branches = {}) => Object.values(branches));
  return levels.reduce<number>((sum, level = 0) => sum + level * BRANCH_POWER, 0);
}

function showBranches(player: Player, isLvUp = false) {
  const data = Object.entries(branchesOf(player)).map(([skillId, levels = {}]) => ({
    skillId,
    typeLv: Object.entries(levels).map(([key, value]) => ({ key: Number(key), value })),
  }));
  player.send(SC366_SkillJueXueInfoSchema, { data, isLvUp });
}

function raise(player: Player, skillId: string, branch: number) {
  if (!knows(player, skillId)) return tell(player, TIP_NOT_ACTIVE);
  const cost = costOf(player, skillId, branch);
  if (!cost || !trade(player, cost)) return;
  const levels = (branchesOf(player)[skillId] ??= {});
  const level = (levels[branch] = (levels[branch] ?? 0) + 1);
  did(player, { kind: 'raiseSkill', skillId, branch, level });
  showBranches(player, true);
}

/** The first page lists the levels too. */
export const ready = (player: Player) => showBranches(player);

export function redDots(player: Player) {
  const canLearn = (id: string) => {
    const { lvUpCondition, lvUpPars, lvUpCost, lvUpCostPars } = termsOf(id);
    return (
      !knows(player, id) &&
      meets(player, lvUpCondition, lvUpPars) &&
      canPay(player, readEntries(lvUpCost, lvUpCostPars))
    );
  };
  const canRaise = (id: string) =>
    knows(player, id) &&
    branches.some((type) => {
      const cost = costOf(player, id, type);
      return !!cost && canPay(player, cost);
    });
  const skills = skillsOf(player);
  return { RoleSkill_0: skills.some(canLearn), RoleSkill_1: skills.some(canRaise) };
}

export const messages = [
  on(CS361_LearnSkillSchema, (player, { id }) => learnForCost(player, id)),
  on(CS366_SkillJueXueInfoSchema, (player) => showBranches(player)),
  on(CS367_SkillJueXueLevelUpSchema, (player, { skillId, type }) => raise(player, skillId, type)),
  // It comes back with the login.
  on(CS374_QuickBarSetSchema, ({ state }, { quickBarData }) => {
    state.quickBarData = quickBarData.filter(({ id }) => id.length <= LONGEST_ID).slice(0, MOST_SLOTS);
  }),
];

export const commands: Record<string, Command> = {
  /** "@skills": all of his job. */
  skills(player) {
    learn(player, ...skillsOf(player).filter((id) => !knows(player, id)));
    return true;
  },
};
