#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/ui/PopUpBase.h"

class AvatarWindow;
class Image;

// A show of what a machine has: an avatar for each of its collections, and one after the other strikes a pose.
class PopCostumeGachaPreview : public PopUpBase {
    COMPONENT(PopCostumeGachaPreview, PopUpBase)
public:
    static Ref<PopCostumeGachaPreview> CreatePopup() {
        return CreateFrom<PopCostumeGachaPreview>("Popup/CostumeGacha/PopCostumeGachaPreview");
    }
    void Open(int64_t costumeGachaMasterIndex);

private:
    using Group = std::pair<int, std::vector<CostumeGachaUtility::PreviewRow>>;

    std::vector<Group> SortList(GenderType gender) const;
    void SelectGender(GenderType gender);
    Task<> Pose(GenderType gender, int avatarCount);
    void OnClickChangeGender();

    std::vector<Ref<AvatarWindow>> _stands; // a collection beyond them isn't shown
    Ref<Image> _genderChangeBtnImage;
    Shared<Sprite> _myGenderBtnSprite, _otherGenderBtnSprite;
    CostumeGachaUtility::MasterRow _curMasterTableData;
    GenderType _curGenderType{};
    int _avatarCount = 0; // the player's gender decides how many there are
    TaskHandle _show;
};
