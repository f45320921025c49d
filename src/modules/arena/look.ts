import { Global } from '../../core/Global';
import { UiModel } from '../../ui/UiModel';

export const arenaAtlas = () => [`${UiModel.UI_PATH}Arena.atlas`];

/** Badges, their plates and the tiers' names are files of their own. */
export const tierPicture = (name: string) => `${Global.uiModulesPath}daily/${name}.png`;
