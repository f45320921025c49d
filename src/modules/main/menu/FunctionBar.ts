import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { build, button, label } from '../../../kit/display/layout';
import type { Node } from '../../../kit/display/Node';
import type { DungeonButton } from '../../../ui/main/dungeonButtons';
import { menuCell } from '../../../ui/main/mainPlaces';
import { color, text } from '../../../ui/theme';

const copyType = () => Global.model.scene.currentMap?.copyType;

const quitButton: DungeonButton = {
  name: 'quit',
  icon: 'quit',
  when: () => copyType() !== GameEnum.MAP_COPY_TYPE_NORMAL,
  run: quit,
};

/** What takes the place of the folded menu in a dungeon: leaving, and what features bring as `dungeonButtons`. */
export class FunctionBar {
  private readonly _buttons = [quitButton, ...(contributions.dungeonButtons ?? [])].map((one) => {
    const { name, run } = one;
    const node = build(button({ name, ...menuCell }));
    node.on('click', this, run);
    const caption = one.caption && node.addChild(makeCaption());
    return { ...one, node, showCaption: () => caption && (caption.text = one.caption!()) };
  });

  private _isShown = false;

  constructor(private readonly _box: Node) {
    MessageManager.on(EventEnum.UPDATE_EXPAddRate, this, this.showCaptions);
    MessageManager.on(EventEnum.PRIVILEGE_INFO, this, this.showCaptions);
    MessageManager.on(EventEnum.COPY_INFO_NOTICE, this, this.followDungeon);
  }

  set isShown(value: boolean) {
    this._isShown = this._box.visible = value;
    const isOnMap = copyType() !== undefined;
    for (const { hint, when } of this._buttons) hint?.(value && isOnMap && when());
  }

  /** What a button is for may come with the dungeon's first news, and go in its course. */
  private followDungeon() {
    if (!this._buttons.some(({ node, when }) => when() !== !!node.parent)) return;
    this.onUpdateFuncContainer();
    this.isShown = this._isShown;
  }

  onUpdateFuncContainer() {
    this._box.removeChildren();
    if (copyType() === undefined) return;
    for (const { icon, node, when } of this._buttons) {
      if (!when()) continue;
      this._box.addChild(node);
      node.skin = `assets/ui/funcBtn/${icon}.png`;
      node.x = -this._box.children.length * menuCell.width;
    }
    this.showCaptions();
  }

  private showCaptions() {
    for (const { showCaption } of this._buttons) showCaption();
  }
}

const makeCaption = () =>
  build(label({ ...text.overlay, color: color.enough, align: 'center', width: menuCell.width, y: 78 }));

/** He is asked first: who leaves a shared boss gives up what he has struck at it. */
function quit() {
  Global.model.scene.curCopy?.onCloseHandler();
}
