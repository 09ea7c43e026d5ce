/*
 * Passes changes in a room on to the slots they concern. Calls that name a slot look it up by its
 * number and do nothing when no slot has it, while calls for the whole room walk the list. Only
 * slot numbers and chat content pass through here, so the room's data has to be up to date before
 * a call: the slot reads it while it draws.
 */
#include "client/rooms/room/GameRoomPlayerSlotController.h"

#include "client/rooms/room/GameRoomPlayerSlot.h"
#include "engine/scene/RectTransform.h"

DESCRIBE(GameRoomPlayerSlotController, _RoomUserDancerList, _legendCrewSlotPositions, _coupleSlotPositions)

Ref<GameRoomPlayerSlot> GameRoomPlayerSlotController::GetRoomUserDancer(int slotIndex) const {
    // Compares the slot's own number, not its place in the list, so gaps or another order in the
    // list do no harm here.
    auto slot = std::ranges::find(_RoomUserDancerList, slotIndex, [](const auto& slot) { return slot->SlotIndex(); });
    return slot == _RoomUserDancerList.end() ? nullptr : *slot;
}

void GameRoomPlayerSlotController::SetEnableSlot(int slotIndex, bool enable) {
    // Only the object is switched. The slot stays in the list, so later calls still find and
    // update it while it is hidden.
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->GetObject().SetActive(enable);
}

void GameRoomPlayerSlotController::UpdateLegendCrewSlotPosition() { Place(_legendCrewSlotPositions); }
void GameRoomPlayerSlotController::UpdateCoupleSlotPosition() { Place(_coupleSlotPositions); }
void GameRoomPlayerSlotController::Place(const std::vector<Vector2>& positions) {
    // Here the place in the list counts, not SlotIndex(): positions[0] goes to the first entry.
    // The shorter list ends the loop, so with 3 positions and 6 slots the last three stay where
    // they are.
    for (size_t i = 0; i < positions.size() && i < _RoomUserDancerList.size(); ++i)
        _RoomUserDancerList[i]->GetRect().SetAnchoredPosition(positions[i]);
}

void GameRoomPlayerSlotController::SetSlotAll() {
    for (const auto& slot : _RoomUserDancerList) slot->UpdateSlotData();
}
void GameRoomPlayerSlotController::SetMasterStateAll() {
    for (const auto& slot : _RoomUserDancerList) SetMasterState(slot->SlotIndex());
}
void GameRoomPlayerSlotController::RemoveAvatarAll() {
    for (const auto& slot : _RoomUserDancerList) slot->RemoveAvatar();
}

void GameRoomPlayerSlotController::SetSlot(int slotIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->UpdateSlotData();
}
void GameRoomPlayerSlotController::SetReadyState(int slotIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->UpdateReadyState();
}
void GameRoomPlayerSlotController::SetSlotState(int slotIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->UpdateSlotState();
}
// The team is drawn as part of the slot's state, so there is no separate update for it.
void GameRoomPlayerSlotController::SetTeamColor(int slotIndex) { SetSlotState(slotIndex); }
void GameRoomPlayerSlotController::SetMasterState(int slotIndex) {
    auto slot = GetRoomUserDancer(slotIndex);
    if (!slot) return;
    // Both marks are redrawn together, so a change of master needs no extra call to SetReadyState.
    slot->UpdateMaster();
    slot->UpdateReadyState();
}
void GameRoomPlayerSlotController::SetCoupleInfo(int slotIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->UpdateCoupleInfo();
}
void GameRoomPlayerSlotController::SetFamInfo(int slotIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->UpdateFamInfo();
}
void GameRoomPlayerSlotController::SetUserInfo(int slotIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->UpdateUserInfo();
}
void GameRoomPlayerSlotController::DoChangeSkinDirection(int slotIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->DoChangeSkinDirection();
}

void GameRoomPlayerSlotController::PushChatMessage(int slotIndex, const std::string& message) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->PushChatMessage(message);
}
void GameRoomPlayerSlotController::PushChatMotion(int slotIndex, const std::string& message, int64_t motionIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->PushChatMotion(message, motionIndex);
}
void GameRoomPlayerSlotController::PushChatEmoticon(int slotIndex, int64_t emoticonIndex) {
    if (auto slot = GetRoomUserDancer(slotIndex)) slot->PushChatEmoticon(emoticonIndex);
}
