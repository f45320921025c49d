/*
 * Declares the copy hall as one system with three tabs: experience, materials and the rune tower.
 * The hall opens at the level of the experience copy, so that tab names no level of its own.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { EXP_COPY_LEVEL } from '../../maps/places/expCopy';
import { materialCopies } from '../materialCopies';
import { RUNE_TOWER_LEVEL, RUNE_TOWER_TAB } from '../runeLayers';
import { system } from '../systems';

const EXP_TAB = 2001;

/**
 * The materials tab takes the level of the first material copy, so that list must begin with the
 * earliest.
 */
export default system({
  id: GameEnum.ID_FUBEN,
  name: '副本',
  level: EXP_COPY_LEVEL,
  icon: 'copy',
  window: UIEnum.COPY_HALL,
  menu: { place: 'top', sort: 206 },
  tabs: [
    { id: EXP_TAB, name: '经验副本' },
    { id: GameEnum.ID_CAILIAOFUBEN, name: '材料副本', level: materialCopies[0].level },
    {
      id: RUNE_TOWER_TAB,
      name: '符文塔',
      level: RUNE_TOWER_LEVEL,
      dots: ['RuneTower_start', 'RuneTower_sweep', 'RuneTower_wheel'],
    },
  ],
});
