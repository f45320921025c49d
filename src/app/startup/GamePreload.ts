import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { pageValue } from '../../core/page';
import { Trace } from '../../core/Trace';
import { type LoadItem, loader } from '../../kit/load/Loader';
import { LoginLan } from '../../net/login/LoginLan';
import { LoginModel } from '../../net/login/LoginModel';
import { offerRetryOrRestart } from '../../net/login/tellPlayer';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';

const atlases = ['NewGameMain', 'GameMain', 'Common', 'ActivityTrack', 'ButtonTitle'];
/** Comes when the player stands in the world: nobody fights before. */
const fightAtlas = 'CombatText';

/** Pictures that only the screens before the game show. */
const beforeGame = /^(bigImage|res\/atlas)\/(LoginGame|CreateRole|prevLoad)\b/;

const allData = `${Global.dataPath}all.data`;

/**
 * Loads what the game needs before it can begin, and begins it once: when everything is there and the login
 * check has passed, whichever comes last.
 */
export class GamePreload {
  private _started = false;
  private _startGame: (() => void) | undefined;

  /** `_loadCode` fetches what makes the game. */
  constructor(private readonly _loadCode: () => Promise<() => void>) {
    MessageManager.on(EventEnum.START_LOAD_RES, this, this.startLoad);
    MessageManager.on(EventEnum.LOGIN_CHECK_SUCCESS, this, this.loginChecked);
    MessageManager.once(EventEnum.ENTER_GAME, this, () => {
      for (const address of loader.loaded.keys()) if (beforeGame.test(address)) loader.clear(address);
      void loader.load(`${UiModel.UI_PATH}${fightAtlas}.atlas`);
    });
    MessageManager.on(EventEnum.CREATE_CHARACTER, this, () => UIManager.show(UIEnum.CREATE_ROLE));
  }

  private startLoad() {
    const login = LoginModel.instance;
    if (!UIManager.isShow(UIEnum.LOADING) && !UIManager.isShow(UIEnum.CREATE_ROLE)) {
      UIManager.show(UIEnum.LOADING);
      if (login.allLoaded && login.isNewRole) MessageManager.event(EventEnum.LOAD_PROGRESS, 0.1);
    }
    if (this._started) return;
    this._started = true;
    Global.dot_post('TYPE_START_LOAD_RES');
    void this.load();
  }

  private async load() {
    const items: LoadItem[] = atlases.map((name) => ({ url: `${UiModel.UI_PATH}${name}.atlas` }));
    items.push({ url: allData, type: 'bytes' });
    if (LoginModel.instance.isNewRole) {
      // The pictures of the ground on which a new character stands.
      for (const url of (pageValue('firstGround') as string[] | undefined) ?? []) items.push({ url });
    }
    const files = loader.load(items, {
      progress: (fraction) => MessageManager.event(EventEnum.LOAD_PROGRESS, fraction),
    });
    this._startGame = await this._loadCode().catch((error: unknown) => {
      Trace.error('游戏代码加载失败', error);
      return undefined;
    });
    await files;
    // Pictures that are missing leave a gap; without its tables the game would only pretend to run.
    if (!this._startGame || !this.readTables()) {
      return offerRetryOrRestart(LoginLan.DATA_FAILED, () => this.loadAgain());
    }
    LoginModel.instance.allLoaded = true;
    this.begin();
  }

  private readTables(): boolean {
    const bytes = loader.get(allData) as ArrayBuffer | undefined;
    loader.clear(allData);
    try {
      if (bytes) Global.initTable(bytes);
      return !!bytes;
    } catch (error) {
      Trace.error('游戏数据已损坏', error);
      return false;
    }
  }

  private async loadAgain() {
    // Past the browser's cache, which may hold the damaged file.
    await loader.load(allData, { type: 'bytes', fresh: true });
    await this.load();
  }

  private loginChecked() {
    if (LoginModel.instance.allLoaded) this.begin();
  }

  private begin() {
    const login = LoginModel.instance;
    if (!login.isLoginCheckSuccess || login.isGameMainInit) return;
    login.isGameMainInit = true;
    this._startGame!();
    if (login.isNewRole) MessageManager.event(EventEnum.LOAD_PROGRESS, 0.2);
  }
}
