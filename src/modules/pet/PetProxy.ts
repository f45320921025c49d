/*
 * Sends the player's requests and turns the server's answers into model state and events. The send
 * methods return nothing and leave `PetModel` alone; it changes when a message arrives at one of
 * the handlers that `init` registers. A handler writes the model first and fires its event after
 * that, because the windows that listen read the model again instead of taking values from the
 * event. `PET_UPDATE` serves pets and elves alike, with an `UpdateKind` where a window must tell
 * the cases apart. The goddess has events of her own.
 */
import * as elf from '#proto/elf';
import * as nvshen from '#proto/nvshen';
import * as pet from '#proto/pet';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { sumByKey } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { ScenePetData } from '../../world/entity/data/ScenePetData';
import { headingOf } from '../../world/entity/headingOf';
import { GameMapUtils } from '../../world/map/GameMapUtils';
import { PointUtils } from '../../world/nav/PointUtils';
import { isFilled, petLinks, UpdateKind, RED_PACKET_DROP } from './terms';

const TIP_GODDESS_RAISED = 235;
const TIP_ACTIVATED = 800;

/** Asks the server about pets, elves and goddess, and keeps `PetModel` as the server tells it. */
export class PetProxy extends Single {
  static get instance(): PetProxy {
    return single(PetProxy);
  }

  /** Whether the elves' trial ran when the server last told of it. */
  private _trialRuns = false;
  /** He has been given the elves' trial, or refused it, since the page has loaded. */
  hasAskedTrial = false;

  /**
   * Until this has run no message reaches the handlers below.
   */
  init() {
    ClientSocket.listen(pet.SC521_PetInfoSchema, this, this.onPetInfo);
    ClientSocket.listen(pet.SC522_PetLevelUpSchema, this, this.onPetLevelUp);
    ClientSocket.listen(pet.SC523_PetChangeAvatarSchema, this, this.onPetAvatar);
    ClientSocket.listen(pet.SC524_PetActivateSchema, this, this.onPetActivated);
    ClientSocket.listen(pet.SC526_UpatePetInfoSchema, this, this.onPetSkill);
    ClientSocket.listen(pet.SC532_PetAttackModeSchema, this, this.onAttackMode);
    ClientSocket.listen(elf.SC1670_ElfInfoSchema, this, this.onElvesInfo);
    ClientSocket.listen(elf.SC1671_ElfLevelUpSchema, this, this.onElvesLevelUp);
    ClientSocket.listen(elf.SC1673_ElfTrialTimeSchema, this, this.onElvesTrialTime);
    ClientSocket.listen(nvshen.SC1935_NvShenInfoSchema, this, this.onNvShenInfo);
    ClientSocket.listen(nvshen.SC1936_NvShenLevelUpSchema, this, this.onNvShenLevelUp);
    ClientSocket.listen(nvshen.SC1937_NvShenEquipSchema, this, this.onNvShenEquip);
    ClientSocket.listen(nvshen.SC1938_SendNvShenRewardSchema, this, this.onNvShenDrop);
  }

  // ---------------------------------------------------------------- pets

  sendPetUpDate() {
    ClientSocket.send(pet.CS521_PetInfoSchema);
  }

  /** One step, or all up to a row. */
  sendPetUpLevel(petId: number, targetId = 0) {
    ClientSocket.send(pet.CS522_PetLevelUpSchema, { petId, targetId });
  }

  /** Activates a kind. */
  sendPetAddOther(petId: number) {
    ClientSocket.send(pet.CS524_PetActivateSchema, { petId });
  }

  /**
   * Called without arguments it asks for kind 1 to come out.
   */
  sendPetOut(petId = 1, petOut = true) {
    ClientSocket.send(pet.CS531_PetOutSchema, { petId, petOut });
  }

  /** Tells the server where the elf stands on a new map. */
  sendElf() {
    const player = Global.model.entityMgr.getMainChar();
    // Without a main character on the map there is no place to tell, and nothing is sent.
    if (!player) return;
    const { tile_x: x, tile_y: y, angle } = player.positionComponent;
    // The block is that of the player's tile, also when the elf stands on another one.
    const index = GameMapUtils.getBlockIndexByTitle(x, y);
    // Turns the angle into one of eight directions: 100 gives 2, and 360 gives 8, which `& 7`
    // wraps to 0. Where no point is found the elf stands on the player's own tile.
    const SpritePoint = PointUtils.getElvesPoint(x, y, Math.floor(angle / 45) & 7) ?? { x, y };
    ClientSocket.send(elf.CS1669_ElfNoticeSchema, { index, SpritePoint });
  }

  /** Tells the server where the pet stands on a new map. */
  petOutBroadcast() {
    const player = Global.model.entityMgr.getMainChar();
    if (!player) return;
    const { tile_x, tile_y } = player.positionComponent;
    const SpritePoint = PointUtils.getPetPoint(tile_x, tile_y, headingOf(player));
    const index = GameMapUtils.getBlockIndexByTitle(tile_x, tile_y);
    // Unlike the elf, the pet has no tile to fall back on: without a point the server hears
    // nothing and the failure is logged.
    if (SpritePoint) ClientSocket.send(pet.CS530_PetNoticeSchema, { index, SpritePoint });
    else Trace.error('切换地图灵宠位置获取失败！');
  }

  private onPetInfo({ fightPetId, attackMode, petInfos }: pet.SC521_PetInfo) {
    const { pet: model, user } = Global.model;
    // `curPetVo.ID` is read from here, so the fighting pet changes with this line. Before there is
    // user data the id isn't kept.
    if (user.userData) user.userData.petId = fightPetId;
    model.curPetVo.attackMode = attackMode;
    model.setPetInfo(petInfos);
    MessageManager.event(EventEnum.PET_UPDATE, UpdateKind.INFO);
  }

  private onPetLevelUp({ petInfoData }: pet.SC522_PetLevelUp) {
    if (petInfoData) Global.model.pet.setPetInfoData(petInfoData);
    // The kind of pet goes along so that the elves' page, which hears the same event, can pass
    // over it. The event goes out even when the message brought no data.
    MessageManager.event(EventEnum.PET_UPDATE, UpdateKind.LEVEL_UP, petInfoData?.petId);
  }

  private onPetAvatar({ step }: pet.SC523_PetChangeAvatar) {
    const { curPetVo } = Global.model.pet;
    // The same step again changes nothing, and the windows are spared an update.
    if (step === curPetVo.avtGrade) return;
    curPetVo.avtGrade = step;
    MessageManager.event(EventEnum.PET_UPDATE, UpdateKind.AVATAR);
  }

  private onPetActivated({ petInfoData }: pet.SC524_PetActivate) {
    const { pet: model, tips } = Global.model;
    if (!petInfoData) return;
    tips.showTip(TIP_ACTIVATED);
    model.setPetInfoData(petInfoData);
    MessageManager.event(EventEnum.PET_UPDATE);
    // Looked up only after `setPetInfoData`, so that the window for a new look gets the pet as it
    // now is. A kind that the list doesn't hold opens no window.
    const gained = model.petList.get(petInfoData.petId);
    if (gained) UIManager.dispatch(UIEnum.GET_AVATAR, EventEnum.GET_NEW_AVATAR, 'pet', gained);
  }

  private onPetSkill({ PetInfoData }: pet.SC526_UpatePetInfo) {
    if (PetInfoData) Global.model.pet.setPetInfoData(PetInfoData);
    MessageManager.event(EventEnum.PET_UPDATE);
  }

  private onAttackMode({ attackMode }: pet.SC532_PetAttackMode) {
    const { pet: model, entityMgr } = Global.model;
    model.curPetVo.attackMode = attackMode;
    const onMap = entityMgr.getMainPet()?.dataInfo;
    // The pet on the map holds a mode of its own beside the model's, and both must change
    // together. With no pet out, `onMap` is undefined and fails the check.
    if (onMap instanceof ScenePetData) onMap.attackModel = attackMode;
    MessageManager.event(EventEnum.PET_CHANGE_ATTACK_MODE);
  }

  // ---------------------------------------------------------------- elves

  sendElvesInfo() {
    ClientSocket.send(elf.CS1670_ElfInfoSchema);
  }

  sendElvesUpLevel() {
    ClientSocket.send(elf.CS1671_ElfLevelUpSchema);
  }

  sendElvesClickPick(playerNoPick: boolean) {
    ClientSocket.send(elf.CS1672_ElfClickPickSchema, { playerNoPick });
  }

  sendElvesActivateLevelUp() {
    ClientSocket.send(elf.CS1674_ElfActivateLevelUpSchema);
  }

  /** Starts the trial. */
  sendElvesShowOut() {
    // Set on asking, not on the answer, and not taken back in this class: the answer may be late
    // or missing, and he still counts as having asked.
    this.hasAskedTrial = true;
    ClientSocket.send(elf.CS1675_ElfShowOutSchema);
  }

  private onElvesInfo({ id, playerNoPickItem, isActivateLevelUp, skillInfo }: elf.SC1670_ElfInfo) {
    const { pet: model } = Global.model;
    const { curElves } = model;
    // An id of 0 says nothing about owning: elves at row 4 stay at row 4, and only the fields
    // below are taken over.
    if (id > 0) this.ownElves(id);
    curElves.playerNoPickItem = playerNoPickItem;
    curElves.isActivateLevelUp = isActivateLevelUp;
    // Replaces the whole record, so a skill missing from the message loses its entry. A key sent
    // twice keeps its last value.
    curElves.skillData = Object.fromEntries(skillInfo.map(({ key, value }) => [key, value]));
    MessageManager.event(EventEnum.PET_UPDATE, UpdateKind.INFO);
  }

  /**
   * The row is held twice, in `curElves` and in the user data, and is written here for both. User
   * data must exist by now. An id of 0 would mark the elves as not owned, which is why
   * `onElvesInfo` checks before it calls.
   */
  private ownElves(id: number) {
    const { pet, user } = Global.model;
    pet.curElves.ID = id;
    pet.curElves.isActivation = id > 0;
    user.userData!.elfId = id;
  }

  private onElvesLevelUp({ id }: elf.SC1671_ElfLevelUp) {
    this.ownElves(id);
    // No kind of pet is passed, by which the elves' page knows the news as its own.
    MessageManager.event(EventEnum.PET_UPDATE, UpdateKind.LEVEL_UP);
  }

  /** Its end is news for who has seen it run: at a login no window tells of it. */
  private onElvesTrialTime({ time }: elf.SC1673_ElfTrialTime) {
    // Has to be read before the next line overwrites it, since the end shows only in the change
    // from running to not running.
    const ran = this._trialRuns;
    this._trialRuns = time > Global.serverTime;
    // Written before the event, because the elves' page decides by this time whether to stay or to
    // change over.
    Global.model.pet.ElvesTrialTime = time;
    MessageManager.event(EventEnum.PET_ELVES_UPDATE_STATE, -1);
    // A trial until 9000, heard of at 5000, sets `_trialRuns`; heard of again at 9001 it opens the
    // popup, and a third message finds `ran` false. A time of 0 opens none.
    if (ran && time && !this._trialRuns) Global.model.assist.toLink(petLinks.trialOver);
  }

  // ---------------------------------------------------------------- goddess

  sendNvShenInfo() {
    ClientSocket.send(nvshen.CS1935_NvShenInfoSchema);
  }

  sendNvShenUpLevel() {
    ClientSocket.send(nvshen.CS1936_NvShenLevelUpSchema);
  }

  sendNvShenEquip() {
    ClientSocket.send(nvshen.CS1937_NvShenEquipSchema);
  }

  private onNvShenInfo({ id, skillInfo, count }: nvshen.SC1935_NvShenInfo) {
    const { curNvShen } = Global.model.pet;
    // The selection follows the row the server names, whatever was selected before.
    curNvShen.ID = curNvShen.curSelID = id;
    curNvShen.addList = skillInfo;
    curNvShen.remainCount = count;
    MessageManager.event(EventEnum.PET_NV_SHEN_UPDATE, UpdateKind.INFO);
  }

  private onNvShenLevelUp({ id }: nvshen.SC1936_NvShenLevelUp) {
    const { curNvShen } = Global.model.pet;
    curNvShen.ID = curNvShen.curSelID = id;
    MessageManager.event(EventEnum.PET_NV_SHEN_UPDATE, UpdateKind.LEVEL_UP);
    Global.model.tips.showTip(TIP_GODDESS_RAISED);
  }

  private onNvShenEquip({ equipData }: nvshen.SC1937_NvShenEquip) {
    const { nvShenEquipCount, nvShenEquipData } = Global.model.pet;
    // Only the types in the message are replaced; the others keep their count and items.
    for (const { type, itemId } of equipData) {
      // The list also has entries for slots that hold nothing, so its length would count too many.
      nvShenEquipCount[type] = itemId.filter(isFilled).length;
      nvShenEquipData[type] = itemId;
    }
    MessageManager.event(EventEnum.PET_NV_SHEN_EQUIP);
  }

  private onNvShenDrop({ items, templateId }: nvshen.SC1938_SendNvShenReward) {
    const { pet: model } = Global.model;
    // Entries with the same key become one: A with 2 and A with 3 give 'A,5'.
    model.nvShenDrop = Array.from(sumByKey(items), (pair) => pair.join());
    model.curNvShenBossID = templateId;
    MessageManager.event(EventEnum.PET_NV_SHEN_EQUIP);
    // Comes last, when the drop and `curNvShenBossID` are already in the model.
    UIManager.show(RED_PACKET_DROP);
  }
}
