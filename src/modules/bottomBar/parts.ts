// One download for all.
export { AutoModeSign } from './AutoModeSign';
export { MainBottomPhoneMediator } from './MainBottomPhoneMediator';
export { MainZsBtn } from './MainZsBtn';
