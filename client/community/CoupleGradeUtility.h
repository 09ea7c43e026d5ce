#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/CoupleTables.h"

// The grades that couples reach together.
namespace CoupleGradeUtility {

TableRow<CoupleGradeCSVData> GetCoupleGradeInfo(int coupleGrade); // none when there is no such grade
bool IsMaxCoupleGrade(int coupleGrade);

} // namespace CoupleGradeUtility
