/*
 * Turns each coming system into a preview row with its level condition, pictures, texts and gift.
 * It also registers the preview itself as a system from level 11 and places its red dot.
 */
import { pushTables } from '../../../../src/modules/pushActivity/tables';
import { ID_PUSH_ACTIVITY, PUSH_ACTIVITY } from '../../../../src/modules/pushActivity/terms';
import { giftColumns } from '../activities';
import { comingSystems } from '../comingSystems';
import { stepGifts } from '../eventGifts';
import { rows, texts } from '../rows';
import { redDots, system } from '../systems';

export default [
  ...system({ id: ID_PUSH_ACTIVITY, name: '功能预告', level: 11 }),
  redDots([
    { id: PUSH_ACTIVITY, MdrName: 'PushActivityBtnMediator', BtnInfo: 'box_syspush', pos: ['50', '0'] },
  ]),
  rows(
    pushTables.pushActVo,
    comingSystems.map((coming) => {
      // The level is turned into text because the condition takes a list of texts. One icon name
      // stands for two pictures: the plain one on the button and the one with the prefix coming_
      // for the title.
      const { id, level, name, icon, link, about, hint } = coming;
      // Gifts listed with the entry come first, and the id decides them otherwise. The test asks
      // whether the key exists, not whether it has a value.
      const { kinds, params } = giftColumns('gifts' in coming ? coming.gifts : stepGifts(id));
      return {
        id,
        condition_type: ['checkLevel'],
        condition_param: [String(level)],
        btn_icon: `${icon}.png`,
        task_title: `coming_${icon}.png`,
        title: name,
        task_trace_tips: about,
        talk: hint,
        reward_type: kinds,
        reward_param: params,
        linkId: link,
        // They come by the dozen: the stamp in the list tells enough.
        notOpenRewardView: 1,
      };
    }),
  ),
  texts({ 3660: "还差<font color='#7dff6a'>{n}</font>级" }),
];
