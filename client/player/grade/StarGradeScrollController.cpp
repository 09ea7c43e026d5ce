/*
 * Builds the list of grades, each paired with the one before it, and selects the player's.
 */
#include "client/player/grade/StarGradeScrollController.h"

#include "client/player/grade/DancerGradeUtility.h"

DESCRIBE(StarGradeScrollController)

void StarGradeScrollController::ShowGrades(int selectedGrade) {
    std::vector<StarGradeInfo> grades;
    // The table's order decides the pairs: rows A, B, C become (none, A), (A, B), (B, C).
    for (TableRow<DancerGradeMasterCSVData> grade : DancerGradeUtility::GetDancerGradeMaster())
        grades.push_back({grades.empty() ? nullptr : grades.back().CurGradeTableData, grade});
    LoadData(grades);
    for (const StarGradeInfo& grade : grades)
        if (grade.CurGradeTableData->Grade == selectedGrade) SelectGrade(grade);
}

void StarGradeScrollController::SelectGrade(const StarGradeInfo& grade) {
    SelectContent(grade);
    SortingCell(SortingCellType::Middle_ItemCenter, grade);
}
