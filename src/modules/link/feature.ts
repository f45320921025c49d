/*
 * Registers the runner of links and, at `start`, has `UIManager` ask it whether a window may open,
 * finding it anew for each question.
 */
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIManager } from '../../ui/UIManager';
import { Assist } from './Assist';

export const models = { assist: Assist };

export function start() {
  UIManager.checkFunction = (name) => Global.model.assist.checkModuleOpen(name);
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
