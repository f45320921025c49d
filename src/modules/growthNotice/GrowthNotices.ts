import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { AppModule } from '../../ui/AppModule';
import { loadCode } from '../../ui/loadAtlases';
import { isWindow, Turns } from '../../ui/Turns';
import type { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import type * as Notices from './notices';
import { risePictures } from './terms';

/** "picture#amount" for each rise that has a picture. */
const attributeTexts = (rises: Readonly<Record<number, number>>) =>
  risePictures.flatMap(([type, picture]) =>
    rises[type] >= 1 ? `${picture}#${Math.round(rises[type])}` : [],
  );

/** He has pressed nothing in the window that he reads: a task may have paid him for opening it. */
const isReading = () => UIManager.isOccupied && Global.model.autoPlay.touchedAt <= Turns.openedAt;

let loaded: typeof Notices | undefined;
/** Nothing while they would disturb who reads. */
async function notices() {
  if (Turns.isBehindWindow || isReading()) return undefined;
  return (loaded ??= await loadCode(() => import('./notices'), 'the notices of growth'));
}

/** Shows the notices, whose code comes with the first of them. */
export class GrowthNotices {
  /** Combat power when its change was last shown. */
  prePower = 0;

  async showLevels(count: number) {
    const code = await notices();
    if (code) AppModule.getInstance().showView(code.RoleLvUpTipMediator, count);
  }

  async showAttributes(rises: Readonly<Record<number, number>>) {
    const texts = attributeTexts(rises);
    const code = texts.length > 0 && (await notices());
    if (code) AppModule.getInstance().showView(code.AttributeChangeMediator, texts);
  }

  async showPower() {
    const code = await notices();
    if (code && AppModule.getInstance().showView(code.FightChangeMediator)) return;
    // Without the notice nobody would tell the power numbers.
    this.prePower = Global.model.user.userData!.power;
    MessageManager.event(EventEnum.UPDATE_POWER);
  }

  /** Who opens a window reads that: what has come before makes way. */
  giveWay(opened: UIBase) {
    if (loaded && isWindow(opened))
      for (const notice of Object.values(loaded)) AppModule.getInstance().hideView(notice);
  }
}
