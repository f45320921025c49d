import * as msg from '#proto/pet';
import { readEntries } from '../../../../src/core/helpers/goods';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { TbPetBase } from '../../../../src/core/tables/TbPetBase';
import { petTables } from '../../../../src/modules/pet/tables';
import { ID_PET } from '../../../../src/modules/pet/terms';
import { refuse } from '../../amounts';
import { companionsOf } from '../../companions/Companions';
import { on } from '../../feature';
import type { Player } from '../../Player';
import type { Command } from '../../rules/commands';
import { demand } from '../../rules/conditions';
import { did } from '../../rules/deeds';
import { takenBy } from '../../rules/materials';
import { passiveAttributes } from '../../rules/passiveSkills';
import { demandOpen, isOpen } from '../../rules/systems';
import { canPay, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';

/** The summoning at the system's opening brings this one for nothing. */
const FIRST_PET = 1;
const TIP_NOT_ACTIVATED = 918;

/** `rows`: the current row of each kind that he has. */
const kept = (player: Player) =>
  player.keep('pets', () => ({ rows: {} as Record<number, number | undefined> }));
const table = () => rowsOf(sharedTables.tbPetBaseData);

let firstRows: TbPetBase[] | undefined;
/** Each kind's row before it is activated. */
const kinds = () => (firstRows ??= Object.values(table()).filter(({ star }) => !star));
const currentRows = (player: Player) =>
  kinds().map((first) => table()[kept(player).rows[first.petId] ?? first.id]);
const rowOf = (player: Player, kind: number) => currentRows(player).find(({ petId }) => petId === kind);
const nextOf = ({ id, petId }: TbPetBase) => (table()[id + 1]?.petId === petId ? table()[id + 1] : undefined);
const costOf = (row: TbPetBase) => readEntries(row.costType, row.costValue);

/** Whether he has that kind, out or not. */
export const hasPet = (player: Player, kind: number) => !!rowOf(player, kind)?.star;

/** How far his best pet has come, as a row of the first kind: the rows of different kinds don't compare. */
export function bestPetRow(player: Player): TbPetBase | undefined {
  const steps = currentRows(player).map(({ id }, kind) => id - kinds()[kind].id);
  const most = Math.max(...steps);
  return most ? table()[kinds()[0].id + most] : undefined;
}

/** The passive skills that a row has reached; their `costValue` is a row too. */
const skillsAt = ({ id, petId }: TbPetBase) =>
  Object.values(rowsOf(petTables.tbPetSkillData))
    .filter((skill) => skill.petId === petId && !skill.skillType)
    .filter(({ costType, costValue }) => costType === 'checkPetLv' && id >= Number(costValue))
    .map(({ skillID }) => skillID);

const infoOf = (row: TbPetBase) => ({ petId: row.petId, id: row.id, skillIds: skillsAt(row) });

function show(player: Player) {
  const { attackMode } = companionsOf(player);
  const petInfos = currentRows(player).map(infoOf);
  player.send(msg.SC521_PetInfoSchema, { fightPetId: player.state.petId, attackMode, petInfos });
}

function reach(player: Player, { id, petId, grade, star }: TbPetBase) {
  kept(player).rows[petId] = id;
  did(player, { kind: 'pet', petId, id, grade, star });
}

/** Pays the step from a row, and answers the row that it leads to. */
function climb(player: Player, row: TbPetBase): TbPetBase | undefined {
  const next = nextOf(row);
  if (!next || !demand(player, 'checkLevel', String(row.lv)) || !trade(player, costOf(row))) return undefined;
  reach(player, next);
  return next;
}

/** As many steps towards the target as he can pay, and at least one. */
function raise(player: Player, { petId, targetId }: msg.CS522_PetLevelUp) {
  const from = rowOf(player, petId);
  if (!from?.star) return void refuse(player, TIP_NOT_ACTIVATED);
  let row = from;
  while (row.id < (targetId || from.id + 1)) {
    const next = climb(player, row);
    if (!next) break;
    row = next;
  }
  if (row === from) return;
  // The skill first: it redraws the stars at once, and would cut short their celebration.
  if (skillsAt(row).length > skillsAt(from).length)
    player.send(msg.SC526_UpatePetInfoSchema, { PetInfoData: infoOf(row) });
  player.send(msg.SC522_PetLevelUpSchema, { petInfoData: infoOf(row) });
}

function activate(player: Player, { petId }: msg.CS524_PetActivate) {
  const row = rowOf(player, petId);
  const next = row && !row.star && demandOpen(player, ID_PET) && climb(player, row);
  if (next) player.send(msg.SC524_PetActivateSchema, { petInfoData: infoOf(next) });
}

/** Who has not got that kind is given it. */
function sendOut(player: Player, row: TbPetBase) {
  if (!row.star) reach(player, table()[row.id + 1]);
  player.state.petId = row.petId;
  companionsOf(player).callPet(row.petId);
  show(player);
}

function recall(player: Player) {
  companionsOf(player).callPet(0);
  show(player);
}

export const messages = [
  on(msg.CS521_PetInfoSchema, show),
  on(msg.CS522_PetLevelUpSchema, raise),
  on(msg.CS524_PetActivateSchema, activate),
  on(msg.CS531_PetOutSchema, (player, { petId, petOut }) => {
    const row = rowOf(player, petId);
    if (!petOut) recall(player);
    else if (!row || (!row.star && petId !== FIRST_PET)) refuse(player, TIP_NOT_ACTIVATED);
    else if (demandOpen(player, ID_PET)) sendOut(player, row);
  }),
  // Every grade of a kind has the same look.
  on(msg.CS523_PetChangeAvatarSchema, (player, { step }) => {
    const row = rowOf(player, player.state.petId);
    if (row && step >= 1 && step <= row.grade) player.send(msg.SC523_PetChangeAvatarSchema, { step });
  }),
  on(msg.CS532_PetAttackModeSchema, (player, { attackMode }) => {
    if (attackMode !== 0 && attackMode !== 1) return;
    companionsOf(player).attackMode = attackMode;
    player.send(msg.SC532_PetAttackModeSchema, { attackMode });
  }),
];

/** Every activated pet counts, out or not. */
export function attributes(player: Player) {
  const rows = currentRows(player).filter(({ star }) => star);
  return [...rows.flatMap((row) => row.propertys), ...passiveAttributes(rows.flatMap(skillsAt))];
}

export const canRaise = (player: Player) =>
  isOpen(player, ID_PET) &&
  currentRows(player).some((row) => nextOf(row) && player.common.lv >= row.lv && canPay(player, costOf(row)));

/** What activates a kind, and what all of them eat. */
export const stillTakes = takenBy({
  rows: () => Object.values(table()).filter(nextOf),
  cost: costOf,
  times: (player, { id, petId }) => Number(id >= (kept(player).rows[petId] ?? 0)),
});

export const conditions = {
  checkPetLevel: (player: Player, kind: string) => player.state.petId >= Number(kind),
};

export const commands: Record<string, Command> = {
  /** "@pet 2" gives that kind and sends it out, "@pet 0" calls it back. */
  pet(player, kind = String(FIRST_PET)) {
    const row = rowOf(player, Number(kind));
    if (row) sendOut(player, row);
    else if (kind === '0') recall(player);
    return !!row || kind === '0';
  },
};

declare module '../../rules/deeds' {
  interface Deeds {
    /** A kind has reached a row, also its first. */
    pet: { petId: number; id: number; grade: number; star: number };
  }
}
