// Who may wear a piece of equipment, and where it does him good: the windows offer it by this, and the realm refuses it.
import type { SC2_PlayerLogin } from '#proto/login';

/** What a template asks for; 0 for nothing. */
interface Terms {
  /** Rebirth level. */
  readonly rct: number;
  readonly lv: number;
  readonly jobs: number;
}

interface Wearable {
  readonly poss: readonly number[];
  /** 1: an appearance. */
  readonly typeFlg: number;
}

/** Appearances and cards are used, not worn. */
export const isWorn = ({ poss, typeFlg }: Wearable) => !typeFlg && poss.some((slot) => slot > 0);

/**
 * The slot where a piece does most good: an empty one, or else the one with the weakest of the weaker pieces. Nothing
 * if he gains nothing by it. `powerAt` tells the power of what he wears at a slot.
 */
export function slotFor(
  piece: Wearable,
  power: number,
  powerAt: (slot: number) => number | undefined,
  slots = piece.poss,
): number | undefined {
  if (!isWorn(piece)) return undefined;
  let weakest = power;
  let found: number | undefined;
  for (const slot of slots) {
    const worn = powerAt(slot);
    if (worn === undefined) return slot;
    if (worn >= weakest) continue;
    weakest = worn;
    found = slot;
  }
  return found;
}

interface SetPiece {
  readonly posStr: string;
  readonly phase: number;
}

/** Whether a piece of a special set makes another needless: it has the same place, and has come as far. */
export const replaces = (piece: SetPiece, other: SetPiece) =>
  piece.posStr === other.posStr && piece.phase >= other.phase;

export const suitsJob = ({ jobs }: Pick<Terms, 'jobs'>, vocation: number | undefined) =>
  !jobs || jobs === vocation;

/** What a player lacks for a piece; nothing if he may wear it. */
export function lackFor(piece: Terms, state: SC2_PlayerLogin | undefined): keyof Terms | undefined {
  const { vocation, commonData } = state?.playerData ?? {};
  if (piece.rct > (state?.zhuanshengLv ?? 0)) return 'rct';
  if (piece.lv > (commonData?.lv ?? 0)) return 'lv';
  return suitsJob(piece, vocation) ? undefined : 'jobs';
}

/** A piece that lies somewhere, and is not worn. */
interface Spare {
  readonly template: Wearable & Terms;
  readonly power: number;
  readonly bind: boolean;
  readonly realId: string;
}

/** Of equals he keeps the bound one: the other can be sold. */
const bestFirst = (a: Spare, b: Spare) =>
  b.power - a.power || Number(b.bind) - Number(a.bind) || (a.realId < b.realId ? -1 : 1);

type PowerAt<Template> = (template: Template, slot: number) => number | undefined;

/**
 * Of the pieces that he has, those that he will put on, now or at a later level: each that beats what he has for its place
 * until then. All others are there to be sold, used up or recycled. `powerAt` tells the power of what he wears.
 */
export function toBeWorn<Piece extends Spare>(
  spares: readonly Piece[],
  state: SC2_PlayerLogin | undefined,
  powerAt: PowerAt<Piece['template']>,
): Set<Piece> {
  const { vocation, commonData } = state?.playerData ?? {};
  const levelOf = ({ template }: Piece) => Math.max(template.lv, commonData?.lv ?? 0);
  const ofHisJob = spares.filter(({ template }) => suitsJob(template, vocation));
  ofHisJob.sort((a, b) => levelOf(a) - levelOf(b) || bestFirst(a, b));
  const taken = new Map<string, number>();
  return new Set(
    ofHisJob.filter(({ template, power }) => {
      const placeOf = (slot: number) => `${template.rct}_${slot}`;
      const slot = slotFor(template, power, (one) => taken.get(placeOf(one)) ?? powerAt(template, one));
      if (slot !== undefined) taken.set(placeOf(slot), power);
      return slot !== undefined;
    }),
  );
}

/** Whether he would put on such a piece, be it at a higher level, for all the others that he has. */
export function wouldBeWorn<Template extends Spare['template']>(
  template: Template,
  power: number,
  spares: readonly (Spare & { readonly template: Template })[],
  state: SC2_PlayerLogin | undefined,
  powerAt: PowerAt<Template>,
): boolean {
  const such = { template, power, bind: false, realId: '' };
  const others = spares.filter((spare) => spare.template !== template);
  return toBeWorn([...others, such], state, powerAt).has(such);
}

export interface GradedPiece {
  readonly poss: readonly number[];
  readonly phase: number;
}

/** Whether a piece of one of those phases goes into a slot. */
export const fitsSlot = (piece: GradedPiece, slot: number, [lowest, highest]: readonly number[]) =>
  piece.poss.includes(slot) && piece.phase >= lowest && piece.phase <= highest;
