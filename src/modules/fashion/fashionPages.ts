// The three pages differ only in their kind and in what the figure wears.
import { Global } from '../../core/Global';
import { FashionBaseMediator, type Preview } from './FashionBaseMediator';
import { FashionTypes } from './FashionTypes';
import type { TbFanshionType } from './tables';

const { MAIN_TYPE } = FashionTypes;

/**
 * Each page notes the look being tried on in the fashion model and returns just what the figure
 * should change.
 */
export class FashionMediator extends FashionBaseMediator {
  protected readonly kind = MAIN_TYPE.FASHION;

  protected updateAvatar(row: TbFanshionType): Preview {
    const { fashion } = Global.model;
    // Clothes have a model for each sex. Without one the field becomes an empty string, the same
    // value that closing the window leaves.
    fashion.lastBody = row.getModelIdBySex() ?? '';
    return { body: fashion.lastBody };
  }
}

export class FashionWeaponMediator extends FashionBaseMediator {
  protected readonly kind = MAIN_TYPE.WEAPON;

  protected updateAvatar(row: TbFanshionType): Preview {
    // Remembered like the others, but the returned preview is empty, so it asks for no change of
    // body or title.
    Global.model.fashion.lastArm = row.modelId;
    return {};
  }
}

export class FashionTitleMediator extends FashionBaseMediator {
  protected readonly kind = MAIN_TYPE.TITLE;

  protected updateAvatar(row: TbFanshionType): Preview {
    const { fashion } = Global.model;
    // The model text is taken whole, with no choice by sex.
    fashion.lastTitle = row.modelId;
    return { title: fashion.lastTitle };
  }
}
