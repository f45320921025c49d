import type { ItemInfo } from '#proto/item';
import type { Attribute } from '../../../core/attributes/AttributeModel';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { idOf, readCost } from '../../../core/helpers/goods';
import { Lang } from '../../../core/Lang';
import { powerOf } from '../../../core/tables/derived';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { dialogs } from '../../../kit/display/DialogManager';
import { UIEnum } from '../../../ui/UIEnum';
import { currencyOf } from '../../../ui/widgets/currency';
import type { SlotMarks } from '../SlotCell';
import type { Place } from '../SlotChooser';
import {
  nextStar,
  starBase,
  starOwn,
  type StarPrice,
  starPrice,
  StarType,
  SYNTHESIS_PAGE,
  takesStars,
} from '../terms';
import { holdsAll, rebirthLevels, slotsOfKeys, templateAt, wornAt, wornSlots } from '../worn';

const TEXT = { material: 2138, qualities: 3812, colour: 3813 } as const;
/** It may ask whether to go where they come from. */
const TIP_TOO_FEW_PIECES = 821;

const qualityName = (quality: number) => Lang.getByIndex(TEXT.qualities, ',', quality);

const byNeed = (a: StarSlot, b: StarSlot) => b.rebirths - a.rebirths || a.star - b.star;

/** Whether he could pay that besides what is `spent`, which it then joins. */
function spend({ kinds, params }: StarPrice, spent: Map<string, number>): boolean {
  const cost = readCost(kinds, params).map((goods) => ({ id: idOf(goods), count: goods.count }));
  const sumWith = ({ id, count }: { id: string; count: number }) => (spent.get(id) ?? 0) + count;
  if (!cost.every((part) => currencyOf(part.id).held >= sumWith(part))) return false;
  for (const part of cost) spent.set(part.id, sumWith(part));
  return true;
}

export const starSlots = () => slotsOfKeys(Global.model.tabBase.forgingUpstar, 1);

/** The stars of one slot as they are now. They count only while a piece is worn there. */
export class StarSlot implements Place {
  readonly piece: ItemInfo | undefined;
  readonly star: number;
  readonly superStar: number;

  constructor(
    readonly rebirths: number,
    readonly slot: number,
  ) {
    const model = Global.model.equipStrengThen;
    this.piece = wornAt(rebirths, slot);
    this.star = this.piece ? model.getUpstarLv(rebirths, slot) : 0;
    this.superStar = this.piece ? model.getUpstarSuperLv(rebirths, slot) : 0;
  }

  /** The worn slots of a rebirth level whose pieces are good enough, the lowest first. */
  static qualifying(rebirths: number, slots: readonly number[]): StarSlot[] {
    return wornSlots(rebirths, slots)
      .map((slot) => new StarSlot(rebirths, slot))
      .filter(({ qualifies }) => qualifies);
  }

  /**
   * At the highest of the rebirth levels that has one, the slot with the fewest stars of those that are ready for another;
   * or else the first that is ready for a super star.
   */
  static findDot(slots: readonly number[], levels = rebirthLevels()): StarSlot | undefined {
    const all = levels.toReversed().flatMap((rebirths) => this.qualifying(rebirths, slots));
    const ready = all.filter((one) => one.canRaise(StarType.NORMAL));
    ready.sort(byNeed);
    return ready[0] ?? all.find((one) => one.canRaise(StarType.SUPER));
  }

  /**
   * The spare pieces that the next stars would use up, or the next super stars: of as many slots as he has the stones for,
   * in the order in which the page proposes them, and of one at least; `asShown` of all. No two slots share any.
   */
  static materialsOfNext(slots: readonly number[], asShown = false): ItemInfo[] {
    const needed = new Set<ItemInfo>();
    const spent = new Map<string, number>();
    const all = rebirthLevels().flatMap((rebirths) => this.qualifying(rebirths, slots));
    for (const one of all.sort(byNeed)) {
      const ofOthers = new Set(needed);
      for (const price of Object.values(StarType).flatMap((type) => one.price(type) ?? [])) {
        const free = one.materials({ ...price, count: Infinity }).filter((piece) => !ofOthers.has(piece));
        // Stones that wait for a piece may be spent on another slot.
        if (!free.length || (!asShown && !spend(price, spent) && needed.size)) continue;
        for (const piece of free.slice(0, price.count)) needed.add(piece);
      }
    }
    return [...needed];
  }

  get qualifies(): boolean {
    return takesStars(templateAt(this.rebirths, this.slot));
  }

  /** For a cell; a piece that is not good enough shows none. */
  get marks(): SlotMarks {
    return this.qualifies ? { star: this.star, superStar: this.superStar > 0 } : {};
  }

  row(star: number) {
    return Global.model.equipStrengThen.getUpstarVo(this.rebirths, this.slot, star);
  }

  // ---------------------------------------------------------------- what they give

  /** The basic attributes at a star, with what the present super star adds. */
  baseAt(star: number): Attribute[] {
    return starBase(this.row(star), this.row(this.superStar));
  }

  /** One for each star; the first `superStar` of them are raised. */
  get ownAttributes(): Attribute[] {
    return Array.from({ length: this.star }, (_, i) => starOwn(this.row(i + 1), i < this.superStar)).flat();
  }

  /** Without what the super stars add. */
  get power(): number {
    const own = Array.from({ length: this.star }, (_, i) => this.row(i + 1)?.propertys1);
    const lists = this.piece ? [this.row(this.star)?.propertys0, ...own] : [];
    return lists.reduce((sum, list) => sum + powerOf(list ?? []), 0);
  }

  // ---------------------------------------------------------------- the next one

  /** Of the next star of a `StarType`; nothing at the top, and for a super star that would pass the normal one. */
  price(type: number): StarPrice | undefined {
    const next = nextStar(type, this.star, this.superStar);
    const row = next && this.row(next);
    return row ? starPrice(row, type) : undefined;
  }

  /** The spare pieces that it would use up: fewer than it takes when the bag has no more. */
  materials({ quality, count }: StarPrice): ItemInfo[] {
    return Global.model.props.getLowerEquip({
      rebirthLevel: this.rebirths,
      slot: this.slot,
      quality,
      most: count,
    });
  }

  materialName({ quality }: StarPrice): string {
    const [colour, material] = [TEXT.colour, TEXT.material].map((id) => Lang.get(id));
    const rebirths = Global.model.user.rebirthText(this.rebirths);
    return `${rebirths}${qualityName(quality)}${colour}${this.suitName}${material}`;
  }

  canRaise(type: number, showTip = false): boolean {
    const price = this.price(type);
    if (!price || !holdsAll(price.kinds, price.params, showTip)) return false;
    if (this.materials(price).length >= price.count) return true;
    if (!showTip) return false;
    const words = [price.count, this.rebirths, qualityName(price.quality), this.suitName];
    Global.model.tips.showTip(
      TIP_TOO_FEW_PIECES,
      (yes) => yes && this.seekPieces(this.recipeFor(price)),
      ...words,
    );
    return false;
  }

  /**
   * Of such a spare piece, for this very slot if possible. What he would wear is none. The bosses of a level leave one
   * quality, which is seldom that.
   */
  private recipeFor({ quality }: StarPrice): string | undefined {
    const suit = EquipPosEnum.getEquipSuitType(this.slot);
    const isSpare = (piece: EquipVo) =>
      piece.quality === quality &&
      EquipPosEnum.getEquipSuitType(piece.poss[0]) === suit &&
      !Global.model.props.wouldWear(piece);
    return (
      this.findRecipe((piece) => piece.poss.includes(this.slot) && isSpare(piece)) ?? this.findRecipe(isSpare)
    );
  }

  /** Of a piece for this very slot. */
  get ownRecipe(): string | undefined {
    return this.isDropped ? undefined : this.findRecipe(({ poss }) => poss.includes(this.slot));
  }

  private findRecipe(fits: (piece: EquipVo) => boolean): string | undefined {
    const { props, synthesis } = Global.model;
    // What he has got since may have taken a recipe out of the book.
    synthesis._isrefreshTab = true;
    return Object.keys(props.mixtureitem).find((id) => {
      const piece = props.getEquipVoById(id);
      return piece?.rct === this.rebirths && fits(piece) && !!synthesis.placeOf(id);
    });
  }

  /** Bosses drop pieces of the base suit only. Those of the others are made, or lie in chests, which the mall sells. */
  get isDropped(): boolean {
    return EquipPosEnum.baseEquipPos.includes(this.slot);
  }

  /** By a recipe, or where they are found. */
  seekPieces(recipe?: string) {
    const { assist } = Global.model;
    dialogs.closeAll();
    if (recipe) assist.exeLink(GameEnum.OPEN, [UIEnum.FORGING, String(SYNTHESIS_PAGE)], true, [recipe]);
    else if (!assist.seekPiece(this.slot, this.rebirths)) assist.exeLink(GameEnum.OPEN, [UIEnum.SHOP, '1']);
  }

  /** Asks for the next star with the pieces that the bag has now, or answers false, and tells what is missing. */
  raise(type: number, showTip = true): boolean {
    const price = this.price(type);
    if (!price || !this.canRaise(type, showTip)) return false;
    const pieces = this.materials(price).map(({ realId }) => realId);
    Global.model.equipStrengThenProxy.send1252_RisingStar(this.rebirths, this.slot, pieces, type);
    return true;
  }

  private get suitName(): string {
    return EquipPosEnum.getEquipSuitName(EquipPosEnum.getEquipSuitType(this.slot) ?? 0);
  }
}
