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

  override reopenEntrance() {
    const { materialCopy } = Global.model;
    if (materialCopy.isShowMaterialCopyForOutCopy) UIManager.jumpPage(UIEnum.COPY_HALL, HALL_PAGE);
    materialCopy.isShowMaterialCopyForOutCopy = true;
  }
}
