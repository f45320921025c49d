/*
 * Lays out a rule's row with two cells on a background that the renderer can swap.
 */
import { box, image, view } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { cell, columns, whole } from '../look';

/**
 * Two columns of 304 fill the row's 608; the page's titles use them too.
 */
export const ruleColumns = columns(['角色等级', 304], ['共享的首领', 304]);

export const FamilySharedRulesRenderUI = view(
  'ui.modules.Family.FamilySharedRulesRenderUI',
  box({ width: 608, height: 56 }, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...whole }),
    cell('lvTxt', ruleColumns[0]),
    cell('bossName', ruleColumns[1], color.bright),
  ]),
);
