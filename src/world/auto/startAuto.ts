import { provideModels } from '../../core/ModelFacade';
import { EnmityManager } from '../combat/enmity/EnmityManager';
import { SelfPetSkillComponent } from '../combat/pet/SelfPetSkillComponent';
import { DropManager } from '../drops/DropManager';
import { DropProxy } from '../drops/DropProxy';
import { ComponentConst } from '../entity/ComponentConst';
import { ComponentFactory } from '../entity/ComponentFactory';
import { AIComponent } from './AIComponent';
import { AutoFight } from './AutoFight';
import { AutoPlay } from './AutoPlay';
import { BiaoCheComponent } from './BiaoCheComponent';
import { SelfDefence } from './SelfDefence';
import { WaryWalk } from './WaryWalk';

/** With the world: automatic play, the companions' minds, and the drops. */
export function startAuto() {
  provideModels({
    autoPlay: AutoPlay,
    autoFight: AutoFight,
    enmity: EnmityManager,
    drops: DropManager,
    selfDefence: SelfDefence,
  });
  ComponentFactory.register(ComponentConst.AI, AIComponent);
  ComponentFactory.register(ComponentConst.BIAO_CHE, BiaoCheComponent);
  ComponentFactory.register(ComponentConst.BEAUTY_SKILL, SelfPetSkillComponent);
  void DropProxy.instance;
  void SelfDefence.instance;
  void WaryWalk.instance;
}
