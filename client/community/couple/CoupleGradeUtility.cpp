/*
 * Looks up couple grades in the COUPLE_GRADE table and loads their pictures. The sprite getters
 * find the row first and build the package folder and file name from it; a grade without a row
 * gives a null sprite.
 */
#include "client/community/couple/CoupleGradeUtility.h"

#include "client/app/options/OptionDataManager.h"
#include "client/data/CSVDataManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"

TableRow<CoupleGradeCSVData> CoupleGradeUtility::GetCoupleGradeInfo(int coupleGrade) {
    return CSVDataManager::COUPLE_GRADE.Find(coupleGrade);
}

// A grade is the highest when no row lies above it, so gaps in the numbers don't matter. With rows
// 1, 2 and 5, grade 2 isn't the highest, while 5 is, and so is an unknown 9.
bool CoupleGradeUtility::IsMaxCoupleGrade(int coupleGrade) {
    return !CSVDataManager::COUPLE_GRADE.First(
        [coupleGrade](const CoupleGradeCSVData& grade) { return grade.CoupleGrade > coupleGrade; });
}

// Each folder is a package of its own.
static Shared<Sprite> LoadSprite(const std::string& package, const std::string& fileName) {
    return ResourceLoad::Load<Sprite>(package, package + "/" + fileName + ".png");
}

Shared<Sprite> CoupleGradeUtility::GetCoupleGradeSprite(int coupleGrade) {
    TableRow<CoupleGradeCSVData> grade = GetCoupleGradeInfo(coupleGrade);
    if (!grade) return nullptr;
    // The badge has a folder for each language, unlike the other two pictures.
    const std::string language = EnumName(OptionDataManager::Instance().LanguageType());
    return LoadSprite(Format("Couple/CoupleGrade/{0}/{1}", language, grade->FilePath), grade->GradeThumbnailFileName);
}

Shared<Sprite> CoupleGradeUtility::GetCoupleGradeBGSprite(int coupleGrade) {
    TableRow<CoupleGradeCSVData> grade = GetCoupleGradeInfo(coupleGrade);
    return grade ? LoadSprite("Couple/CoupleGradeBG/" + grade->FilePath, grade->CoupleGradeBGFileName) : nullptr;
}

Shared<Sprite> CoupleGradeUtility::GetCoupleGradeCakeSprite(int coupleGrade) {
    TableRow<CoupleGradeCSVData> grade = GetCoupleGradeInfo(coupleGrade);
    return grade ? LoadSprite("Couple/CoupleGradeCake/" + grade->FilePath, grade->GameRoomCakeFileName) : nullptr;
}
