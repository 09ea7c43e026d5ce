/*
 * Draws one cell of the collection list. UpdateContent keeps the collection it is given, and
 * RefreshContent looks up its state in the player's net data and passes that on to the materials,
 * the texts and the buttons, so a refresh needs no new item. Material slots come from a pool set
 * up in Wake, which must have run before the first refresh. Registering only sends a request,
 * while the favorite mark is kept in the local data and shown at once.
 */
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
using Messages::CollectionInfo;

void CollectionTabScrollItem::Wake() {
    Base::Wake();
    // The pool gets the same number, four, for its first filling and for its later growth.
    objectPool.InitializeCreateCount = objectPool.ExpandCreateCount = _itemSlotCount;
    // A slot moves to the shown root before it is switched on, and OnRelease switches it off
    // before it moves back, so neither step leaves an active slot among the idle ones.
    objectPool.OnTake = {this, [this](Ref<CollectionPoolItem> slot) {
                             slot->GetObject().SetParent(&*_useSlotRootObject, /*keepWorld=*/false);
                             slot->GetObject().SetActive(true);
                         }};
    objectPool.OnRelease = {this, [this](Ref<CollectionPoolItem> slot) {
                                slot->GetObject().SetActive(false);
                                slot->GetObject().SetParent(&*_slotItemRootObjeect, /*keepWorld=*/false);
                            }};
    // The creator is handed over last, when the counts and both handlers are in place.
    objectPool.SetOnCreate({this, &CollectionTabScrollItem::MakeSlot});
}

// A new slot starts in the same state that OnRelease leaves behind: inactive and under the idle
// root.
Ref<CollectionPoolItem> CollectionTabScrollItem::MakeSlot() {
    Ref<CollectionPoolItem> slot = Instantiate(_baseslot, &*_slotItemRootObjeect);
    slot->GetObject().SetActive(false);
    return slot;
}

void CollectionTabScrollItem::UpdateContent(const CollectionListUtility::CollectionScrollInfo& itemData) {
    // Kept as a member because RefreshContent and both click handlers work from it later, without
    // the list's item.
    _currentData = itemData;
    RefreshContent();
}

// One that has left the book since the page was loaded shows as it would with nothing gathered.
void CollectionTabScrollItem::RefreshContent() {
    const CollectionNetData& book = NetDataManager::CollectionNetData();
    const bool isComplete = book.IsComplete(_currentData.index);
    const CollectionInfo* found = book.GetCollectionInfo(_currentData.index);
    const CollectionInfo progress = found ? *found : CollectionInfo();
    // The check for found matters for a collection with no materials: CanRegister would accept it,
    // since 0 of 0 are gathered, though the book doesn't hold it.
    const bool canRegister =
        !isComplete && found && CollectionUtility::CanRegister(_currentData.materialList, progress);
    ShowMaterials(isComplete, progress);
    ShowTexts(isComplete, progress);
    _completeObj->SetActive(isComplete);
    // While something is missing the button stays visible but can't be pressed; once the
    // collection is complete it goes away.
    _addButton->GetObject().SetActive(!isComplete);
    _addButton->SetInteractable(canRegister);
    _redDot->SetActive(canRegister);
    _onStarImage->SetActive(OffLineDataManager::CollectionData.IsHaveFavortieList(_currentData.index));
}

void CollectionTabScrollItem::ShowMaterials(bool isComplete, const CollectionInfo& progress) {
    // The slots of the last showing go back first, or they would stay on screen in front of the
    // new ones.
    DisableContent();
    for (const CollectionUtility::MaterialData& material : _currentData.materialList) {
        _poolObjectList.push_back(objectPool.Take());
        // In a complete collection each material counts as gathered, whatever the progress says,
        // so an empty progress does no harm there.
        _poolObjectList.back().Value()->SetData(material,
                                                isComplete || CollectionUtility::IsGathered(material, progress));
    }
}

// How long its bonus holds; once it does, until when.
static std::string TimeOf(const CollectionMasterCSVData& collection) {
    // A Time collection shows the fixed end from its table row, complete or not. A Period
    // collection shows its length in hours until it is in the complete list, and from then on the
    // player's own end date in local time. Other types give an empty text, and ShowTexts then adds
    // no line.
    if (collection.collectionType == CollectionType::Time)
        return GetDescriptionFormat("collection_list_time_del", collection.EndTime);
    if (collection.collectionType != CollectionType::Period) return "";
    const auto& complete = NetDataManager::CollectionNetData().CompleteCollectionList();
    auto found = std::ranges::find(complete, collection.Index, &Messages::CollectionBase::CollectionIndex);
    return found == complete.end()
               ? GetDescriptionFormat("collection_list_time_registration", collection.PeriodHour())
               : GetDescriptionFormat("collection_list_time_del", DateTime(found->EndDate).ToLocalTime());
}

void CollectionTabScrollItem::ShowTexts(bool isComplete, const CollectionInfo& progress) {
    auto collection = CollectionUtility::GetCollectionMasterCSVData(_currentData.index);
    if (!collection) return;
    // OnClickRegistCollection relies on this, so it has to be set on each refresh before the
    // button can be pressed.
    _isCoupleCollection = collection->collectionCategoryType == CollectionCategoryType::Couple;
    // With two of three materials gathered the name is followed by the counting text, filled with
    // 2 and 3.
    _titleText->SetText(
        GetDescription(collection->CollectionNameCode) + " " +
        (isComplete ? GetDescription("pop_collection_list_title_success")
                    : GetDescriptionFormat("pop_collection_list_title_num",
                                           CollectionUtility::GetGatheredCount(_currentData.materialList, progress),
                                           _currentData.materialList.size())));

    std::string text;
    // The line break goes in front of each skill but the first, so two skills give two lines with
    // no empty one at the end.
    for (const auto& skill : CollectionUtility::GetCollectionSkillGroupList(collection->SkillGroupId))
        text += (text.empty() ? "" : "\n") + CollectionUtility::GetSkillText("collection_list_status", *skill);
    if (const std::string time = TimeOf(*collection); !time.empty()) text += "\n" + time;
    _skillText->SetText(text);
}

void CollectionTabScrollItem::DisableContent() {
    for (const auto& slot : _poolObjectList) slot.Release();
    // Without this the next call would release the same slots a second time.
    _poolObjectList.clear();
}

void CollectionTabScrollItem::OnClickRegistCollection() {
    // A couple collection needs a partner at the moment of the click. Without one the player gets
    // a message and no request is sent.
    if (_isCoupleCollection && !NetDataManager::PlayerData().Couple.IsCouple())
        return MessageBoxUtility::MessageBoxConfirm(GetDescription("collection_couple_cancel"));
    PacketManager::GetPacketProc<CollectionPacket>().RequestRegistCollection(_currentData.index);
}

void CollectionTabScrollItem::OnClickChangedFavoriteCollection() {
    OffLineDataManager::CollectionData.SetFavoriteCollection(_currentData.index);
    // The star is read back from the stored favorites instead of being flipped here, so it shows
    // what was really kept.
    _onStarImage->SetActive(OffLineDataManager::CollectionData.IsHaveFavortieList(_currentData.index));
}
