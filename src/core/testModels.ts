import { type ModelFacade, modelFacade } from './ModelFacade';

/** For tests: puts plain objects behind `Global.model`, holding only what the test needs. */
export function giveModels(models: { [K in keyof ModelFacade]?: unknown }) {
  for (const [name, value] of Object.entries(models)) {
    Object.defineProperty(modelFacade, name, { value, configurable: true, enumerable: true });
  }
}

/** For tests: a table of those rows, by one of their fields. */
export function tableOf<T extends object>(type: new () => T, key: keyof T, rows: readonly Partial<T>[]) {
  return Object.fromEntries(rows.map((row) => [String(row[key]), Object.assign(new type(), row)]));
}
