/** The frame and the effect of an item's icon, by its quality from 0 to 6. */
export const qualityLooks: readonly { frame: string; effect: string }[] = [
  { frame: '', effect: '' },
  { frame: 'GameMain/color_green.png', effect: '' },
  { frame: 'GameMain/color_blue.png', effect: '' },
  { frame: 'GameMain/color_violet.png', effect: 'EquipIconEffect03' },
  { frame: 'GameMain/color_orange.png', effect: 'EquipIconEffect04' },
  { frame: 'GameMain/color_pink.png', effect: 'EquipIconEffect05' },
  { frame: 'GameMain/color_red.png', effect: 'EquipIconEffect06' },
];
