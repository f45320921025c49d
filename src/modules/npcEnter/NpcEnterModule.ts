/*
 * Opens the dialog that fits an NPC's entry and then stands in for it. show picks the dialog by
 * the entry's type and remembers it; isShow, getView and hide pass on to the remembered one.
 */
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { AppModule } from '../../ui/AppModule';
import { UIBase } from '../../ui/UIBase';
import { type EntryDialog, LimitActEnterMediator, NpcEnterMediator } from './entryDialogs';
import { EntryKind } from './tables';

/** Stands for one of two dialogs, by the kind of the entry that an NPC's link names. */
export class NpcEnterModule extends UIBase<ReturnType<EntryDialog['getView']>, readonly string[]> {
  private _dialog: EntryDialog | undefined;

  override show(params?: readonly string[]) {
    // An unknown or missing id ends the call here, and a dialog that is already open stays as it
    // is.
    const entry = Global.model.tabBase.npcEnterVos[params?.[0] ?? ''];
    if (!entry) return;
    // Must come before _dialog is replaced: afterwards the former dialog could not be hidden from
    // here and might stay open beside the new one.
    this.hide();
    const views = AppModule.getInstance();
    this._dialog =
      entry.type === EntryKind.COPY ? views.viewOf(LimitActEnterMediator) : views.viewOf(NpcEnterMediator);
    this._dialog.show(entry);
    ConfigModel.playGameSound('opt_2');
  }

  override get isShow() {
    return !!this._dialog?.isShow;
  }

  override getView() {
    // Before the first successful show there is no dialog, so its own view is the fallback.
    return this._dialog?.getView() ?? this._view;
  }

  override hide() {
    this._dialog?.hide();
  }
}
