/*
 * Runs the window of the equipment collection: the tree of stages on one side, the chosen stage on
 * the other. Opening asks the server and draws at once from what the model holds; the answer, a
 * new level or an activation comes as an event and draws again. Each full redraw first rebuilds
 * the tree, which settles `_ecVo`, and then shows that stage. A click in the tree changes `_ecVo`
 * and redraws the stage part alone.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import { powerOf } from '../../../core/tables/derived';
import { ATTRIBUTE_LINE } from '../../../ui/cells/ECAttributeItemRender';
import { readReward } from '../../../ui/cells/itemSource';
import { CloseHandle } from '../../../ui/CloseHandle';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { UIBase } from '../../../ui/UIBase';
import { setInviting } from '../../../ui/widgets/setInviting';
import { UITree } from '../../../ui/widgets/UITree';
import { UITreeVo } from '../../../ui/widgets/UITreeVo';
import { COLLECTED, COLLECTION_STEPS, type EquipmentCollectionVo } from '../tables';
import { ECTreeItem } from './ECTreeItem';
import { BAR, EquipmentCollectionUI } from './EquipmentCollectionUI';

const TIP_RULES = 784;
const STEP_EFFECT = 'zhuangbshouji1';
const COMPLETE_EFFECT = 'zhuangbshouji2';
const effectSize = { scaleX: 0.9, scaleY: 0.9 };

/** The bar runs evenly from each mark to the next. */
function barWidth(pieces: number): number {
  // Finds the first step not yet passed. A count equal to a step belongs to that step, so the bar
  // ends exactly on its mark.
  const next = COLLECTION_STEPS.findIndex((step) => pieces <= step);
  // More pieces than the last step must not push the bar past its end.
  if (next < 0) return BAR.width;
  // Before the first step the stretch starts from zero pieces at x 0, as there is no earlier mark.
  const [fromStep, fromX] = next ? [COLLECTION_STEPS[next - 1], BAR.marks[next - 1]] : [0, 0];
  // Halfway between the first two steps this gives 147 + 151 * 0.5 = 222.5; at the second step it
  // gives 298.
  return fromX + ((BAR.marks[next] - fromX) * (pieces - fromStep)) / (COLLECTION_STEPS[next] - fromStep);
}

/** The stages of the collection, and what each still wants. */
export class EquipmentCollectionModule extends UIBase<InstanceType<typeof EquipmentCollectionUI>> {
  protected override _needHideMain = true;
  private _tree!: UITree<EquipmentCollectionVo>;
  /** Before the first answer every stage looks unfinished. */
  private readonly _stage = this.choice(() => {
    const { equipment, user } = Global.model;
    // No default is offered before the record is there, since it would be based on empty progress.
    return this.isTold ? equipment.chooseStage(user.lv) : undefined;
  });
  /**
   * The stage on show, which the button activates. Unlike `_stage` it may be a mere stand-by, the
   * first in the list, while nothing is chosen.
   */
  private _ecVo: EquipmentCollectionVo | undefined;

  constructor() {
    super(layers.layUiContainer);
  }

  /**
   * An empty record counts as not yet told.
   */
  private get isTold() {
    return Global.model.equipment.equipmentCollectInfo.length > 0;
  }

  protected override initMdr() {
    const ui = (this._view = new EquipmentCollectionUI());
    this._tree = new UITree(ui.panle_list, ECTreeItem, ({ value }) => this.onTreeSelHandler(value));
    ui.img_rewardbox.hasName = false;
    new HelpNotesHandle(ui.box_help, TIP_RULES);
    new CloseHandle(this, ui.btn_close, () => {
      this.stepBack();
      ConfigModel.playGameSound('opt_6');
    });
    // Reads `_ecVo` at the click, so one listener serves whichever stage is on show.
    ui.btn_active.on(
      'click',
      this,
      () => this._ecVo && Global.model.equipmentProxy.sendActiveEC(this._ecVo.id),
    );
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.EquipmentCollectInfo, this.showViewInfo);
    // The level decides which stages are listed and which groups have a red dot.
    this.subscribe(EventEnum.UPDATE_LV, this.showViewInfo);
    this.subscribe(EventEnum.EquipmentCollectActive, this.onActiveRspd);
  }

  protected override opened() {
    this.inquire(() => Global.model.equipmentProxy.sendGetECInfo());
    this.showViewInfo();
  }

  private showViewInfo() {
    // Must come before `showCurJieInfo`, which reads the `_ecVo` set here.
    this.setTreeVos();
    this._view.fc_1.value = Global.model.equipment.collectionPower;
    this.showCurJieInfo();
  }

  private setTreeVos() {
    const { equipment: model, user } = Global.model;
    const listed = model.listedStages(user.lv);
    const groups: Record<number, UITreeVo<EquipmentCollectionVo>[]> = {};
    for (const stage of listed) (groups[stage.group] ??= []).push(new UITreeVo(String(stage.id), stage));
    const choice = this._stage.value;
    // With nothing chosen the first listed stage is shown; with nothing listed it stays undefined
    // and the stage part is left as it was.
    this._ecVo = choice ?? listed[0];
    this._tree.dataSource = groups;
    if (!choice) return;
    // Compared by identity, so the choice has to be one of the objects in `listed`.
    const entry = groups[choice.group].findIndex(({ value }) => value === choice);
    // The tree wants the group's place, not its number. Integer keys come in ascending order: with
    // groups 2 and 5 listed, group 5 is at place 1.
    this._tree.setPos(Object.keys(groups).indexOf(String(choice.group)), entry);
  }

  private onTreeSelHandler(stage: EquipmentCollectionVo | undefined) {
    this._ecVo = stage;
    // A selection made before the answer is shown but not kept as the player's pick, so the
    // default can still be worked out later.
    if (stage && this.isTold) this._stage.pick(stage);
    this.showCurJieInfo();
  }

  private showCurJieInfo() {
    const { _view: ui, _ecVo: stage } = this;
    if (!stage) return;
    // A stage without a record counts as not begun: no progress and no pieces.
    const { progress = 0, equipIds = [] } =
      Global.model.equipment.getEquipmentCollectDataById(stage.id) ?? {};
    ui.img_desc.skin = `bigImage/equipmentcollection/${stage.adurl}.png`;
    // The power at full collection, whatever the present progress is.
    ui.fc_jie_power.value = powerOf(stage.propertysAt(COLLECTED));
    // Items and links are parallel lists, matched by position.
    ui.list_items.array = stage.requiredItems.map((id, i) => ({
      id,
      link: stage.links[i],
      isCollected: equipIds.includes(id),
    }));
    ui.img_rewardbox.dataSource = readReward(stage.rewardPar);
    const lines = [stage.mergePropertys0, stage.mergePropertys1, stage.mergePropertys2];
    [ui.list_attr0, ui.list_attr1, ui.list_attr2].forEach((list, tier) => {
      // A tier turns to colour when its step is activated; owning enough pieces does not suffice.
      const isGrey = progress < COLLECTION_STEPS[tier];
      // The list is centred in its box, so fitting its height to the lines keeps them in the
      // middle.
      list.height = lines[tier].length * ATTRIBUTE_LINE;
      list.array = lines[tier].map((line) => [line, isGrey]);
      // The three tier pictures share one name, so each is looked up beside its own list.
      list.parent!.getChildByName('img_tier')!.gray = isGrey;
    });
    ui.box_model.setInfo(Number(stage.resType), stage.res);
    this.showProgress(stage, progress, equipIds.length);
  }

  /**
   * `pieces` is how many are owned, `progress` the step already activated. The bar and the count
   * follow the first, the button and the final mark the second.
   */
  private showProgress(stage: EquipmentCollectionVo, progress: number, pieces: number) {
    const ui = this._view;
    const wanted = stage.requiredItems.length;
    const canActive = Global.model.equipment.canActive(stage);
    // Narrows the clipping box; the gold picture inside keeps its size and is cut, not squeezed.
    ui.sp_progmask.width = barWidth(pieces);
    ui.sp_progmask.visible = pieces > 0;
    ui.lbl_collectionjindu.text = `${pieces}/${wanted}`;
    ui.sp_gotall.visible = progress === wanted;
    ui.btn_active.visible = progress !== wanted;
    ui.btn_active.disabled = !canActive;
    setInviting(ui.btn_active, canActive);
    COLLECTION_STEPS.forEach((id, tier) => {
      // With the first step activated and pieces enough for the second, the second mark alone
      // glows.
      const isDue = canActive && pieces >= id && progress < id;
      // The step serves as the effect's id, by which the other branch removes just that one.
      if (isDue) this.playEffect(ui.box_progeffect, STEP_EFFECT, BAR.marks[tier], 0, { id, ...effectSize });
      else this.removeEffect(STEP_EFFECT, id, ui.box_progeffect);
    });
  }

  private onActiveRspd(id: number) {
    // Redrawn first, so that the bar and button already show the new state when the closing effect
    // starts.
    this.showViewInfo();
    if (Global.model.equipment.getEquipmentCollectDataById(id)?.progress !== COLLECTED) return;
    this.playEffect(this._view.box_progeffect, COMPLETE_EFFECT, BAR.width / 2, 0, {
      loop: false,
      ...effectSize,
    });
  }
}
