#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/PlayerTables.h"
#include "engine/core/DateTime.h"
#include "protocol/Models.h"

// A timed buff of the player.
struct BuffInfoData {
    explicit BuffInfoData(const Messages::UserBuff& buff);

    TableRow<BuffEffectCSVData> TableData; // none for a buff that the tables don't know; BuffNetData keeps no such one
    int Value = 0;
    DateTime ExpirationTime;

    bool CheckExpireTime() const; // it still works
    static bool IsConditionFree(int64_t buffId);
};
