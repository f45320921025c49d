/*
 * Runs the extra steps tied to a few system ids: for gold equipment it calls `onTryUseEquip`
 * before it shows the activation window, for `ID_ELVES` it jumps to a page, for fashion it offers
 * a title. Any other id passes through without effect.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { PromptKind } from '../../core/quickUse';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

/** What follows the opening of some systems. A feature may as well listen to `SYS_OPENED` itself. */
export function onSysOpen(id: number) {
  const { props } = Global.model;
  switch (id) {
    case GameEnum.ID_GOLD_EQUIPMENT_1:
    case GameEnum.ID_GOLD_EQUIPMENT_2:
    case GameEnum.ID_GOLD_EQUIPMENT_3:
    case GameEnum.ID_GOLD_EQUIPMENT_4:
      props.onTryUseEquip();
      return UIManager.show(UIEnum.GoldEquipmentActivation, id);
    case GameEnum.ID_ELVES:
      return UIManager.jumpPage(UIEnum.PET_INVALID, id);
    case GameEnum.ID_FASHION: {
      const [title] = props.getEquipsByPos(GameEnum.FASHION_TITLE);
      // Only the first title found is offered; with an empty list `title` is undefined and no
      // prompt comes up.
      if (title) UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.ITEM, 0, 0, title]);
    }
  }
}
