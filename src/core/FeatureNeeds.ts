// What the shared helpers and table records ask of features. When you build one of these features, type its
// line in `ModelFacade` with your own class and delete the interface here: the compiler then tells whether the
// class has all that is asked of it.

import type { Attribute } from './attributes/AttributeModel';

export interface HandBookCard {
  readonly itemId: string;
  readonly propertys: readonly Attribute[];
}
