#pragma once

#include "client/data/tables/ShoppingMallTables.h"
#include "client/storage/local/BaseLocalData.h"

// Which grade the mall last saw on this device, and when it last said that the grade is about to end.
class ShoppingMallOffLineData : public BaseLocalData {
public:
    struct CheckDateTime {
        RECORD(CheckDateTime)
        int Year = 0, Month = 0, Day = 0;
        void SetTime(DateTime time);
        bool EqualTime(DateTime time) const; // the same day
    };

    RECORD(ShoppingMallOffLineData)
    ShoppingMallOffLineData() : BaseLocalData("ShoppingMallData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override { _todayNextGradeCheckTime = {}; } // the grade is kept

    bool CheckTodayNextGradePop(DateTime curTime) const; // it hasn't been said today
    void UpdateTodayNextGradeCheckTime(DateTime curTime);
    void UpdateChangedShoppingMallGrade(ShoppingMallGradeType curGrade, DateTime curGradeExpireTime,
                                        int64_t curScheduleId, DateTime serverTime);
    bool UseGradeChangeAction(); // whether a new grade waits to be shown; then it doesn't any more

private:
    bool CheckChangedShoppingMallGrade(ShoppingMallGradeType curGrade, DateTime curGradeExpireTime,
                                       int64_t curScheduleId, DateTime serverTime);
    void SetChangedShoppingMallGrade(ShoppingMallGradeType curGrade, DateTime curGradeExpireTime, int64_t scheduleId);

    bool _useGradeChangeAction = false; // a new grade waits to be shown
    ShoppingMallGradeType _saveShoppingMallGrade{};
    int64_t _seasonScheduleId = 0, _shoppingMallGradeExpireTimeTick = 0;
    CheckDateTime _todayNextGradeCheckTime;
};
