/*
 * Shows one skill row of any of the three companions, and picks the button that fits its state:
 * pay with the item, go where it is obtained, or first get the elves. `opened` stores the row, and
 * the getters and click handlers work from it, asking the model afresh on each call. Every way out
 * closes the tip before or as it leads on. The window has no fixed height: it is fitted last, once
 * it is known which parts show.
 */
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { checkIdEnoughByStr } from '../../../core/helpers/requirements';
import { Lang } from '../../../core/Lang';
import { skillPicture, skillTemplate } from '../../../ui/cells/SkillIcon';
import { CloseHandle } from '../../../ui/CloseHandle';
import { LayoutManager } from '../../../ui/LayoutManager';
import { color, gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { TbPetSkill, type TbNvShenSkill, TbElvesSkill } from '../tables';
import { SKILLID_ELVES_DROP, PET, petLinks } from '../terms';
import { PetNewSkillTipsUI } from './tipLayouts';

export type CompanionSkill = TbPetSkill | TbElvesSkill | TbNvShenSkill;

const TEXT = { active: 3772, passive: 3773 };
const ACTIVE_TYPES = [0, 8];
const TIP_NO_WAY = 21;
/** What each part below the description adds to the height. */
const ROOM = { leastText: 50, line: gap.line + gap.item, cost: 96, button: 60, edge: 28 };

/** Tells of a skill of a pet, the elves or the goddess, and offers the next step towards it. */
export class PetSkillTipMediator extends UIBase<InstanceType<typeof PetNewSkillTipsUI>, CompanionSkill> {
  private _record!: CompanionSkill;

  override get mdrName() {
    return 'PetSkillTipMediator';
  }

  /**
   * A row without a `costType` counts as not payable, so the cost check is never asked about an
   * empty kind.
   */
  private get isPayable(): boolean {
    const { costType, costValue } = this._record;
    return !!costType && checkIdEnoughByStr(costType, costValue);
  }

  /** He has nothing to teach them with, and only elves that are his own are sold that. */
  private get wantsElves(): boolean {
    const { pet } = Global.model;
    return (
      this._record instanceof TbElvesSkill &&
      !this._record.isActivation &&
      !pet.curElves.isActivation &&
      !this.isPayable
    );
  }

  /**
   * `activiteTxt` of a pet's skill may hold a line break between the place and its suffix; here it
   * has to fit on one line.
   */
  private get needed(): string {
    return this.wantsElves ? '永久拥有精灵后才能学习' : this._record.activiteTxt.replaceAll('\n', '');
  }

  /**
   * The part of `costValue` before the first comma: 'I2310008,3' gives 'I2310008'.
   */
  private get itemId(): string {
    return this._record.costValue.split(',')[0];
  }

  protected override initMdr() {
    const ui = (this._view = new PetNewSkillTipsUI());
    this.mobileScaleShow(ui);
    ui.btn_buy.on('click', this, this.act);
    ui.jihuoBtn.on('click', this, this.activate);
    new CloseHandle(this, ui.img_close);
  }

  /**
   * `_record` has to be set before anything else here, since `wantsElves`, `isPayable` and
   * `needed` read it.
   */
  protected override opened(record: CompanionSkill) {
    const ui = this._view;
    const { skillID, isActivation, costType, costValue, linkID } = (this._record = record);
    const skill = skillTemplate(skillID);
    Global.model.systemPrem.setTargetClick(PET + skillID);
    ui.skillIcon.skin = skillPicture(skill);
    ui.lb_name.text = skill?.name ?? '';
    ui.txtInfo.html = skill?.desc1 ?? '';
    ui.skillType.text = Lang.get(ACTIVE_TYPES.includes(skill?.type ?? 0) ? TEXT.active : TEXT.passive);
    ui.img_yjh.visible = isActivation;

    const isOfElves = record instanceof TbElvesSkill;
    // Only the elves' skills show their cost as item cells, with `jihuoBtn` below. The condition
    // excludes `wantsElves`, and `btn_buy` needs either that or a skill of another kind, so the
    // two buttons, which share one place in the layout, never show together.
    const asksItem = isOfElves && !isActivation && costType === 'consumItem' && !this.wantsElves;
    ui.jiHuoItemList.visible = ui.jihuoBtn.visible = asksItem;
    if (asksItem) ui.jiHuoItemList.show(costType, costValue);
    ui.btn_buy.visible = this.wantsElves || (!isOfElves && !isActivation && !!linkID);
    const toGet = record instanceof TbPetSkill ? '前往获取' : '购 买';
    ui.btn_buy.label = this.isPayable && !this.wantsElves ? '激 活' : toGet;
    ui.lb_buy.color = isActivation ? color.enough : color.short;
    // An active skill shows its remaining time, if it has any. A locked one shows what it needs,
    // except where the item cells already tell it.
    ui.lb_buy.text = isActivation ? timeLeftOf(skillID) : asksItem ? '' : this.needed;
    this.arrange();
  }

  private arrange() {
    const ui = this._view;
    const hasButton = ui.btn_buy.visible || ui.jihuoBtn.visible;
    ui.lb_buy.y = ui.txtInfo.y + Math.max(ui.txtInfo.height, ROOM.leastText) + gap.item;
    const below = [
      ui.lb_buy.text && ROOM.line,
      ui.jiHuoItemList.visible && ROOM.cost,
      hasButton && ROOM.button,
    ];
    // Hidden parts give '' or false, which `Number` turns into 0. With cells and a button but no
    // text, the height is `lb_buy.y` + 28 + 96 + 60. It is centred again because the height has
    // changed.
    ui.height = below.reduce<number>((height, part) => height + Number(part), ui.lb_buy.y + ROOM.edge);
    LayoutManager.center(ui);
  }

  /**
   * `wantsElves` goes first, because the link of the skill itself is no help before the elves are
   * owned.
   */
  private act() {
    const { linkID } = this._record;
    if (this.wantsElves) this.leaveFor(petLinks.ownElves);
    else if (this.isPayable) this.useItem();
    else if (linkID) this.leaveFor(linkID);
    else Global.model.tips.showTip(TIP_NO_WAY);
  }

  /**
   * Without the item, it leads to the first of the item's ways that is open, else to the last one
   * listed. An item with no ways gives undefined, and then `leaveFor` just closes the tip.
   */
  private activate() {
    if (this.isPayable) return this.useItem();
    const { props, user } = Global.model;
    const ways = props.itemVos[this.itemId]?.way ?? [];
    this.leaveFor(ways.find((id) => user.linkVos[id]?.checkOpen()) ?? ways.at(-1));
  }

  private useItem() {
    const { props, propsProxy } = Global.model;
    const item = props.getItemByID(this.itemId);
    if (item) propsProxy.useProp(item);
    this.hide();
  }

  /**
   * The item is passed along with the link, except on the way to the elves, where it isn't what he
   * lacks.
   */
  private leaveFor(link: string | number | undefined) {
    this.hide();
    if (link) Global.model.assist.toLink(link, true, this.wantsElves ? [] : [this.itemId]);
  }
}

/** Empty for a skill that doesn't run out. */
function timeLeftOf(skillID: string): string {
  // The end time is in milliseconds and `twoUnits` gets seconds: 90,000 left is passed as 90. A
  // missing or past end leaves nothing above 0 and gives an empty text.
  if (skillID !== SKILLID_ELVES_DROP) return '';
  const left = (Global.model.pet.curElves.skillData[skillID] ?? 0) - Global.serverTime;
  return left > 0 ? `剩余${DateUtils.twoUnits(left / 1000)}` : '';
}
