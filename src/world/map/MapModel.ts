import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { DynamicBlockAreas } from '../nav/DynamicBlockAreas';
import { GameFindPath } from '../nav/GameFindPath';
import { CellType } from './MapConfigFile';
import { MapConst } from './MapConst';
import type { MapEditorConfig } from './MapEditorConfig';
import type { LoadedMap } from './MapLoader';
import type { TriggerFile } from './TriggerFile';

/** The map that is shown: its grid, and the ways over it. Before the first one everything is blocked. */
export class MapModel extends Single {
  static get instance(): MapModel {
    return single(MapModel);
  }

  /** Its static objects and area commands; null for a map without. */
  mapStaticObject: TriggerFile | null = null;
  readonly navFindPath = new GameFindPath(MapConst.TILE_SIZE);
  /** Areas that are blocked for a while: ways lead around them, the grid knows nothing of them. */
  readonly dynamicBlockArea = new DynamicBlockAreas(this);

  private _editorCfg: MapEditorConfig | undefined;
  private _mapID = '';
  private _resName = '';

  /** Takes over the files of the map that `mapID` names. */
  build({ config, trigger }: LoadedMap) {
    this._editorCfg = config;
    this.mapStaticObject = trigger;
    this.navFindPath.init(config);
  }

  /** Its walk grid; every map brings a new one. */
  get editorCfg(): MapEditorConfig | undefined {
    return this._editorCfg;
  }

  get mesh() {
    return this.navFindPath.mesh;
  }

  get coordinates() {
    return this._editorCfg?.coordinates ?? [];
  }

  get mapID(): string {
    return this._mapID;
  }

  set mapID(id: string) {
    const { scene } = Global.model;
    const record = scene.mapCfgClient[id];
    if (!record) Trace.error(`地图表没有配置地图：${id}`);
    this._mapID = id;
    this._resName = record?.res ?? '';
    scene.currentMapID = id;
  }

  /** Names the map's files. */
  getMapResName(): string {
    return this._resName;
  }

  getMapRes() {
    return this.getMapPublicById(this._mapID);
  }

  getMapPublicById(id: string) {
    return Global.model.tabBase.tbMapPublicData[id];
  }

  // Questions to the grid, by column and row.

  /** The connected region that a tile belongs to; negative for none. Asking outside the grid is an error. */
  getTileArea(col: number, row: number): number {
    return this._editorCfg!.getTileArea(col, row);
  }

  isInside(col: number, row: number): boolean {
    const { columns = 0, rows = 0 } = this._editorCfg ?? {};
    return col >= 0 && row >= 0 && col < columns && row < rows;
  }

  isSolid(col: number, row: number): boolean {
    return this._editorCfg?.isSolid(col, row) ?? true;
  }

  /** Whoever stands there is drawn half-transparent. */
  isTransparent(col: number, row: number): boolean {
    return this._editorCfg?.isTransparent(col, row) ?? false;
  }

  getCellType(col: number, row: number): number {
    return this._editorCfg?.getCellType(col, row) ?? CellType.NORMAL_STOP;
  }

  isTerrainType(col: number, row: number, type: number): boolean {
    return this.getCellType(col, row) === type;
  }

  isSandy(col: number, row: number): boolean {
    return this.isTerrainType(col, row, CellType.SANDY_CANGO);
  }

  /** The trigger area of a tile that the client acts on; 0 for none. */
  getClientArea(col: number, row: number): number {
    return this._editorCfg?.getClientArea(col, row) ?? 0;
  }

  /** The area of a tile that the server is told of, such as `MapAreaId.SAFE_AREAID`; 0 for none. */
  getServerArea(col: number, row: number): number {
    return this._editorCfg?.getServerArea(col, row) ?? 0;
  }

  /** The tile itself when one can walk there, else a new point for the nearest such tile; null for none. */
  getGroundWalkableTile(tile: Place): Place | null {
    return this._editorCfg?.getGroundWalkableTile(tile) ?? null;
  }

  isStraightWay(from: Place, to: Place): boolean {
    return this._editorCfg?.isStraightWay(from, to) ?? false;
  }

  /** Whether something blocked lies under the straight line between the middles of two tiles. */
  hasBarrier(sx: number, sy: number, ex: number, ey: number): boolean {
    return this._editorCfg?.hasBarrier(sx, sy, ex, ey) ?? true;
  }
}
