// They mostly come together, so they load together.
export { AttributeChangeMediator } from './AttributeChangeMediator';
export { FightChangeMediator } from './FightChangeMediator';
export { RoleLvUpTipMediator } from './RoleLvUpTipMediator';
