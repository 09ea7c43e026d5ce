#pragma once

#include "protocol/Avatar.h"

// The player's collections, in progress and complete. What has run out is dropped when a list arrives, so it still
// shows in a book that is open.
class CollectionNetData {
public:
    const std::vector<Messages::CollectionBase>& CompleteCollectionList() const { return _completeCollectionList; }
    const std::vector<Messages::CollectionInfo>& CollectionList() const { return _collectionList; } // in progress
    const Messages::CollectionInfo* GetCollectionInfo(int64_t index) const; // in progress; none when there is none
    bool IsComplete(int64_t index) const;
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
