#include "client/avatar/growth/CollectionTabScrollItem.h"

#include "client/avatar/growth/CollectionNetData.h"
#include "client/avatar/growth/CollectionOffLineData.h"
#include "client/avatar/growth/CollectionPacket.h"
#include "client/avatar/growth/CollectionPoolItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(CollectionTabScrollItem, _baseslot, _slotItemRootObjeect, _useSlotRootObject, _titleText, _skillText,
         _addButton, _redDot, _completeObj, _onStarImage, OnClickRegistCollection, OnClickChangedFavoriteCollection)

using namespace SharedDefine_Skill;
using LanguageUtility::GetDescription, LanguageUtility::GetDescriptionFormat;

void CollectionTabScrollItem::Wake() {
    Base::Wake();
    objectPool.InitializeCreateCount = objectPool.ExpandCreateCount = _itemSlotCount;
    objectPool.OnTake = {this, [this](Ref<CollectionPoolItem> slot) {
                             slot->GetObject().SetParent(&*_useSlotRootObject, /*keepWorld=*/false);
                             slot->GetObject().SetActive(true);
                         }};
    objectPool.OnRelease = {this, [this](Ref<CollectionPoolItem> slot) {
                                slot->GetObject().SetActive(false);
                                slot->GetObject().SetParent(&*_slotItemRootObjeect, /*keepWorld=*/false);
                            }};
    objectPool.SetOnCreate({this, &CollectionTabScrollItem::MakeSlot});
}

Ref<CollectionPoolItem> CollectionTabScrollItem::MakeSlot() {
    Ref<CollectionPoolItem> slot = Instantiate(_baseslot, &*_slotItemRootObjeect);
    slot->GetObject().SetActive(false);
    return slot;
}

void CollectionTabScrollItem::UpdateContent(const CollectionListUtility::CollectionScrollInfo& itemData) {
    _currentData = itemData;
    RefreshContent();
}

void CollectionTabScrollItem::RefreshContent() {
    const Messages::CollectionInfo* progress =
        NetDataManager::CollectionNetData().GetCollectionInfo(_currentData.index);
    const bool isComplete = NetDataManager::CollectionNetData().IsComplete(_currentData.index);
    if (isComplete) progress = nullptr;
    ShowMaterials(progress);
    if (auto collection = CollectionUtility::GetCollectionMasterCSVData(_currentData.index))
        ShowTexts(*collection, progress);
    const bool canRegister = progress && CollectionUtility::CanRegister(_currentData.materialList, *progress);
    _completeObj->SetActive(isComplete);
    _addButton->GetObject().SetActive(!isComplete);
    _addButton->SetInteractable(canRegister);
    _redDot->SetActive(canRegister);
    _onStarImage->SetActive(OffLineDataManager::CollectionData.IsHaveFavortieList(_currentData.index));
}

// Of a complete collection everything has been gathered.
void CollectionTabScrollItem::ShowMaterials(const Messages::CollectionInfo* progress) {
    DisableContent();
    for (const CollectionUtility::MaterialData& material : _currentData.materialList) {
        _poolObjectList.push_back(objectPool.Take());
        _poolObjectList.back().Value()->SetData(material,
                                                !progress || CollectionUtility::IsGathered(material, *progress));
    }
}

void CollectionTabScrollItem::ShowTexts(const CollectionMasterCSVData& collection,
                                        const Messages::CollectionInfo* progress) {
    _isCoupleCollection = collection.collectionCategoryType == CollectionCategoryType::Couple;
    _titleText->SetText(
        GetDescription(collection.CollectionNameCode) + " " +
        (progress ? GetDescriptionFormat("pop_collection_list_title_num",
                                         CollectionUtility::GetGatheredCount(_currentData.materialList, *progress),
                                         _currentData.materialList.size())
                  : GetDescription("pop_collection_list_title_success")));

    std::string text;
    for (const auto& skill : CollectionUtility::GetCollectionSkillGroupList(collection.SkillGroupId))
        text += (text.empty() ? "" : "\n") + CollectionUtility::GetSkillText("collection_list_status", *skill);
    if (collection.collectionType == CollectionType::Time)
        text += "\n" + GetDescriptionFormat("collection_list_time_del", collection.EndTime);
    if (collection.collectionType == CollectionType::Period)
        text += "\n" + GetDescriptionFormat("collection_list_time_registration", collection.PeriodHour());
    _skillText->SetText(text);
}

void CollectionTabScrollItem::DisableContent() {
    for (const auto& slot : _poolObjectList) slot.Release();
    _poolObjectList.clear();
}

void CollectionTabScrollItem::OnClickRegistCollection() {
    if (_isCoupleCollection && !NetDataManager::PlayerData().Couple.IsCouple())
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("collection_couple_cancel"));
    PacketManager::GetPacketProc<CollectionPacket>().RequestRegistCollection(_currentData.index);
}

void CollectionTabScrollItem::OnClickChangedFavoriteCollection() {
    OffLineDataManager::CollectionData.SetFavoriteCollection(_currentData.index);
    _onStarImage->SetActive(OffLineDataManager::CollectionData.IsHaveFavortieList(_currentData.index));
}
