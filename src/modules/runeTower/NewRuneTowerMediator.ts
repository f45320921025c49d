/*
 * Shows the tower's state in the hall: the layer to challenge, its rewards, the next unlock, the
 * sweeps and the top of the ranking. Opening empties the lists and asks the server; the answers
 * land in the runeTower model, and the events that follow fill the page from there. The buttons
 * lead to a fight, a sweep, the wheel or the full ranking. The chosen layer is kept in `_layer`,
 * which the hint, the special item and the challenge read, so it must be set before they run.
 */
import { TIP_ESCORTING } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { AppModule } from '../../ui/AppModule';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { meetsLayer, missingLevel, offerSweep, rankEntries, sweepLabel, TIP_RULES } from './climbing';
import { LuckyTurnplateMediator } from './LuckyTurnplateMediator';
import { RuneTowerRankMediator } from './RuneTowerRankMediator';
import { RunetowerSweepMediator } from './RunetowerSweepMediator';
import { RuneTowerUI } from './RuneTowerUI';
import { LAYER_BY_LAYER, RuneTowerTip, type RuneTowerVo, UNLOCK_PICTURE } from './tables';

const TIP_ALREADY_THERE = 464;
const TEXT_LAYER = 3328;
const TEXT_UNLOCKS = 3334;
const TEXT_UNRANKED = 3344;
const TEXT_GIVES = 3618;
const TEXT_SPECIAL = 3696;
const PLACES_SHOWN = 5;

/**
 * Reads "id,count"; the count is 1 when the comma is missing, so "A,5" gives five of A and "A"
 * gives one.
 */
const cellOf = (pair: string) => itemInfo(pair.split(',')[0], Number(pair.split(',')[1] ?? 1));

/** The hall's page of the rune tower. */
export class NewRuneTowerMediator extends UIBase<InstanceType<typeof RuneTowerUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}RuneTower.atlas`];
  /** The layer to challenge; nothing above the last. */
  private _layer: RuneTowerVo | undefined;

  override get mdrName() {
    return 'NewRuneTowerMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new RuneTowerUI());
    ui.box_icon.visible = ui.box_specialitem.visible = false;
    ui.cell_unlock.hasName = ui.cell_special.hasName = false;
    ui.btn_combat.on('click', this, this.challenge);
    ui.btn_combatnum.on('click', this, this.sweep);
    ui.lb_look.on('click', this, () => AppModule.getInstance().showView(RuneTowerRankMediator));
    ui.btn_turnplate.on('click', this, () => AppModule.getInstance().showView(LuckyTurnplateMediator));
    new HelpNotesHandle(ui.box_help, TIP_RULES);
  }

  /**
   * A new player level can change what is missing for the layer, so UPDATE_LV renews the hint
   * alone.
   */
  protected override registerN() {
    this.subscribe(EventEnum.TIANGUAN_INFO, this.showLayer);
    this.subscribe(EventEnum.TIANGUAN_RANK, this.showRanking);
    this.subscribe(EventEnum.SWEEP_INFO, this.showSwept);
    this.subscribe(EventEnum.UPDATE_LV, this.showHint);
  }

  /**
   * Both lists are emptied first, so that nothing from an earlier visit shows while the answers
   * are on their way.
   */
  protected override opened() {
    this._view.list_award.showItems([]);
    this._view.list_rank.show({ entries: [] });
    Global.model.runeTowerProxy.getinfo();
  }

  private showLayer() {
    const ui = this._view;
    const { runeTower } = Global.model;
    const { isFinish } = runeTower;
    this._layer = runeTower.currentLayer;
    // Above the last layer there is no row, so the counter in the model steps back for the texts
    // below: with 50 layers all cleared, 51 becomes 50. `_layer` was read before and stays
    // undefined. RuneTowerProxy sets the counter anew before each TIANGUAN_INFO it sends out, so
    // the steps do not add up.
    if (!this._layer) runeTower.currentchallenge--;
    ui.list_award.showItems(this._layer?.showicon.join(';') ?? []);
    ui.lb_num1.text = Lang.get(TEXT_LAYER, runeTower.currentchallenge);
    ui.lb_num2.text = Lang.get(TEXT_LAYER, runeTower.currentchallenge + 1);
    // The following layer is named just when it has a row; on the last layer the box is hidden.
    ui.box_lb.visible = !isFinish && !!runeTower.runeinfo[runeTower.currentchallenge + 1];
    ui.box_help.visible = ui.box_reward.visible = ui.btn_combat.visible = !isFinish;
    ui.lb_top.visible = ui.img_max.visible = isFinish;
    // Without the challenge button the sweep button moves into its place at the edge; otherwise it
    // keeps clear of that button's width and a gap on either side.
    ui.btn_combatnum.right = isFinish ? gap.edge : ui.btn_combat.width + 2 * gap.edge;
    this.showHint();
    this.showUnlock();
    this.showSpecial();
    this.showSweep();
  }

  /**
   * An empty `missing` means that no level is lacking. The button glows when nothing is missing
   * and layers are left.
   */
  private showHint() {
    const { btn_combat, lb_hint } = this._view;
    const missing = this._layer ? missingLevel(this._layer) : '';
    const { isFinish } = Global.model.runeTower;
    lb_hint.text = missing ? `达到${missing}后可挑战下一层` : '';
    UIHelper.showBtnEffect(btn_combat, !isFinish && !missing, 'CommBtnEffect01');
  }

  private showUnlock() {
    const ui = this._view;
    const { runeTower } = Global.model;
    // The model gives the first unlock at or above the current layer. A finished tower is not
    // asked, since its counter stands on the last layer again and could still find that layer's
    // unlock.
    const unlock = runeTower.isFinish ? undefined : runeTower.nextUnlockRune();
    ui.box_icon.visible = !!unlock;
    if (!unlock) return;
    const isPicture = unlock.check === UNLOCK_PICTURE;
    ui.img_icon.visible = ui.img_unlock.visible = isPicture;
    ui.cell_unlock.visible = !isPicture;
    if (isPicture) ui.img_icon.skin = `GameMain/${unlock.itemid}.png`;
    else ui.cell_unlock.dataSource = cellOf(unlock.itemid);
    ui.lb_tower.text = Lang.get(isPicture ? TEXT_UNLOCKS : TEXT_GIVES, unlock.id);
  }

  private showSpecial() {
    const ui = this._view;
    // The field reads "number;id,count": "30;A,2" gives 30 for the text and "A,2" for the cell. An
    // empty field leaves `pair` undefined, which hides the box.
    const [number, pair] = this._layer?.specialitem.split(';') ?? [];
    ui.box_specialitem.visible = !!pair;
    if (!pair) return;
    const item = cellOf(pair);
    ui.cell_special.dataSource = item;
    ui.lb_num.text = Lang.get(TEXT_SPECIAL, number);
    ui.lb_itemname.html = Global.model.props.itemVos[item.id]?.colorName ?? '';
  }

  private showSweep() {
    this._view.btn_combatnum.label = sweepLabel();
  }

  /**
   * The answer to a sweep has already changed the counts in the model, so the label is renewed
   * before the result window opens.
   */
  private showSwept() {
    this.showSweep();
    AppModule.getInstance().showView(RunetowerSweepMediator);
  }

  private showRanking() {
    const { rankcount } = Global.model.runeTower;
    this._view.list_rank.show({ entries: rankEntries().slice(0, PLACES_SHOWN) });
    // A place of 0 or less means unranked.
    this._view.lb_rank.text = rankcount > 0 ? rankcount : Lang.get(TEXT_UNRANKED);
  }

  /**
   * Each check ends the attempt before anything is sent. The type of challenge is set before the
   * request, because the tracker reads it to choose the number in its title.
   */
  private challenge() {
    const { copyProxy, runeTower, scene, tabBase, tips } = Global.model;
    if (scene.isInYaBiao) return tips.showTip(TIP_ESCORTING);
    if (this._layer && meetsLayer(this._layer) === false) return;
    const mapId = runeTower.runecontent.mapId?.content;
    if (mapId === scene.currentMapID) return tips.showTip(TIP_ALREADY_THERE);
    if (!tabBase.tbMapPublicData[mapId]?.checkCanEnter(true)) return;
    runeTower.chllangeType = LAYER_BY_LAYER;
    copyProxy.sendInCopyMap(mapId);
  }

  private sweep() {
    const { runeTower, runeTowerProxy, tips } = Global.model;
    // The counter is one above the highest layer cleared, so 1 means there is nothing to sweep
    // yet.
    if (runeTower.currentchallenge === 1) return tips.showTip(RuneTowerTip.NOTHING_CLEARED);
    offerSweep(
      (type) => runeTowerProxy.sweep(type),
      () => UIManager.hide(UIEnum.COPY_HALL),
    );
  }
}
