import { EventEnum } from './EventEnum';
import { readVersionTable } from './load/VersionTable';
import { MessageManager } from './MessageManager';
import { modelFacade } from './ModelFacade';
import { pageFunction, pageValue, urlArgument } from './page';
import { PlatformUtils } from './PlatformUtils';
import { serverClock } from './ServerClock';
import type { TableRecord } from './tables/record';
import { TableStore } from './tables/TableStore';
import { SECOND } from './timeUnits';
import { Trace } from './Trace';

/** Milliseconds. A slow line alone moves the clock by less. */
const LEAST_LEAP = 5 * SECOND;

/** State that belongs to no single feature: the server's clock, flags, folders, file versions and tables. */
export class Global {
  /** The feature models. */
  static readonly model = modelFacade;

  // The server's clock, in ms since 1970.

  /** The estimate as it was at the last step of the game's systems. */
  static currentTime = 0;

  static get serverTime(): number {
    return serverClock.now;
  }

  /** Follows a time that the server sent; the clock never goes back. */
  static set serverTime(time: number) {
    Trace.log('设置的服务器时间：', time);
    const leap = time - serverClock.now;
    if (!serverClock.set(time)) return;
    Trace.log('系统差值:', serverClock.offset);
    if (leap > LEAST_LEAP) MessageManager.event(EventEnum.SERVER_TIME_LEAPT);
  }

  /** Since the first server time arrived. */
  static get duration(): number {
    return serverClock.duration;
  }

  // The build and the connection.

  /** A local or development build: only there do ordinary traces print and sent messages get recorded. */
  static get isLocal(): boolean {
    return Trace.isLocal;
  }

  static set isLocal(value: boolean) {
    Trace.isLocal = value;
  }

  static isDevelop = false;
  static isDebug = false;
  static isSocketConnect = false;
  static isReconnect = false;
  /** 1 once the account has logged in elsewhere: no reconnecting then. */
  static abnormalStatus = 0;

  // What the player sees.

  static hideUI = false;
  static showParticle = true;
  static isDialogShow = false;
  static moduleIsShow = false;
  private static _isRest = false;

  /** The player has been idle for a while. */
  static get isRest(): boolean {
    return this._isRest;
  }

  static set isRest(value: boolean) {
    if (value === this._isRest) return;
    this._isRest = value;
    MessageManager.event(EventEnum.UPDATE_STAGE_DISPLAY);
  }

  /** A dialog or a full window covers the scene. */
  static get isCommPb(): boolean {
    return (this.isDialogShow || this.moduleIsShow) && !this._isRest;
  }

  /** Dialogs that a click beside them must not close, by their `$_GID`. */
  static readonly shieldDialogOnSideObj: Record<string, boolean> = {};
  /** By dialog name: runs once instead of closing the dialog when the player clicks beside it. */
  static readonly dialogHideHandler: Record<string, (() => void) | undefined> = {};

  // The account.

  static userid = '';
  static password = '';
  static ckinfo = '';

  // The map: pixels of a ground tile, of a walking cell and of a view block.

  static readonly TILE_WIDTH = 512;
  static readonly TILE_HEIGHT = 512;
  static readonly GRID_WIDTH = 25;
  static readonly GRID_HEIGHT = 25;
  static readonly EYE_BLOCK_WID = 800;
  static readonly EYE_BLOCK_HEI = 500;

  /** The NPC to walk to, and whether to start fighting, once a teleport has arrived. */
  static transferNpc: unknown = null;
  static transferAutoFight = false;

  // File versions.

  /** Of every file without an entry of its own. */
  static version = '10000';
  /** By "/" and the path in lower case. */
  static readonly versions: Record<string, number | undefined> = {};
  /** The 3D engine's versioned addresses, by path below "assets/". */
  static engineVersions: Record<string, string> = {};

  /** Reads "vs.tbl". Throws when it is damaged and then changes nothing. */
  static initVersion(data: ArrayBuffer | Uint8Array) {
    const { versions, defaultVersion } = readVersionTable(data);
    Object.assign(this.versions, versions);
    this.version = String(defaultVersion);
    this.engineVersions = {};
    for (const [key, version] of Object.entries(versions)) {
      if (!key.startsWith('/assets/')) continue;
      const path = key.slice('/assets/'.length);
      this.engineVersions[path] = `${path}?v=${version}`;
    }
  }

  // The data tables. Each can be taken once; a missing or taken one gives nothing.

  static readonly allTable = new TableStore();

  static initTable(data: ArrayBuffer | Uint8Array) {
    this.allTable.load(data);
  }

  static tableToArray<T extends TableRecord>(name: string, type: new () => T): T[] | undefined {
    return this.allTable.toArray(name, type);
  }

  /** By one field, or by several whose names are joined by "_", as their values are in the keys. */
  static tableToObject<T extends TableRecord>(
    name: string,
    type: new () => T,
    key?: string,
    split?: string,
  ): Record<string, T> | undefined {
    return this.allTable.toObject(name, type, key, split);
  }

  // The hosting page.

  /** Tells the hosting page, when it wants to know, which step the player has reached. Who takes a step names it. */
  static dot_post(type: `TYPE_${string}`, areaID: number | string = 0) {
    const { login, scene } = this.model;
    pageFunction('api_post')?.(
      pageValue('purl'),
      login.platCode,
      login.serverId || urlArgument('server_id'),
      this.userid || urlArgument('qid'),
      type,
      login.isNewRole ? 0 : 1,
      type === 'TYPE_LOG_REPORT' ? scene.currentMapID : '',
      areaID,
    );
  }

  /** A report hook of one publishing platform, which asks for nothing. */
  static solvik_post(_name: string, _data?: unknown) {}

  /** Starts afresh, at the login form; a developer's page stays as it is. */
  static reloadGame() {
    if (this.isDevelop) return;
    MessageManager.event(EventEnum.HIDE_ALL_WINDOWS);
    this.reloadPage();
  }

  /** As the browser does: who was in the world comes back there. */
  static reloadPage() {
    if (!this.isDevelop) location.reload();
  }

  // Folders, relative to the page's resource base.

  static readonly assetsPath = 'assets/';
  static readonly dataPath = 'assets/data/';
  static readonly musicPath = 'assets/music/';
  static readonly musicPath_app = 'assets/music_wav/';
  static readonly effectPath = 'assets/effect/';
  static readonly uiEffectPath = 'assets/effect_ui/';
  static readonly uiModulesPath = 'assets/ui/module/';
  static readonly uiCommonModulesPath = 'assets/ui/commonModule/';
  static readonly uiModulesCommonPath = 'assets/ui/module/common/';
  static readonly monsterHeadPath = 'assets/ui/monster/head/';
  static readonly iconBossHeadPath = 'assets/icon/bossHead/';
  static readonly iconPath = 'assets/icon/icon/';
  static readonly RoleIconPath = 'assets/icon/head/';
  static readonly skillIconPath = 'assets/icon/skill/';
  static readonly buffIconPath = 'assets/icon/buff/';
  static readonly fengHaoPath = 'assets/ui/fenghao/';
  static readonly titlePath = 'assets/title/';
  static readonly weaponcutPath = 'assets/WeaponCut/';
  static readonly petUIPath = 'assets/ui/module/pet/';
  static readonly horseUIPath = 'assets/ui/module/horse/';
  static readonly shenqiPath = 'assets/shenqi/';
  static readonly chatFacePath = 'assets/face/';
  static readonly sysIconPath = 'assets/ui/sysIcon/';
  static readonly sysIconMobilePath = 'assets/ui/sysIconMobile/';

  static get sysIcon(): string {
    return PlatformUtils.onPC ? this.sysIconPath : this.sysIconMobilePath;
  }
}
