import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { loader } from '../../kit/load/Loader';
import { UIManager } from '../../ui/UIManager';
import { BEGIN_GAME } from './terms';

export const windows = {
  [BEGIN_GAME]: async () => {
    const [{ BeginGameModule }, { SCROLL }] = await Promise.all([
      import('./BeginGameModule'),
      import('./BegingameUI'),
    ]);
    // A newcomer's first window does not come without its picture, which would wait behind all of the map's.
    await loader.load(SCROLL, { priority: 0 });
    return BeginGameModule;
  },
};

export const start = () =>
  MessageManager.on(EventEnum.NEWCOMER_ARRIVED, null, () => UIManager.show(BEGIN_GAME));

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
