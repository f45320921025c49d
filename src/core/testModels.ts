import { type ModelFacade, modelFacade } from './ModelFacade';

/** For tests: puts plain objects behind `Global.model`, holding only what the test needs. */
export function giveModels(models: { [K in keyof ModelFacade]?: unknown }) {
  for (const [name, value] of Object.entries(models)) {
    Object.defineProperty(modelFacade, name, { value, configurable: true, enumerable: true });
  }
}
