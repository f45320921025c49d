import { single } from './single';

/**
 * The feature models that others may use, reached as `Global.model.props`. A feature that others need gets
 * a line here, typed with `import type`; `src/app/` puts the class behind it with `provideModels`.
 *
 * A line marked `?` stands for a feature that is not built yet: it names only what the shared helpers ask
 * of it, and they answer as for a player who has nothing of it.
 */
export interface ModelFacade {
  readonly login?: LoginNeeds;
  readonly scene?: SceneNeeds;
  readonly props?: PropsNeeds;
}

interface LoginNeeds {
  readonly serverId: string;
  readonly platCode: string;
  readonly isNewRole: boolean;
}

interface SceneNeeds {
  readonly currentMapID: string;
}

interface PropTemplate {
  readonly name: string;
  readonly colorName: string;
}

interface PropsNeeds {
  readonly itemVos: Record<string, PropTemplate | undefined>;
  readonly equipVos: Record<string, PropTemplate | undefined>;
  getPropVoByID(id: string): PropTemplate | undefined;
}

type ModelClasses = { [K in keyof ModelFacade]?: new () => NonNullable<ModelFacade[K]> };

export const modelFacade = {} as ModelFacade;

/** Puts classes behind the names of the facade; each has one instance, made on first use. */
export function provideModels(classes: ModelClasses) {
  for (const [name, type] of Object.entries<new () => unknown>(classes)) {
    Object.defineProperty(modelFacade, name, {
      get: () => single(type),
      configurable: true,
      enumerable: true,
    });
  }
}
