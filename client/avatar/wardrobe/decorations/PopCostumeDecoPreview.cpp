/*
 * Shows a costume from the tables with each decoration that fits it, without asking what the
 * player owns. Open finds the decorations, dresses an avatar that can wear the costume, and
 * chooses the first; each further choice goes through SelectItem, which changes avatar, list and
 * title together.
 */
#include "client/avatar/wardrobe/decorations/PopCostumeDecoPreview.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/CostumeDecoUtility.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/wardrobe/decorations/CostumeDecoList.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopCostumeDecoPreview, _avatarWindow, _titleSlot, _titleText, _decoList)

void PopCostumeDecoPreview::Open(int64_t costumeIndex) {
    OpenPop();
    _curCostumeTableData = CostumeUtility::GetCostumeTableData(costumeIndex);
    _costumeDecoList = CostumeDecoUtility::GetItemCostumeDecoList(_curCostumeTableData);
    // Only the title is set then; no avatar is shown and nothing is chosen.
    if (_costumeDecoList.empty())
        return _titleText->SetText(LanguageUtility::GetDescription("costume_deco_popup_cannot"));
    // SelectItem puts the costume on this avatar, so it has to be shown first.
    ShowAvatar();
    _decoList->onSelectDeco = {this, &PopCostumeDecoPreview::SelectItem};
    SelectItem(_costumeDecoList.front());
}

// What the player can't wear himself is seen on the other gender.
void PopCostumeDecoPreview::ShowAvatar() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    EquipAvatarInfo outfit = player.EquipAvatar;
    if (!_curCostumeTableData->IsValidGender(player.Gender)) {
        // The player's own clothes are left out here; only his skin is carried over to the new
        // outfit.
        outfit = EquipAvatarInfo(player.Gender == GenderType::M ? GenderType::F : GenderType::M);
        outfit.SetSkinOf(player.EquipAvatar);
    }
    _avatarWindow->Show(outfit);
}

void PopCostumeDecoPreview::SelectItem(const Deco& deco) {
    if (_selected == deco) return;
    _selected = deco;
    // The table index serves as the costume's id, since there needn't be an owned one.
    _avatarWindow->Avatar()->EquipCostume(_curCostumeTableData->Index, deco->Index);
    _decoList->ShowDecos(_costumeDecoList, deco);
    _titleSlot->SetItemData(_curCostumeTableData, /*useOptionIconBtn=*/false, deco->Index);
    _titleText->SetText(LanguageUtility::GetDescriptionFormat("costume_deco_popup_preview_des1",
                                                              _curCostumeTableData->ItemName(), deco->ItemName()));
}
