/*
 * Shows one dancer's place in the room: its lock or team colour, the signs for master and ready,
 * and the avatar with its name plate and chat. The slot knows its index and reads the dancer from
 * the room's data at each call, so it has to be told when to draw but not what. UpdateSlotData
 * draws the whole, and the smaller Update methods draw one part and can be called alone. The
 * avatar belongs to the avatar window and may be missing, so it is tested before anything is
 * written on its plate.
 */
#include "client/rooms/room/GameRoomPlayerSlot.h"

#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/MotionUtility.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/fam/FamSimpleInfo.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/room/GameRoomPlayerPartsChangeAction.h"
#include "client/rooms/room/GameRoomSlotUserInfoUI.h"
#include "client/rooms/skin/GameRoomSkinObject.h"
#include "client/rooms/skin/GameRoomVirtualCameraController.h"
#include "client/social/emoticons/AvatarChatController.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/ui/Button.h"
#include "protocol/GameCategories.h"

DESCRIBE(TeamColorSlotObject, TeamColorType, SlotObject)
DESCRIBE(GameRoomPlayerSlot, _slotIndex, _avatarWindow, _slotUserInfoUITargetTransform, _hasUserGroup, _emptyGroup,
         _emptySlotLockImage, _emptySlotOpenImage, _teamColorSlotObjectList, _slotOpenCloseButton, _slotUserInfoButton,
         _slotUserInfoTouch, _readyImage, _masterObject, _gameRoomSlotUserInfoUI, _gameRoomPlayerPartsChangeAction,
         OnClickSlot, OnClickCharacter, OnClickObserverPlayerTarget)

using Messages::RoomUserDancer;

static const GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }
static GameCategory Category() { return Room().RoomSimpleOptions.Category; }

static int64_t RingOf(const RoomUserDancer& dancer) {
    // Stands for no ring. A CoupleSeq below 1 means that there is no couple, and then the couple's
    // avatar isn't looked at.
    constexpr int64_t None = -1;
    if (dancer.CoupleInfo.CoupleSeq < 1) return None;
    return CoupleStoreUtility::GetEquipCoupleRingIndex(dancer.UserCoupleData.CoupleAvatar);
}

const RoomUserDancer* GameRoomPlayerSlot::Slot() const { return Room().GetPlaySlotInfo(_slotIndex); }
// A slot can be there and be empty. Slot still gives its state then, while this gives null, so one
// test covers both a missing slot and a missing user.
const RoomUserDancer* GameRoomPlayerSlot::Dancer() const {
    const RoomUserDancer* slot = Slot();
    return slot && slot->HasUserValue ? slot : nullptr;
}
Ref<AvatarController> GameRoomPlayerSlot::AvatarWrapper() const { return _avatarWindow->Avatar(); }

void GameRoomPlayerSlot::UpdateSlotData() {
    if (!Slot()) return;
    // Neither an empty slot nor the player's own can be touched for the user menu.
    const bool canBeTouched = Dancer() && _slotIndex != Room().MySlotIndex();
    _slotUserInfoButton->SetInteractable(canBeTouched);
    _slotUserInfoTouch->SetTouchable(canBeTouched);
    UpdateSlotState();
    UpdateMaster();
    UpdateReadyState();
    if (Dancer())
        ShowAvatar();
    else
        RemoveAvatar();
}

void GameRoomPlayerSlot::UpdateSlotState() {
    const RoomUserDancer* slot = Slot();
    if (!slot) return;
    const bool isLocked = slot->SlotData.State == RoomSlotFlags::Locked;
    _emptySlotLockImage->SetActive(isLocked);
    _emptySlotOpenImage->SetActive(!isLocked);
    _hasUserGroup->SetActive(slot->HasUserValue);
    _emptyGroup->SetActive(!slot->HasUserValue);
    if (!slot->HasUserValue) return;
    // In a crew room the team in the dancer's data is passed over and None is used instead.
    const auto team = TraitsOf(Category()).IsLegendCrew ? TeamColor::None : slot->UserSlotData.TeamColor;
    // Entries that don't match are switched off in the same pass, so the former colour goes out
    // without being remembered.
    for (const TeamColorSlotObject& entry : _teamColorSlotObjectList)
        entry.SlotObject->SetActive(entry.TeamColorType == team);
}

void GameRoomPlayerSlot::UpdateMaster() {
    const RoomUserDancer* dancer = Dancer();
    // The button works for the master only, on an empty slot, and not in a couple party. As it
    // depends on the player's own role, it has to be set again when that changes, even if nothing
    // about this slot has.
    _slotOpenCloseButton->SetInteractable(!dancer && Room().IsMaster() && !TraitsOf(Category()).IsCoupleParty);
    _masterObject->SetActive(dancer && GameRoomUtility::IsMaster(*dancer));
}

void GameRoomPlayerSlot::UpdateReadyState() {
    const RoomUserDancer* dancer = Dancer();
    // The master isn't shown as ready, whatever his ReadyState says.
    const bool isReady =
        dancer && dancer->UserSlotData.ReadyState == ReadyState::Ready && !GameRoomUtility::IsMaster(*dancer);
    // While the room is playing, the image is switched on for any slot, whether or not its dancer
    // is ready.
    _readyImage->SetActive(isReady || Room().RoomState == RoomState::Playing);
}

// ---- The avatar with its name

void GameRoomPlayerSlot::ShowAvatar() {
    const RoomUserDancer* dancer = Dancer();
    if (!dancer) return;
    EquipAvatarInfo outfit(dancer->UserInfo.AvatarGender);
    outfit.SetEquipAvatarInfo(dancer->CurrentAvatarInfo);
    const PlayerInfo& player = NetDataManager::PlayerData();
    // The player's own skin is taken from his local data, over what the room says; the other
    // dancers are shown as the room has them.
    if (dancer->GetUserSeq() == player.UserSeq) outfit.SetSkinOf(player.EquipAvatar);
    _avatarWindow->Show(outfit);
    // The window may still have no avatar after Show, and then the plate is left out.
    if (AvatarWrapper()) ShowNamePlate(*AvatarWrapper(), *dancer);
}

void GameRoomPlayerSlot::RemoveAvatar() {
    _avatarWindow->Hide();
    // Cleared here as well as when the motion ends, so an emptied slot doesn't stay marked as
    // playing one.
    _isPlayMotion = false;
}

void GameRoomPlayerSlot::ShowNamePlate(AvatarController& avatar, const RoomUserDancer& dancer, int side) {
    AvatarCanvas& plate = *avatar.AvatarCanvas();
    plate.SetAvatarCanvasPosition(/*avatarControllerChild=*/true);
    plate.SetAvatarInfo(dancer.UserInfo.UserNick, dancer.UserInfo.Level, dancer.UserInfo.UserGrade, RingOf(dancer),
                        FamSimpleInfo(dancer.UserFamInfo));
    plate.ShowAvatarInfo(side);
}

void GameRoomPlayerSlot::UpdateCoupleInfo() {
    // Only the ring on the plate is set, so the avatar needn't be shown anew. For a dancer without
    // a couple it is set to -1.
    if (Dancer() && AvatarWrapper()) AvatarWrapper()->AvatarCanvas()->SetCoupleRing(RingOf(*Dancer()));
}
void GameRoomPlayerSlot::UpdateFamInfo() {
    if (Dancer() && AvatarWrapper()) AvatarWrapper()->AvatarCanvas()->SetFamInfo(FamSimpleInfo(Dancer()->UserFamInfo));
}
void GameRoomPlayerSlot::UpdateUserInfo() {
    if (!Dancer() || !AvatarWrapper()) return;
    AvatarWrapper()->AvatarCanvas()->SetNickName(Dancer()->UserInfo.UserNick);
    AvatarWrapper()->AvatarCanvas()->SetLevel(Dancer()->UserInfo.Level);
}
void GameRoomPlayerSlot::DoChangeSkinDirection() {
    // ShowAvatar runs when the effect reaches its moment of change, not now, so it uses the room's
    // data as it is then. If the dancer has left by that time, it returns without drawing.
    _gameRoomPlayerPartsChangeAction->StartAction({this, &GameRoomPlayerSlot::ShowAvatar});
}

// ---- What he says

void GameRoomPlayerSlot::PushChatMessage(const std::string& message) {
    if (AvatarWrapper()) AvatarWrapper()->AvatarCanvas()->ChatController()->Show(message);
}

void GameRoomPlayerSlot::PushChatMotion(const std::string& message, int64_t motionIndex) {
    // The text is shown first and apart from the motion, so an unknown index or a missing clip
    // costs only the movement.
    PushChatMessage(message);
    TableRow<MotionCSVData> motion = MotionUtility::GetMotionTableData(motionIndex);
    Shared<AnimationClip> clip = motion ? MotionUtility::GetMotionAnimationClip(*motion) : nullptr;
    if (!clip || !AvatarWrapper()) return;
    // Stays true from the start of the blend until the animator leaves the state.
    _isPlayMotion = true;
    AvatarWrapper()->AvatarAnimator()->CrossFade(clip, CommonAnimation::DEFAULT_BLEND_TIME,
                                                 {.OnExitState = {this, [this] { _isPlayMotion = false; }}});
}

void GameRoomPlayerSlot::PushChatEmoticon(int64_t emoticonIndex) {
    if (AvatarWrapper()) AvatarWrapper()->AvatarCanvas()->ChatController()->Show(emoticonIndex);
}

// ---- Touches

void GameRoomPlayerSlot::OnClickSlot() {
    const RoomUserDancer* slot = Slot();
    if (!slot) return;
    // The request turns the present state round: a locked slot asks for None, any other for
    // Locked. Nothing is drawn here, since UpdateSlotState shows the new state once the room's
    // data has it.
    const bool isLocked = slot->SlotData.State == RoomSlotFlags::Locked;
    PacketManager::GetPacketProc<GameRoomPacket>().RequestChangeRoomSlotState(
        _slotIndex, isLocked ? RoomSlotFlags::None : RoomSlotFlags::Locked);
}

void GameRoomPlayerSlot::OnClickCharacter() {
    _gameRoomSlotUserInfoUI->SetEnableUI(true, _slotIndex, _slotUserInfoUITargetTransform);
}

void GameRoomPlayerSlot::OnClickObserverPlayerTarget() {
    const Ref<GameRoomSkinObject> room = GameRoomSkinObject::Instance();
    // Only someone who isn't dancing can turn the camera to a dancer, and there has to be an
    // avatar to look at and a room object to hold the camera.
    if (Room().IsPlayer() || !AvatarWrapper() || !room) return;
    const Ref<Transform>& head = AvatarWrapper()->HeadBoneTransform();
    // The head bone serves both as the point to follow and as the point to look at.
    room->VirtualCameraController()->SetFollwAndLookat(_slotIndex, head, head);
}
