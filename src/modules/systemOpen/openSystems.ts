import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { NEW_MARK } from '../../core/tables/TbMainMenu';
import { storage } from '../../kit/host/Storage';
import { WaitsFor } from './SystemPremModel';

/** After these, the systems that wait for such a change are looked at again. */
const changes = [
  [EventEnum.UPDATE_LV, WaitsFor.LEVEL],
  [EventEnum.CHANGE_TASK, WaitsFor.TASK],
  [EventEnum.COURSE_INFO, WaitsFor.TASK],
  [EventEnum.COURSE_REWARD, WaitsFor.TASK],
  [EventEnum.PET_UPDATE, WaitsFor.OTHER],
  [EventEnum.LILIAN_VALUE, WaitsFor.OTHER],
  [EventEnum.VIP_LEVEL_UPDATE, WaitsFor.OTHER],
  [EventEnum.NEW_DAY, WaitsFor.OTHER],
] as const;

/** The new systems at which he has not looked yet. */
const newsKey = () => `newSystems_${Global.model.user.id}`;
const openWithMark = () =>
  Object.values(Global.model.tabBase.tbMainMenuData).filter(
    ({ id, markInfo }) => markInfo === NEW_MARK && Global.model.systemPrem.checkSysOpen(id),
  );

function noteNews() {
  const news = openWithMark().filter(({ id }) => Global.model.systemPrem.checkIsShowMark(id));
  storage.set(newsKey(), news.map(({ id }) => id).join());
}

/** From now on systems open and close as the player gets on. */
export function watchSystems() {
  // What is open by now has no opening to show, and is no news but for what he has left so.
  const news = storage.get(newsKey())?.split(',') ?? [];
  for (const { id } of openWithMark())
    if (!news.includes(String(id))) Global.model.systemPrem.setTargetClick(id);
  for (const event of [EventEnum.SYS_OPENED, EventEnum.SYS_OPEN_CHANGE_MARK] as const)
    MessageManager.on(event, null, noteNews);
  for (const [event, kind] of changes) MessageManager.on(event, null, () => onUpDateSys(kind));
  // Anything may have changed while the connection was down.
  MessageManager.on(EventEnum.RECONNECTED, null, () => Object.values(WaitsFor).forEach(onUpDateSys));
}

function onUpDateSys(kind: WaitsFor) {
  const { systemPrem, openings } = Global.model;
  for (const id of systemPrem.needCloseAct) MessageManager.event(EventEnum.SYS_OPEN_NO_PLAY, id, false);
  openings.announce(systemPrem.getCurrentActSys(kind));
}
