/*
 * Advises the player before he enters a map: it lists the recommended gift packs that he does not
 * own and lets him follow the link to one, or go on. `fill` compares the map's row with his packs
 * and keeps the result and the destination in two fields, which the list's renderer and the button
 * to go on read later. Showing it again while open replaces both.
 */
import { Global } from '../../../core/Global';
import { CloseHandle } from '../../../ui/CloseHandle';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { gap } from '../../../ui/theme';
import { TipDialog } from '../../../ui/TipDialog';
import { SceneProxy } from '../../../world/scene/SceneProxy';
import { MapEnterTipUI, PACK_BUTTON } from './MapEnterTipUI';

const TIP_OWNED = 521;
/** More buttons than these scroll. */
const MOST_SEEN = 3;

type Params = [enterTipId: number, transferId: string | number];

/** Stands before a map that recommends gift packs which the player lacks. He may go on without them. */
export class MapEnterTipMediator extends TipDialog<InstanceType<typeof MapEnterTipUI>, Params> {
  private _transferId: string | number = '';
  private _missing: { key: string; name: string }[] = [];

  override get mdrName() {
    return 'MapEnterTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new MapEnterTipUI());
    new CloseHandle(this, ui.btn_close);
    ui.lb_go.on('click', this, this.go);
    // The same button may be rendered again for another pack. Without dropping the earlier
    // listener, one click would offer both.
    ui.list_skill.renderHandler = ({ btn_skill: button }, index) => {
      const { key, name } = this._missing[index];
      button.label = name;
      button.offAllCaller(this);
      button.on('click', this, () => this.offer(key));
    };
  }

  protected fill([enterTipId, transferId]: Params) {
    const { tabBase, user } = Global.model;
    const row = tabBase.tbMapEnterTipData[enterTipId];
    // A map without a row has nothing to recommend.
    if (!row) return this.hide();
    const { img_name: picture, list_skill: list } = this._view;
    this._transferId = transferId;
    // Names belong to keys by position, so they are paired before owned packs are filtered out.
    this._missing = row.condition
      .map((key, i) => ({ key, name: row.skillName[i] ?? '' }))
      .filter(({ key }) => !user.skillGiftBagKeys.includes(key));
    picture.skin = `${Global.uiModulesPath}ToMap/${row.mapSkin}.png`;
    // At least one, since none would make the width below negative: 0 - `gap.edge`.
    const seen = Math.min(Math.max(this._missing.length, 1), MOST_SEEN);
    // Gaps lie only between buttons: three buttons have two, so the last one is taken off.
    list.width = seen * (PACK_BUTTON.width + gap.edge) - gap.edge;
    list.array = this._missing;
  }

  private offer(key: string) {
    const { assist, tabBase, tips, user } = Global.model;
    // He may have got the pack since the list was filled.
    if (user.skillGiftBagKeys.includes(key)) return tips.showTip(TIP_OWNED);
    const link = Object.values(tabBase.tbPetSkillsGiftBagBaseData).find(({ sysKey }) => sysKey === key)?.link;
    // Stays open when there is no link or it leads nowhere, so that he can still choose.
    if (link && assist.toLink(link)) this.hide();
  }

  private go() {
    SceneProxy.instance.realSendSwitchMap(this._transferId);
    this.hide();
    MediatorDisPlayManager.removeModuleByParent([layers.layUiContainer]);
  }
}
