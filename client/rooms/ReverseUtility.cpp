#include "client/rooms/ReverseUtility.h"

#include "client/data/CSVDataManager.h"

int ReverseUtility::GetReverseValueUI(int level) {
    auto row =
        CSVDataManager::REVERSENOTE.First([level](const ReverseNoteCSVData& each) { return each.Level == level; });
    return row ? row->ValueUI : 0;
}

bool ReverseUtility::IsValidReverse(GameCategory category) {
    TableRow<ReverseNoteCSVData> first = CSVDataManager::REVERSENOTE[0];
    return first && std::ranges::count(first->Categorys, category) > 0;
}
