#include "client/storage/local/OffLineDataManager.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "engine/core/Errors.h"

OffLineDataManager& OffLineDataManager::Instance() {
    static OffLineDataManager instance;
    return instance;
}

static void ForEachRecord(auto&& call) {
    using M = OffLineDataManager;
    call(M::LocalUserData), call(M::ProfileCachinData), call(M::ShoppingMallData), call(M::ChatImageCachinData);
    call(M::MacroChatData), call(M::ChatRoomData), call(M::IngameEmoticonData), call(M::CollectionData);
}

void OffLineDataManager::LoadOffLineData() {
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
    auto clear = [](BaseLocalData& record) {
        record.Claer();
        record.Save();
    };
    clear(MacroChatData), clear(IngameEmoticonData), clear(ChatImageCachinData), clear(ProfileCachinData);
}

void OffLineDataManager::CheckIngameEmoticonData() {
    auto stored = OffLineDataUtility::LoadData<::IngameEmoticonData>(IngameEmoticonData.SavePath());
    if (!stored) return;
    IngameEmoticonData = *stored;
    for (int i = 0; i < std::ssize(stored->IngameEmoticonArr()); ++i)
        if (!NetDataManager::PlayerData().HasCostume(stored->IngameEmoticonArr()[i]))
            IngameEmoticonData.RemoveIngameEmoticonList(i);
    IngameEmoticonData.Save();
}
