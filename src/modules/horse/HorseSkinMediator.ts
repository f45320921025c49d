/*
 * Supplies HorsePage with what is particular to skins: their list, looks, skills and requests.
 * Opening the page asks for the skin info; the answer passes through HorseProxy into the model,
 * and its HORSE_SKIN_INFO event brings the page up to date through setCurSelect.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { HorsePage } from './HorsePage';
import { HorseSkinUI } from './HorseUI';
import type { TbHorseSkin } from './tables';

/** Skins have no levels: all of their skills come with the activation. */
export class HorseSkinMediator extends HorsePage<InstanceType<typeof HorseSkinUI>, TbHorseSkin> {
  protected makeView() {
    return new HorseSkinUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.HORSE_SKIN_INFO, this.setCurSelect);
  }

  protected override opened(params: unknown) {
    super.opened(params);
    Global.model.horseProxy.send_1177();
  }

  protected entries() {
    return Global.model.horse.sortHorseSkinList;
  }

  protected looksOf(skin: TbHorseSkin) {
    return skin;
  }

  protected skillsOf({ skillArr, isActivity }: TbHorseSkin) {
    // Empty entries are dropped before the mapping, so they take up no slot.
    return skillArr.filter(Boolean).map((skillId) => ({ skillId, isActive: isActivity }));
  }

  protected onActivite({ id }: TbHorseSkin) {
    Global.model.horseProxy.send_1175(id);
  }

  protected onUse({ id }: TbHorseSkin) {
    Global.model.horseProxy.send_1176(id);
  }

  protected onUpDateInfo(skin: TbHorseSkin) {
    // Shown for skins not yet owned as well, so that the player sees what an activation would
    // give.
    this._view.attributes.showOnly(skin.propertys);
    this._view.yiJiHuo.visible = skin.isActivity;
  }
}
