import { loader } from '../../kit/load/Loader';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.BEGIN_GAME]: async () => {
    const [{ BeginGameModule }, { SCROLL }] = await Promise.all([
      import('./BeginGameModule'),
      import('./BegingameUI'),
    ]);
    // A newcomer's first window does not come without its picture, which would wait behind all of the map's.
    await loader.load(SCROLL, { priority: 0 });
    return BeginGameModule;
  },
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
