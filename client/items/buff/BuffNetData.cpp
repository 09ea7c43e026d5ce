/*
 * Keeps the buffs that have a table row and tells which of them still run. InitializeData replaces
 * the whole list, while AddBuff changes one entry; both end in Sort, which puts the highest
 * BuffValueType first. The condition-free state is held beside the list, as a flag with its own
 * end time.
 */
#include "client/items/buff/BuffNetData.h"

#include "client/net/NetworkUtility.h"

void BuffNetData::InitializeData(const std::vector<Messages::UserBuff>& buffList) {
    Clear();
    for (const Messages::UserBuff& buff : buffList)
        if (BuffInfoData info(buff); info.TableData) _buffInfoDataList.push_back(std::move(info));
    // Searches the raw list, so a condition-free buff counts here even without a table row.
    auto free = std::ranges::find_if(buffList, BuffInfoData::IsConditionFree, &Messages::UserBuff::BuffId);
    if (free != buffList.end()) MarkConditionFree(*free);
    Sort();
}

void BuffNetData::AddBuff(const Messages::UserBuff& buff) {
    BuffInfoData added(buff);
    if (!added.TableData) return;
    // Just one entry gives way, and only one of type UserItem with the same BuffValueType; a buff
    // of another type stays beside the new one.
    auto replaced = std::ranges::find_if(_buffInfoDataList, [&](const BuffInfoData& other) {
        return other.TableData->BuffType == BuffType::UserItem &&
               other.TableData->BuffValueType == added.TableData->BuffValueType;
    });
    if (replaced != _buffInfoDataList.end()) _buffInfoDataList.erase(replaced);
    _buffInfoDataList.push_back(std::move(added));
    if (BuffInfoData::IsConditionFree(buff.BuffId)) MarkConditionFree(buff);
    Sort();
    if (ActiveBuffInfoList().size() == 1) Event_ActiveBuffIcon();
}

void BuffNetData::Clear() {
    _buffInfoDataList.clear();
    // The end time keeps its old value, so it means something only while the flag is set.
    _isConditionFree = false;
}

std::vector<BuffInfoData> BuffNetData::ActiveBuffInfoList() const {
    std::vector<BuffInfoData> active;
    std::ranges::copy_if(_buffInfoDataList, std::back_inserter(active), &BuffInfoData::CheckExpireTime);
    return active;
}

bool BuffNetData::IsActiveBuff() const {
    return std::ranges::any_of(_buffInfoDataList, &BuffInfoData::CheckExpireTime);
}

void BuffNetData::MarkConditionFree(const Messages::UserBuff& buff) {
    _conditionFreeExpirationTime = NetworkUtility::ToDateTime(buff.ExpirationTimeTicks);
    _isConditionFree = true;
}

void BuffNetData::Sort() {
    std::ranges::stable_sort(_buffInfoDataList, std::greater(),
                             [](const BuffInfoData& buff) { return buff.TableData->BuffValueType; });
}
