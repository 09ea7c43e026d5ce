/*
 * Runs the popup in which an owned costume's decorations are tried on and changed. Open collects
 * those that fit and chooses one; from then on SelectItem dresses the avatar and redraws, and the
 * buttons pass the costume and the choice to WardrobeUtility. A successful answer brings the
 * costume's new state and another redraw. Without a fitting decoration nothing is ever chosen, and
 * the later handlers rely on that to stay out.
 */
#include "client/avatar/wardrobe/decorations/PopCostumeDecoChange.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/CostumeDecoUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/wardrobe/WardrobeUtility.h"
#include "client/avatar/wardrobe/decorations/CostumeDecoList.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/UserInventory.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopCostumeDecoChange, _contentObject, _emptyObject, _avatarWindow, _costumeNameText, _decoNameText,
         _decoStatusText, _priceText, _costumeSlot, _decoThumbImage, _decoList, _equipBtn, _removeBtn, _defaultColor,
         _ableColor, _unableColor, OnClickEquipDeco, OnClickRemoveDeco)

using LanguageUtility::GetDescription;

void PopCostumeDecoChange::Open(const EquipAvatarInfo& myEquipAvatarInfo, int64_t costumeIndex) {
    OpenPop();
    const PlayerInfo& player = NetDataManager::PlayerData();
    _priceText->SetText(Format("{0:n0}", CostumeDecoUtility::CostumeDecoEquipPrice));
    _curOwnCostumeData = player.CostumeInventoryInfo().GetCostumeInfo(costumeIndex);
    // The list is filled only for a costume the player owns, shown on an outfit of his own gender.
    // So when the list has entries, the costume is there as well, and the code below needn't ask
    // again.
    if (_curOwnCostumeData && myEquipAvatarInfo.Gender == player.Gender)
        _costumeDecoList = CostumeDecoUtility::GetItemCostumeDecoList(_curOwnCostumeData->TableData());
    _contentObject->SetActive(!_costumeDecoList.empty());
    _emptyObject->SetActive(_costumeDecoList.empty());
    if (_costumeDecoList.empty()) return;

    // The avatar must be shown before SelectItem, which puts the costume on it.
    _avatarWindow->Show(myEquipAvatarInfo);
    _decoList->onSelectDeco = {this, &PopCostumeDecoChange::SelectItem};
    // Begins with the worn decoration if it is in the list, else with the first. With 11, 12 and
    // 13 in the list, a DecoIndex of 12 opens on 12, and one of 0 opens on 11.
    const auto worn = std::ranges::find(_costumeDecoList, _curOwnCostumeData->DecoIndex,
                                        [](const Deco& deco) { return deco->Index; });
    SelectItem(worn == _costumeDecoList.end() ? _costumeDecoList.front() : *worn);
}

void PopCostumeDecoChange::SelectItem(const Deco& deco) {
    // Choosing the same one again changes nothing, so there is always a choice once the first is
    // made.
    if (_selected == deco) return;
    _selected = deco;
    _avatarWindow->Avatar()->EquipCostume(_curOwnCostumeData->itemId, deco->Index);
    UpdateUI();
}

void PopCostumeDecoChange::UpdateUI() {
    const TableRow<CostumeCSVData>& costume = _curOwnCostumeData->TableData();
    _costumeNameText->SetText(costume->ItemName());
    // The slot shows the costume with the chosen decoration, even if it isn't worn yet.
    _costumeSlot->SetItemData(costume, /*useOptionIconBtn=*/true, _selected->Index);
    _decoThumbImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(_selected));
    _decoNameText->SetText(_selected->ItemName());
    _decoList->ShowDecos(_costumeDecoList, _selected);
    UpdateStatus();
}

void PopCostumeDecoChange::OnPlayerChanged(const PlayerChanges& news) {
    // The list follows the player's items by itself, so only the status and the buttons are
    // renewed. Without a choice there is nothing to compare.
    if (news.Items && _selected) UpdateStatus();
}

void PopCostumeDecoChange::UpdateStatus() {
    // Being worn goes before being owned: a worn decoration is shown as such and can be taken off
    // even when the bag holds no other.
    bool isWorn = _curOwnCostumeData->DecoIndex == _selected->Index;
    UserInventory& bag = NetDataManager::PlayerData().ItemInventoryInfo();
    bool isOwned = bag.GetItemTotalQty(_selected->ObtainType, _selected->Index) > 0;
    _equipBtn->GetObject().SetActive(!isWorn);
    _equipBtn->SetInteractable(!isWorn && isOwned);
    _removeBtn->GetObject().SetActive(isWorn);
    _decoStatusText->SetColor(isWorn ? _defaultColor : isOwned ? _ableColor : _unableColor);
    _decoStatusText->SetText(isWorn    ? GetDescription("costume_deco_popup_preview_deco_equip")
                             : isOwned ? GetDescription("costume_deco_popup_equip_deco_able")
                                       : GetDescription("costume_deco_popup_equip_deco_lack"));
}

void PopCostumeDecoChange::OnClickEquipDeco() { WardrobeUtility::EquipDeco(*_curOwnCostumeData, _selected); }
void PopCostumeDecoChange::OnClickRemoveDeco() { WardrobeUtility::RemoveDeco(*_curOwnCostumeData, _selected); }

void PopCostumeDecoChange::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result) || !_selected) return;
    const CostumeInventoryInfo& costumes = NetDataManager::PlayerData().CostumeInventoryInfo();
    // The entry is fetched again so that its DecoIndex is the new one. If the costume is gone, the
    // old entry stays, because UpdateUI needs one.
    if (Shared<OwnCostumeInfo> costume = costumes.GetCostumeInfo(_curOwnCostumeData->itemId))
        _curOwnCostumeData = costume;
    UpdateUI();
}
