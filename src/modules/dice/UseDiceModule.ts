/*
 * Lets the player roll a die and shows the bonus it brings. A click starts the effect, ROLL
 * milliseconds later one item is used, and DICE_PROPERTY_INFO then makes refresh land the die on
 * the face in the model. _isRolling holds from the click until land, which is the one way a roll
 * ends. The die's id is set on opening, and the texts, pictures and item use depend on it.
 */
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { Lang } from '../../core/Lang';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { UIBase } from '../../ui/UIBase';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import { BEST_FACE } from './terms';
import { UseDiceUI } from './UseDiceUI';
import { UseItemProxy } from './UseItemProxy';

const TIP_NO_DIE = 546;
const TIP_RULES = 548;
const TIP_STILL_ROLLING = 554;
const TEXT_PERCENT = 3180;

const FACES = Array.from({ length: BEST_FACE }, (_, i) => i + 1);
/** Milliseconds that the die rolls before the server is asked. */
const ROLL = 1000;
const FOLDER = `${Global.uiModulesPath}useitem/`;

/** Rolls a die, by its template's id, for a bonus to an attribute. */
export class UseDiceModule extends UIBase<InstanceType<typeof UseDiceUI>, string> {
  private _id = '';
  private _isRolling = false;
  /**
   * Landing with face 0 ends the roll without a result, so the player isn't left with a die that
   * counts as still rolling.
   */
  private readonly _answer = new AwaitedAnswer(() => this.land(0));

  override get mdrName() {
    return 'UseDiceModule';
  }

  /** What the item's link says behind its number. */
  private get die() {
    // The first entry is skipped. An unknown item gives an empty list, and so a die that isn't in
    // percent and has empty names.
    const [, percent, attribute = '', effect = '', description = ''] =
      Global.model.props.getItemVoById(this._id)?.openLink ?? [];
    return { isPercent: percent === '1', attribute, effect, description };
  }

  protected override initMdr() {
    const ui = (this._view = new UseDiceUI());
    ui.isShowEffect = false;
    this.mobileScaleShow(ui);
    ui.box_roll.on('click', this, this.roll);
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.DICE_PROPERTY_INFO, this.refresh);
    this.subscribe(EventEnum.BAG_CHANGE, this.showCount);
  }

  protected override opened(id: string) {
    const ui = this._view;
    // Must come before the id changes: useOne reads _id when it runs, so a roll left over from the
    // last opening would use up one of the new die.
    timer.clear(this, this.useOne);
    this._id = id;
    this.inquire(() => UseItemProxy.instance.dicePropertyInfoRqst(id));
    ui.lb_property.text = '';
    ui.lb_title.text = Global.model.props.getItemVoById(id)?.name ?? '';
    ui.img_dec.skin = `${FOLDER}${this.die.description}.png`;
    // Shows some face until a real one is known; it is not a result.
    this.land(NumberUtils.random(FACES));
    this.showCount();
  }

  override hide() {
    // Closing during the first second of a roll cancels it before the item is used.
    timer.clear(this, this.useOne);
    this._answer.end();
    super.hide();
  }

  private roll() {
    const { props, tips } = Global.model;
    if (this._isRolling) return void tips.showTip(TIP_STILL_ROLLING);
    if (props.getPropCount(this._id) < 1) {
      tips.showTip(TIP_NO_DIE);
      return tips.showFastBuy(this._id);
    }
    const { img_dice } = this._view;
    this._isRolling = true;
    img_dice.visible = false;
    this.playEffect(this._view, this.die.effect, img_dice.x, img_dice.y, { path: FOLDER });
    timer.once(ROLL, this, this.useOne);
  }

  private useOne() {
    // The wait for an answer begins here and not at the click, so the ROLL delay is no part of it.
    this._answer.begin();
    Global.model.propsProxy.usePropByBaseID(this._id, 1);
  }

  /** Ends a roll; without a face the die lies as before. */
  private land(face: number) {
    const { img_dice } = this._view;
    this._isRolling = false;
    this._answer.end();
    this.cleanAllEffect();
    img_dice.visible = true;
    // With effect "a" and face 4 the picture is "a_4.png"; face 0 keeps the one before.
    if (face > 0) img_dice.skin = `${FOLDER}${this.die.effect}_${face}.png`;
  }

  private refresh() {
    const { propertyInfo, diceResult } = Global.model.useItem;
    const { isPercent, attribute } = this.die;
    const attributes = AttributeModel.instance;
    const name = (isPercent ? Lang.get(TEXT_PERCENT) : '') + attributes.getAttName(attribute);
    this._view.lb_property.text = `${name} ${attributes.mergeMaxMinPropertys(propertyInfo)[0]?.value ?? '0-0'}`;
    // The answer to the question asked on opening comes through here too. If its face is 0, the
    // random one stays.
    this.land(diceResult);
    this.showCount();
  }

  private showCount() {
    this._view.lb_consume.show(this._id, 1);
  }
}
