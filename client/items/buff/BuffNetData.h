#pragma once

#include "client/items/buff/BuffInfoData.h"
#include "engine/core/Action.h"

// The player's timed buffs, as far as the tables know them. Those that have run out stay in the list until the servers
// send a new one.
class BuffNetData {
public:
    void InitializeData(const std::vector<Messages::UserBuff>& buffList);
    void AddBuff(const Messages::UserBuff& buff); // in place of the item buff of its kind
    void Clear();

    const std::vector<BuffInfoData>& BuffInfoList() const { return _buffInfoDataList; }
    std::vector<BuffInfoData> ActiveBuffInfoList() const;
    bool IsActiveBuff() const;

    // While this is so, dancing costs no condition. The status bar ends it when its time has come.
    bool IsConditionFree() const { return _isConditionFree; }
    void SetIsConditionFree(bool isFree) { _isConditionFree = isFree; }
    DateTime ConditionFreeExpirationTime() const { return _conditionFreeExpirationTime; }

    Action<void()> Event_ActiveBuffIcon; // of the status bar: now there is a buff

private:
    void MarkConditionFree(const Messages::UserBuff& buff);
    void Sort();

    std::vector<BuffInfoData> _buffInfoDataList;
    bool _isConditionFree = false;
    DateTime _conditionFreeExpirationTime;
};
