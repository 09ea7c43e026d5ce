/*
 * Finds the price row of an action by walking the table from its start, so the first match counts.
 */
#include "client/data/ContentPriceUtility.h"

#include "client/data/CSVDataManager.h"

TableRow<ContentPriceCSVData> ContentPriceUtility::GetContentPriceData(ContentPayment type) {
    return CSVDataManager::CONTENT_PRICE.First([=](const ContentPriceCSVData& row) { return row.Key == type; });
}
