// The local records of every feature.
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/growth/CollectionOffLineData.h"
#include "client/mall/ShoppingMallOffLineData.h"
#include "client/player/LocalUserData.h"
#include "client/social/chat/ChatRoomData.h"
#include "client/social/chat/MacroChatData.h"
#include "client/social/emoticons/IngameEmoticonData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/pictures/ChatImageCachingData.h"
#include "client/storage/pictures/ProfileCachingData.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/EncryptionUtility.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "engine/core/Errors.h"

namespace {

// One object for each record type. The references in OffLineDataManager are bound to these, so a
// record is changed by assigning to it and never replaced by another object.
template <class T> T theRecord;

// Begins with an empty record, so nothing of an earlier load remains. Only when LoadData returns
// nothing is the empty record saved; when it throws, Save is skipped and the file on the disk
// isn't overwritten.
template <class T> void LoadRecord() {
    T& record = theRecord<T>;
    record = T();
    Errors::Guard("loading local data", [&] { // a file that can't be read now may be next time
        if (std::optional<T> loaded = OffLineDataUtility::LoadData<T>(record.SavePath()))
            record = std::move(*loaded);
        else
            record.Save();
    });
}

template <class T> void ClearRecord() {
    // Runs before the assignment below, while the record still has its contents to work on.
    theRecord<T>.Claer(); // with its pictures, where it has some
    theRecord<T> = T();
    theRecord<T>.Save();
}

struct ListedRecord {
    void (*load)();
    void (*clear)();
};
// Filled while the references below are initialized, and so declared ahead of them. Loading and
// clearing follow the order in which they are listed.
std::vector<ListedRecord> records;

// Enters a record for loading and clearing and returns it. A record that is bound without this is
// neither loaded nor cleared with the others.
template <class T> T& Listed() {
    records.push_back({LoadRecord<T>, ClearRecord<T>});
    return theRecord<T>;
}

} // namespace

// The leading :: is needed where the member has the name of its type, since a plain LocalUserData
// would mean the member here.
LocalUserData& OffLineDataManager::LocalUserData = Listed<::LocalUserData>();
ProfileCachingData& OffLineDataManager::ProfileCachinData = Listed<ProfileCachingData>();
ShoppingMallOffLineData& OffLineDataManager::ShoppingMallData = Listed<ShoppingMallOffLineData>();
ChatImageCachingData& OffLineDataManager::ChatImageCachinData = Listed<ChatImageCachingData>();
MacroChatData& OffLineDataManager::MacroChatData = Listed<::MacroChatData>();
ChatRoomData& OffLineDataManager::ChatRoomData = Listed<::ChatRoomData>();
IngameEmoticonData& OffLineDataManager::IngameEmoticonData = Listed<::IngameEmoticonData>();
CollectionOffLineData& OffLineDataManager::CollectionData = Listed<CollectionOffLineData>();

OffLineDataManager& OffLineDataManager::Instance() {
    static OffLineDataManager instance;
    return instance;
}

void OffLineDataManager::LoadOffLineData() {
    OffLineDataUtility::TakeDamagedFolders(); // of an earlier start
    EncryptionUtility::Initialize();
    for (const ListedRecord& record : records) record.load();
}

void OffLineDataManager::Clear() {
    for (const ListedRecord& record : records) record.clear();
}

// How he has signed in is never off the disk: a guest's id is nowhere else.
void OffLineDataManager::TakeOver(int64_t userSeq) {
    // With 7 stored and 9 coming, the other seven records are cleared; with 0 stored nobody owned
    // them yet, so they are kept and 9 is entered.
    if (LocalUserData.UserSeq == userSeq) return;
    if (LocalUserData.UserSeq != 0) {
        // The address of the clear function tells which entry is LocalUserData.
        for (const ListedRecord& record : records)
            if (record.clear != &ClearRecord<::LocalUserData>) record.clear();
        LocalUserData.ClearButSignIn();
    }
    // Comes after the clearing, so that the new user isn't entered as the owner while the records
    // of the last one are still there.
    LocalUserData.UserSeq = userSeq;
    LocalUserData.Save();
}

void OffLineDataManager::ClearOfServer() {
    // Works through the base class, so unlike ClearRecord it puts no new object in place: what
    // Claer leaves is what gets saved. The other four records stay as they are.
    for (BaseLocalData* record : std::initializer_list<BaseLocalData*>{&MacroChatData, &IngameEmoticonData,
                                                                       &ChatImageCachinData, &ProfileCachinData}) {
        record->Claer();
        record->Save();
    }
}

// Reads the emoticons from the disk again and drops those that the player's costume inventory
// doesn't contain. If nothing can be read, the record in memory stays as it was.
void OffLineDataManager::CheckIngameEmoticonData() {
    std::optional<::IngameEmoticonData> stored;
    Errors::Guard("loading local data",
                  [&] { stored = OffLineDataUtility::LoadData<::IngameEmoticonData>(IngameEmoticonData.SavePath()); });
    if (!stored) return;
    IngameEmoticonData = *stored;
    // Walks the loaded copy, so that removing from the record doesn't change the list being read.
    for (int i = 0; i < std::ssize(stored->IngameEmoticonArr()); ++i)
        if (!NetDataManager::PlayerData().CostumeInventoryInfo().Contains(stored->IngameEmoticonArr()[i]))
            IngameEmoticonData.RemoveIngameEmoticonList(i);
    IngameEmoticonData.Save();
}
