#include "client/rooms/ReverseUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rhythm/notes/SkillPlan.h"
#include "protocol/GameCategories.h"

int ReverseUtility::GetReverseValueUI(int level) {
    auto row =
        CSVDataManager::REVERSENOTE.First([level](const ReverseNoteCSVData& each) { return each.Level == level; });
    return row ? row->ValueUI : 0;
}

static bool IsOffered(const CSVList<ReverseNoteCSVData>& levels, GameCategory category) {
    TableRow<ReverseNoteCSVData> first = levels[0];
    return first && std::ranges::count(first->Categorys, category) > 0;
}

bool ReverseUtility::IsValidReverse(GameCategory category) { return IsOffered(CSVDataManager::REVERSENOTE, category); }

int ReverseUtility::GetMostLevel(const CSVList<ReverseNoteCSVData>& levels, Gamemode mode) {
    if (!IsOffered(levels, TraitsOf(mode).Category)) return 0;
    int most = 0;
    for (TableRow<ReverseNoteCSVData> row : levels) most = std::max(most, row->Level);
    return std::min(most, SkillPlan::OfBattle(TraitsOf(mode).Difficulty).finishNoteCount);
}
