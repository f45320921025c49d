// The cells of the books' page: a place, and a book that the player has.
import { Global } from '../../core/Global';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { color, fontSize, gap, text } from '../../ui/theme';
import { attributeLines } from '../../ui/widgets/attributeLines';
import { mainButton } from '../../ui/widgets/controls';
import type { SkillSecretVo } from './SkillSecretVo';
import type { TbSecretItem } from './tables';
import type { PlaceForBook } from './terms';

export const BOOK_PLACE = { width: 256, height: 262 } as const;
export const HELD_BOOK = { width: 500, height: 92 } as const;
/**
 * The full width of the place, so that centred text stands in the middle of the cell whatever its
 * length.
 */
const middle = { width: BOOK_PLACE.width, align: 'center' } as const;
const small = { ...text.caption, fontSize: fontSize.small } as const;

const BookPlaceUI = view(
  'ui.modules.skill.BookPlaceUI',
  box(BOOK_PLACE, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...BOOK_PLACE }),
    image({ name: 'img_sun', skin: 'RoleSkill/setting.png', centerX: 0, y: 4, width: 176, height: 176 }),
    embed(PropsView, { name: 'icon', x: 82, y: 46, scale: 1.5 }),
    image({ name: 'img_lock', skin: 'GameMain/img_lock.png', centerX: 0, y: 76 }),
    label({ name: 'lb_name', ...text.heading, ...middle, y: 186 }),
    label({ name: 'lb_info', ...small, ...middle, y: 220 }),
  ]),
);

/**
 * The button and lb_needless lie on the same 130 wide spot at the right edge; the cell's
 * dataSource hides the button for a needless book, which leaves room for the text.
 */
const HeldBookUI = view(
  'ui.modules.skill.HeldBookUI',
  box(HELD_BOOK, [
    image({ skin: 'Common/row.png', ...HELD_BOOK }),
    embed(PropsView, { name: 'icon', x: gap.edge, y: 15 }),
    label({ name: 'lb_name', ...text.heading, x: 94, y: 16 }),
    label({ name: 'lb_info', ...small, x: 94, y: 50 }),
    mainButton({ name: 'btn_wear', width: 130, right: gap.edge, centerY: 0 }),
    label({ name: 'lb_needless', ...text.hint, right: gap.edge, width: 130, align: 'center', centerY: 0 }),
  ]),
);

/**
 * Two attributes read like "A +5  B +3", in one line.
 */
const givenBy = ({ propertys }: TbSecretItem) =>
  attributeLines(propertys)
    .map(({ name, now }) => `${name} +${now}`)
    .join('  ');

/**
 * Keyed by the codes in a place's needGod. A code without an entry here adds nothing to the text,
 * though isOpen still passes it to the check.
 */
const terms: Record<string, ((value: string) => string) | undefined> = {
  checkLevel: (lv) => Global.model.user.getRoleLvStrByLv(Number(lv)),
  checkVipLevel: (lv) => `侠名${lv}级`,
};

/** One of its terms is enough. */
function opensAt({ needGod, addExp }: SkillSecretVo['baseData']): string {
  const values = addExp.split(';');
  // Codes and values are paired by position, so both lists must keep the same order.
  // "checkLevel;checkVipLevel" with "50;3" gives the role's text for level 50, then 侠名3级, joined
  // by 或.
  const texts = needGod.split(';').flatMap((code, i) => terms[code]?.(values[i]) ?? []);
  // Without a single known code the result is empty, not a bare 开启.
  return texts.length ? `${texts.join('或')}开启` : '';
}

/** A place, with the book that is worn there. */
export class BookPlace extends BookPlaceUI {
  private _place: SkillSecretVo | undefined;

  constructor() {
    super();
    // A tap chooses the place.
    this.icon.hasName = this.icon.showTip = false;
  }

  get dataSource(): SkillSecretVo | undefined {
    return this._place;
  }
  /**
   * Setting undefined forgets the place but leaves what was drawn.
   */
  set dataSource(place: SkillSecretVo | undefined) {
    this._place = place;
    if (!place) return;
    const { book } = place;
    const template = book && Global.model.props.getPropVoByID(book.id);
    // A worn book counts as open before the conditions are asked, so its place shows no lock even
    // if they are not met.
    const isOpen = !!book || place.isOpen;
    this.icon.visible = !!book;
    this.img_sun.alpha = book ? 1 : 0.25;
    this.icon.dataSource = template;
    this.img_lock.visible = !isOpen;
    // Without a template the name tells the state: 空位 for an open place, 未开启 for a locked one.
    this.lb_name.text = template?.name ?? (isOpen ? '空位' : '未开启');
    this.lb_name.color = template?.color ?? (isOpen ? color.bright : color.faint);
    this.lb_info.text = book ? givenBy(book) : isOpen ? '可佩戴一本秘籍' : opensAt(place.baseData);
  }

  /**
   * Independent of dataSource: giving the cell another place does not reset the highlight.
   */
  set chosen(isChosen: boolean) {
    this.img_bg.skin = isChosen ? 'Common/rowLight.png' : 'Common/row.png';
  }
}

export interface HeldBook extends PlaceForBook<SkillSecretVo> {
  readonly book: TbSecretItem;
}

/** A book, and whether it would take a free place or another's. */
export class HeldBookCell extends HeldBookUI {
  private _held: HeldBook | undefined;

  constructor() {
    super();
    this.icon.hasName = false;
    // Bound once for the life of the cell; wear looks up the held book at the click, so the cell
    // can be given another book without binding again.
    this.btn_wear.on('click', this, this.wear);
  }

  set dataSource(held: HeldBook | undefined) {
    this._held = held;
    if (!held) return;
    const { props, skill } = Global.model;
    const template = props.getPropVoByID(held.book.id);
    this.icon.dataSource = template;
    this.icon.num = props.getPropCount(held.book.id);
    const isWorn = skill.isWorn(held.book);
    this.lb_name.text = template?.name ?? '';
    this.lb_name.color = template?.color ?? color.bright;
    this.lb_info.text = givenBy(held.book);
    this.btn_wear.visible = !held.isNeedless;
    // Being worn is tested first, so a worn book reads 佩戴中 even if it is needless as well.
    this.lb_needless.text = isWorn ? '佩戴中' : held.isNeedless ? '已佩戴同类' : '';
    this.lb_needless.color = isWorn ? color.enough : color.faint;
    // Only an empty place gives 佩戴. A place with a book gives 替换, and so does no place at all,
    // where a click merely asks the player to choose one.
    this.btn_wear.label = held.place && !held.place.book ? '佩 戴' : '替 换';
  }

  private wear() {
    const { skillProxy, tips } = Global.model;
    if (!this._held) return;
    const { book, place } = this._held;
    // For an empty place propID is undefined, and wearBook then puts the book on instead of
    // replacing one.
    if (place) skillProxy.wearBook(book.id, place.propID);
    else tips.showCommonTip('请先点选上方要换下的秘籍');
  }
}
