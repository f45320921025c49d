/*
 * Speaks with the realm about appearances: requests go out from here, and the answers are written
 * into the fashion model or announced as events. `init` has to run before the first request, since
 * answers reach the model only through the listeners that it sets up. Owned and worn looks are
 * replaced as a whole by the info answer, and the smaller answers mostly just announce that
 * something happened.
 */
import { ResultTypeEnum } from '#proto/base';
import * as m from '#proto/fashion';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import type { EquipVo } from '../../core/tables/EquipVo';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { FashionModel } from './FashionModel';
import { FashionTypes, GuiseType, visibility } from './FashionTypes';

export class FashionProxy extends Single {
  static get instance(): FashionProxy {
    return single(FashionProxy);
  }

  private readonly _model = FashionModel.instance;

  init() {
    ClientSocket.listen(m.SC1150_FashionInfoSchema, this, this.onFashionInfo);
    ClientSocket.listen(m.SC1151_FashionChangeSchema, this, this.onFashionChange);
    ClientSocket.listen(m.SC1154_FashionLoseSchema, this, this.onFashioLose);
    ClientSocket.listen(m.SC1155_FashionActiveOrUpSchema, this, this.onFashionActive);
    ClientSocket.listen(m.SC1158_AppearanceSetHistorySchema, this, this.reveive1158_AppearanceSetHistory);
    ClientSocket.listen(
      m.SC1159_AppearanceSetHistoryAddSchema,
      this,
      this.reveive1159_AppearanceSetHistoryAdd,
    );
  }

  getFashionInfo() {
    ClientSocket.send(m.CS1150_FashionInfoSchema);
  }

  /** `type` is one of `WEAR_TYPE`, `fashionType` one of `GuiseType`. Who puts an appearance on wants it to be seen. */
  changeFashion(fashionId: string, type: number, fashionType: number) {
    const { props, settings, tabBase } = Global.model;
    if (!props.getEquipVoById(fashionId)) return Trace.error(`1151协议==装备id不存在：${fashionId}`);
    // Undefined for titles, which have no switch, and for an id without a row in the appearance
    // table, so nothing is revealed then.
    const shown = visibility[tabBase.tbFanshionTypeData[fashionId]?.mainType];
    const isPutOn = type === FashionTypes.WEAR_TYPE.WEAR && fashionType === GuiseType.FASHION;
    // Only wearing an appearance turns its switch on. Taking one off, or choosing the look of a
    // worn piece (`ZS_EQUIP`), leaves the player's setting alone.
    if (isPutOn && shown) settings.reveal(shown);
    ClientSocket.send(m.CS1151_FashionChangeSchema, { fashionId, type, fashionType });
  }

  /** With false it raises a star. */
  activeFashion(fashionId: string, active: boolean) {
    ClientSocket.send(m.CS1155_FashionActiveOrUpSchema, { fashionId, active });
  }

  /** What "use" does to an appearance in the bag: it activates it, or leads to where it is raised. */
  useItem({ id, opentype }: Pick<EquipVo, 'id' | 'opentype'>) {
    const { assist, props, tabBase, tips } = Global.model;
    // An appearance not yet owned is activated and nothing opens. The link and the tip below are
    // for one already owned.
    if (!this._model.isActive(id)) return this.activeFashion(id, true);
    // The id travels in a list, the form in which `FashionModule` takes an appearance to select.
    assist.toLink(Number(opentype), true, [id]);
    if (tabBase.tbFanshionTypeData[id]?.LimitTime)
      tips.showCommonTip(`「${props.getEquipVoById(id)?.name}」到期后可再次激活`);
  }

  send1158_AppearanceSetHistory() {
    ClientSocket.send(m.CS1158_AppearanceSetHistorySchema);
  }

  send1159_AppearanceSetHistoryAdd(id: string) {
    ClientSocket.send(m.CS1159_AppearanceSetHistoryAddSchema, { id });
  }

  private onFashionInfo({ data, used }: m.SC1150_FashionInfo) {
    // A fresh map rather than a merge, so an appearance missing from the answer is no longer
    // owned.
    this._model.fashionInfo = new Map(data.map((owned) => [owned.id, owned]));
    // Keyed by the id of the worn appearance (`value`), not by its kind, which allows a lookup by
    // id.
    this._model.wearInfo = new Map(used.map((worn) => [worn.value, worn]));
    // The dots are recounted after both maps are in place and before the event, so listeners find
    // everything up to date.
    this._model.updateGuiseHongdian();
    MessageManager.event(EventEnum.FASHION_INFO);
  }

  private onFashionChange({ result, type }: m.SC1151_FashionChange) {
    // The model is left as it is, because what is worn changes only with the info answer. A
    // refusal raises no event.
    if (result === ResultTypeEnum.SUCCESS) MessageManager.event(EventEnum.FASHION_CHANGE, type);
  }

  /**
   * Removes nothing from the model itself; the lost appearance goes when the next info answer
   * replaces the map.
   */
  private onFashioLose() {
    MessageManager.event(EventEnum.FASHION_LOSE);
  }

  /** A new one counts as owned at once; levels and times come with the next list. */
  private onFashionActive({ result, fashionId: id }: m.SC1155_FashionActiveOrUp) {
    if (result !== ResultTypeEnum.SUCCESS) return;
    // For one already owned this was a star: a level of 3 stays 3 here until the list brings the
    // new one.
    if (!this._model.isActive(id))
      this._model.fashionInfo.set(id, { id, lv: 1, activeTime: 0, continueTime: 0 });
  }

  private reveive1158_AppearanceSetHistory({ setHistoryList }: m.SC1158_AppearanceSetHistory) {
    this._model.updateHasClickId(setHistoryList);
  }

  private reveive1159_AppearanceSetHistoryAdd({ id }: m.SC1159_AppearanceSetHistoryAdd) {
    // Wrapped in a list so that one id takes the same way into the model as the whole history.
    this._model.updateHasClickId([id]);
  }
}
