#include "client/data/tables/GrowthTables.h"
#include "server/Accounts.h"
#include "server/Bag.h"

// Has a whole collection, a costume that can be decorated and a frame for one day, and another collection for good.
static const Given borrower("Borrower", [](Caller& caller) {
    constexpr int Campus = 2, Vinyl = 5, Hearts = 4, Decoration = 2, Day = 24 * 60;
    Bag bag(caller);
    for (TableRow<CollectionMaterialCSVData> material : caller.Tables.Rows<CollectionMaterialCSVData>()) {
        if (material->MaterialGroupId == Campus) bag.Grant(material->obtainType, material->ObtainId, 1, Day);
        if (material->MaterialGroupId == Vinyl) bag.Grant(material->obtainType, material->ObtainId, 1);
    }
    bag.Grant(ObtainType::Item_UserProfileFrame, Hearts, 1, Day);
    bag.Grant(ObtainType::Item_Costume_Deco, Decoration, 1);
});
