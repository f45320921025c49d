// What features tell of items of their own. The bag, the prompts and the tooltips keep the lists and ask them.

import type { ItemInfo } from '#proto/item';
import type { Attribute } from './attributes/AttributeModel';
import type { EquipVo } from './tables/EquipVo';
import type { ItemVo } from './tables/ItemVo';

/** What using a held item does instead of asking the server at once; `propsProxy.useProp` asks it. */
export interface ItemUse {
  use?(record: ItemInfo, template: ItemVo): void;
  /** Or else it opens a window for so many of them. */
  open?(template: ItemVo, count: number): void;
  /** It has its turn before a link of the template, which else decides. */
  isBeforeLink?: boolean;
  /** The caption of what it adds to: "宗门贡献：". */
  gain?(): string;
}

/** A container that a feature shows. */
export interface ItemPlace {
  /** What can be done with a record of it: ids of `GameEnum`. */
  actions(record: ItemInfo): number[];
  /** The level of nobility from which things can be taken out. */
  nobleToTakeOut?(): number | undefined;
}

/** What a tooltip tells of an item beside its description. */
export interface ItemFacts {
  readonly attributes?: readonly Attribute[];
  /** How often it was used, of how many times; the text says so. */
  readonly uses?: { readonly text: number; readonly count: number; readonly most: number };
  /** The player has no more use for it: it can only be handed in. */
  readonly isSpare?: boolean;
}

/** What a tooltip tells of a piece that is used, not worn: its template gives nothing by itself. */
export interface PieceFacts {
  /** Where its slot doesn't tell. */
  readonly kind?: string;
  readonly power: number;
  readonly attributes: readonly Attribute[];
  /** Further lines, for what is no plain attribute. */
  readonly effects?: readonly string[];
}

/** A prompt of a feature's own: it offers those things, and no other prompt does. Its button follows the template's link. */
export interface OwnPrompt {
  isFor(template: ItemVo | EquipVo): boolean;
  /** Whether the player has use for one that has come into the bag. */
  isWanted(template: ItemVo | EquipVo): boolean;
  /** Whether he has none any more. */
  isSpent?(id: string): boolean;
}

/** Makes room in a full bag without asking the player. */
export interface RoomMaker {
  /** He has settled that once and for all. */
  isOn(): boolean;
  /** True when room is being made. */
  make(): boolean;
}

declare module './contributions' {
  interface Contributions {
    /** By what an item does (`useMagicProId`), by its kind (`subType`), or by its id: the first of them that has a row. */
    itemUses: Record<string, ItemUse>;
    /** What using a piece of equipment does that is not worn, by its `typeFlg`. */
    pieceUses: Record<number, (piece: EquipVo) => void>;
    /** Shows a piece that doesn't have the ordinary tooltip, by the `tip` of its template. */
    pieceTips: Record<number, (piece: EquipVo) => void>;
    /** By kind of equipment (`subType`). */
    pieceFacts: Record<string, (piece: EquipVo) => PieceFacts | undefined>;
    /** The item that gives a look, by the server's property that tells of the look: a model, a type of mount. */
    lookItems: Record<number, (look: number) => string | undefined>;
    /** What buttons of tooltips and menus do with a record, by their ids in `GameEnum`. */
    itemActions: Record<number, (record: ItemInfo) => void>;
    roomMakers: readonly RoomMaker[];
    /**
     * Pieces of the bag that the next step of a feature uses up: none of them is recycled unasked. `use` names it. `asShown`: also
     * for what he can't pay yet, as its page names all that it lacks.
     */
    neededPieces: readonly { readonly use: string; pieces(asShown?: boolean): readonly ItemInfo[] }[];
    /** By `ItemContainerTypeEnum`. */
    itemPlaces: Record<number, ItemPlace>;
    /** By kind of item (`subType`). */
    itemFacts: Record<number, (template: ItemVo) => ItemFacts>;
    /** By `PromptKind`, where a new one gets its number. */
    ownPrompts: Record<number, OwnPrompt>;
  }
}
