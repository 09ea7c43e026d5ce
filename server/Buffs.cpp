#include "server/Buffs.h"

#include "client/data/tables/PlayerTables.h"

using Messages::UserBuff;

namespace {

struct RunningBuffs {
    RECORD(RunningBuffs)
    std::vector<UserBuff> List;
};
DESCRIBE(RunningBuffs, List)

ItemGlobalBuffType KindOf(Caller& owner, int64_t buffId) {
    auto row = owner.Tables.Find<BuffEffectCSVData>(buffId);
    return row ? row->BuffValueType : ItemGlobalBuffType::None;
}

} // namespace

UserBuff Buffs::Add(const ItemGlobalBuffCSVData& item) {
    DateTime begin = _owner.Now();
    for (const UserBuff& buff : List())
        if (buff.BuffId == item.BuffId) begin = DateTime(buff.ExpirationTimeTicks);
    std::vector<UserBuff>& running = _owner.Own<RunningBuffs>().List;
    std::erase_if(running,
                  [&](const UserBuff& buff) { return KindOf(_owner, buff.BuffId) == item.ItemGlobalBuffType; });
    running.push_back({item.BuffId, item.Value, begin.AddMinutes(item.UsageTime).ticks});
    return running.back();
}

std::vector<UserBuff> Buffs::List() {
    std::vector<UserBuff>& running = _owner.Own<RunningBuffs>().List;
    std::erase_if(running,
                  [now = _owner.Now().ticks](const UserBuff& buff) { return buff.ExpirationTimeTicks <= now; });
    return running;
}

bool Buffs::IsConditionFree() {
    return std::ranges::any_of(List(), [this](const UserBuff& buff) {
        return KindOf(_owner, buff.BuffId) == ItemGlobalBuffType::Condition_Free;
    });
}
