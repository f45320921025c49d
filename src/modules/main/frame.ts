// The parts of the main screen that belong to no other feature.
export { MainMapPhoneMediator } from './map/MainMapPhoneMediator';
export { MainMenuMediator } from './menu/MainMenuMediator';
export { MainMiddleMediator } from './middle/MainMiddleMediator';
export { MainPlayerPhoneMediator } from './player/MainPlayerPhoneMediator';
export { MainRockerPhoneMediator } from './rocker/MainRockerPhoneMediator';
export { MainTrackMediator } from './tracker/MainTrackMediator';
