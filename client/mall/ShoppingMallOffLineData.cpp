#include "client/mall/ShoppingMallOffLineData.h"

DESCRIBE(ShoppingMallOffLineData::CheckDateTime, Year, Month, Day)
DESCRIBE(ShoppingMallOffLineData, _useGradeChangeAction, _saveShoppingMallGrade, _seasonScheduleId,
         _shoppingMallGradeExpireTimeTick, _todayNextGradeCheckTime)
