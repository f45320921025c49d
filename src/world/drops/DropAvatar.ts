import type { DropItemData } from '#proto/common';
import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { getDis } from '../../core/helpers/tiles';
import { SetType } from '../../core/SetType';
import { Trace } from '../../core/Trace';
import { Image } from '../../kit/display/Image';
import { Label } from '../../kit/display/Label';
import { pool } from '../../kit/events/Pool';
import { Ease } from '../../kit/time/Ease';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import type { GameEntity } from '../entity/GameEntity';
import { MapConst } from '../map/MapConst';
import { MapModel } from '../map/MapModel';
import { SceneObjBase } from './SceneObjBase';

const POOL = 'DropAvatar';

/** Map pixels. */
const SIZE = 30;
const FLYING_SIZE = 50;
const FALL_HEIGHT = 150;
const NAME_HEIGHT = 26;
const CHEST_HEIGHT = 80;
/** Milliseconds: until it shows, of its fall, and of its flight to the player. */
const DELAY = 500;
const FALL_TIME = 500;
const FLIGHT_TIME = 500;
/** Milliseconds without an answer after which a request to pick it up counts as refused. */
export const ANSWER_TIME = 2000;

/** A drop as it lies on the ground. Its name is the drop's id. */
export class DropAvatar extends SceneObjBase<DropItemData> {
  static create(): DropAvatar {
    return pool.take<DropAvatar>(POOL) ?? new DropAvatar();
  }

  /** It has come down. */
  isDropOver = false;
  /** The server was asked for it, and may still answer. */
  isAskedFor = false;

  private readonly _img = this.addChild(centredImage(SIZE));
  private _label: Label | undefined;
  private _isNamed = false;

  constructor() {
    super();
    // A tap on loot is a tap on the ground: one walks onto it.
    this.mouseEnabled = false;
  }

  protected get tile() {
    return this.data?.endPoint;
  }

  private get template() {
    return this.data && Global.model.props.getPropVoByID(this.data.itemId);
  }

  /** `onShown` runs when it begins to fall. */
  init(data: DropItemData, onShown?: (id: string) => void) {
    this.data = data;
    const { posX: x, posY: y, template } = this;
    const map = MapModel.instance;
    if (map.isInside(x, y) && map.getTileArea(x, y) < 0)
      Trace.log(`掉落物在阻挡区域:x${x}y${y} mapID:${map.mapID}`);
    this.name = data.id;
    this.updatePos();
    this._img.skin = template ? Global.iconPath + template.dropicon : '';
    data.dropCd = Math.max(data.dropCd, Global.serverTime);
    this.visible = false;
    timer.once(DELAY, this, this.fall, [onShown]);
    const isPlain = Global.isCommPb || Global.model.settings.isOn(SetType.keys.BLOCK_SKILL_EFFECT);
    if (template?.dropEffect && !isPlain) this.addCommonEffect(Global.effectPath + template.dropEffect);
  }

  private fall(onShown?: (id: string) => void) {
    this.visible = true;
    onShown?.(this.name);
    // Only the picture falls: the drop is where it will lie.
    this._img.y = -FALL_HEIGHT;
    Tween.to(this._img, { y: 0 }, FALL_TIME, {
      ease: Ease.bounceOut,
      onComplete: () => (this.isDropOver = true),
    });
  }

  /** Within half a tile of it, or anywhere on its own: no walk leads nearer than that. */
  isInReachOf({ positionComponent: { x, y, tile_x, tile_y } }: GameEntity): boolean {
    const isOnIt = tile_x === this.posX && tile_y === this.posY;
    return isOnIt || getDis(x, y, this.x, this.y) <= MapConst.TILE_SIZE / 2;
  }

  /** Puts its name over it. */
  showName() {
    const { template } = this;
    if (!template || this._isNamed) return;
    this._isNamed = true;
    const label = (this._label ??= newLabel());
    Object.assign(label, { name: this.name, color: template.color, text: template.name, visible: true });
    Global.model.world.scene2d.nameSceneContainer.addChild(label).pos(this.x, this.y - NAME_HEIGHT);
  }

  hideName() {
    this._label?.removeSelf();
    this._isNamed = false;
  }

  // Being picked up

  /** The server was asked for it. It answers only by taking the drop away. */
  awaitAnswer() {
    this.isAskedFor = true;
    timer.once(ANSWER_TIME, this, this.lieAgain);
  }

  private lieAgain() {
    this.isAskedFor = false;
    this.setShown(true);
  }

  private setShown(isShown: boolean) {
    this.visible = isShown;
    if (this._label) this._label.visible = isShown;
  }

  /** Flies to the player. The flight outlives the drop. */
  appearHandler() {
    if (this.data) this.data.dropCd = Global.serverTime + FLIGHT_TIME;
    const player = Global.model.entityMgr.getMainChar()?.positionComponent;
    if (Global.isCommPb || !player || !this.parent) return;
    this.setShown(false);
    const copy = this.parent.addChild(centredImage(FLYING_SIZE)).pos(this.x, this.y);
    copy.skin = this._img.skin;
    Tween.to(copy, { x: player.x, y: player.y - CHEST_HEIGHT }, FLIGHT_TIME, {
      onComplete: () => copy.destroy(),
    });
  }

  /** Takes it off the map and puts it back into the pool. */
  recovery() {
    if (!this.data) return;
    timer.clearAll(this);
    Tween.stopAll(this._img);
    this.hideName();
    this.removeSelf();
    this.isDropOver = this.isAskedFor = false;
    this.name = this._img.skin = '';
    this.reset();
    pool.put(POOL, this);
  }
}

function centredImage(size: number): Image {
  return Object.assign(new Image(), {
    width: size,
    height: size,
    anchorX: 0.5,
    anchorY: 0.5,
    mouseEnabled: false,
  });
}

function newLabel(): Label {
  return Object.assign(new Label(), {
    fontSize: ColorUtils.FontSize18,
    anchorX: 0.5,
    stroke: 2,
    strokeColor: ColorUtils.Color_2d2d2d,
  });
}
