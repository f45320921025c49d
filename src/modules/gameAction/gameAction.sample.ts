/*
 * Gives the gallery the advice panel three times: with a picture, a model and an effect.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { GameActionGuideMediator } from './GameActionGuideMediator';
import { StrategyGuideVo } from './tables';

const advise = (look: number) => ({
  type: GameActionGuideMediator,
  withoutRealm: true,
  // Works by its side effect and returns nothing. The first row with that look wins; if there is
  // none, `curObj` becomes undefined.
  params() {
    const { gameAction } = Global.model;
    gameAction.curObj = gameAction.StrategyGuideData.find(({ isMondel }) => isMondel === look);
  },
});

export const windowSamples: WindowSamples = {
  AdviceWithPicture: advise(StrategyGuideVo.PICTURE),
  AdviceWithModel: advise(StrategyGuideVo.MODEL),
  AdviceWithEffect: advise(StrategyGuideVo.EFFECT),
};
