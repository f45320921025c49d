import * as msg from '#proto/elf';
import { PropertyType } from '#proto/property';
import { PropertyType as A } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { readEntries } from '../../../../src/core/helpers/goods';
import { attributes as attributesIn, numbers } from '../../../../src/core/tables/derived';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { TbElvesBase } from '../../../../src/core/tables/TbElvesBase';
import { DAY, MINUTE } from '../../../../src/core/timeUnits';
import { petTables } from '../../../../src/modules/pet/tables';
import { readPetGrade, TIP_NO_ELVES } from '../../../../src/modules/pet/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { refuse, setProperties } from '../../amounts';
import { companionsOf } from '../../companions/Companions';
import { on } from '../../feature';
import type { Use } from '../../items/uses';
import type { Player } from '../../Player';
import type { Command } from '../../rules/commands';
import { demand, meets } from '../../rules/conditions';
import { demandOpen } from '../../rules/systems';
import { canPay, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';

/** Rows of their skills. The first is theirs from the start; the last runs out. */
const Skill = { FETCH: 1, BATCH: 2, DROP: 3 } as const;
const FOR_GOOD = 1;
/** Values of `pickItem`. */
const Picks = { ELF: 1, BOTH: 2 } as const;
/** Milliseconds after an end at which it is told: the client must find it past by its own clock. */
const GRACE = 1500;
const TIP_OWNED = 23102;
export const TIP_SKILL_ACTIVE = 23103;

/** Their row is `state.elfId`, 0 until they are owned. `skills`: `FOR_GOOD` or an end, by the skill's row. */
const kept = (player: Player) =>
  player.keep('elves', () => ({
    trialEnd: 0,
    levels: false,
    noPick: false,
    skills: {} as Record<number, number | undefined>,
  }));

const rows = () => rowsOf(sharedTables.tbElvesBaseData);
const skillRows = () => rowsOf(petTables.tbElvesSkillData);
const rowOf = (player: Player): TbElvesBase | undefined => rows()[player.state.elfId];
const costOf = (row: TbElvesBase) => readEntries(row.costType, row.costValue);
const levellingTerms = () => readPetGrade(rowsOf(sharedTables.tbElvesConfigData).petGrade.content);

/** The row that they show; 0 while he has none, not even on trial. */
const lookOf = (player: Player) => player.state.elfId || Number(kept(player).trialEnd > player.game.now());

function skillValue(player: Player, id: number): number {
  if (id === Skill.FETCH) return lookOf(player) && FOR_GOOD;
  const value = kept(player).skills[id] ?? 0;
  return value === FOR_GOOD || value > player.game.now() ? value : 0;
}

const powerOf = (row?: TbElvesBase) =>
  row ? numbers(row.power, ';').reduce((sum, part) => sum + part, row.otherPower) : 0;

function show(player: Player) {
  const { levels, noPick } = kept(player);
  player.send(msg.SC1670_ElfInfoSchema, {
    id: player.state.elfId,
    playerNoPickItem: noPick,
    isActivateLevelUp: levels,
    zhanDouLi: powerOf(rowOf(player)),
    skillInfo: Object.values(skillRows()).map(({ id, skillID }) => ({
      key: skillID,
      value: skillValue(player, id),
    })),
  });
}

const showTrial = (player: Player) =>
  player.send(msg.SC1673_ElfTrialTimeSchema, { time: player.state.elfId ? 0 : kept(player).trialEnd });

/** Makes the map and the player's properties agree with what is kept, and waits for what will run out. */
function settle(player: Player) {
  const { data, game, state } = player;
  const look = lookOf(player);
  const companions = companionsOf(player);
  if (companions.elfLook !== look) companions.callElf(look);
  data.pickItem = look && kept(player).noPick ? Picks.ELF : Picks.BOTH;
  data.elfOneKeyPickItem = skillValue(player, Skill.BATCH);
  setProperties(player, {
    [PropertyType.pickItem]: data.pickItem,
    [PropertyType.elfOneKeyPickItem]: data.elfOneKeyPickItem,
  });

  const atEnd = (name: string, end: number, tell?: (player: Player) => void) => {
    if (end + GRACE <= game.now()) return player.cancelAlarm(name);
    player.setAlarm(name, end + GRACE, () => {
      refresh(player);
      tell?.(player);
    });
  };
  atEnd('elves trial', state.elfId ? 0 : kept(player).trialEnd, showTrial);
  atEnd('elves skill', kept(player).skills[Skill.DROP] ?? 0);
}

function refresh(player: Player) {
  settle(player);
  show(player);
}

export const enter = settle;

/** The trial's page asks for nothing. Who has them now may have lost his line as he bought them. */
export function ready(player: Player) {
  show(player);
  showTrial(player);
}

function lend(player: Player, minutes: number) {
  kept(player).trialEnd = player.game.now() + minutes * MINUTE;
  refresh(player);
  showTrial(player);
}

function give(player: Player, elfId: number) {
  player.game.turn.guard(player.state);
  player.state.elfId = elfId;
  refresh(player);
  showTrial(player);
}

export const messages = [
  on(msg.CS1670_ElfInfoSchema, show),
  on(msg.CS1671_ElfLevelUpSchema, (player) => {
    const row = rowOf(player);
    const next = row && rows()[row.id + 1];
    if (!next || !kept(player).levels || !trade(player, costOf(row))) return;
    player.state.elfId = next.id;
    if (next.act !== row.act) settle(player);
    player.send(msg.SC1671_ElfLevelUpSchema, { id: next.id, zhanDouLi: powerOf(next) });
  }),
  on(msg.CS1672_ElfClickPickSchema, (player, { playerNoPick }) => {
    kept(player).noPick = playerNoPick;
    refresh(player);
  }),
  on(msg.CS1674_ElfActivateLevelUpSchema, (player) => {
    if (!rowOf(player)) return void refuse(player, TIP_NO_ELVES);
    if (!demand(player, ...levellingTerms())) return;
    kept(player).levels = true;
    show(player);
  }),
  on(msg.CS1675_ElfShowOutSchema, (player) => {
    if (rowOf(player) || kept(player).trialEnd || !demandOpen(player, GameEnum.ID_ELVES)) return;
    lend(player, Number(rowsOf(userTables.gameSet).ElvesExperience.value));
  }),
];

export const uses: Record<string, Use> = {
  M_Elves(player) {
    if (rowOf(player)) return TIP_OWNED;
    give(player, 1);
    return 0;
  },

  /** "2" activates that skill for good; "3,7" for seven days, or for seven more. */
  M_ElvesSkill(player, parameter, count) {
    const [id, days] = numbers(parameter);
    const now = skillValue(player, id);
    if (!rowOf(player)) return TIP_NO_ELVES;
    if (now === FOR_GOOD) return TIP_SKILL_ACTIVE;
    kept(player).skills[id] = days ? (now || player.game.now()) + days * count * DAY : FOR_GOOD;
    refresh(player);
    return 0;
  },
};

/** Of their own two attributes the first is damage that they add to his blows; the second is the chance to freeze. */
export function attributes(player: Player) {
  const row = rowOf(player);
  return row ? [...attributesIn(row.magicName1, row.magicPar1), row.propertys[0]] : [];
}

export const boosts = (player: Player) =>
  skillValue(player, Skill.DROP)
    ? [{ key: A.EFFECT_DROP_RATE, value: Number(skillRows()[Skill.DROP].effect) }]
    : [];

/** Of his own blows. */
export const freezeChance = (player: Player) => rowOf(player)?.propertys[1].value ?? 0;

export function canRaise(player: Player): boolean {
  const row = rowOf(player);
  if (!row) return false;
  return kept(player).levels
    ? !!rows()[row.id + 1] && canPay(player, costOf(row))
    : meets(player, ...levellingTerms());
}

export const commands: Record<string, Command> = {
  /** "@elf 12" gives them at that row, "@elf 0" takes them away. */
  elf(player, word = '1') {
    const isKnown = word === '0' || !!rows()[Number(word)];
    if (isKnown) give(player, Number(word));
    return isKnown;
  },
  /** "@elftrial 0.5": a trial that ends in so many minutes. */
  elftrial(player, minutes = '1') {
    const isValid = Number(minutes) >= 0 && Number.isFinite(Number(minutes));
    if (isValid) lend(player, Number(minutes));
    return isValid;
  },
};
