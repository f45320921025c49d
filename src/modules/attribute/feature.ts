import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { AttributePanels } from './AttributePanels';

export const models = { attributePanels: AttributePanels };
export const windows = {
  [UIEnum.ATTRIBUTE]: async () => (await import('./AttributeWindow')).AttributeWindow,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
