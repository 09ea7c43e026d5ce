#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/CoupleTables.h"
#include "engine/core/Asset.h"

class Sprite;

// The grades that couples reach together.
namespace CoupleGradeUtility {

TableRow<CoupleGradeCSVData> GetCoupleGradeInfo(int coupleGrade); // none when there is no such grade
bool IsMaxCoupleGrade(int coupleGrade);

// Its pictures; each may be none.
Shared<Sprite> GetCoupleGradeSprite(int coupleGrade); // the badge, in the player's language
Shared<Sprite> GetCoupleGradeBGSprite(int coupleGrade);
Shared<Sprite> GetCoupleGradeCakeSprite(int coupleGrade); // of its party

} // namespace CoupleGradeUtility
