/*
 * Keeps a user's timed buffs and adds up what they bring. Running drops those that have ended and
 * hands out the stored list itself, which Add then changes. List copies it and adds the evening's
 * hot time, which is worked out anew at each call and never stored.
 */
#include "server/Buffs.h"

#include "client/data/tables/PlayerTables.h"

using Messages::UserBuff;

namespace {

struct RunningBuffs {
    RECORD(RunningBuffs)
    std::vector<UserBuff> List;
};
DESCRIBE(RunningBuffs, List)

// Every evening dancing brings more to everybody.
void AddHotTime(Caller& owner, std::vector<UserBuff>& buffs) {
    // Runs from 19:00 up to but not including 23:00, and the buff ends at 23:00 of the same day.
    constexpr int From = 19, Until = 23;
    const DateTime now = owner.Now();
    if (now.Hour() < From || now.Hour() >= Until) return;
    for (TableRow<BuffEffectCSVData> row : owner.Tables.Rows<BuffEffectCSVData>())
        if (row->BuffType == BuffType::HotTime && row->BuffValueType == ItemGlobalBuffType::Exp_Add)
            buffs.push_back({row->BuffId, row->Value, now.Date().AddHours(Until).ticks});
}

} // namespace

std::vector<UserBuff>& Buffs::Running() {
    std::vector<UserBuff>& running = _owner.Own<RunningBuffs>().List;
    std::erase_if(running,
                  [now = _owner.Now().ticks](const UserBuff& buff) { return buff.ExpirationTimeTicks <= now; });
    return running;
}

bool Buffs::Is(const UserBuff& buff, ItemGlobalBuffType kind) {
    auto row = _owner.Tables.Find<BuffEffectCSVData>(buff.BuffId);
    return row && row->BuffValueType == kind;
}

UserBuff Buffs::Add(const ItemGlobalBuffCSVData& item) {
    std::vector<UserBuff>& running = Running();
    DateTime begin = _owner.Now();
    // The old end must be read before the buffs of this kind are removed below. With 10 minutes
    // left, the same buff used again for 30 ends in 40; a different one starts from now.
    for (const UserBuff& buff : running)
        if (buff.BuffId == item.BuffId) begin = DateTime(buff.ExpirationTimeTicks);
    std::erase_if(running, [&](const UserBuff& buff) { return Is(buff, item.ItemGlobalBuffType); });
    running.push_back({item.BuffId, item.Value, begin.AddMinutes(item.UsageTime).ticks});
    return running.back();
}

std::vector<UserBuff> Buffs::List() {
    std::vector<UserBuff> all = Running();
    AddHotTime(_owner, all);
    return all;
}

int Buffs::PercentOf(ItemGlobalBuffType kind) {
    int percent = 0;
    for (const UserBuff& buff : List())
        if (Is(buff, kind)) percent += buff.BuffValue;
    return percent;
}

bool Buffs::IsConditionFree() {
    // Running is enough here, as hot time adds nothing but Exp_Add buffs.
    return std::ranges::any_of(Running(),
                               [this](const UserBuff& buff) { return Is(buff, ItemGlobalBuffType::Condition_Free); });
}
