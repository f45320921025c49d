import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { type Place, tile2world, world2tile } from '../../core/helpers/tiles';
import { Image } from '../../kit/display/Image';
import type { PointerInput } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { GamePath } from '../../world/map/GamePath';
import { MapModel } from '../../world/map/MapModel';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { type LittleMapBtnVo, LittleMapModel } from './LittleMapModel';
import { LittleMapNode } from './LittleMapNode';
import { LittleMapUI } from './LittleMapUI';
import { mapMarkers, type Marker, teamMarkers } from './markers';
import { pathDots } from './pathDots';
import { placeNames } from './placeNames';

/** Milliseconds. */
const SCROLL_TIME = 100;
const TEAM_REFRESH = 5000;
/** Pixels of the picture. */
const DOT_SIZE = 8;
const DOT_REACH = 8.3;
/** A picture is enlarged to the panel's width, so that names have room; beyond this it would blur. */
const MOST_ZOOM = 1.5;

/** On the buttons below the map, by what they do; the others are called as what they lead to. */
const ways: Record<string, string | undefined> = { UseHuiChengFu: '回 城', UseRandomFu: '随机传送' };

function captionOf({ trace_type: kind, trace_par: id }: LittleMapBtnVo): string {
  const { props, user } = Global.model;
  return ways[kind] ?? (kind === 'link' ? user.linkVos[Number(id)] : props.itemVos[id])?.name ?? '';
}

/** The map as a picture, with all that is on it, and the player's way. A tap walks there. */
export class LittleMapMediator extends UIBase<InstanceType<typeof LittleMapUI>> {
  /** Pixels of the picture per map pixel; 0 until the picture of the current map shows. */
  private _scale = 0;
  /** Where the player was last shown. */
  private readonly _tile: Place = { x: -1, y: -1 };
  private _teammates: LittleMapNode[] = [];
  /** The player is on a walk that he has begun by a tap on this map. */
  private _leads = false;

  override get mdrName() {
    return 'LittleMapMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LittleMapUI());
    ui.img_map.on('loaded', this, this.mapLoadHandler);
    ui.img_map.on('click', this, this.clickMap);
    ui.list_1.selectEnable = false;
    ui.list_1.renderHandler = (cell, index) =>
      (cell.btn_name.label = captionOf(LittleMapModel.instance.littleMapBtn[index]));
    ui.list_1.clickHandler = (_cell, index) => this.choose(index);
  }

  protected override registerN() {
    this.subscribe(EventEnum.MY_POS_CHANGE, this.onMove);
    this.subscribe(EventEnum.UPDATE_MOVE_PATH, this.initMovePath);
    this.subscribe(EventEnum.CLEAR_MOVE_PATH, this.clearMovePath);
    this.subscribe(EventEnum.MAIN_CHAR_ARRIVE, this.closeBehindWay);
    this.subscribe(EventEnum.SWITCH_MAP, this.mapChange);
    this.subscribe(EventEnum.MAP_COMPLETED, this.initView);
    this.subscribe(EventEnum.UPDATE_TEAM_MEMBER, this.addTeammate);
    this.subscribe(EventEnum.TEAM_RESET, this.addTeammate);
  }

  protected override opened() {
    this._view.list_1.array = LittleMapModel.instance.littleMapBtn;
    if (Global.model.user.data.teamId) this.askForTeam();
    this.initView();
  }

  override hide() {
    if (this._view) this.clear();
    super.hide();
  }

  private get player() {
    return Global.model.entityMgr.getMainChar();
  }

  // ---------------------------------------------------------------- the map

  private initView() {
    this.mapChange();
    const resource = MapModel.instance.getMapResName();
    if (resource) this._view.img_map.skin = GamePath.getSmallMapPath(resource);
  }

  /** Nothing of the map before may show, or be tapped, under the new name. */
  private mapChange() {
    const { mapCfgClient, currentMapID } = Global.model.scene;
    this.clear();
    this._view.lb_title.text = mapCfgClient[currentMapID]?.name ?? '';
    this._view.lb_mapdes.text = '';
    this.upPos();
  }

  private clear() {
    const { img_map, box_nodes, box_marks } = this._view;
    timer.clearAll(this);
    this._leads = false;
    this._scale = 0;
    this._teammates = [];
    img_map.skin = '';
    box_marks.visible = false;
    box_nodes.destroyChildren();
    this.clearMovePath();
  }

  private mapLoadHandler() {
    const { panel_map: panel, box_content, box_marks, img_map: picture, img_now } = this._view;
    const { editorCfg } = MapModel.instance;
    if (!editorCfg || !picture.picture) return;
    const zoom = Math.min(Math.max(panel.width / picture.picture.width, 1), MOST_ZOOM);
    picture.size(picture.picture.width * zoom, picture.picture.height * zoom);
    this._scale = picture.width / editorCfg.width;
    box_content.size(Math.max(picture.width, panel.width), Math.max(picture.height, panel.height));
    picture.pos((box_content.width - picture.width) / 2, (box_content.height - picture.height) / 2);
    box_marks.pos(picture.x, picture.y).visible = true;
    this.addMarkers(mapMarkers());
    this.addTeammate();
    this.updateMyPosInfo();
    this.initMovePath();
    panel.measure();
    panel.hScrollBar.tweenTo(img_now.x - panel.width / 2, SCROLL_TIME);
    panel.vScrollBar.tweenTo(img_now.y - panel.height / 2, SCROLL_TIME);
  }

  private addMarkers(markers: readonly Marker[]): LittleMapNode[] {
    const { box_nodes } = this._view;
    const nodes = markers.map((one) => box_nodes.addChild(new LittleMapNode().initData(one, this._scale)));
    // What lies on top chooses first.
    const all = box_nodes.children.filter((node) => node instanceof LittleMapNode).reverse();
    const names = all.map(({ named }) => named);
    placeNames(names, this._view.img_map.height).forEach((corner, i) => all[i].placeName(corner));
    return nodes;
  }

  /** While one of them is on this map, the server is asked again and again where they are. */
  private addTeammate() {
    if (!this._scale) return;
    for (const node of this._teammates) node.destroy();
    this._teammates = this.addMarkers(teamMarkers());
    if (this._teammates.length) timer.once(TEAM_REFRESH, this, this.askForTeam);
  }

  private askForTeam() {
    Global.model.teamProxy.getTeamMember();
  }

  // ---------------------------------------------------------------- the player

  private onMove() {
    const position = this.player?.positionComponent;
    if (!this._scale || !position) return;
    if (position.tile_x === this._tile.x && position.tile_y === this._tile.y) return;
    this.updateMyPosInfo();
    this.passDots();
  }

  private updateMyPosInfo() {
    const position = this.player?.positionComponent;
    if (!position) return;
    const { img_now, lb_mapdes } = this._view;
    this._tile.x = position.tile_x;
    this._tile.y = position.tile_y;
    lb_mapdes.text = tileText(this._tile);
    this.upPos();
    img_now.pos(position.x * this._scale, position.y * this._scale);
    // The arrow points to the right; a character at 0 degrees looks up.
    img_now.rotation = position.angle - 90;
  }

  /** Name and place stand in the middle together. */
  private upPos() {
    const { txtBg, lb_title, lb_mapdes } = this._view;
    lb_title.x = Math.round((txtBg.width - lb_title.width - gap.item - lb_mapdes.width) / 2);
    lb_mapdes.x = lb_title.x + lb_title.width + gap.item;
  }

  // ---------------------------------------------------------------- his way

  private initMovePath() {
    this.clearMovePath();
    const { player, _scale: scale } = this;
    const move = player?.getComponent(ComponentConst.MOVE);
    const path = move?.movePathArr ?? [];
    if (!scale || !player || !path.length) return;
    // Over jumps he goes further than this leg.
    const { mapID } = MapModel.instance;
    const [, x, y] = move!.autoMapPath.findLast(([mapId]) => mapId === mapID) ?? [];
    const last = x === undefined || y === undefined ? path.at(-1)! : { x, y };
    const { box_target, lb_myPos, box_moveNodes } = this._view;
    const goal = tile2world(last.x, last.y);
    box_target.pos(Math.round(goal.x * scale), Math.round(goal.y * scale)).visible = true;
    lb_myPos.text = tileText(last);
    this.updateMyPosInfo();
    for (const { x, y } of pathDots(player.positionComponent, path)) {
      const dot = Object.assign(new Image(), { skin: 'LittleMap/MapIcon06.png', anchorX: 0.5, anchorY: 0.5 });
      box_moveNodes.addChild(dot.size(DOT_SIZE, DOT_SIZE).pos(x * scale, y * scale));
    }
  }

  /** The dot that he has reached goes, and all before it: a slow frame may pass several. */
  private passDots() {
    const { box_moveNodes, img_now } = this._view;
    const dots = box_moveNodes.children;
    const reached = dots.findIndex(({ x, y }) => Math.hypot(x - img_now.x, y - img_now.y) < DOT_REACH);
    for (let i = reached; i >= 0; i--) dots[i].destroy();
  }

  private clearMovePath() {
    this._view.box_target.visible = false;
    this._view.box_moveNodes.destroyChildren();
  }

  /** Where a tap on it has led him, he is done with it. */
  private closeBehindWay() {
    const isThere = this.player?.getComponent(ComponentConst.MOVE)?.isArrive;
    if (this._leads && isThere) UIManager.hide(UIEnum.LITTLE_MAP);
  }

  // ---------------------------------------------------------------- what he does

  private clickMap({ stageX, stageY }: PointerInput) {
    if (!this._scale) return;
    const { x, y } = this._view.img_map.globalToLocal(stageX, stageY);
    const { autoPlay, systems, task } = Global.model;
    // In the air he can't turn, so his way goes on.
    if (!this.player?.isJumping) {
      autoPlay.stopAll();
      autoPlay.halt(true);
    }
    const tile = task.placeAt(world2tile(x / this._scale, y / this._scale, true));
    const { findPathSystem: paths } = systems;
    this._leads = true;
    paths.setOutWhenFree(() => void paths.currMapFindPathFixPos(null, tile));
  }

  private choose(index: number) {
    const { trace_type: kind, trace_par } = LittleMapModel.instance.littleMapBtn[index];
    if (kind === 'link' && !Global.model.assist.toLink(Number(trace_par))) return;
    if (kind === 'UseHuiChengFu') SceneProxy.instance.sendUseHuiChengFu();
    else if (kind === 'UseRandomFu') SceneProxy.instance.sendUseRandomFu();
    UIManager.hide(UIEnum.LITTLE_MAP);
  }
}

function tileText({ x, y }: Place): string {
  return `(${x},${y})`;
}
