/*
 * Keeps three things in step while the player dresses: the outfit in _myAvatarInfo, the avatar in
 * the window and the slots that show its parts. Equipping and removing change all three one
 * costume at a time, while RefreshUI rebuilds them from the outfit. Open has to come first, since
 * the other changes reach for the avatar that the window shows.
 */
#include "client/avatar/wardrobe/OutfitAvatarUI.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/wardrobe/AvatarWindowSlotGroup.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/tween/Tween.h"

DESCRIBE(OutfitAvatarUI, _avatarWindow, _slotGroupUI)

static int64_t DecoOfMine(int64_t costumeIndex, int64_t ofOthers = 0) {
    Shared<OwnCostumeInfo> owned = NetDataManager::PlayerData().CostumeInventoryInfo().GetCostumeInfo(costumeIndex);
    return owned ? owned->DecoIndex : ofOthers;
}

AvatarController& OutfitAvatarUI::Avatar() const { return *_avatarWindow->Avatar(); }

void OutfitAvatarUI::Open(const EquipAvatarInfo& outfit) {
    // Shown before the outfit is set, because RefreshUI dereferences the window's avatar.
    _avatarWindow->Show(outfit);
    SetMyAvatarEquipInfo(outfit);
}

void OutfitAvatarUI::Close() { _avatarWindow->Hide(); }

void OutfitAvatarUI::SetMyAvatarEquipInfo(const EquipAvatarInfo& outfit) {
    _myAvatarInfo = outfit;
    RefreshUI();
}

void OutfitAvatarUI::RefreshUI() {
    // Takes the old outfit out and leaves an empty one of the same gender, into which skin and
    // costumes are put back. Each owned costume thereby gets its present decoration; one not owned
    // keeps the decoration it came with.
    EquipAvatarInfo outfit = std::exchange(_myAvatarInfo, EquipAvatarInfo(_myAvatarInfo.Gender));
    _myAvatarInfo.SetSkinOf(outfit);
    for (const CostumeTypeIndexPair& costume : outfit.GetEquipAllCostumeList())
        _myAvatarInfo.EquipCostume(costume.typeIndex(),
                                   DecoOfMine(costume.typeIndex(), costume.equipCostumeInfo.decoIndex));
    Avatar().SetAvatarEquipInfo(_myAvatarInfo);
    _slotGroupUI->ClearSlotAll();
    for (const CostumeTypeIndexPair& costume : _myAvatarInfo.GetEquipAllCostumeList())
        _slotGroupUI->SetCostumeSlot(CostumeUtility::GetCostumeTableData(costume.typeIndex()));
}

void OutfitAvatarUI::EquipCostume(int64_t costumeIndex) {
    TableRow<CostumeCSVData> costume = CostumeUtility::GetCostumeTableData(costumeIndex);
    if (!costume) return;
    if (costume->CostumeType == CostumeUtility::CostumeType::Parts) {
        // Asked before the outfit changes, while it still holds the parts that the new one pushes
        // out. Their slots are cleared first, so that a slot shared with the new part ends up
        // showing the new one.
        for (const TableRow<CostumeCSVData>& overlapped : _myAvatarInfo.GetOverlapPartsList(costumeIndex))
            _slotGroupUI->ClearSlot(overlapped->CostumeSlotList);
        _slotGroupUI->SetCostumeSlot(costume);
    }
    _myAvatarInfo.EquipCostume(costumeIndex, DecoOfMine(costumeIndex));
    Avatar().EquipCostume(costumeIndex, DecoOfMine(costumeIndex));
}

void OutfitAvatarUI::RemoveCostume(int64_t costumeIndex) {
    TableRow<CostumeCSVData> costume = CostumeUtility::GetCostumeTableData(costumeIndex);
    if (!costume) return;
    _slotGroupUI->ClearSlot(costume->CostumeSlotList);
    _myAvatarInfo.RemoveCostume(costumeIndex);
    Avatar().RemoveCostume(costumeIndex);
}

void OutfitAvatarUI::RemoveAllCostume() {
    _slotGroupUI->ClearSlotAll();
    _myAvatarInfo.RemoveAllCostume();
    Avatar().RemoveAllCostume();
}

void OutfitAvatarUI::StepBack(bool isBack) {
    constexpr float Seconds = 0.3f, RoomAbove = 176;
    if (!isBack) Avatar().HideEmoticon();
    const Vector2 corner = _avatarWindow->GetRect().OffsetMax();
    // Remembered at the first call only. A later call may come in mid-movement, when corner.y is
    // neither end: with a _top of 0 the window steps back to -176, and a step forward begun at -90
    // still returns to 0.
    if (!_top) _top = corner.y;
    _stepping.Cancel();
    _stepping = Tween::Value(this, {corner.y, isBack ? *_top - RoomAbove : *_top}, Seconds,
                             [this, corner](float top) { _avatarWindow->GetRect().SetOffsetMax({corner.x, top}); },
                             {.ease = TweenEaseType::easeOutCubic});
}
