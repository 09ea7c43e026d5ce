/*
 * Changes a reward by the sum of three percentages, which are added up and not applied one after
 * the other.
 */
#include "server/Rates.h"

#include "client/data/tables/PlayerTables.h"
#include "server/Buffs.h"
#include "server/Condition.h"
#include "server/Vip.h"

// A row whose ConditionEffect is "Den" serves Den_Add. Its value is a fraction: 0.1 gives 10.
// Without a row, condition changes nothing.
static int PercentOfCondition(Caller& user, ItemGlobalBuffType earned) {
    const PlayerConditionType condition = GetConditionType(Condition(user).Points());
    auto effect = user.Tables.Rows<ConditionCSVData>().First(
        [=](const ConditionCSVData& row) { return row.ConditionEffect + "_Add" == EnumName(earned); });
    return effect ? static_cast<int>(std::lround(effect->GetConditionColumnValue(condition) * 100)) : 0;
}

void ApplyRates(Caller& user, ItemGlobalBuffType earned, int& basic, int& bonus) {
    const int percent = Buffs(user).PercentOf(earned) + PercentOfCondition(user, earned) + GetVipPercent(user, earned);
    // With 100 basic, 20 bonus and 30 percent the change is 36, and the bonus becomes 56; with -30
    // percent the basic part falls to 64. Fractions are cut off towards zero.
    const int change = static_cast<int>(int64_t{basic + bonus} * percent / 100);
    (change > 0 ? bonus : basic) += change;
}
