/*
 * Runs a player's wing on the server: climbing grades and stars, wearing a look already reached,
 * eating pills, and activating and raising equipment slots. Requests enter through `messages`, are
 * checked, change the state and are answered; the other hooks mostly read that same state. The
 * ladder holds the position, `kept` the worn look and the eaten pills, and `activated` the slots
 * paid for, apart from the pieces worn there. State must be written before it is shown, as the
 * senders read it afresh.
 */
import { RankingTypeEnum } from '#proto/base';
import { PropertyType } from '#proto/property';
import {
  CS1680_WingEquipUpSchema,
  CS1681_WingsAdvanceSchema,
  CS1684_UnRideWingsSchema,
  CS1685_ViewWingsInfoSchema,
  CS1686_WingsEatSomethingSchema,
  CS1688_WingsEquipPutOnSchema,
  SC1681_WingsAdvanceSchema,
  SC1684_UnRideWingsSchema,
  SC1685_ViewWingsInfoSchema,
  SC1686_WingsEatSomethingSchema,
  SC1688_WingsEquipPutOnSchema,
} from '#proto/wings';
import { PropertyType as Attributes } from '../../../src/core/attributes/PropertyType';
import { TIP_MOST_TAKEN } from '../../../src/core/commonWords';
import { readItemPair } from '../../../src/core/helpers/goods';
import { SetType } from '../../../src/core/SetType';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import {
  ACTIVATION_PHASE,
  TIP_GRADE_TOO_LOW,
  WING_SLOTS,
  wingSystems,
  wingTables,
} from '../../../src/modules/wing/tables';
import {
  allowsStep,
  lookOfGrade,
  pillAttributes,
  pillBonus,
  slotStep,
  takesPiece,
  valueOf,
  WING,
} from '../../../src/modules/wing/terms';
import { refuse, tell } from '../amounts';
import { type Feature, on } from '../feature';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import { raiseWorn, sparePieces, wornAt } from '../items/raiseWorn';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { Ladder, TIP_LADDER_TOP } from '../rules/Ladder';
import { takenBy } from '../rules/materials';
import { hasSwitchedOff } from '../rules/playerSettings';
import { demandOpen, isOpen } from '../rules/systems';
import { canPay, items, trade } from '../rules/trade';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

export const TIP_ACTIVATE_FIRST = 15_185;

export const wing = new Ladder({
  name: 'wing',
  system: wingSystems.wing,
  // The position in this list, counted from 0, is the step that `moveTo` takes. It isn't the row's
  // id: one raise from step 9 gives id 11.
  steps: () => Object.values(rowsOf(wingTables.wingBaseData)),
  cost: (row) => [readItemPair(row.consumPar)],
  attributes: (row) => row.propertys,
});

/** The grade whose look is worn, and the pills that were eaten. */
const kept = (player: Player) =>
  player.keep<{ putOn: number; pills: Record<string, number> }>('wing', () => ({ putOn: 0, pills: {} }));

const levelOf = (player: Player) => wing.at(player)!;
const pillsOf = (player: Player) =>
  Object.entries(kept(player).pills).map(([key, value]) => ({ key, value }));

/** A player has one role: which of them a request names makes no difference. */
function wingDataOf(player: Player) {
  // The row's grade travels as `level`, and the `level` of the requests is a grade as well.
  const { id, grade, star } = levelOf(player);
  return { orderBy: 1, id, level: grade, star, putOn: kept(player).putOn };
}

const show = (player: Player) =>
  player.send(SC1685_ViewWingsInfoSchema, {
    wingData: [wingDataOf(player)],
    danYaoData: pillsOf(player),
    activeSlots: WING_SLOTS.filter((slot) => activated(player)[slot]),
  });

// ---------------------------------------------------------------- looks

const { FASHION_WING_VISIBLE } = SetType.keys;

/** The number of the look that he has chosen; 0 for none, or while he hides it. */
const wingLookOf = (player: Player) =>
  hasSwitchedOff(player, FASHION_WING_VISIBLE) ? 0 : kept(player).putOn && lookOfGrade(kept(player).putOn);

const showLook = (player: Player) =>
  sceneOf(player).change(player, { [PropertyType.avatorWingId]: wingLookOf(player) });

export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'settings' && deed.keys.includes(String(FASHION_WING_VISIBLE))) showLook(player);
}

function wearLook(player: Player, grade: number) {
  kept(player).putOn = grade;
  showLook(player);
}

function putOn(player: Player, grade: number) {
  if (!demandOpen(player, wingSystems.wing)) return;
  // Grades below the present one may be worn too: at grade 3, 1 to 3 pass while 0 and 4 are
  // refused.
  if (grade < 1 || grade > levelOf(player).grade) return tell(player, TIP_GRADE_TOO_LOW);
  wearLook(player, grade);
  player.send(SC1688_WingsEquipPutOnSchema, { data: wingDataOf(player) });
}

function takeOff(player: Player, grade: number) {
  // A request for a grade that isn't worn changes nothing but is answered all the same. Grade 0 is
  // skipped, as it would match a player who wears none.
  if (grade && grade === kept(player).putOn) wearLook(player, 0);
  player.send(SC1684_UnRideWingsSchema, { wingData: wingDataOf(player) });
}

// ---------------------------------------------------------------- pills

const eatenOf = (player: Player, id: string) => valueOf(id, pillsOf(player));
/**
 * Moving back to a lower grade can leave more eaten than the cap: 0 allowed less 2 eaten is -2,
 * which is truthy and would let `eat` go on. The floor of 0 prevents that.
 */
const roomFor = (player: Player, id: string) =>
  Math.max(0, valueOf(id, levelOf(player).danYaoPropertys) - eatenOf(player, id));

function eat(player: Player, id: string) {
  if (!demandOpen(player, wingSystems.wing)) return;
  // Comes before the trade, so that a refused pill isn't used up. An id without a cap has no room
  // either.
  if (!roomFor(player, id)) return tell(player, TIP_MOST_TAKEN);
  if (!trade(player, [items(id)])) return;
  const count = (kept(player).pills[id] = eatenOf(player, id) + 1);
  player.send(SC1686_WingsEatSomethingSchema, { templateId: id, count });
}

// ---------------------------------------------------------------- equipment

const activated = (player: Player) => player.keep('wingSlots', (): Record<number, true | undefined> => ({}));

const stepAt = (player: Player, slot: number) =>
  slotStep(rowsOf(wingTables.wingequipvos), slot, wornAt(player, slot)?.phase);

function raiseSlot(player: Player, slot: number) {
  if (!demandOpen(player, wingSystems.equipment)) return;
  const step = stepAt(player, slot);
  // No step means the last phase, or a slot that the table doesn't have.
  if (!step) tell(player, TIP_LADDER_TOP);
  else if (!allowsStep(levelOf(player).grade, step)) tell(player, TIP_GRADE_TOO_LOW);
  else if (raiseWorn(player, slot, step.pieceId, step.cost) && !activated(player)[slot]) {
    // Marked only once `raiseWorn` has succeeded, and before `show`, which lists the active slots.
    // Later raises go through `raiseWorn` as well but don't get here, the mark being set already.
    activated(player)[slot] = true;
    show(player);
  }
}

/**
 * The terms are tried in order: other equipment passes at once, and the tip goes out only when a
 * wing piece is turned down, like one of phase 10 for slot 190 before its activation.
 */
export const mayWear: Feature['mayWear'] = (player, { phase }, slot) =>
  !WING_SLOTS.includes(slot) ||
  takesPiece(phase, !!activated(player)[slot]) ||
  refuse(player, TIP_ACTIVATE_FIRST);

/** As many pills as the wings' level allows. */
export const takesNow: Feature['takesNow'] = (player, itemId) =>
  rowsOf(wingTables.wingDanYaoVos)[itemId] && roomFor(player, itemId);

/** The material of activations and raises. */
const takenBySlots = takenBy({
  // Each table row stands for the raise that starts from its phase. The activation row adds a
  // second entry without a phase, which stands for filling the slot the first time.
  rows: () =>
    Object.values(rowsOf(wingTables.wingequipvos)).flatMap(({ pos, id }) => [
      { slot: pos, phase: id },
      ...(id === ACTIVATION_PHASE ? [{ slot: pos, phase: undefined }] : []),
    ]),
  cost: ({ slot, phase }) => slotStep(rowsOf(wingTables.wingequipvos), slot, phase)?.cost ?? [],
  // Activation counts once until it is done, a raise as long as its starting phase isn't below the
  // worn one: with 12 worn, those from 12, 13 and 14 still count, those from 10 and 11 don't.
  times: (player, { slot, phase }) =>
    Number(phase === undefined ? !activated(player)[slot] : phase >= (wornAt(player, slot)?.phase ?? 0)),
});

/** Nothing takes a piece but a place that wears a lesser one, or none. */
function takesPieces(player: Player, itemId: string): number | undefined {
  const {
    poss: [slot],
    phase,
  } = equipTemplate(itemId) ?? { poss: [] };
  // Undefined means that this is no wing piece and leaves the answer to `takenBySlots`; 0 is an
  // answer in itself and ends the search.
  if (!phase || !WING_SLOTS.includes(slot)) return undefined;
  return Number(phase > (wornAt(player, slot)?.phase ?? 0));
}

export const stillTakes: Feature['stillTakes'] = (player, itemId) =>
  takesPieces(player, itemId) ?? takenBySlots(player, itemId);

function hasSlotToTend(player: Player): boolean {
  const spares = sparePieces(player);
  return WING_SLOTS.some((slot) => {
    const worn = wornAt(player, slot)?.phase ?? 0;
    const takes = ({ poss, phase }: EquipVo) =>
      poss.includes(slot) && phase > worn && takesPiece(phase, !!activated(player)[slot]);
    // A better spare that the slot accepts is enough; otherwise a raise must be both allowed and
    // payable.
    if (spares.some(takes)) return true;
    const step = stepAt(player, slot);
    return !!step && allowsStep(levelOf(player).grade, step) && canPay(player, step.cost);
  });
}

// ---------------------------------------------------------------- hooks

export const messages = [
  on(CS1685_ViewWingsInfoSchema, show),
  on(CS1681_WingsAdvanceSchema, (player) => {
    if (wing.raise(player)) player.send(SC1681_WingsAdvanceSchema, { wingData: wingDataOf(player) });
  }),
  on(CS1688_WingsEquipPutOnSchema, (player, { level }) => putOn(player, level)),
  on(CS1684_UnRideWingsSchema, (player, { level }) => takeOff(player, level)),
  on(CS1686_WingsEatSomethingSchema, (player, { templateId }) => eat(player, templateId)),
  on(CS1680_WingEquipUpSchema, (player, { pos }) => raiseSlot(player, pos)),
];

/** The pills' bonus on all attributes raises only the wing's own. Worn pieces count as all equipment does. */
export function attributes(player: Player) {
  const pills = rowsOf(wingTables.wingDanYaoVos);
  const ofPills = pillsOf(player).flatMap(({ key, value }) => pillAttributes(pills[key], value));
  // `pillBonus` has already turned the share on all attributes into amounts taken from the wing's
  // own. Passed on as well, the share would enter the player's sums and reach beyond the wing.
  const bonus = pillBonus(levelOf(player), ofPills).filter(({ key }) => key !== Attributes.ATTRIBUTEALL);
  return [...wing.attributes(player), ...bonus];
}

export function redDots(player: Player) {
  const canEat = (id: string) => roomFor(player, id) && inventoryOf(player).count(id) > 0;
  return {
    [`${WING}_0`]:
      wing.canRaise(player) ||
      (isOpen(player, wingSystems.wing) && Object.keys(rowsOf(wingTables.wingDanYaoVos)).some(canEat)),
    [`${WING}_1`]: isOpen(player, wingSystems.equipment) && hasSlotToTend(player),
  };
}

export const conditions = {
  checkWingLv: (player: Player, id: string) => levelOf(player).id >= Number(id),
};

export const viewed: Feature['viewed'] = (player) => ({
  wingLv: isOpen(player, wingSystems.wing) ? levelOf(player).id : 0,
  putOnWingId: kept(player).putOn,
  danYaoData: pillsOf(player),
});

export const commands: Feature['commands'] = {
  /** "@wing 3" enters that grade and wears its look. */
  wing(player, grade) {
    // The first row of the grade is taken. An argument that isn't a number matches none, as NaN
    // equals nothing, and the command reports failure.
    const step = wing.steps.findIndex((row) => row.grade === Number(grade));
    if (step < 0) return false;
    wing.moveTo(player, step);
    wearLook(player, Number(grade));
    show(player);
    return true;
  },
};

export const rankings: Feature['rankings'] = { [RankingTypeEnum.PLAYERWING]: (player) => wing.step(player) };
