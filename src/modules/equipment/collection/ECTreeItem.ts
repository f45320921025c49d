/*
 * Draws one entry of the stage tree, either a group or a stage. Both looks lie in one view, and
 * `setData` fills the one that fits, depending on whether the entry carries a stage. Red dots and
 * the tick are asked from the model at that moment, so they change when the tree gets its data
 * anew.
 */
import { Global } from '../../../core/Global';
import { box, button, image, label, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';
import { UITreeItem } from '../../../ui/widgets/UITreeItem';
import type { UITreeVo } from '../../../ui/widgets/UITreeVo';
import type { EquipmentCollectionVo } from '../tables';

/**
 * Equal to the width of the panel that holds the tree.
 */
const WIDTH = 178;
const main = { width: WIDTH, height: 52 } as const;
const sub = { width: WIDTH, height: 40 } as const;
/**
 * Hidden until `setData` decides; both looks use it, under different names.
 */
const dot = { skin: 'GameMain/RedPoint.png', right: 2, y: 2, visible: false } as const;

const ECollectionTreeItemUI = view(
  'ui.modules.Equipment.ECollectionTreeItemUI',
  box(main, [
    box({ name: 'main', ...main }, [
      button({ name: 'mainBg', skin: 'EquipmentCollection/btn01.png', ...main }),
      image({ name: 'img_redpoint', ...dot }),
    ]),
    box({ name: 'sub', ...sub, visible: false }, [
      button({ name: 'subBg', skin: 'EquipmentCollection/stage.png', ...sub }),
      label({
        name: 'subLabel',
        ...text.body,
        ...sub,
        align: 'center',
        valign: 'middle',
        mouseEnabled: false,
      }),
      image({ name: 'img_redpoints', ...dot }),
    ]),
    image({ name: 'sp_jiqi', skin: 'EquipmentCollection/completeIcon.png', x: 16, y: 8, visible: false }),
  ]),
);

/** A group of stages, whose picture says its name, or one stage. */
export class ECTreeItem extends UITreeItem<EquipmentCollectionVo> {
  /**
   * `declare` narrows the inherited field's type without creating a new field, which could
   * overwrite what `super` has set.
   */
  declare protected readonly ui: InstanceType<typeof ECollectionTreeItemUI>;

  constructor() {
    super(new ECollectionTreeItemUI());
  }

  override setData(vo: UITreeVo<EquipmentCollectionVo>) {
    super.setData(vo);
    const { equipment: model, user } = Global.model;
    const { ui } = this;
    const stage = vo.value;
    ui.height = this.height;
    // A group carries no stage, so it never gets the tick.
    ui.sp_jiqi.visible = !!stage && model.isComplete(stage);
    if (stage) {
      ui.subLabel.text = stage.jieName;
      ui.img_redpoints.visible = model.canActive(stage);
    } else {
      // A group's key is its number as text, while the pictures count from 1: key "0" takes
      // `btn01.png`.
      const group = Number(vo.key);
      ui.mainBg.skin = `EquipmentCollection/btn0${group + 1}.png`;
      ui.img_redpoint.visible = model.isGroupRed(group, user.lv);
    }
  }
}
