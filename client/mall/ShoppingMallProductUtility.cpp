#include "client/mall/ShoppingMallProductUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/ShoppingMallTables.h"

bool ShoppingMallProductUtility::CheckSaleEvent_Store(bool newSalePass) {
    using Target = ShoppingMallUtility::EventCostumeSaleTargetType;
    return bool(CSVDataManager::COSTUMESTORE_SALE.First([=](const CostumeStoreSaleCSVData& sale) {
        return !newSalePass || (sale.TargetType != Target::New1 && sale.TargetType != Target::New2);
    }));
}
