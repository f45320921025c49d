/*
 * Lists ways to open the buff window in the gallery. Where a sample needs a special state, its
 * `params` first changes the global models and then returns the main type that the window is
 * opened with.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { BuffType } from '../../core/BuffType';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.BUFF]: {
    params: () => BuffType.MAIN_TYPE.PLAYER,
    commands: ['@buff pet_add_damage'],
    needsRealm: true,
  },
  BuffBehindWorld: {
    of: UIEnum.BUFF,
    withoutRealm: true,
    params() {
      const { user } = Global.model;
      // Relative to the player's own level, so he lags by 25 whatever that level is.
      user.userData!.worldLv = user.lv + 25;
      return BuffType.MAIN_TYPE.PLAYER;
    },
  },
  BuffOfDungeon: {
    of: UIEnum.BUFF,
    withoutRealm: true,
    params() {
      // Called for its effect on the models; its result is dropped.
      inDungeon(GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO, { extraParam: '2' }).params();
      return BuffType.MAIN_TYPE.PLAYER;
    },
  },
  BuffOfMonster: {
    of: UIEnum.BUFF,
    withoutRealm: true,
    params() {
      const { buffDisplay, scene, selection } = Global.model;
      const traits = (id: string) => buffDisplay.getMonsterBuffData(id).length;
      // Descending, so the template with the longest buff list comes first.
      const [templateId] = Object.keys(scene.monsterTemps).sort((a, b) => traits(b) - traits(a));
      selection['_selected'] = { dataInfo: { templateId } } as never;
      return BuffType.MAIN_TYPE.MONSTER;
    },
  },
};
