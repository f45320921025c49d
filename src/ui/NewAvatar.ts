// What the showcase reads of a pet and of a mount.
import type { ShownAttribute } from '../core/attributes/AttributeModel';
import type { skillTemplate } from './cells/SkillIcon';

interface Look {
  /** Its model. */
  readonly act: string;
  readonly mergePropertys: readonly ShownAttribute[];
}

/** What its cell shows of a skill's record. */
export interface PetSkill {
  readonly skillVO: ReturnType<typeof skillTemplate>;
  readonly isActivation: boolean;
}

export interface NewPet {
  readonly petId: number;
  readonly baseData: Look;
  readonly curPower: number;
  readonly petPassiveSkill: { readonly values: readonly PetSkill[] };
}

export interface MountSkill {
  readonly skillVO: ReturnType<typeof skillTemplate>;
  readonly isActivite: boolean;
}

export interface NewMount {
  /** `nameImg`: its name's picture in "assets/ui/module/horse/", without the ending. */
  readonly baseData: Look & { readonly nameImg: string | number };
  readonly curPower: number;
  /** Five at the most. */
  readonly horseSkill?: { readonly values: readonly MountSkill[] };
}

export type NewAvatar = [kind: 'pet', record: NewPet] | [kind: 'horse', record: NewMount];

declare module '../core/EventEnum' {
  interface EventData {
    /** Send it with `UIManager.dispatch(UIEnum.GET_AVATAR, …)`, which makes the window that listens. */
    GET_NEW_AVATAR: NewAvatar;
  }
}
