/*
 * Changes and searches the list of marked collections. Both ways of changing it call Save
 * themselves, so callers needn't.
 */
#include "client/avatar/growth/CollectionOffLineData.h"

DESCRIBE(CollectionOffLineData, _favoriteCollectionList)

bool CollectionOffLineData::IsHaveFavortieList(int64_t collectionIdex) const {
    return std::ranges::find(_favoriteCollectionList, collectionIdex) != _favoriteCollectionList.end();
}

void CollectionOffLineData::SetFavoriteCollection(int64_t collectionIndex) {
    // The erase doubles as the test: when it removes nothing, the collection wasn't marked and is
    // added now.
    if (!std::erase(_favoriteCollectionList, collectionIndex)) _favoriteCollectionList.push_back(collectionIndex);
    Save();
}

void CollectionOffLineData::ForgetCollections(const std::vector<int64_t>& collectionIndexs) {
    const size_t forgotten = std::erase_if(
        _favoriteCollectionList, [&](int64_t favorite) { return std::ranges::count(collectionIndexs, favorite) > 0; });
    // Saved only if a mark was really dropped, since most removed collections need not be marked.
    if (forgotten > 0) Save();
}
