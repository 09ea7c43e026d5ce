/*
 * Lets the player choose a costume, try a decoration on the avatar, and have it put on or taken
 * off by the servers. Clicks in the two lists end in SelectCostume and SelectCostumeDeco, which
 * keep the choice and redraw slots, lists and buttons from it. The costume has to be set first,
 * because the decoration is tried on whichever costume is kept. The buttons hand the pair to
 * WardrobeUtility and change nothing here; the answer comes to PacketResultCallback, which reads
 * the costume anew from the player's data.
 */
#include "client/avatar/wardrobe/collection/CostumeCollectionDressroomUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/CostumeDecoUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/wardrobe/OwnCostumeList.h"
#include "client/avatar/wardrobe/WardrobeUtility.h"
#include "client/avatar/wardrobe/decorations/CostumeDecoList.h"
#include "client/items/UserInventory.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/widgets/SearchField.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeCollectionDressroomUI, _avatarWindow, _selectCostumeSlot, _selectCostumeDecoSlot,
         _costumeScrollController, _decoScrollController, _costumeScrollEmptyObject, _decoScrollEmptyObject, _search,
         _slotDropdown, _equipDecoBtn, _removeDecoBtn, _equipDecoPriceText, OnDropdownChangedCostumeSlot, OnSearch,
         OnClickEquipDeco, OnClickRemoveDeco)

using enum CostumeSlotType;
// The dropdown's entries are filled in this order, and a chosen index is read back from this
// array, so both follow when it changes: index 2 is Jacket. None comes first and stands for all
// slots.
static constexpr CostumeSlotType SlotDropdownList[] = {None, Hair, Jacket,  Pants,   Shoes,    Set,    Face,
                                                       Hand, Bag,  HairAcc, FaceAcc, Necklace, Earring};

static const CostumeInventoryInfo& OwnedCostumes() { return NetDataManager::PlayerData().CostumeInventoryInfo(); }

void CostumeCollectionDressroomUI::Open() {
    WardrobeScreen::Open();
    ShowSlotNames();
    _equipDecoPriceText->SetText(Format("{0:n0}", CostumeDecoUtility::CostumeDecoEquipPrice));
    _costumeScrollController->onSelectCostume = {this, &CostumeCollectionDressroomUI::OnSelectCostume};
    _decoScrollController->onSelectDeco = {this, &CostumeCollectionDressroomUI::OnSelectCostumeDeco};
    _avatarWindow->Show(NetDataManager::PlayerData().EquipAvatar);
    UpdateCostumeScrollUI(/*resetScrollPosition=*/true, /*appearAction=*/true);
    // The costume is cleared before the decoration. The other way round, a costume kept from
    // before would be put on the avatar that has just been given the player's own outfit.
    SelectCostume(nullptr);
    SelectCostumeDeco(nullptr);
}

void CostumeCollectionDressroomUI::Close() {
    _avatarWindow->Hide();
    WardrobeScreen::Close();
}

void CostumeCollectionDressroomUI::ShowSlotNames() {
    std::vector<std::string> names;
    for (CostumeSlotType slot : SlotDropdownList)
        names.push_back(slot == None ? LanguageUtility::GetDescription("shop_item_tab_all")
                                     : CostumeUtility::GetLanguage(slot));
    _slotDropdown->SetTexts(names);
}

// A costume without a table row is refused first, since the other tests read the row. The search
// words must occur in the name as one piece, in the same case; with no words typed, every name
// matches.
bool CostumeCollectionDressroomUI::IsListed(const OwnCostumeInfo& costume) const {
    TableRow<CostumeCSVData> row = costume.TableData();
    return row && row->HasDecoSlot &&
           (_selectSlotDropdownType == None || row->CostumeSlot == _selectSlotDropdownType) &&
           row->ItemName().find(_search->Words()) != std::string::npos;
}

void CostumeCollectionDressroomUI::UpdateCostumeScrollUI(bool resetScrollPosition, bool appearAction) {
    std::vector<OwnCostumeEntry> costumes;
    for (const Costume& costume : OwnedCostumes().GetCostumeList(CostumeUtility::CostumeType::Parts))
        if (IsListed(*costume)) costumes.push_back({costume == _selectCostumeInfo, costume});
    // False sorts before true, so slots up to Shoes come before the later ones, and within each
    // half whole sets come before single pieces. Then the slot decides, and at last the negated
    // index puts higher ones first: of two jackets with 100 and 205, the second leads. The rows
    // can be read because IsListed lets no costume through without one.
    std::ranges::stable_sort(costumes, {}, [](const OwnCostumeEntry& entry) {
        const CostumeCSVData& row = *entry.ownCostumeInfo->TableData();
        return std::tuple(row.CostumeSlot > Shoes, !row.IsSetCostume(), row.CostumeSlot, -row.Index);
    });
    // Either the notice or the list is seen. An empty result is not loaded into the list, which is
    // merely hidden with its former entries.
    _costumeScrollEmptyObject->SetActive(costumes.empty());
    _costumeScrollController->GetObject().SetActive(!costumes.empty());
    if (!costumes.empty()) _costumeScrollController->ShowCostumes(costumes, resetScrollPosition, appearAction);
}

void CostumeCollectionDressroomUI::UpdateDecoScrollUI(bool resetScrollPosition) {
    std::vector<Deco> decos;
    // With no costume chosen the vector stays empty, which brings up the notice.
    if (_selectCostumeInfo) decos = CostumeDecoUtility::GetItemCostumeDecoList(_selectCostumeInfo->TableData());
    _decoScrollEmptyObject->SetActive(decos.empty());
    _decoScrollController->GetObject().SetActive(!decos.empty());
    if (decos.empty()) return;
    _decoScrollController->ShowDecos(decos, _selectCostumeDecoInfo);
    if (resetScrollPosition) _decoScrollController->ResetScrollPosition();
}

// Equip and remove take each other's place. As long as the costume or the decoration is missing,
// isWorn is false, so the equip button is seen but can't be pressed.
void CostumeCollectionDressroomUI::UpdateBtnUI() {
    bool isChosen = _selectCostumeInfo && _selectCostumeDecoInfo;
    bool isWorn = isChosen && _selectCostumeInfo->DecoIndex == _selectCostumeDecoInfo->Index;
    UserInventory& bag = NetDataManager::PlayerData().ItemInventoryInfo();
    _equipDecoBtn->GetObject().SetActive(!isWorn);
    // The bag is asked only when both are chosen, and at least one of the decoration must be
    // there.
    _equipDecoBtn->SetInteractable(isChosen && bag.GetItemTotalQty(_selectCostumeDecoInfo) > 0);
    _removeDecoBtn->GetObject().SetActive(isWorn);
}

// A costume that is left gets back what it really wears.
void CostumeCollectionDressroomUI::OnSelectCostume(const Costume& costume) {
    AvatarController& avatar = *_avatarWindow->Avatar();
    if (_selectCostumeInfo == costume) {
        // This has to come before the choice is cleared. OnCostumesChanged passes the kept field
        // itself by reference, so the parameter is null after the next line. With no costume kept,
        // SelectCostumeDeco then leaves the avatar alone and doesn't put it back on.
        avatar.RemoveCostume(costume->itemId);
        SelectCostume(nullptr);
        return SelectCostumeDeco(nullptr);
    }
    if (_selectCostumeInfo) avatar.EquipCostume(_selectCostumeInfo->itemId, _selectCostumeInfo->DecoIndex);
    SelectCostume(costume);
    // Begins with the decoration that the costume already wears, so that it can be taken off at
    // once.
    SelectCostumeDeco(CostumeDecoUtility::GetItemCostumeDecoTableData(costume->DecoIndex));
}

void CostumeCollectionDressroomUI::SelectCostume(const Costume& costume) {
    // Looked up again by its id even when the same costume is passed, so that its DecoIndex is the
    // present one. If the inventory no longer has it, nothing is chosen. Callers go on to
    // SelectCostumeDeco, which brings the avatar and the buttons in line.
    _selectCostumeInfo = costume ? OwnedCostumes().GetCostumeInfo(costume->itemId) : nullptr;
    if (_selectCostumeInfo)
        _selectCostumeSlot->SetItemData_Own(_selectCostumeInfo, {.useQtyText = false});
    else
        _selectCostumeSlot->SetItemData_Empty();
    _costumeScrollController->SelectCostume(_selectCostumeInfo);
    UpdateDecoScrollUI(/*resetScrollPosition=*/true);
}

// A second click on the chosen decoration lets it go, and the avatar shows the costume without
// any.
void CostumeCollectionDressroomUI::OnSelectCostumeDeco(const Deco& deco) {
    SelectCostumeDeco(_selectCostumeDecoInfo == deco ? nullptr : deco);
}

void CostumeCollectionDressroomUI::SelectCostumeDeco(const Deco& deco) {
    _selectCostumeDecoInfo = deco;
    // This is only a trial on the avatar. Index 0 puts the costume on undecorated.
    if (_selectCostumeInfo) _avatarWindow->Avatar()->EquipCostume(_selectCostumeInfo->itemId, deco ? deco->Index : 0);
    if (deco)
        _selectCostumeDecoSlot->SetItemData(deco, /*useOptionIconBtn=*/false);
    else
        _selectCostumeDecoSlot->SetItemData_Empty();
    // Only the mark moves here, so the list stays where the player has scrolled it.
    UpdateDecoScrollUI(/*resetScrollPosition=*/false);
    UpdateBtnUI();
}

void CostumeCollectionDressroomUI::OnDropdownChangedCostumeSlot(int dropdownIndex) {
    _selectSlotDropdownType = SlotDropdownList[dropdownIndex];
    UpdateCostumeScrollUI(/*resetScrollPosition=*/true, /*appearAction=*/true);
}

void CostumeCollectionDressroomUI::OnClickEquipDeco() {
    if (_selectCostumeInfo && _selectCostumeDecoInfo)
        WardrobeUtility::EquipDeco(*_selectCostumeInfo, _selectCostumeDecoInfo);
}

void CostumeCollectionDressroomUI::OnClickRemoveDeco() {
    if (_selectCostumeInfo && _selectCostumeDecoInfo)
        WardrobeUtility::RemoveDeco(*_selectCostumeInfo, _selectCostumeDecoInfo);
}

void CostumeCollectionDressroomUI::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return;
    // The costume goes first, because the buttons compare its new DecoIndex with the decoration.
    // After a removal the decoration stays chosen and on the avatar, as a trial that can be put on
    // again. If the costume is gone, the decoration is dropped with it.
    SelectCostume(_selectCostumeInfo);
    SelectCostumeDeco(_selectCostumeInfo ? _selectCostumeDecoInfo : nullptr);
}

// What the player has got meanwhile changes nothing of what he looks at, nor how far he has scrolled.
void CostumeCollectionDressroomUI::OnCostumesChanged() {
    // Passing the chosen costume counts as a second click on it, which takes it off the avatar and
    // clears both choices.
    if (_selectCostumeInfo && !_selectCostumeInfo->CheckExpireTime()) OnSelectCostume(_selectCostumeInfo); // lets it go
    UpdateCostumeScrollUI(/*resetScrollPosition=*/false, /*appearAction=*/false);
    UpdateDecoScrollUI(/*resetScrollPosition=*/false);
    UpdateBtnUI();
}

EquipAvatarInfo CostumeCollectionDressroomUI::ShownOutfit() const { return _avatarWindow->Avatar()->AvatarEquipInfo(); }

void CostumeCollectionDressroomUI::SceneMove(SceneType target) {
    // The way back needs no loading scene; any other target gets one.
    SceneLoader::SceneLoad(target, {.useLoadingScene = target != WayBack()});
}
