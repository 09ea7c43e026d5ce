/*
 * Lets the player change an outfit on the avatar, by its slots or by the list of what he owns. The
 * outfit on trial lives in _avatarUI, and both ways of changing it end in ToggleCostume, which
 * then fills the costume panel again so that its marks follow the avatar. Open has to set up the
 * avatar before it selects a tab, as the panel is marked from the avatar's outfit. What the player
 * really wears comes from the player data, on opening, on a reset and after a successful
 * CostumeWear.
 */
#include "client/avatar/wardrobe/dressroom/DressroomSceneUI.h"

#include "client/app/scenes/SceneType.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/wardrobe/AvatarWindowSlotGroup.h"
#include "client/avatar/wardrobe/OutfitAvatarUI.h"
#include "client/avatar/wardrobe/WardrobeUtility.h"
#include "client/avatar/wardrobe/decorations/PopCostumeDecoChange.h"
#include "client/avatar/wardrobe/dressroom/DressCodeTabMark.h"
#include "client/avatar/wardrobe/dressroom/DressroomScene_CostumePanel.h"
#include "client/avatar/wardrobe/outfits/PopMyCoordi.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/buffs/StarAcademy_DressCodePopUp.h"

DESCRIBE(DressroomSceneUI, _avatarUI, _costumePanel, _dressCodeButtonObject, OnSelectCostumeTab, OnClickDressCode,
         FoldoutGroup_OpenMyCoordiPop, FoldoutGroup_ResetParts)

static const EquipAvatarInfo& WornOutfit() { return NetDataManager::PlayerData().EquipAvatar; }

void DressroomSceneUI::Open() {
    WardrobeScreen::Open();
    // The slot's costume can be null, and then the tap does nothing. One that the avatar has on is
    // taken off, since ToggleCostume finds it there.
    _avatarUI->Slots().onSelectSlot = {this, [this](CostumeSlotType, const TableRow<CostumeCSVData>& costume) {
                                           if (costume) ToggleCostume(costume);
                                       }};
    _avatarUI->Slots().onCostumeDecoChange = {
        this, [this](const TableRow<CostumeCSVData>& costume) { OnCostumeDecoChange(costume->Index); }};
    _costumePanel->Initialize({this, &DressroomSceneUI::OnSelectCostumeItem},
                              {this, [this](const Shared<OwnCostumeInfo>& costume) {
                                   if (WardrobeUtility::CheckExpireTime(*costume)) OnCostumeDecoChange(costume->itemId);
                               }});
    _avatarUI->Open(WornOutfit());
    _avatarUI->Avatar().MyMotion();
    // The exchange hands over the old value and clears the flag in one step: true on the first
    // opening, false on later ones. The flag is static, so a new screen object doesn't start again
    // with true.
    FoldoutActionBtnGroup(std::exchange(FirstSceneEnter, false), /*action=*/false);
    // Goes back to the tab that was used last; on a new screen that is Hair.
    OnSelectCostumeTab(_curCostumeTab);
    ShowDressCode();
}

void DressroomSceneUI::ShowDressCode() {
    _dressCodeButtonObject->SetActive(StarAcademyUtility::IsDressing());
    // Inactive marks are asked, too, or one that is hidden now could not come back when its tab
    // gets something fitting.
    for (const auto& mark : GetObject().GetComponentsInChildren<DressCodeTabMark>(/*withInactive=*/true))
        mark->Refresh();
}

void DressroomSceneUI::Close() {
    _avatarUI->Close();
    WardrobeScreen::Close();
}

void DressroomSceneUI::OnSelectCostumeTab(CostumeSlotType tab) {
    _curCostumeTab = tab;
    // Runs for each tab, not just for Emoticon, so that leaving that tab takes the step back
    // again.
    _avatarUI->StepBack(tab == CostumeSlotType::Emoticon);
    UpdateScrollList(/*resetScrollPosition=*/true, /*appearAction=*/true);
}

void DressroomSceneUI::UpdateScrollList(bool resetScrollPosition, bool appearAction) {
    _costumePanel->SetCostumePanel(_curCostumeTab, _avatarUI->MyAvatarEquipInfo(), resetScrollPosition, appearAction);
}

void DressroomSceneUI::OnSelectCostumeItem(const Shared<OwnCostumeInfo>& costume) {
    if (WardrobeUtility::CheckExpireTime(*costume)) ToggleCostume(costume->TableData());
}

// The avatar decides the direction: a costume that it has on comes off, another is put on. A
// motion or an emoticon is also played when put on, but not when taken off.
void DressroomSceneUI::ToggleCostume(const TableRow<CostumeCSVData>& costume) {
    if (_avatarUI->ContainsCostume(costume->Index)) {
        _avatarUI->RemoveCostume(costume->Index);
    } else {
        _avatarUI->EquipCostume(costume->Index);
        if (costume->CostumeType == CostumeUtility::CostumeType::Motion) _avatarUI->Avatar().MyMotion();
        if (costume->CostumeType == CostumeUtility::CostumeType::Emoticon)
            _avatarUI->Avatar().ShowEmoticon(costume->Index);
    }
    // The player is in the middle of the list, so it keeps its position and the items don't appear
    // anew.
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

void DressroomSceneUI::OnCostumeDecoChange(int64_t costumeIndex) {
    // A costume on the avatar need not be in the inventory, and only one that is there can be
    // decorated.
    if (NetDataManager::PlayerData().CostumeInventoryInfo().Contains(costumeIndex))
        PopCostumeDecoChange::CreatePopup()->Open(_avatarUI->MyAvatarEquipInfo(), costumeIndex);
}

void DressroomSceneUI::OnClickDressCode() {
    using namespace StarAcademyUtility;
    // The current stage may have no row in the table; then no popup is created and the click does
    // nothing.
    StageRow stage = GetStageTable(NetDataManager::StarAcademyNetData().StageInfo.CurrStageIndex());
    auto popup = stage ? StarAcademy_DressCodePopUp::CreatePopup() : nullptr;
    if (popup) popup->OpenPopup(stage);
}

void DressroomSceneUI::FoldoutGroup_OpenMyCoordiPop() {
    PopMyCoordi::CreatePopup()->Open(_avatarUI->MyAvatarEquipInfo());
}

void DressroomSceneUI::FoldoutGroup_ResetParts() {
    // Unlike the answer to CostumeWear, a reset gives up the tried motion as well.
    _avatarUI->SetMyAvatarEquipInfo(WornOutfit());
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

// He wears another outfit now. Those have no motion: the one that he tries stays.
void DressroomSceneUI::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return;
    EquipAvatarInfo outfit = WornOutfit();
    // Must come before the outfit goes to the avatar, which would otherwise fall back to the
    // motion in the player data.
    outfit.EquipMotion = _avatarUI->MyAvatarEquipInfo().EquipMotion;
    _avatarUI->SetMyAvatarEquipInfo(outfit);
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

void DressroomSceneUI::OnCostumesChanged() {
    // What he owns has changed, so the tab marks, the avatar's view and the list are all brought
    // up to date; the outfit on trial isn't replaced.
    ShowDressCode();
    _avatarUI->RefreshUI();
    UpdateScrollList(/*resetScrollPosition=*/false, /*appearAction=*/false);
}

EquipAvatarInfo DressroomSceneUI::ShownOutfit() const { return _avatarUI->MyAvatarEquipInfo(); }

SceneType DressroomSceneUI::WayBack() const {
    return StarAcademyUtility::IsDressing() ? SceneType::StarAcademy : SceneType::Main;
}
