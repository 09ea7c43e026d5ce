/*
 * Shows a machine's collections beside an avatar that wears the chosen one. Open starts with the
 * player's own gender; SelectGender loads the collections for it and selects the first, and
 * SelectCollection builds the outfit and marks the cell. The order matters, as the outfit is read
 * from the rows that the controller has just loaded.
 */
#include "client/mall/gacha/machine/PopCostumeGachaDetailInfo.h"

#include "client/avatar/AvatarWindow.h"
#include "client/community/CoupleWindow.h"
#include "client/mall/gacha/machine/CostumeGachaDetailInfo_ProbScrollController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/Image.h"

DESCRIBE(PopCostumeGachaDetailInfo, _collectionScrollController, _avatarWindow, _genderChangeBtnImage,
         _myGenderBtnSprite, _otherGenderBtnSprite, OnClickGenderChange)

void PopCostumeGachaDetailInfo::Open(int64_t costumeGachaMasterIndex) {
    OpenPop();
    _curMasterTableData = CostumeGachaUtility::GetCostumeGachaMasterTableData(costumeGachaMasterIndex);
    // SelectGender reads the machine's index from the row, so it must not be reached without one.
    if (!_curMasterTableData) return ClosePop();
    SelectGender(NetDataManager::PlayerData().Gender);
}

void PopCostumeGachaDetailInfo::SelectGender(GenderType gender) {
    _curGenderType = gender;
    const bool isOwn = gender == NetDataManager::PlayerData().Gender;
    _genderChangeBtnImage->SetSprite(isOwn ? _myGenderBtnSprite : _otherGenderBtnSprite);
    _collectionScrollController->LoadCollections(_curMasterTableData->MasterIndex, gender);
    const auto& collections = _collectionScrollController->TableData();
    // With nothing to select, the avatar is shown by gender alone; front() needs at least one
    // collection.
    if (collections.empty())
        _avatarWindow->Show(gender);
    else
        SelectCollection(collections.front());
}

void PopCostumeGachaDetailInfo::SelectCollection(int collectionGroupId) {
    // Starts from a new outfit each time, so no costume of the collection chosen before is carried
    // over.
    EquipAvatarInfo outfit(_curGenderType);
    // Only the skin is taken over from the wearer; the costumes come from the collection.
    outfit.SetSkinOf(WhoWears());
    for (const auto& row : _collectionScrollController->CostumesOf(collectionGroupId))
        outfit.EquipCostume(row->ObtainId);
    _avatarWindow->Show(outfit);
    _collectionScrollController->SelectContent(collectionGroupId);
}

// The avatar of the other gender is the player's partner, if he has one.
EquipAvatarInfo PopCostumeGachaDetailInfo::WhoWears() const {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const auto& partner = player.Couple.OtherUserInfo();
    // The condition groups as (other gender and partner) ? partner : player. A player without a
    // partner therefore lends his own skin to the other gender too.
    return _curGenderType != player.Gender && partner ? CoupleWindow::OutfitOf(*partner) : player.EquipAvatar;
}

void PopCostumeGachaDetailInfo::OnClickGenderChange() {
    SelectGender(_curGenderType == GenderType::F ? GenderType::M : GenderType::F);
}
