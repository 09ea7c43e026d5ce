/*
 * Holds the indexes of marked collections as a local record. The list is read by the favourites
 * tab and changed only through the methods here, which keep an index from being in it twice.
 */
#pragma once

#include "client/storage/local/BaseLocalData.h"

// The collections that the player marked.
class CollectionOffLineData : public BaseLocalData {
public:
    RECORD(CollectionOffLineData)
    CollectionOffLineData() : BaseLocalData("CollectionOffLineData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    // Empties the list in memory only; it doesn't call Save.
    void Claer() override { _favoriteCollectionList.clear(); }

    // In the order of marking: a collection that is unmarked and marked again moves to the end.
    const std::vector<int64_t>& FavoriteCollectionList() const { return _favoriteCollectionList; }
    bool IsHaveFavortieList(int64_t collectionIdex) const;
    void SetFavoriteCollection(int64_t collectionIndex); // or no longer, when it is one
    void ForgetCollections(const std::vector<int64_t>& collectionIndexs);

private:
    std::vector<int64_t> _favoriteCollectionList;
};
