/*
 * Shows one relic with its attributes, skills and stars, and lets its owner raise it. Opening
 * stores the type in the shared model, and record, step and next are worked out from there at each
 * use, so they follow the server's data without a copy. A click on the button passes through
 * addstart to the proxy; the answer comes back as an event and leads to fill, which draws
 * everything anew. For another player the record comes from his info, no events are heard and the
 * part with costs stays hidden.
 */
import type { ShengWuData } from '#proto/base';
import { PropertyType } from '../../core/attributes/PropertyType';
import { TIP_LEVEL } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { nextPosition } from '../../core/helpers/ladderKeys';
import { Lang } from '../../core/Lang';
import { powerOf } from '../../core/tables/derived';
import { UIBase } from '../../ui/UIBase';
import type { Wearer } from '../../ui/Wearer';
import { type AttributeLine, attributeLines } from '../../ui/widgets/attributeLines';
import { zoomOf } from '../../ui/widgets/modelScale';
import { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../ui/widgets/setInviting';
import { FRAGMENT_ITEMS, fragments, FULL_STEP, type ShengwuVo, STARS } from './tables';
import { BAR, tianshengwuUI } from './tianshengwuUI';

/** Those of the other types follow. */
const TIP_RULES_1 = 62;

/** The special effects that have a row: the text of its title, and its decimals. */
const specials: Record<string, [text: number, decimals: number] | undefined> = {
  [PropertyType.SK_BOSSBAOJI]: [2153, 2],
  [PropertyType.SK_BOSSMIANSHANG]: [2154, 2],
  [PropertyType.SK_BOSSZENGSHANG]: [2155, 2],
  [PropertyType.SK_PkZengshang]: [3677, 2],
  [PropertyType.SK_PkMianshang]: [3678, 1],
};

/**
 * Takes the keys of both steps, so an effect that begins or ends with the next step still gets a
 * row, with 0 on the other side. A value of 0.05 with 2 decimals reads "5.00%". Keys without a
 * title are left out, and at the top the next value is empty.
 */
function specialLines(step: ShengwuVo, next: ShengwuVo | undefined): AttributeLine[] {
  const keys = new Set([step.special?.key, next?.special?.key]);
  return [...keys].flatMap((key = '') => {
    const [title, decimals] = specials[key] ?? [];
    if (!title) return [];
    const share = ({ special }: ShengwuVo) =>
      `${((special?.key === key ? special.value : 0) * 100).toFixed(decimals)}%`;
    return { name: Lang.get(title), now: share(step), next: next ? share(next) : '' };
  });
}

/** As many as the step still takes. */
const sell = (step: ShengwuVo) =>
  Global.model.tips.showFastBuy(itemFor(step), 0, step.costvalues - heldFor(step));

/**
 * The proxy keeps this counter up to date from each record it takes.
 */
const heldFor = (step: ShengwuVo) => Global.model.shengwu[fragments[step.fragmentIndex].counter];
const itemFor = (step: ShengwuVo) =>
  Global.model.user.getGameSetVo(FRAGMENT_ITEMS)?.value.split(';')[step.fragmentIndex] ?? '';

/** What lies in the bag and gives, when it is used, what the step's fragments give. */
function waitingFor(step: ShengwuVo): string | undefined {
  // An item may give several things, parted by semicolons, and one match is enough, so an item for
  // all types counts too. Without a known gain nothing is searched, as an empty one could match
  // items that give nothing.
  const { bagItems, itemVos } = Global.model.props;
  const gain = itemVos[itemFor(step)]?.useMagicProId;
  return gain
    ? bagItems.find(({ id }) => itemVos[id]?.useMagicProId.split(';').includes(gain))?.id
    : undefined;
}

/** False if there are none. */
function useFragments(step: ShengwuVo): boolean {
  const waiting = waitingFor(step);
  if (waiting) Global.model.propsProxy.usePropByBaseID(waiting);
  return !!waiting;
}

export interface ShownRelic {
  readonly type: number;
  readonly wearer: Wearer;
}

/** One relic. Another player's has neither fragments nor a button. */
export class ShengwuMediator extends UIBase<InstanceType<typeof tianshengwuUI>, ShownRelic> {
  private _raise!: RepeatingRaise;
  /** All skills that the relic can come to have. */
  private _skills: string[] = [];

  override get mdrName() {
    return this._params?.wearer.isOther ? 'OtherShengwuMediator' : 'ShengwuMediator';
  }

  /**
   * Read from the model because the proxy sends this same type when it raises; a copy here could
   * differ from it.
   */
  private get type(): number {
    return Global.model.shengwu.currenttype;
  }

  /**
   * Another player's list is searched by type, since its order is not given; the player's own has
   * type n at n − 1.
   */
  private get record(): ShengWuData | undefined {
    const wearer = this._params?.wearer;
    return wearer?.isOther
      ? wearer.info?.shengwuData.find(({ type }) => type === this.type)
      : Global.model.shengwu.currentinfo[this.type - 1];
  }

  private get step(): ShengwuVo | undefined {
    return this.record && Global.model.shengwu.stepOf(this.type, this.record);
  }

  /**
   * Undefined at the top, where the table has no further row. The button, the cost and the
   * attribute rows all take that as their sign.
   */
  private get next(): ShengwuVo | undefined {
    return this.record && Global.model.shengwu.stepOf(this.type, nextPosition(this.record, STARS));
  }

  protected override initMdr() {
    const ui = (this._view = new tianshengwuUI());
    const { tips } = Global.model;
    this._raise = new RepeatingRaise(ui.btn_level, (goesOn) => this.addstart(goesOn));
    // The step is looked up at the click, as tab and record change while the view stays.
    ui.lb_award.on('click', this, () => this.step && sell(this.step));
    ui.lb_use.on('click', this, () => this.step && useFragments(this.step));
    // The rules of the four types stand in a row, so type 3 shows tip 64.
    ui.btn_help.on('click', this, () => tips.showModuleFuncTip(TIP_RULES_1 + this.type - 1));
    ui.list_skill.onPick = (index) => tips.funcSkilltips(Number(this._skills[index]));
  }

  protected override registerN() {
    if (this._params?.wearer.isOther) return;
    this.subscribe(EventEnum.SHENGWU_ADD, this.raised);
    this.subscribe(EventEnum.SHENGWUINFO_AGAIN, () => this.fill());
    this.subscribe(EventEnum.UPDATE_LV, () => this.fill());
    this.subscribe(EventEnum.BAG_CHANGE, () => this.step && this.showWaiting(this.step));
  }

  /**
   * The type must be stored before fill, because record and step depend on it. The skills come
   * from the full step, so that those still to be won are shown too; ids without a skill row are
   * dropped.
   */
  protected override opened({ type, wearer }: ShownRelic) {
    const { shengwu, tabBase } = Global.model;
    shengwu.currenttype = type;
    this._skills = shengwu.stepOf(type, FULL_STEP)?.skillid.filter((id) => tabBase.tbSkillData[id]) ?? [];
    this._view.box_own.visible = !wearer.isOther;
    this.fill();
  }

  override hide() {
    Global.model.shengwu.currenttype = 1;
    super.hide();
  }

  /** The answer may come after another tab was chosen. */
  private raised(type?: number) {
    // An answer for another type redraws the page but lights no star.
    this.fill(type === this.type);
    this._raise.answered(!this.next);
  }

  /**
   * True only if a request has left. The level is checked first, then the fragments. With 12 held
   * of 20 needed, a fitting item in the bag is used, or else 8 are offered for sale, though not
   * while the button repeats.
   */
  private addstart(goesOn: boolean): boolean {
    const { tips, user, shengwuProxy } = Global.model;
    const { step } = this;
    if (!step || !this.next) return false;
    if (step.checklv > user.lv) tips.showTip(TIP_LEVEL, undefined, step.checklv);
    else if (heldFor(step) < step.costvalues) {
      // Nobody is sold what lies in his bag.
      if (!useFragments(step) && !goesOn) sell(step);
    } else {
      shengwuProxy.Shengwuactivate();
      return true;
    }
    return false;
  }

  private fill(isRaised = false) {
    const { _view: ui, _skills: skills, record, step, next } = this;
    // A relic without a record has no step, and its page stays empty.
    ui.box_main.visible = !!step;
    if (!record || !step) return;
    const lines = [...attributeLines(step.propertys, next?.propertys), ...specialLines(step, next)];
    ui.attributes.showLines(lines, !next);
    ui.fc_jie.value = record.level;
    ui.power.value = powerOf(step.propertys);
    ui.img_stage.skin = `bigImage/Shengwu/relic${this.type}.jpg`;
    ui.img_name.skin = `${Global.uiModulesPath}shengwu/${step.nameimg}.png`;
    ui.figure.zoom = zoomOf(step.scale);
    ui.figure.showRole(step.showicon);
    // Compares by place: if the step has two skills of four, places 0 and 1 are active and the
    // others find undefined.
    ui.list_skill.show(skills.map((skillId, i) => ({ skillId, isActive: skills.includes(step.skillid[i]) })));
    // Star 1 means that a new stage has begun; at star 0 there is nothing to light.
    if (isRaised && record.star)
      ui.stars.kindle(record.star, { from: ui.btn_level, isNewGrade: record.star === 1 });
    else ui.stars.show(record.star);
    if (ui.box_own.visible) this.showCost(step, !next);
  }

  private showCost(step: ShengwuVo, isTop: boolean) {
    const { props, user } = Global.model;
    const ui = this._view;
    const { costvalues: needed, checklv, fragmentIndex } = step;
    const [held, id] = [heldFor(step), itemFor(step)];
    // The full case comes first, which also keeps a cost of 0 out of the division. With 5 of 20
    // the bar is 91.25 wide.
    ui.img_bar.width = held >= needed ? BAR : (BAR * held) / needed;
    ui.img_bar.visible = ui.img_bar.width > 0;
    ui.lb_num.text = `${Lang.get(fragments[fragmentIndex].text)}${held}/${needed}`;
    this.showWaiting(step);
    ui.list_item.array = props.getPropVoByID(id)?.way.map((way) => ({ way, id })) ?? [];
    ui.box_cost.visible = !isTop;
    ui.lb_full.visible = isTop;
    // The same conditions under which addstart sends a request, so the button invites only when a
    // click would succeed here.
    setInviting(ui.btn_level, !isTop && held >= needed && checklv <= user.lv);
  }

  /** Fragments count only once they are used. */
  private showWaiting(step: ShengwuVo) {
    const { lb_award, lb_use } = this._view;
    const { props } = Global.model;
    const waiting = waitingFor(step);
    // Both links lie in the same place, so exactly one may be visible.
    lb_use.visible = !!waiting;
    lb_award.visible = !waiting;
    if (waiting) lb_use.text = `使用${props.getPropVoByID(waiting)?.name}×${props.getPropCount(waiting)}`;
  }
}
