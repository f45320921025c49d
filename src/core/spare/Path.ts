/*
 * Builds the addresses of figures, mounts, icons and names as plain text; nothing is loaded here.
 * Folders mostly come from Global, and the animated figures share one pattern of folder, id and
 * action. The methods that take a look first pick the id out of its server properties, and the
 * weapon also depends on the scene and the user in Global.model, which must be filled before.
 */
import { Path as Used, type Id } from '../helpers/Path';
import { type Action, ActionEnum } from './ActionEnum';
import { Global } from './Global';

/** Worn by everybody but the player himself in the world-first event. */
const HIDDEN_WEAPON = 102005;

/**
 * Any other value is treated as male.
 */
const FEMALE = 1;

/** Server properties of a look; their numbers are those of the schema's `PropertyType`. */
const WEAPON = 25;

const BODY = 26;

const WING = 27;

const GUARD = 79;

/**
 * What is needed of a character: property values by number, and the id that tells the player from
 * others.
 */
interface Look {
  base: Record<number, number>;
  commonData?: { id: string };
}

function atlas(folder: string, name: Id, action: Action): string {
  return `${folder}${name}_${action}.atlas`;
}

/** `Path` with those that the game doesn't call. */
export class Path extends Used {
  /**
   * An empty id, '' or the number 0, becomes the default of the sex; the string '0' is truthy and
   * stays.
   */
  static getBodyId(bodyId: Id, sex: number): string | number {
    return bodyId || (sex === FEMALE ? '1300' : '1000');
  }

  /** Name of the model of a body; nothing for an empty one. */
  static getBodyName(bodyId: Id, sex: number): string | undefined {
    if (!bodyId) return undefined;
    const suffix = sex === FEMALE ? '_nv' : '_nan';
    const id = Number(bodyId);
    // Ids up to 1 put the sex before the number, as in fss_nan_1. Higher ones put it last and pad
    // to two digits: 7 for a woman gives fss_taozhuang07_nv.
    if (id <= 1) return `fss${suffix}_${bodyId}`;
    return `fss_taozhuang${id < 10 ? '0' : ''}${bodyId}${suffix}`;
  }

  /** Only standing and running mounts have pictures: of men (type 0) and women (1). */
  static getMountPath(type: number, id: Id, action: Action): string | null {
    const isDrawn = action === ActionEnum.STAND || action === ActionEnum.RUN;
    if (!isDrawn || (type !== 0 && type !== 1)) return null;
    // The letter for the sex and the action are joined without a separator: m5 running with a man
    // is m5_mrun.atlas.
    return `${Global.mountPath}${id}${type ? '_f' : '_m'}${action}.atlas`;
  }

  static getRolePath(look: Look, action: Action): string {
    return atlas(Global.rolePath, look.base[BODY], action);
  }

  static getArmPath(look: Look, action: Action): string {
    const { scene, user } = Global.model;
    // A look without commonData counts as somebody else, so its weapon is replaced too during the
    // event.
    const isHidden = scene.isInWorldFirst && look.commonData?.id !== user.id;
    return atlas(Global.armPath, isHidden ? HIDDEN_WEAPON : look.base[WEAPON], action);
  }

  static getWingPath(look: Look, action: Action): string {
    return atlas(Global.wingPath, look.base[WING], action);
  }

  static getGuradPath(look: Look, action: Action): string {
    return atlas(Global.guardPath, look.base[GUARD], action);
  }

  static getwingUIPath1(resource: Id, action: Action): string {
    return atlas(Global.wingPath, resource, action);
  }

  /**
   * Goes from the template to its resource name, since several templates could share one picture.
   */
  static getMonsterPath(templateId: string | number, action: Action): string {
    return this.getMonsterRealPath(Global.model.scene.monsterTemps[templateId]?.res, action);
  }

  static getMonsterRealPath(resource: Id, action: Action): string {
    return atlas(Global.monsterPath, resource, action);
  }

  /**
   * This and the two below give no file ending, unlike the atlas addresses.
   */
  static getRoleUIPath(id: Id): string {
    return `${Global.rolePath}${id}_${ActionEnum.smallUI}`;
  }

  static getArmUIPath(id: Id): string {
    return `${Global.armPath}${id}_${ActionEnum.smallUI}`;
  }

  static getwingUIPath(resource: Id): string {
    return `${Global.wingPath}${resource}_${ActionEnum.smallUI}`;
  }

  /**
   * A folder with its closing slash, to which a file name can be added directly.
   */
  static getBiaochePath(id: Id): string {
    return `${Global.biaochePath}${id}/`;
  }

  static getElvesPath(resource: Id): string {
    return `${Global.elvesPath}${resource}/`;
  }

  /**
   * The icon brings its own file ending; the methods below add .png themselves.
   */
  static getItemName({ icon }: { icon: string }): string {
    return `assets/ui/propName/${icon}`;
  }

  static getRuneIcon(id: Id): string {
    return `assets/icon/rune/${id}.png`;
  }

  static getMingwangIcon(name: string): string {
    return `assets/mingwang/icons/${name}.png`;
  }

  static getMingwangName(name: string): string {
    return `assets/mingwang/names/${name}.png`;
  }

  static getHorseHeadPath(name: string): string {
    return `${Global.horseUIPath}icon/${name}.png`;
  }
}
