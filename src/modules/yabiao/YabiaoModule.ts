import { UIModule } from '../../ui/frame/UIModule';
import { YabiaoMediator } from './YabiaoMediator';

/** The escort's window, of one page. */
export class YabiaoModule extends UIModule {
  protected override readonly pages = [async () => YabiaoMediator];
}
