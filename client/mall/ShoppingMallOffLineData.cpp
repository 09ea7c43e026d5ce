/*
 * Remembers the last grade with its end and season, and compares each grade that arrives with them
 * to find a rise or a renewal worth showing. Such a find raises _useGradeChangeAction, which stays
 * up until UseGradeChangeAction takes it down or the grade falls. Apart from that it keeps the day
 * of the last notice about the grade's end.
 */
#include "client/mall/ShoppingMallOffLineData.h"

DESCRIBE(ShoppingMallOffLineData::CheckDateTime, Year, Month, Day)
DESCRIBE(ShoppingMallOffLineData, _useGradeChangeAction, _saveShoppingMallGrade, _seasonScheduleId,
         _shoppingMallGradeExpireTimeTick, _todayNextGradeCheckTime)

void ShoppingMallOffLineData::CheckDateTime::SetTime(DateTime time) { *this = {time.Year(), time.Month(), time.Day()}; }
bool ShoppingMallOffLineData::CheckDateTime::EqualTime(DateTime time) const {
    return Year == time.Year() && Month == time.Month() && Day == time.Day();
}

bool ShoppingMallOffLineData::CheckTodayNextGradePop(DateTime curTime) const {
    // Calendar days count, not hours: after a notice at 23:50 the next is due at 00:10.
    return !_todayNextGradeCheckTime.EqualTime(curTime);
}
void ShoppingMallOffLineData::UpdateTodayNextGradeCheckTime(DateTime curTime) {
    _todayNextGradeCheckTime.SetTime(curTime);
    Save();
}

void ShoppingMallOffLineData::UpdateChangedShoppingMallGrade(ShoppingMallGradeType curGrade,
                                                             DateTime curGradeExpireTime, int64_t curScheduleId,
                                                             DateTime serverTime) {
    // Must run even if a change is already waiting, because it also brings the stored grade, end
    // and season up to date.
    if (!CheckChangedShoppingMallGrade(curGrade, curGradeExpireTime, curScheduleId, serverTime)) return;
    if (_useGradeChangeAction) return;
    _useGradeChangeAction = true;
    Save();
}

bool ShoppingMallOffLineData::UseGradeChangeAction() {
    if (!_useGradeChangeAction) return false;
    _useGradeChangeAction = false;
    // Saved before the answer goes out, so that the same change isn't reported again from the
    // stored state.
    Save();
    return true;
}

bool ShoppingMallOffLineData::CheckChangedShoppingMallGrade(ShoppingMallGradeType curGrade, DateTime curGradeExpireTime,
                                                            int64_t curScheduleId, DateTime serverTime) {
    // Black after Gold is a rise, Gold after Black a fall. Either way the new grade becomes the
    // one to compare with next time.
    if (_saveShoppingMallGrade == ShoppingMallGradeType::None || _saveShoppingMallGrade != curGrade) {
        const bool isRise = _saveShoppingMallGrade < curGrade; // nobody celebrates a fall,
        if (!isRise) _useGradeChangeAction = false;            // nor then the rise that he hasn't seen before it
        SetChangedShoppingMallGrade(curGrade, curGradeExpireTime, curScheduleId);
        return isRise;
    }
    const DateTime rememberedEnd(_shoppingMallGradeExpireTimeTick);
    if (serverTime > rememberedEnd) {
        // Same grade, and its remembered end has passed: only another schedule makes it a renewal.
        if (curScheduleId == _seasonScheduleId) return false;
        SetChangedShoppingMallGrade(curGrade, curGradeExpireTime, curScheduleId);
        return curGrade != ShoppingMallGradeType::Welcome; // to be a beginner once more is no news
    }
    // The same grade was prolonged before it ran out. The later end is stored but the old season
    // id stays, so a new season can still be noticed once that end has passed.
    if (rememberedEnd < curGradeExpireTime)
        SetChangedShoppingMallGrade(curGrade, curGradeExpireTime, _seasonScheduleId);
    return false;
}

void ShoppingMallOffLineData::SetChangedShoppingMallGrade(ShoppingMallGradeType curGrade, DateTime curGradeExpireTime,
                                                          int64_t scheduleId) {
    _saveShoppingMallGrade = curGrade;
    _shoppingMallGradeExpireTimeTick = curGradeExpireTime.ticks;
    _seasonScheduleId = scheduleId;
    Save();
}
