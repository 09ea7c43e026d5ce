/*
 * Ties the fields of the fam tables to their columns; Key names the column where it differs from
 * the field.
 */
#include "client/data/tables/FamTables.h"

DESCRIBE(FamLevelCSVData, (Level, Key("FamLevel")), (Exp, Key("FamExp")), MaxUser)
DESCRIBE(IFamStoreProduct, Index, (_view, Key("View")), FamPosition, ObtainType, ObtainId, PriceType, Price, Qty,
         (Period_Min, Key("PeriodMin")))
DESCRIBE(FamStore_NormalProductCSVData, FamLevel, (UserLimitMaxCount, Key("LimitMaxCount")), LimitType)
DESCRIBE(FamStore_SeasonProductCSVData, RelayGroupId, UserLimitMaxCount, FamLimitMaxCount)
