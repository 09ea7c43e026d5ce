#include "client/community/CoupleStoreUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/CoupleTables.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/SpriteAtlas.h"

TableRow<Couple_CostumeCSVData> CoupleStoreUtility::GetCoupleCostumeTableData(int64_t coupleCostumeIndex) {
    return CSVDataManager::COUPLE_COSTUME.Find(coupleCostumeIndex);
}

int64_t CoupleStoreUtility::GetEquipCoupleRingIndex(const std::vector<int64_t>& equips) {
    int64_t ring = 1;
    for (int64_t index : equips) {
        TableRow<Couple_CostumeCSVData> costume = GetCoupleCostumeTableData(index);
        if (costume && costume->ContainsSlotType(CoupleCostumeSlotType::Ring)) ring = index;
    }
    return ring;
}

Shared<Sprite> CoupleStoreUtility::GetCoupleCostumeThumb(const Couple_CostumeCSVData& costume) {
    std::string kind = EnumName(costume.CoupleCostumeSlotType), folder = "Couple/" + kind;
    auto atlas =
        ResourceLoad::Load<SpriteAtlas>(folder, folder + "/" + kind + "_" + costume.FileFolder + ".spriteatlas");
    return atlas ? atlas->GetSprite(costume.Thumb) : nullptr;
}

Shared<Sprite> CoupleStoreUtility::GetCoupleRingIconSprite(int64_t index) {
    TableRow<Couple_RingCSVData> ring = CSVDataManager::COUPLE_RING.Find(index);
    if (!ring) return nullptr;
    const std::string folder = "Couple/Ring";
    auto atlas = ResourceLoad::Load<SpriteAtlas>(folder, folder + "/Ring_" + ring->FilePath + ".spriteatlas");
    return atlas ? atlas->GetSprite(ring->IconFileName) : nullptr;
}

void CoupleStoreUtility::ClearCoupleCostumeBundle() {
    for (const char* folder : {"Couple/Ring", "Couple/Wallpaper", "Couple/PoseMotion", "Couple/Registration"})
        ResourceLoad::ClearStartsWithBundle(folder);
}

bool CoupleStoreUtility::CheckSaleEvent_Store(bool newSalePass) {
    using ShoppingMallUtility::BadgeType;
    return bool(CSVDataManager::COUPLESTORE_SALE.First([=](const CoupleStoreSaleCSVData& sale) {
        return !newSalePass || (sale.BadgeType != BadgeType::new1 && sale.BadgeType != BadgeType::new2);
    }));
}
