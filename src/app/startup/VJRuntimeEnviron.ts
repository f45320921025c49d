import { Global } from '../../core/Global';
import { LoaderManager } from '../../core/load/LoaderManager';
import { provideModels } from '../../core/ModelFacade';
import { pageFunction, pageValue } from '../../core/page';
import { PlatformUtils } from '../../core/PlatformUtils';
import { Trace } from '../../core/Trace';
import { dialogs } from '../../kit/display/DialogManager';
import { throwLater } from '../../kit/host/throwLater';
import { loader } from '../../kit/load/Loader';
import { moveToWorker } from '../../kit/load/moveToWorker';
import { createStage, stage } from '../../kit/stage/Stage';
import { TipManager } from '../../modules/tips/TipManager';
import { LoginLan } from '../../net/login/LoginLan';
import { LoginModel } from '../../net/login/LoginModel';
import { LoginProxy } from '../../net/login/LoginProxy';
import { RunGameInfo } from '../../net/login/RunGameInfo';
import { installPageGlue } from '../../net/pageGlue';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { registerWindows } from '../../ui/windows';
import { BaseInitiator } from './BaseInitiator';
import { w_onerror } from './errorHook';
import { GamePreload } from './GamePreload';
import type { MiniGame } from './miniGame';
import { analysisArgs, analysisGameConfig } from './pageConfig';
import { showBigImg } from './showBigImg';
import { startWindows } from './startWindows';

/**
 * The client's link to its page: configuration, stage, saved login, file versions. It reports completion when
 * the version list has loaded and goes on by itself to the login screen.
 */
export class VJRuntimeEnviron extends BaseInitiator {
  /** There when a chat app's runtime hosts the game. */
  private readonly _miniGame = pageValue('miniGame') as MiniGame | undefined;
  private _preload: GamePreload | undefined;
  /** What the player hears when the start fails. */
  private _failure: string = LoginLan.GAME_FAILED;

  override startup(parameters: readonly unknown[]) {
    super.startup(parameters);
    this.run().catch((error: unknown) => {
      throwLater(error);
      giveUp(this._failure);
    });
  }

  private async run() {
    provideModels({ login: LoginModel, tips: TipManager });
    if (this._miniGame) (await import('./miniGame')).adaptEngine(this._miniGame);
    Object.assign(globalThis, { showBigImg });
    // Making the stage holds the page for a while, and needs nothing of what is on its way meanwhile.
    const [isConfigured] = await Promise.all([this.configure(), this.initStage()]);
    if (isConfigured) await this.enterLogin();
    // The login screen needs few files, and waits for none of this.
    moveToWorker(loader.downloads, () => stage.tick());
  }

  /** Reads everything that tells the client where it is. Answers whether it can go on. */
  private async configure(): Promise<boolean> {
    const config = await this.loadGameConfig();
    if (!config) {
      giveUp('未找到game_config.json配置文件');
      return false;
    }
    analysisGameConfig(config);
    installPageGlue();
    const hasArguments = analysisArgs();
    // Both at once: before, the page has no ear for reports yet.
    Global.dot_post('TYPE_MAIN_INIT');
    Global.dot_post('TYPE_VJRUNTIMEENVIRON_INIT');
    const [hasVersions] = await Promise.all([
      loader.useVersions('version.json'),
      this.readSavedLogin(hasArguments),
    ]);
    if (!hasVersions) Trace.warn('版本列表version.json加载失败，使用默认版本');
    this._allComplete();
    if (PlatformUtils.needLoadVsTbl && !this._miniGame) await this.loadVsTbl();
    return true;
  }

  private async loadGameConfig(): Promise<Record<string, unknown> | undefined> {
    let address = './game_config.json';
    if (PlatformUtils.isNative) {
      // The shell's preset address names the page's file; the configuration lies one folder above the page's.
      const preset = PlatformUtils.presetUrl;
      if (!preset) return undefined;
      address = `${preset.split('/').slice(0, -2).join('/')}/game_config.json`;
    }
    const config = await loader.load(address, { type: 'json', cache: false });
    return typeof config === 'object' && config ? (config as Record<string, unknown>) : undefined;
  }

  private async initStage() {
    window.onerror = w_onerror;
    window.addEventListener('unhandledrejection', ({ reason }) =>
      w_onerror(String(reason), undefined, undefined, undefined, reason),
    );
    // The first request is to go out before.
    await new Promise((go) => setTimeout(go));
    const canvas =
      document.querySelector('canvas') ?? document.body.appendChild(document.createElement('canvas'));
    await createStage({ canvas, designWidth: 1280, designHeight: 720 }).catch((error: unknown) => {
      this._failure = LoginLan.NO_GRAPHICS;
      throw error;
    });
    dialogs.clickBeside = (dialog) => {
      if (Global.shieldDialogOnSideObj[dialog.$_GID]) return;
      const handler = Global.dialogHideHandler[dialog.name];
      if (dialog.name && handler) {
        delete Global.dialogHideHandler[dialog.name];
        handler();
      } else dialog.close('side');
    };
    stage.start();
  }

  private async readSavedLogin(hasArguments: boolean) {
    const login = LoginModel.instance;
    login.rungameInfo = await RunGameInfo.Read();
    if (!hasArguments && !login.rungameInfo.uid) Object.assign(login.rungameInfo, { uid: '', password: '' });
  }

  /** The versions of all files. Without them everything is asked for in its default version. */
  private async loadVsTbl() {
    Global.dot_post('TYPE_LOAD_VS_TBL');
    const table = await loader.load(`vs.tbl?v=${Global.version}`, { type: 'bytes', cache: false });
    try {
      if (!table) throw new Error('vs.tbl加载失败');
      Global.initVersion(table);
      loader.formatter = (address) => LoaderManager.getVersion(address);
    } catch (error) {
      Trace.warn('版本表vs.tbl不可用，使用默认版本', error);
    }
  }

  private async enterLogin() {
    registerWindows(startWindows);
    const [{ LoginGameMediator }] = await Promise.all([
      import('../../modules/login/LoginGameMediator'),
      loader.load([`${UiModel.UI_PATH}${UIEnum.START}.atlas`, `${UiModel.UI_PATH}LoginGame.atlas`]),
    ]);
    // What tells of a lost connection can't be fetched then.
    const panel = loader.picture('Start/tipBg.png');
    if (panel) loader.hold(panel);
    LoginGameMediator.startGame = () => this._startGame();
    await LoginGameMediator.show();
    startMark()?.remove();
    // The code of what comes next arrives while the player reads the form. What fails is asked for again.
    for (const load of [...Object.values(startWindows), () => import('../game/startGame')]) {
      load().catch(() => {});
    }
  }

  /** The player pressed "enter game". */
  _startGame() {
    UIManager.show(UIEnum.LOADING, 1);
    pageFunction('enterGame')?.();
    Trace.log('开始游戏');
    if (this._miniGame) void this.enterPackage(this._miniGame);
    else this.loadGame();
  }

  /** In a chat app the game's package has to arrive first; its own code may bring another `GameInit`. */
  private async enterPackage(runtime: MiniGame) {
    Global.dot_post('TYPE_MINI_GAME');
    Object.assign(globalThis, { GameInit: pageValue('GameInit') ?? (() => this.loadGame()) });
    (await import('./miniGame')).enterSubpackage(runtime);
  }

  private loadGame() {
    this._preload ??= new GamePreload(async () => (await import('../game/startGame')).startGame);
    Global.dot_post('TYPE_LOAD_PREV_UI');
    // Nothing to wait for: who has to make a character gets the pictures for it with that window.
    LoginProxy.instance.queryAccount(LoginModel.instance.rungameInfo.sid ?? '');
  }
}

/** What turns on the page until the first screen is there. */
const startMark = () => document.getElementById('start');

/** For failures that come before there is a stage to show them on: the player can load the page again. */
function giveUp(text: string) {
  alert(text);
  if (startMark()) startMark()!.textContent = LoginLan.RELOAD;
}
