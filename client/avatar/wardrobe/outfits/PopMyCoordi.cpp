/*
 * Manages the saved outfits on two panels: one lists the slots, the other the costumes for one
 * part of the chosen outfit. The outfit being worked on is the one on _avatarUI: SetSelectCoordi
 * loads a saved one there, OnSelectCostumeItem changes it, and the requests send its parts. What
 * is saved is read from MyCoordiNetData, so the popup catches up with a request when the answer
 * reaches PacketResultCallback. _selectedSlot says which outfit is chosen, and most steps depend
 * on SelectedOutfit finding one for it.
 */
#include "client/avatar/wardrobe/outfits/PopMyCoordi.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarPacket.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/wardrobe/AvatarWindowSlotGroup.h"
#include "client/avatar/wardrobe/OutfitAvatarUI.h"
#include "client/avatar/wardrobe/decorations/PopCostumeDecoChange.h"
#include "client/avatar/wardrobe/outfits/MyCoordiCostumeScrollController.h"
#include "client/avatar/wardrobe/outfits/MyCoordiScrollController.h"
#include "client/avatar/wardrobe/outfits/PopMyCoordiSetting.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopMyCoordi, _myCoordiPanelObject, _costumePanelObject, _emptyCostumeObject, _emptyTitleGroup,
         _selectTitleGroup, _myCoordiScrollController, _costumeScrollController, _avatarUI, _myCoordiConfrimBtn,
         _costumeChangeBtn, _titleText, _slotNameText, OnClickNameChange, OnClickCoordiPanelConfirm,
         OnClickCostumePanelConfirm, OnClickCostumePanelCancel)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

static AvatarPacket& Service() { return PacketManager::GetPacketProc<AvatarPacket>(); }
static const CostumeInventoryInfo& OwnedCostumes() { return NetDataManager::PlayerData().CostumeInventoryInfo(); }

// The same skin and motion, but these parts, without decorations.
static EquipAvatarInfo WithParts(EquipAvatarInfo outfit, const EquipAvatarInfo& parts) {
    // The old parts go first, or one would stay wherever the new set has nothing to replace it.
    outfit.RemoveCostumeType(CostumeUtility::CostumeType::Parts);
    for (const Shared<EquipCostumeInfo>& part : parts.EquipParts) outfit.EquipCostume(part->costumeIndex);
    return outfit;
}

MyCoordiInfo PopMyCoordi::DefaultOutfit(int slotIndex) {
    return {slotIndex, GetDescriptionFormat("mycody_pop_name", slotIndex), GetDescription("mycody_pop_memo"), {}};
}

void PopMyCoordi::Open(const EquipAvatarInfo& equipAvatarInfo) {
    OpenPop();
    // Built up from the gender, the skin and the parts alone, so a motion tried on the screen
    // below isn't taken over. Wear needs this copy later, to know what was shown when the popup
    // opened.
    _openPreEquipAvatarInfo = EquipAvatarInfo(equipAvatarInfo.Gender);
    _openPreEquipAvatarInfo.SetSkinOf(equipAvatarInfo);
    _openPreEquipAvatarInfo = WithParts(_openPreEquipAvatarInfo, equipAvatarInfo);
    _avatarUI->Slots().onSelectSlot = {this,
                                       [this](CostumeSlotType slot, const TableRow<CostumeCSVData>&) { OnSlot(slot); }};
    _avatarUI->Slots().onCostumeDecoChange = {this, &PopMyCoordi::OnCostumeDecoChange};
    _avatarUI->Open(_openPreEquipAvatarInfo);
    SetPanel(PanelType::MyCoordi, CostumeSlotType::None, /*resetScrollPosition=*/true);
    // Nothing is chosen at first, so the avatar keeps the outfit that it was just opened with.
    SetSelectCoordi(0);
}

void PopMyCoordi::ClosePop() {
    _avatarUI->Close();
    PopUpBase::ClosePop();
}

bool PopMyCoordi::IsDressed() const { return !_avatarUI->MyAvatarEquipInfo().EquipParts.empty(); }

const MyCoordiInfo* PopMyCoordi::SelectedOutfit() const {
    return NetDataManager::MyCoordiNetData().GetMyCoordiInfo(_selectedSlot);
}

void PopMyCoordi::SetPanel(PanelType panel, CostumeSlotType slotType, bool resetScrollPosition) {
    _curPanelType = panel;
    _selectCostumeSlotType = slotType;
    _myCoordiPanelObject->SetActive(panel == PanelType::MyCoordi);
    _costumePanelObject->SetActive(panel == PanelType::CostumeInv);
    // Leaves the slot list alone while it is hidden; it is filled again on the way back.
    if (panel == PanelType::CostumeInv) return ShowCandidates(resetScrollPosition);
    _myCoordiScrollController->UpdateScrollItem(_selectedSlot);
    if (resetScrollPosition) _myCoordiScrollController->ResetScrollPosition();
}

void PopMyCoordi::ShowCandidates(bool resetScrollPosition) {
    const EquipAvatarInfo& outfit = _avatarUI->MyAvatarEquipInfo();
    auto fits = [&](const TableRow<CostumeCSVData>& costume) {
        return costume && costume->IsValidGender(outfit.Gender) && costume->ContainsSlotType(_selectCostumeSlotType);
    };
    std::vector<MyCoordiCostumeItemInfo> candidates;
    // The part that the avatar has in this slot comes first, even if the player doesn't own it, so
    // that it can be taken off or bought. Only the first match is taken.
    for (const Shared<EquipCostumeInfo>& part : outfit.EquipParts) {
        TableRow<CostumeCSVData> costume = CostumeUtility::GetCostumeTableData(part->costumeIndex);
        if (candidates.empty() && fits(costume)) candidates.push_back({costume, /*isFirst=*/true, /*isSelect=*/true});
    }
    // Keeps that part from being listed twice: if costume 501 is worn and owned, it is added above
    // and skipped below. Without such a part, 0 is compared instead.
    int64_t first = candidates.empty() ? 0 : candidates.front().costumeTableData->Index;
    for (const Shared<OwnCostumeInfo>& owned : OwnedCostumes().CostumeList())
        if (fits(owned->TableData()) && owned->itemId != first)
            candidates.push_back({owned->TableData(), /*isFirst=*/false, outfit.ContainsCostume(owned->itemId)});
    _slotNameText->SetText(CostumeUtility::GetLanguage(_selectCostumeSlotType));
    // The list must be asked before it is moved into the controller below.
    _emptyCostumeObject->SetActive(candidates.empty());
    _costumeScrollController->GetObject().SetActive(!candidates.empty());
    _costumeScrollController->LoadCostumes(std::move(candidates), resetScrollPosition);
}

void PopMyCoordi::SetSelectCoordi(int slotIndex) {
    // Has to come first, as SelectedOutfit looks up this slot.
    _selectedSlot = slotIndex;
    const MyCoordiInfo* outfit = SelectedOutfit();
    _emptyTitleGroup->SetActive(!outfit);
    _selectTitleGroup->SetActive(outfit);
    if (outfit) {
        _titleText->SetText(outfit->titleMsg);
        // Cleared first, so that no part of the outfit shown before mixes with the saved one. If
        // nothing is chosen, the avatar stays as it is.
        _avatarUI->RemoveAllCostume();
        for (int64_t costume : outfit->registPartsList) _avatarUI->EquipCostume(costume);
    }
    _avatarUI->Slots().SetSlotBtn(outfit);
    // After the avatar has changed, because the cells ask IsDressed whether something can be
    // saved.
    _myCoordiScrollController->UpdateScrollItem(slotIndex);
    UpdateButtons();
}

void PopMyCoordi::UpdateButtons() {
    _myCoordiConfrimBtn->SetInteractable(IsValidCoordiChange(/*useErrorMsg=*/false));
    // To keep changed parts it is enough to have some on; to wear the outfit, each must also be
    // owned.
    _costumeChangeBtn->SetInteractable(IsDressed());
}

bool PopMyCoordi::IsValidCoordiChange(bool useErrorMsg) const {
    // all_of is true for an empty list, so an outfit without parts has to be refused before it.
    if (!SelectedOutfit() || !IsDressed()) return false;
    if (std::ranges::all_of(_avatarUI->MyAvatarEquipInfo().EquipParts, [](const Shared<EquipCostumeInfo>& part) {
            return OwnedCostumes().Contains(part->costumeIndex);
        }))
        return true;
    // UpdateButtons asks, too, after each change, and must not raise a message; only the click on
    // confirm does.
    if (useErrorMsg) MessageBoxUtility::MessageBoxConfirm(GetDescription("msg_mycody_costume_none"));
    return false;
}

// Redraws the current panel where it stands. It doesn't load the saved outfit again, so parts that
// are tried but not yet saved stay on the avatar.
void PopMyCoordi::RefreshPopup() {
    SetPanel(_curPanelType, _selectCostumeSlotType, /*resetScrollPosition=*/false);
    _avatarUI->RefreshUI();
    UpdateButtons();
}

void PopMyCoordi::OnSelectCoordiSlot(int slotIndex) {
    // A free slot can't be chosen, so a click there keeps the present choice.
    if (NetDataManager::MyCoordiNetData().GetMyCoordiInfo(slotIndex)) SetSelectCoordi(slotIndex);
}

void PopMyCoordi::OnRegistCoordiSlot(int slotIndex) {
    MyCoordiInfo outfit = DefaultOutfit(slotIndex);
    // Saves what the avatar has on now, under the default name, and leaves the selection as it is.
    if (IsDressed())
        Service().RequestMyCodyAdd(slotIndex, outfit.titleMsg, outfit.contentsMsg,
                                   _avatarUI->MyAvatarEquipInfo().EquipParts);
}

void PopMyCoordi::OnDeleteCoordiSlot(int slotIndex) { Service().RequestMyCodyRemove(slotIndex); }

void PopMyCoordi::OnClickNameChange() { PopMyCoordiSetting::CreatePopup()->Open(_selectedSlot); }

void PopMyCoordi::OnSlot(CostumeSlotType slotType) {
    // Parts can be changed only in a saved outfit, as confirming sends them to its slot.
    if (SelectedOutfit()) SetPanel(PanelType::CostumeInv, slotType, /*resetScrollPosition=*/true);
}

void PopMyCoordi::OnSelectCostumeItem(int64_t costumeIndex) {
    if (_avatarUI->ContainsCostume(costumeIndex))
        _avatarUI->RemoveCostume(costumeIndex);
    else
        _avatarUI->EquipCostume(costumeIndex);
    // Asks the avatar again after the change: the costume is marked if it is on now, and 0 takes
    // all marks away if it came off.
    _costumeScrollController->SelectCostumeIndex(_avatarUI->ContainsCostume(costumeIndex) ? costumeIndex : 0);
    UpdateButtons();
}

void PopMyCoordi::OnCostumeDecoChange(const TableRow<CostumeCSVData>& costume) {
    PopCostumeDecoChange::CreatePopup()->Open(_avatarUI->MyAvatarEquipInfo(), costume->Index);
}

void PopMyCoordi::OnClickCostumePanelConfirm() {
    // Doesn't wait for the answer: the slot list is back at once, while the avatar still has the
    // new parts on.
    Service().RequestMyCodyChangeCostume(_selectedSlot, _avatarUI->MyAvatarEquipInfo().EquipParts);
    SetPanel(PanelType::MyCoordi, CostumeSlotType::None, /*resetScrollPosition=*/true);
}

void PopMyCoordi::OnClickCostumePanelCancel() {
    // Loads the saved outfit again, which undoes what was tried on in the costume panel.
    SetSelectCoordi(_selectedSlot);
    SetPanel(PanelType::MyCoordi, CostumeSlotType::None, /*resetScrollPosition=*/true);
}

void PopMyCoordi::OnClickCoordiPanelConfirm() {
    // Checked again, as a costume may have left the inventory since the button was last updated.
    // Beyond this line SelectedOutfit isn't null, which the message relies on.
    if (!IsValidCoordiChange(/*useErrorMsg=*/true)) return RefreshPopup();
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescriptionFormat("mycody_equip_pop_msg", SelectedOutfit()->titleMsg),
                                               {this, &PopMyCoordi::Wear});
}

void PopMyCoordi::Wear() {
    const EquipAvatarInfo& worn = NetDataManager::PlayerData().EquipAvatar;
    // Only the parts come from the popup; the rest is what the player really wears.
    EquipAvatarInfo target = WithParts(worn, _avatarUI->MyAvatarEquipInfo());
    bool isWorn = target.AvatarCompare(worn);
    // Being worn isn't enough to skip the request. Say he wears A, tried on B below and now picks
    // a saved A: isWorn is true but wasShown false, and without a request the dressroom would get
    // no answer and go on showing B.
    bool wasShown = target.AvatarCompare(WithParts(worn, _openPreEquipAvatarInfo));
    if (isWorn && wasShown) return ClosePop(); // the screen below shows it already
    Service().RequestCostumeWear(target);
}

void PopMyCoordi::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return;
    // The outfit is on, so the popup has nothing left to do.
    if (header == AVATAR_MINOR::CostumeWear) return ClosePop();
    // Only the cells change; the choice and the avatar stay as they are.
    if (header == AVATAR_MINOR::MyCodyAdd) return _myCoordiScrollController->UpdateScrollItem(_selectedSlot);
    // A changed outfit is loaded anew. A removal gets here only if it hit the chosen slot: with
    // slot 2 chosen, removing 2 sets the choice to 0, while removing 3 goes on to RefreshPopup and
    // keeps 2.
    if (header == AVATAR_MINOR::MyCodyModify || (header == AVATAR_MINOR::MyCodyRemove && !SelectedOutfit()))
        return SetSelectCoordi(SelectedOutfit() ? _selectedSlot : 0);
    RefreshPopup();
}
