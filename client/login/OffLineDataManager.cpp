/*
 * Keeps the local records in memory and on the device in step. ForEachRecord runs one generic
 * lambda over the records, so loading and clearing treat them alike; the emoticon record also has
 * a path of its own.
 */
#include "client/login/OffLineDataManager.h"

#include "client/login/OffLineDataUtility.h"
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
    // The reset comes first, so a load that throws leaves defaults in memory and skips the Save,
    // and the file stays as it was.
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
    // The file receives a new default record, not the one just cleared.
    ForEachRecord([]<class T>(T& record) {
        record.Claer();
        T().Save();
    });
}

void OffLineDataManager::ClearIngameEmoticonData() {
    IngameEmoticonData.Claer();
    IngameEmoticonData.Save();
}

void OffLineDataManager::CheckIngameEmoticonData(const std::vector<int64_t>& ownedEmoticons) {
    auto stored = OffLineDataUtility::LoadData<::IngameEmoticonData>(IngameEmoticonData.SavePath());
    if (!stored) return;
    IngameEmoticonData = *stored;
    // The ids are read from the stored copy, so a removal doesn't change what later turns compare.
    for (int i = 0; i < 4; ++i)
        if (std::ranges::find(ownedEmoticons, stored->IngameEmoticonArr()[i]) == ownedEmoticons.end())
            IngameEmoticonData.RemoveIngameEmoticonList(i);
    IngameEmoticonData.Save();
}
