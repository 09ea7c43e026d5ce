/*
 * Ties the rows of the couple items, their shop badges and sales, and the couple grades to their
 * columns, then links rows across tables. An item row knows its kind and an index; UpdateData
 * follows these to the table of that kind and copies the picture data. The tables looked into must
 * be filled before the rows that refer to them are updated.
 */
#include "client/data/tables/CoupleTables.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"

DESCRIBE(Couple_CostumeCSVData, (_itemNameLanguageKey, Key("LanguageKeyName")), Gender, CoupleCostumeSlotType,
         CostumeIndex, (_storeView, Key("StoreView")), PriceType, Price)
DESCRIBE(Couple_RingCSVData, (CoupleRingID, Key("RingID")), FilePath, IconFileName,
         (RingNameTag, Key("RingNameTag_Prefab")), IsDefaultResource, ThumbnailFileName)
DESCRIBE(Couple_WallpaperCSVData, CoupleWallpaperID, FilePath, CoupleBGFileName, IsDefaultResource, ThumbnailFileName)
DESCRIBE(Couple_PoseMotionCSVData, CoupleMotionID, FilePath, Couple_Motion_F, Couple_Motion_M, Couple_Motion_Object,
         IsDefaultResource, ThumbnailFileName)
DESCRIBE(Couple_RegistrationCSVData, CoupleRegistrationID, FilePath, TitleFileName, FrameFileName, InfoBGFileName,
         ProfileFileName, CPFileName, DateFileName, IsDefaultResource, ThumbnailFileName)
DESCRIBE(CoupleStoreBadgeMasterCSVData, (_coupleCostumeId, Key("Index")), (BadgeType, Key("Badge")))
DESCRIBE(CoupleStoreSaleCSVData, CoupleCostumeSlotType, BadgeType, SaleValue)
DESCRIBE(CoupleGradeCSVData, CoupleGrade, (CoupleMaxEXP, Key("GradeMaxCP")),
         (_coupleGradeLanguageKey, Key("GradeNameLanguageCode")), FilePath, GradeThumbnailFileName,
         (LovePartyGameMode, Key("Gamemode")), RewardEventBoxCouple, RewardEventBoxObserver, GameRoomCakeFileName,
         CoupleGradeBGFileName)

void Couple_CostumeCSVData::UpdateData() {
    // Generic, because the four tables have different row types that share the three members
    // copied here.
    auto takeFrom = [this](const auto& table) {
        // When the index isn't found, the item keeps the values it had.
        if (auto look = table.Find(CostumeIndex)) {
            FileFolder = look->FilePath;
            Thumb = look->ThumbnailFileName;
            IsDefaultResource = look->IsDefaultResource;
        }
    };
    // The leading :: is needed in the cases, since the member of the same name hides the enum.
    switch (CoupleCostumeSlotType) {
    case ::CoupleCostumeSlotType::Ring: return takeFrom(CSVDataManager::COUPLE_RING);
    case ::CoupleCostumeSlotType::Wallpaper: return takeFrom(CSVDataManager::COUPLE_WALLPAPER);
    case ::CoupleCostumeSlotType::PoseMotion: return takeFrom(CSVDataManager::COUPLE_POSEMOTION);
    case ::CoupleCostumeSlotType::Registration: return takeFrom(CSVDataManager::COUPLE_REGISTRATION);
    // Other kinds have no table to look into and stay unchanged.
    default: return;
    }
}

void CoupleStoreBadgeMasterCSVData::UpdateData() {
    // Finds the item by the number in the "Index" column of the badge row.
    CoupleCostumeTableData = CSVDataManager::COUPLE_COSTUME.Find(_coupleCostumeId);
}
