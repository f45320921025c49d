/*
 * Draws a prize wheel with its pointer and hub, and two banners from one maker that differ only in
 * the motto.
 */
import { LAYERS_PER_DRAW, WHEEL_SECTORS } from '../../../../src/modules/runeTower/tables';
import { banner } from '../banners/banner';
import { hub, pointer, wheel } from '../parts/wheel';
import type { Pictures } from '../Picture';

const info = (motto: string) =>
  banner(600, 96, {
    emblem: { shape: 'rune-stone', of: ['jade', 'gold'] },
    colours: 'jade',
    motif: 'trigrams',
    title: '符文转盘',
    motto,
  });

/**
 * Sectors and layers come from the game's own tables, so a change there needs these pictures drawn
 * again to match.
 */
export const pictures: Pictures = {
  'bigImage/LuckyTurnplate/wheel.png': wheel(540, WHEEL_SECTORS, ['#1f7a62', '#27507a']),
  'bigImage/LuckyTurnplate/LuckDrawInfo.png': info(`每通关${LAYERS_PER_DRAW}层可抽一次 抽完一轮换新奖池`),
  'bigImage/LuckyTurnplate/LuckDrawInfo02.png': info('所有奖池均已抽完'),
  'pointer.png': pointer(),
  'hub.png': hub(),
};
