/*
 * Joins a buff from the servers with its table row and tells whether it still runs. The lookup by
 * id also serves IsConditionFree, which needs no buff at hand.
 */
#include "client/items/buff/BuffInfoData.h"

#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

static TableRow<BuffEffectCSVData> FindEffect(int64_t buffId) {
    return CSVDataManager::BUFF_EFFECT.First([buffId](const BuffEffectCSVData& row) { return row.BuffId == buffId; });
}

BuffInfoData::BuffInfoData(const Messages::UserBuff& buff)
    : TableData(FindEffect(buff.BuffId)),
      Value(buff.BuffValue),
      ExpirationTime(NetworkUtility::ToDateTime(buff.ExpirationTimeTicks)) {}

// Measured by the server's time; a buff that ends at this very moment counts as over.
bool BuffInfoData::CheckExpireTime() const { return ExpirationTime > NetDataManager::ServerTime(); }

bool BuffInfoData::IsConditionFree(int64_t buffId) {
    TableRow<BuffEffectCSVData> effect = FindEffect(buffId);
    // An id without a row counts as not free.
    return effect && effect->BuffValueType == ItemGlobalBuffType::Condition_Free;
}
