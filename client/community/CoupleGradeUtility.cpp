/*
 * Looks up couple grades in the grade table. A grade is the highest when no row has a greater
 * number, so a number above the whole table counts as highest too.
 */
#include "client/community/CoupleGradeUtility.h"

#include "client/data/CSVDataManager.h"

TableRow<CoupleGradeCSVData> CoupleGradeUtility::GetCoupleGradeInfo(int coupleGrade) {
    return CSVDataManager::COUPLE_GRADE.Find(coupleGrade);
}

bool CoupleGradeUtility::IsMaxCoupleGrade(int coupleGrade) {
    return !CSVDataManager::COUPLE_GRADE.First(
        [coupleGrade](const CoupleGradeCSVData& grade) { return grade.CoupleGrade > coupleGrade; });
}
