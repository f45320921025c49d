/*
 * Describes two buttons for the dungeon screen as plain data with functions. Each function reads
 * the current map or the model when it is called, so nothing here has to be updated when the
 * player moves on.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { DungeonButton } from '../../ui/main/dungeonButtons';
import { UIManager } from '../../ui/UIManager';
import { ExpTrailTip, ExpBuffActive } from './terms';

const RULES_OF_DUNGEON = 282;
const RULES_OF_TRAIL = 855;

/**
 * Without a current map the comparison is with undefined, and the answer is false.
 */
const isIn = (copyType: number) => Global.model.scene.currentMap?.copyType === copyType;
const when = () => isIn(GameEnum.MAP_COPY_TYPE_EXP) || isIn(GameEnum.MAP_COPY_TYPE_EXP_TRAIL);

/** In the dungeon and the trial: the bonuses, and the rules. */
export const expButtons: readonly DungeonButton[] = [
  {
    name: 'addExp',
    icon: 'icon2',
    when,
    run: () => UIManager.show(ExpBuffActive),
    // toFixed limits the sum to two places and Number drops zeros at the end: 50 gives +50% and
    // not +50.00%. Without a bonus there is no caption.
    caption() {
      const rate = Global.model.expCopy.getExpCopyAddRate();
      return rate ? `+${Number(rate.toFixed(2))}%` : '';
    },
    hint: (isShown) => (isShown ? UIManager.show(ExpTrailTip) : UIManager.hide(ExpTrailTip)),
  },
  {
    name: 'rule',
    icon: 'icon1',
    when,
    run() {
      const { tips } = Global.model;
      if (isIn(GameEnum.MAP_COPY_TYPE_EXP)) tips.showModuleFuncTip(RULES_OF_DUNGEON);
      else tips.showModuleFuncHtmlTip(RULES_OF_TRAIL);
    },
  },
];
