#pragma once

#include "protocol/Avatar.h"

// The player's collections, in progress and complete. What has run out is dropped when a list arrives, and when
// something runs out the lists are asked for anew.
class CollectionNetData {
public:
    const std::vector<Messages::CollectionBase>& CompleteCollectionList() const { return _completeCollectionList; }
    const std::vector<Messages::CollectionInfo>& CollectionList() const { return _collectionList; } // in progress
    const Messages::CollectionInfo* GetCollectionInfo(int64_t index) const; // in progress; none when there is none
    bool IsComplete(int64_t index) const;
    // Whether the book isn't right any more once these have ended.
    bool CountsOn(ObtainType obtainType, int64_t itemId) const;
    bool HasEndIn(DateTime from, DateTime to) const;
    int64_t CurrentRegistIndex() const { return _currentRegistIndex; } // completed last

    void Clear() { *this = {}; }
    void SetCompleteCollectionList(std::vector<Messages::CollectionBase> list);
    void SetCollectionList(std::vector<Messages::CollectionInfo> list);
    void AddCompleteList(const Messages::CollectionBase& collection);
    // Those that are gone are no longer marked, either.
    void SetUpdateNTFCollectionList(const std::vector<Messages::CollectionInfo>& collectionList,
                                    const std::vector<int64_t>& removeId);

private:
    std::vector<Messages::CollectionBase> _completeCollectionList;
    std::vector<Messages::CollectionInfo> _collectionList;
    int64_t _currentRegistIndex = 0;
};
