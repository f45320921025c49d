/*
 * Draws one map of the world boss page, with its entry terms and a count, and takes the player
 * there. Setting `dataSource` fills the texts and keeps the map's id; the button works from that
 * id alone. It looks the map up again at the click, so entry is judged by the player's state then
 * and not by the colours drawn earlier.
 */
import type { JiZhanBossMapInfo } from '#proto/monster';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import type { Label } from '../../../kit/display/Label';
import { box, image, label, view } from '../../../kit/display/layout';
import { color, text } from '../../../ui/theme';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { sideButton } from '../../../ui/widgets/controls';
import { needsHisHand } from '../../../world/combat/targets/bossAdvice';
import { BOSS_QUALITY } from '../../../world/entity/data/SceneMonsterData';
import { showAdvice } from '../pageParts';
import { worldBossTransfer } from '../terms';

const TIP_THERE_ALREADY = 531;
const HEIGHT = 84;
export const ROW_WIDTH = 853;
export const columns = {
  map: { x: 20, width: 220 },
  terms: { x: 250, width: 230 },
  count: { x: 490, width: 150 },
  enter: { x: 680, width: 140 },
} as const;
/** Below map, terms and count. */
const WORDS = 620;
const line = { height: 54, align: 'center', valign: 'middle' } as const;

export const WorldBossItemUI = view(
  'ui.modules.BattleBoss.WorldBossItemUI',
  box({ width: ROW_WIDTH, height: HEIGHT }, [
    image({ skin: 'Common/row.png', width: ROW_WIDTH, height: HEIGHT }),
    label({ name: 'lb_map', ...text.heading, ...line, ...columns.map }),
    label({ name: 'lb_level', ...text.body, ...line, ...columns.terms }),
    label({ name: 'lb_num', ...text.heading, color: color.enough, ...line, ...columns.count }),
    label({ name: 'lb_advice', ...text.overlay, x: columns.map.x, y: 50, width: WORDS, align: 'center' }),
    sideButton({ name: 'btn_operation', label: '进 入', ...columns.enter, y: 17, height: 50 }),
  ]),
);

/** A map where bosses live. */
export class WorldBossItemRender extends WorldBossItemUI {
  private _mapId = '';

  constructor() {
    super();
    this.btn_operation.on('click', this, this.operationHandler);
  }

  set dataSource(entry: JiZhanBossMapInfo | undefined) {
    // Set before the return, so that a cell emptied of its entry does not keep the former map's id
    // for a later click.
    this._mapId = entry?.mapId ?? '';
    if (!entry) return;
    const { scene, tabBase } = Global.model;
    const map = tabBase.tbMapPublicData[entry.mapId];
    this.lb_map.text = scene.mapCfgClient[entry.mapId]?.name ?? '';
    this.lb_level.text = map?.limitStr ?? '';
    this.lb_num.text = String(entry.count);
    // From the map's spawns to their monster templates. A spawn may have no template, hence the
    // `kind?.` in the filter below.
    const kinds =
      scene.monsterMap[entry.mapId]?.map((spawn) => scene.monsterTemps[spawn.monstermodelid]) ?? [];
    const bosses = kinds.filter((kind) => kind?.quality === BOSS_QUALITY);
    // A boss for whom `needsHisHand` holds comes before the others: of A and B, where it holds
    // only for B, B is shown. If it holds for none, the first boss is taken; without bosses the id
    // is undefined.
    showAdvice(this.lb_advice, (bosses.find(needsHisHand) ?? bosses[0])?.id);
    // Index into the colour lists of the map: 0 if the player may enter, 1 if he may not or the
    // map is unknown.
    const shade = map?.checkCanEnter(false) ? 0 : 1;
    dye(this.lb_map, map?.titleColors?.[shade]);
    dye(this.lb_level, map?.conditionColors?.[shade]);
  }

  private operationHandler() {
    const { assist, scene, tabBase, tips } = Global.model;
    const map = tabBase.tbMapPublicData[this._mapId];
    if (!map) return;
    // Tested before the entry conditions: whoever is there already gets the tip and the window
    // closes, even if he could not enter now.
    if (scene.currentMapID === map.id) {
      tips.showTip(TIP_THERE_ALREADY);
      UIManager.hide(UIEnum.BATTLE_BOSS);
    } else if (map.checkCanEnter(true)) {
      // A way by somebody at its entrance asks nothing of this map.
      const params = map.transferPar ? map.transferPar.split(',') : [worldBossTransfer(map.id)];
      // A `transferPar` of "5,8" gives the parameters "5" and "8"; without one, map "301" gives
      // the single "worldBossMap_301".
      assist.exeLink(GameEnum.TRANSFER, params, true, [UIEnum.BATTLE_BOSS]);
    }
  }
}

/**
 * A missing or unknown key leaves the label in the colour that it has.
 */
function dye(node: Label, key = '') {
  node.color = Global.model.tabBase.colorConfigVos[key]?.value ?? node.color;
}
