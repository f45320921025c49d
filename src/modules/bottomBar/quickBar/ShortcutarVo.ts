import { Global } from '../../../core/Global';

export const SlotType = { ITEM: 1, SKILL: 2 } as const;

/** What a slot of the quick bar holds. */
export class ShortcutarVo {
  constructor(
    /** An item's template, or a skill. */
    readonly id: string,
    readonly index: number,
    /** Only kept for the server: the id tells what it is. */
    readonly type: number = SlotType.SKILL,
  ) {}

  get isItem(): boolean {
    return this.id.startsWith('I');
  }

  /** Nothing when the tables lack it. */
  getData(): { readonly icon: string | number } | undefined {
    const { props, skillConfig } = Global.model;
    return this.isItem ? props.getItemVoById(this.id) : skillConfig.getSkillTemplate(this.id);
  }
}
