/*
 * Works out from a table of levels whether a category offers turned arrows and how many at most.
 */
#include "client/rooms/ReverseLevels.h"

#include "client/rhythm/notes/SkillPlan.h"
#include "protocol/GameCategories.h"

bool ReverseLevels::AreOffered(const CSVList<ReverseNoteCSVData>& levels, GameCategory category) {
    // The first row speaks for the whole table: only its categories are looked at.
    TableRow<ReverseNoteCSVData> first = levels[0];
    return first && std::ranges::count(first->Categorys, category) > 0;
}

int ReverseLevels::GetMost(const CSVList<ReverseNoteCSVData>& levels, Gamemode mode) {
    if (!AreOffered(levels, TraitsOf(mode).Category)) return 0;
    int most = 0;
    for (TableRow<ReverseNoteCSVData> row : levels) most = std::max(most, row->Level);
    // With levels up to 10 and a finish of 8 notes, the result is 8.
    return std::min(most, SkillPlan::OfBattle(TraitsOf(mode).Difficulty).finishNoteCount);
}
