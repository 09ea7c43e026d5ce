// The local records of every feature.
#include "client/avatar/CollectionOffLineData.h"
#include "client/mall/ShoppingMallOffLineData.h"
#include "client/player/LocalUserData.h"
#include "client/social/ChatRoomData.h"
#include "client/social/IngameEmoticonData.h"
#include "client/social/MacroChatData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/pictures/ChatImageCachingData.h"
#include "client/storage/pictures/ProfileCachingData.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/EncryptionUtility.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "engine/core/Errors.h"

template <class T> static T theRecord;

LocalUserData& OffLineDataManager::LocalUserData = theRecord<::LocalUserData>;
ProfileCachingData& OffLineDataManager::ProfileCachinData = theRecord<ProfileCachingData>;
ShoppingMallOffLineData& OffLineDataManager::ShoppingMallData = theRecord<ShoppingMallOffLineData>;
ChatImageCachingData& OffLineDataManager::ChatImageCachinData = theRecord<ChatImageCachingData>;
MacroChatData& OffLineDataManager::MacroChatData = theRecord<::MacroChatData>;
ChatRoomData& OffLineDataManager::ChatRoomData = theRecord<::ChatRoomData>;
IngameEmoticonData& OffLineDataManager::IngameEmoticonData = theRecord<::IngameEmoticonData>;
CollectionOffLineData& OffLineDataManager::CollectionData = theRecord<CollectionOffLineData>;

static void ForEachRecord(auto&& call) {
    using M = OffLineDataManager;
    std::apply([&](auto&... records) { (call(records), ...); },
               std::tie(M::LocalUserData, M::ProfileCachinData, M::ShoppingMallData, M::ChatImageCachinData,
                        M::MacroChatData, M::ChatRoomData, M::IngameEmoticonData, M::CollectionData));
}

OffLineDataManager& OffLineDataManager::Instance() {
    static OffLineDataManager instance;
    return instance;
}

void OffLineDataManager::LoadOffLineData() {
    EncryptionUtility::Initialize();
    ForEachRecord([]<class T>(T& record) {
        record = T();
        Errors::Guard("loading local data", [&] { // a file that can't be read now may be next time
            if (std::optional<T> loaded = OffLineDataUtility::LoadData<T>(record.SavePath()))
                record = std::move(*loaded);
            else
                record.Save();
        });
    });
}

void OffLineDataManager::Clear() {
    ForEachRecord([]<class T>(T& record) {
        record.Claer();
        T().Save();
    });
}

void OffLineDataManager::ClearIngameEmoticonData() {
    IngameEmoticonData.Claer();
    IngameEmoticonData.Save();
}

void OffLineDataManager::ClearOfServer() {
    for (BaseLocalData* record : std::initializer_list<BaseLocalData*>{&MacroChatData, &IngameEmoticonData,
                                                                       &ChatImageCachinData, &ProfileCachinData}) {
        record->Claer();
        record->Save();
    }
}

void OffLineDataManager::CheckIngameEmoticonData() {
    std::optional<::IngameEmoticonData> stored;
    Errors::Guard("loading local data",
                  [&] { stored = OffLineDataUtility::LoadData<::IngameEmoticonData>(IngameEmoticonData.SavePath()); });
    if (!stored) return;
    IngameEmoticonData = *stored;
    for (int i = 0; i < std::ssize(stored->IngameEmoticonArr()); ++i)
        if (!NetDataManager::PlayerData().HasCostume(stored->IngameEmoticonArr()[i]))
            IngameEmoticonData.RemoveIngameEmoticonList(i);
    IngameEmoticonData.Save();
}
