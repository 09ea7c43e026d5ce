#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/PlayerTables.h"

namespace ContentPriceUtility {

TableRow<ContentPriceCSVData> GetContentPriceData(ContentPayment type); // what an action costs

} // namespace ContentPriceUtility
