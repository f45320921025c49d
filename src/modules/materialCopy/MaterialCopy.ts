/*
 * Runs a material dungeon's entry and exit on top of CopyBase, and can lead back to its page of
 * the hall.
 */
import { Global } from '../../core/Global';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const HALL_PAGE = 2;

export class MaterialCopy extends CopyBase {
  override onEnter() {
    super.onEnter();
    Global.model.copy.begin();
  }

  /**
   * Reading the flag also raises it again, so a false holds for one call.
   */
  override leadsBack() {
    const { materialCopy } = Global.model;
    const isWanted = materialCopy.isShowMaterialCopyForOutCopy;
    materialCopy.isShowMaterialCopyForOutCopy = true;
    return isWanted;
  }

  override reopenEntrance() {
    UIManager.jumpPage(UIEnum.COPY_HALL, HALL_PAGE);
  }
}
