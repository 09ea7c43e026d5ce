/*
 * Fills the popup that follows a registration: the name, the materials and one line for each bonus
 * of the collection's skill group.
 */
#include "client/avatar/growth/PopCollectionRegist.h"

#include "client/app/sound/SoundManager.h"
#include "client/avatar/growth/CollectionUtility.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(CollectionRegistInfoUI, _collectionInfoText)
DESCRIBE(PopCollectionRegist, _nameText, _materials, _collectionInfo)

void CollectionRegistInfoUI::SetSkillInfo(const std::string& text) { _collectionInfoText->SetText(text); }

void PopCollectionRegist::OpenPop(const CollectionMasterCSVData& collectionData) {
    Celebrate();
    SoundManager::Instance().Play(FXSound::Grade_get);
    _nameText->SetText(LanguageUtility::GetDescription(collectionData.CollectionNameCode));
    ShowMaterials(collectionData);
    for (const auto& skill : CollectionUtility::GetCollectionSkillGroupList(collectionData.SkillGroupId)) {
        // The copy goes under the template's own parent and is switched on once its text is set,
        // so the template itself can stay inactive.
        Ref<CollectionRegistInfoUI> line = Instantiate(_collectionInfo, _collectionInfo->GetObject().Parent());
        line->SetSkillInfo(CollectionUtility::GetSkillText("collection_success", *skill));
        line->GetObject().SetActive(true);
    }
}

void PopCollectionRegist::ShowMaterials(const CollectionMasterCSVData& collectionData) {
    std::vector<ObtainItemInfo> items;
    // Takes the list for the player's gender and leaves out materials without an item row, which
    // have nothing to show.
    for (const auto& material :
         CollectionUtility::GetCollectionMaterial(collectionData.MaterialGroupId, NetDataManager::PlayerData().Gender))
        if (const auto& item = material.obtainItemTableData) items.push_back({item->ObtainType, item->Index, 1});
    _materials->SetItemList(items, /*useOptionIconBtn=*/false);
    // Each item was given a quantity of 1, which would say nothing here, so the text is emptied.
    // This must come after SetItemList, which sets up the slots.
    for (const auto& slot : _materials->Slots()) slot->SetObtainQtyText_Custom("");
}
