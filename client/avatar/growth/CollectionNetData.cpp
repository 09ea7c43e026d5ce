/*
 * Keeps the player's collections in two lists, in progress and complete, and answers questions
 * about them. Whole lists replace the old ones, a completed collection moves from one list to the
 * other, and an update patches the list in progress. Each of these ends by counting a change in
 * PlayerChanges, which is how the open book learns of it, so a new way of changing the lists needs
 * the same call.
 */
#include "client/avatar/growth/CollectionNetData.h"

#include "client/avatar/growth/CollectionOffLineData.h"
#include "client/avatar/growth/CollectionUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerChanges.h"
#include "client/storage/local/OffLineDataManager.h"

using namespace Messages;

static void CountChange() { PlayerChanges::Count(&PlayerChanges::Collections); }

// Works on either list. An entry without an end stays whatever its EndDate says, and one that ends
// exactly now stays too.
static void DropExpired(auto& list) {
    std::erase_if(list, [now = NetDataManager::ServerTime().ticks](const CollectionBase& collection) {
        return !collection.IsInfinity && collection.EndDate < now;
    });
}

// The pointer leads into the vector, so use it at once: adding, erasing or replacing entries can
// leave it dangling.
const CollectionInfo* CollectionNetData::GetCollectionInfo(int64_t index) const {
    auto found = std::ranges::find(_collectionList, index, &CollectionInfo::CollectionIndex);
    return found == _collectionList.end() ? nullptr : &*found;
}

bool CollectionNetData::IsComplete(int64_t index) const {
    return std::ranges::find(_completeCollectionList, index, &CollectionBase::CollectionIndex) !=
           _completeCollectionList.end();
}

bool CollectionNetData::CountsOn(ObtainType obtainType, int64_t itemId) const {
    // A material index without a table row counts as no match.
    auto isThis = [&](int64_t materialIndex) {
        const auto material = CollectionUtility::GetCollectionMaterialCSVData(materialIndex);
        return material && material->obtainType == obtainType && material->ObtainId == itemId;
    };
    return std::ranges::any_of(_collectionList, [&](const CollectionInfo& collection) {
        return std::ranges::any_of(collection.TakeMaterialIndexs, isThis);
    });
}

// The span includes from but not to, so an end on the border of two adjoining spans falls into the
// later one only.
bool CollectionNetData::HasEndIn(DateTime from, DateTime to) const {
    auto endsThen = [&](const CollectionBase& collection) {
        return !collection.IsInfinity && collection.EndDate >= from.ticks && collection.EndDate < to.ticks;
    };
    return std::ranges::any_of(_completeCollectionList, endsThen) || std::ranges::any_of(_collectionList, endsThen);
}

void CollectionNetData::SetCompleteCollectionList(std::vector<CollectionBase> list) {
    _completeCollectionList = std::move(list);
    DropExpired(_completeCollectionList);
    CountChange();
}

void CollectionNetData::SetCollectionList(std::vector<CollectionInfo> list) {
    _collectionList = std::move(list);
    DropExpired(_collectionList);
    CountChange();
}

void CollectionNetData::AddCompleteList(const CollectionBase& collection) {
    auto inProgress = std::ranges::find(_collectionList, collection.CollectionIndex, &CollectionInfo::CollectionIndex);
    // Taken out of the list in progress before it is added as complete, or the book would show the
    // collection twice under All.
    if (inProgress != _collectionList.end()) _collectionList.erase(inProgress);
    _completeCollectionList.push_back(collection);
    _currentRegistIndex = collection.CollectionIndex;
    CountChange();
}

void CollectionNetData::SetUpdateNTFCollectionList(const std::vector<CollectionInfo>& collectionList,
                                                   const std::vector<int64_t>& removeId) {
    // Removal comes before the update, so an index that is in both lists ends up present with its
    // new data.
    for (int64_t index : removeId)
        std::erase_if(_collectionList, [=](const CollectionInfo& info) { return info.CollectionIndex == index; });
    OffLineDataManager::CollectionData.ForgetCollections(removeId);
    for (const CollectionInfo& info : collectionList) {
        // Replaced in place when known and appended when new, so the list keeps one entry for an
        // index.
        auto old = std::ranges::find(_collectionList, info.CollectionIndex, &CollectionInfo::CollectionIndex);
        if (old == _collectionList.end())
            _collectionList.push_back(info);
        else
            *old = info;
    }
    CountChange();
}
