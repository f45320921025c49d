/*
 * Draws one row of the tree of recipes. A single view carries both looks, the heading of a group
 * and the line of a product, and setData() fills the half that fits the type of the node. Names
 * and selection come from the node itself, colours and red dots from the models.
 */
import { Global } from '../../../core/Global';
import { box, button, image, label, view } from '../../../kit/display/layout';
import { color, gap, text } from '../../../ui/theme';
import { UITreeItem } from '../../../ui/widgets/UITreeItem';
import { UITREE_TYPE_MAIN } from '../../../ui/widgets/UITreeVo';
import type { MixtureItemVo } from '../../bag/MixtureVo';
import { isInviting, type Leaf } from './SynthesisModel';

export const TREE_WIDTH = 240;
const group = { width: TREE_WIDTH, height: 50 } as const;
const leaf = { width: TREE_WIDTH, height: gap.thumb } as const;
const dot = { skin: 'GameMain/RedPoint.png', right: gap.item, centerY: 0 } as const;

const SyntheisPanelUI = view(
  'ui.main.SyntheisPanelUI',
  box(group, [
    box({ name: 'main', ...group }, [
      button({ name: 'mainBg', skin: 'Common/tab.png', ...group }),
      image({ name: 'img_listicon', skin: 'Common/BtnTree03.png', x: gap.edge, centerY: 0 }),
      label({ name: 'mainLabel', ...text.heading, ...group, align: 'center', valign: 'middle' }),
      image({ name: 'img_redpoint', ...dot }),
    ]),
    box({ name: 'sub', ...leaf, visible: false }, [
      image({ name: 'subBg', skin: 'Common/row.png', ...leaf }),
      image({ name: 'subSelect', skin: 'Common/rowLight.png', ...leaf }),
      label({ name: 'subLabel', ...text.body, ...leaf, align: 'center', valign: 'middle' }),
      image({ name: 'img_redpoints', ...dot }),
    ]),
  ]),
);

/** A row of the tree of recipes: a group, or a product. */
export class SynthMenuPanel extends UITreeItem<MixtureItemVo> {
  /**
   * The default value is built before super() runs, so the base class and _row share one view.
   */
  constructor(private readonly _row = new SyntheisPanelUI()) {
    super(_row);
  }

  override setData(vo: Leaf) {
    super.setData(vo);
    const { synthesis, props } = Global.model;
    const { _row: row } = this;
    // The view is built at a group's height of 50, which the height of this row replaces.
    row.height = this.height;
    if (vo.type === UITREE_TYPE_MAIN) {
      // A key such as "gear_Rings" gives the page "gear" and the label "Rings"; the dot is looked
      // up by the whole key.
      const [page, name] = vo.key.split('_');
      row.mainLabel.text = name;
      row.img_listicon.skin = vo.selected ? 'Common/BtnTree04.png' : 'Common/BtnTree03.png';
      row.img_redpoint.visible = synthesis.getHongDianByKey(page, vo.key);
    } else {
      // A node without a recipe, or a product that has no entry, falls back to the normal text
      // colour.
      row.subLabel.color = props.getPropVoByID(vo.value?.id ?? '')?.color ?? color.text;
      row.img_redpoints.visible = isInviting(vo.value);
    }
  }
}
