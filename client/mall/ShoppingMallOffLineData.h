#pragma once

#include "client/storage/local/BaseLocalData.h"
#include "engine/core/DateTime.h"

// Which grade the mall last saw on this device, and when it last said that the grade is about to end.
class ShoppingMallOffLineData : public BaseLocalData {
public:
    struct CheckDateTime {
        RECORD(CheckDateTime)
        int Year = 0, Month = 0, Day = 0;
    };

    RECORD(ShoppingMallOffLineData)
    ShoppingMallOffLineData() : BaseLocalData("ShoppingMallData") {}
    const TypeInfo& Type() const override { return StaticType(); }
    void Claer() override { _todayNextGradeCheckTime = {}; } // the grade is kept

private:
    bool _useGradeChangeAction = false; // a new grade waits to be shown
    uint8_t _saveShoppingMallGrade = 0;
    int64_t _seasonScheduleId = 0, _shoppingMallGradeExpireTimeTick = 0;
    CheckDateTime _todayNextGradeCheckTime;
};
