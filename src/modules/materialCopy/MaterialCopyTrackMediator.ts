import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import { MaterialCopyTrackUI } from './MaterialCopyTrackUI';

const record = () => Global.model.materialCopy.getCopyUIDataByID(Global.model.scene.currentMapID);

/** It leaves when the time is up. */
export class MaterialCopyTrackMediator extends CopyTracker<InstanceType<typeof MaterialCopyTrackUI>> {
  private _isOver = false;
  /** The server time at which the level's time is up, unless the dungeon tells another. */
  private _end = 0;

  override get mdrName() {
    return 'MaterialCopyTrackMediator';
  }

  protected override makeView() {
    const ui = new MaterialCopyTrackUI();
    ui.btn_back.visible = false;
    return ui;
  }

  protected override registerN() {
    super.registerN();
    // Its own progress may come without message 180.
    this.subscribe(EventEnum.COPY_INFO_NOTICE, this.refresh);
    this.subscribe(EventEnum.TRIAL_COPY_RESULT, this.endHandler);
    this._isOver = false;
  }

  protected override opened() {
    const { mapData, materialData, reward = [] } = record();
    this._end = Global.serverTime + (materialData?.timeLimit ?? 0);
    Global.model.materialCopyProxy.sendMaterialCopyInfo();
    this._view.lb_title.text = mapData?.name ?? '';
    this._view.list.showItems(reward);
    super.opened();
  }

  protected override refresh() {
    const ui = this._view;
    const { copy, materialCopy, scene } = Global.model;
    if (materialCopy.materialInfo) {
      const { wave, allWave, bossRefreshId } = materialCopy.materialInfo;
      ui.lb_wave.text = `${wave}/${allWave}波`;
      ui.lb_boss.text = copy.getSpawnName(bossRefreshId) ?? ui.lb_boss.text;
    }
    if (copy.monsterCount && copy.killNum >= copy.monsterCount) this.endHandler();
    const { curCopy } = scene;
    // After a lost line it ends later: the dungeon has stood still meanwhile.
    if (!this._isOver) ui.lb_time.until(copy.endTime || this._end, () => curCopy?.leave());
  }

  private endHandler() {
    this._isOver = true;
    this._view.lb_time.freeze();
  }
}
