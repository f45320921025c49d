import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { PILLS } from './tables';

/** Always the player's own wing. */
export class WingModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./WingMediator')).WingMediator,
    async () => (await import('./equipment/WingEquipMediator')).WingEquipMediator,
  ];

  /** A pill's id, alone or among a link's extras, asks for the pill dialog. */
  override jump(page: number, params?: unknown) {
    if (PILLS.some((id) => [params].flat().includes(id))) Global.model.wing.linkDrugs = true;
    // The pill was asked for once: the way back to the window doesn't.
    super.jump(page);
  }

  override hide() {
    super.hide();
    Global.model.wing.linkDrugs = false;
  }
}
