/*
 * Lists the offers of dragon pieces, shows the chosen one and links to two maps of the treasure
 * hunt. The rows keep the order of the exchange table, so one index finds the row, its offer and
 * its name picture, and also decides whether the piece counts as owned. A change of the bag builds
 * the rows again, while the links are set only on opening.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { nested } from '../../core/tables/derived';
import type { Label } from '../../kit/display/Label';
import { UIBase } from '../../ui/UIBase';
import { SceneProxy } from '../../world/scene/SceneProxy';
import type { Offer } from './DragonOffer';
import { ExchangeDragonUI } from './ExchangeDragonUI';
import { DRAGON_SOUL } from './tables';

const TIP_TOO_FEW_DRAWS = 156;

/** The maps where the treasure hunt's things drop: the draws that each needs, its transfer, and perhaps its monsters' level. */
function dropMaps(): string[][] {
  // The bar parts the maps and the semicolon their fields: "5;12;80|20;13" gives one map with 5
  // draws, transfer 12 and level 80, and a second with 20 draws, transfer 13 and no level.
  const setting = Global.model.treasure.getConfig('burstRateScene');
  return setting ? nested(setting, '|', ';') : [];
}

/** Where dragon pieces are had. */
export class ExchangDragonEquipMediator extends UIBase<InstanceType<typeof ExchangeDragonUI>> {
  override get mdrName() {
    return 'ExchangDragonEquipMediator';
  }

  /**
   * In the order of the maps in dropMaps: the place of a link here is the place of its entry
   * there.
   */
  private get links() {
    return [this._view.lb_text1, this._view.lb_text2];
  }

  protected override initMdr() {
    const ui = (this._view = new ExchangeDragonUI());
    ui.piece.hasName = false;
    ui.list_1.selectHandler = (index) => this.selectequip(index);
    this.links.forEach((link, i) => link.on('click', this, () => this.treasure(i)));
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.updateView);
  }

  protected override opened() {
    const { list_1: list, lb_count, figure } = this._view;
    // The rows have to be in the list before the first of them is selected.
    this.updateView();
    list.selectedIndex = 0;
    list.scrollTo(0);
    lb_count.showHeld(DRAGON_SOUL);
    figure.showMe();
    this.links.forEach((link, i) => this.showLink(link, dropMaps()[i]));
  }

  /** Who has drawn enough may still be no match for the guards. */
  private showLink(link: Label, [, transferId, level]: readonly string[] = []) {
    const { scene, user } = Global.model;
    const { mapCfgClient, transferData } = scene;
    // A link without an entry is hidden, which also covers a setting that is absent: the parameter
    // then falls back to an empty array.
    link.visible = !!transferId;
    const name = mapCfgClient[transferData[transferId]?.mapID]?.name ?? '';
    link.text = level ? `${name} ${user.getRoleLvStrByLv(Number(level))}` : name;
  }

  private updateView() {
    const { dragonEquip: model, props } = Global.model;
    this._view.list_1.array = Object.values(model.dragonexchangvos).map(({ id, costValue }, place): Offer => {
      const piece = props.equipVos[id];
      return { piece, costValue, isOwned: model.isOwned(piece, place) };
    });
  }

  private selectequip(index: number) {
    const { lb_name, piece } = this._view;
    const { dragonEquip, props } = Global.model;
    const offer = Object.values(dragonEquip.dragonexchangvos)[index];
    // An index outside the table, such as -1 for no selection, leaves the last piece in place.
    if (!offer) return;
    // The pictures count from 1: index 0 takes Name01.png.
    lb_name.skin = `${Global.uiModulesPath}DragonEquip/Name0${index + 1}.png`;
    piece.dataSource = props.equipVos[offer.id];
  }

  private treasure(place: number) {
    const { treasure, tips } = Global.model;
    const [draws, transferId] = dropMaps()[place];
    // The setting holds text, so the draws are compared as a number. With "100" needed, 99 draws
    // give only the tip, and 100 send the request to go there.
    if (treasure.myCount < Number(draws)) return tips.showTip(TIP_TOO_FEW_DRAWS, null, draws);
    SceneProxy.instance.sendSwitchMapFree(transferId);
  }
}
