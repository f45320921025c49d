import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

/** Always the player's own wing. */
export class WingModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./WingMediator')).WingMediator,
    async () => (await import('./equipment/WingEquipMediator')).WingEquipMediator,
  ];

  /** A pill's id, alone or among a link's extras, asks for the pill dialog. */
  override jump(page: number, params?: unknown) {
    const { wing } = Global.model;
    if (wing.pills.some((id) => [params].flat().includes(id))) wing.linkDrugs = true;
    // The pill was asked for once: the way back to the window doesn't.
    super.jump(page);
  }

  override hide() {
    super.hide();
    Global.model.wing.linkDrugs = false;
  }
}
