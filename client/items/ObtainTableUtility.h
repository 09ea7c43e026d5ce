#pragma once

#include "client/data/ItemTables.h"

// What is known of an item by its obtain type and index.
namespace ObtainTableUtility {

ItemMainCategoryType GetItemMainCategoryType(ObtainType obtainType);

} // namespace ObtainTableUtility
