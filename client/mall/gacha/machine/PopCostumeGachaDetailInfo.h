/*
 * Declares a popup that ties a list of collections to an avatar. The gender is the state they
 * share: it decides which costumes are loaded and whose looks the avatar takes.
 */
#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/ui/PopUpBase.h"

class AvatarWindow;
class CostumeGachaDetailInfo_ProbScrollController;
class EquipAvatarInfo;
class Image;

// The collections of a machine, and an avatar of either gender that wears the chosen one.
class PopCostumeGachaDetailInfo : public PopUpBase {
    COMPONENT(PopCostumeGachaDetailInfo, PopUpBase)
public:
    static Ref<PopCostumeGachaDetailInfo> CreatePopup() {
        return CreateFrom<PopCostumeGachaDetailInfo>("Popup/CostumeGacha/PopCostumeGachaDetailInfo");
    }
    void Open(int64_t costumeGachaMasterIndex);
    // Public because the cells of the list call it when they are clicked; it needs an id that the
    // controller has loaded.
    void SelectCollection(int collectionGroupId);

private:
    void SelectGender(GenderType gender);
    EquipAvatarInfo WhoWears() const; // what is shown
    void OnClickGenderChange();

    Ref<CostumeGachaDetailInfo_ProbScrollController> _collectionScrollController;
    Ref<AvatarWindow> _avatarWindow;
    Ref<Image> _genderChangeBtnImage;
    Shared<Sprite> _myGenderBtnSprite, _otherGenderBtnSprite;
    // Set by Open, which closes the popup if there is no such machine; SelectGender relies on it.
    CostumeGachaUtility::MasterRow _curMasterTableData;
    GenderType _curGenderType{};
};
