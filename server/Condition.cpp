/*
 * Stores no points, only the moment at which a user's condition is full again, and works
 * everything out from the time left until then. Adding moves that moment nearer, spending moves it
 * away, and a new pace rescales the way to it.
 */
#include "server/Condition.h"

#include "client/data/tables/ItemTables.h"
#include "protocol/Session.h"
#include "server/Buffs.h"
#include "server/Calendar.h"
#include "server/Missions.h"
#include "server/Vip.h"

using namespace Messages;

namespace {

struct ConditionState {
    RECORD(ConditionState)
    int64_t FullAt = 0; // in ticks: when all points are there again
};
DESCRIBE(ConditionState, FullAt)

} // namespace

int64_t Condition::TicksForOne() {
    return std::max(1, _owner.Account().Player.ApUpdateFrequencySec) * TimeSpan::TicksPerSecond;
}
int64_t Condition::TicksToFull() {
    int64_t& fullAt = _owner.Own<ConditionState>().FullAt;
    Calendar::SetBack(fullAt, _owner.Now() + TimeSpan{Full * TicksForOne()});
    return std::max<int64_t>(0, fullAt - _owner.Now().ticks);
}

// A point still on its way counts as missing, so the division rounds up: at 300 seconds for one,
// 301 seconds left mean two missing.
int Condition::Points() {
    const int64_t missing = (TicksToFull() + TicksForOne() - 1) / TicksForOne();
    return Full - static_cast<int>(std::min<int64_t>(missing, Full));
}

int Condition::RemainSec() {
    const int64_t left = TicksToFull() % TicksForOne();
    // On an exact multiple a whole interval lies ahead: 600 seconds left at 300 for one give 300,
    // not 0.
    const bool isBeginning = left == 0 && TicksToFull() > 0;
    return static_cast<int>((isBeginning ? TicksForOne() : left) / TimeSpan::TicksPerSecond);
}

// The points that he has stay as they are.
void Condition::FollowVip() {
    constexpr int UsualSec = 300;
    int& frequency = _owner.Account().Player.ApUpdateFrequencySec;
    const int faster = UsualSec * 100 / (100 + GetVipPercent(_owner, ItemGlobalBuffType::Condition_Free));
    if (faster == frequency) return;
    // Has to come before the new frequency is set: 900 seconds left at 300 become 600 at 200,
    // three points missing both times.
    _owner.Own<ConditionState>().FullAt = _owner.Now().ticks + TicksToFull() / frequency * faster;
    frequency = faster;
    _owner.Notify(_owner.UserSeq, ChangedApUpdateFrequencySecNtf{.UpdateFrequencySec = frequency});
}

// What goes beyond Full is lost, as TicksToFull never falls below zero.
void Condition::Add(int points) {
    _owner.Own<ConditionState>().FullAt = _owner.Now().ticks + TicksToFull() - points * TicksForOne();
    Missions::Count(_owner, {MissionType::ChargeCondition});
}

void Condition::Spend(int points) {
    if (Buffs(_owner).IsConditionFree()) return;
    const int spent = std::min(points, Points());
    _owner.Own<ConditionState>().FullAt = _owner.Now().ticks + TicksToFull() + spent * TicksForOne();
    Missions::Count(_owner, {MissionType::UseCondition, spent});
}
