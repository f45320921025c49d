import { Button } from '../../kit/display/Button';
import type { Label } from '../../kit/display/Label';
import { Node } from '../../kit/display/Node';
import { UITREE_TYPE_MAIN } from './UITreeVo';
import type { UITreeVo } from './UITreeVo';

/**
 * Base of tree rows. Its view holds a box "main" for groups and a box "sub" for entries, each with a button
 * ("mainBg", "subBg"), a label ("mainLabel", "subLabel") and, where it is wanted, a mark that only the selected row
 * shows ("mainSelect", "subSelect").
 */
export class UITreeItem<T = unknown> extends Node {
  private _vo: UITreeVo<T> | undefined;

  constructor(protected readonly ui: Node) {
    super();
    this.addChild(ui);
    this.mouseEnabled = true;
  }

  get vo(): UITreeVo<T> | undefined {
    return this._vo;
  }

  setData(vo: UITreeVo<T>) {
    this._vo = vo;
    const kind = vo.type === UITREE_TYPE_MAIN ? 'main' : 'sub';
    for (const name of ['main', 'sub']) {
      const box = this.ui.getChildByName(name);
      if (!box) continue;
      box.visible = name === kind;
      if (name !== kind) continue;
      const background = box.getChildByName(`${kind}Bg`);
      const label = box.getChildByName(`${kind}Label`) as Label | undefined;
      const mark = box.getChildByName(`${kind}Select`);
      if (label) label.text = vo.key;
      if (mark) mark.visible = vo.selected;
      if (background instanceof Button) background.selected = vo.selected;
      this.size(this.ui.width, background?.height ?? box.height);
    }
  }
}
