#include "client/avatar/wardrobe/outfits/MyCoordiCostumeScrollController.h"

DESCRIBE(MyCoordiCostumeScrollItem)
DESCRIBE(MyCoordiCostumeScrollController)

// The one that is worn first, then the finest.
static void DefaultSortList(std::vector<MyCoordiCostumeItemInfo>& costumes) {
    std::ranges::stable_sort(costumes, {}, [](const MyCoordiCostumeItemInfo& item) {
        const CostumeCSVData& costume = *item.costumeTableData;
        return std::tuple(!item.isFirst, -static_cast<int>(costume.CostumeGrade), costume.CostumeSlot,
                          costume.PriceType, -costume.Index);
    });
}

void MyCoordiCostumeScrollController::LoadCostumes(std::vector<MyCoordiCostumeItemInfo> costumes,
                                                   bool resetScrollPosition) {
    DefaultSortList(costumes);
    LoadItems(costumes);
    if (resetScrollPosition) ResetScrollPosition();
}

void MyCoordiCostumeScrollController::SelectCostumeIndex(int64_t costumeIdx) {
    for (std::vector<MyCoordiCostumeItemInfo>& row : _tableData)
        for (MyCoordiCostumeItemInfo& item : row) item.isSelect = item.costumeTableData->Index == costumeIdx;
    UpdateContents();
}
