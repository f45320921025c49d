/*
 * Fills the main page, sharing out one set of rows among three lists by subtype.
 */
import { Global } from '../../../core/Global';
import { SetType } from '../../../core/SetType';
import { SetMainUI } from './SetMainUI';
import { SetPage } from './SetPage';

export class MainSetMediator extends SetPage<InstanceType<typeof SetMainUI>> {
  override get mdrName() {
    return 'MainSetMediator';
  }

  protected makeView() {
    return new SetMainUI();
  }

  updateView() {
    const { interact, autoFight, sound } = SetType.subType;
    const rows = Global.model.settings.getMainSetData();
    // Keeps the order of the model. A row of any other subtype appears in none of the lists.
    const group = (type: number) => rows.filter(({ subType }) => subType === type);
    this._view.list_interaction.array = group(interact);
    this._view.list_auto_fight.array = group(autoFight);
    this._view.list_sound.array = group(sound);
  }
}
