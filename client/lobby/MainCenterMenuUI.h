#pragma once

#include "client/net/PacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"

class MainCostumeGacha;
class MainCoupleUI;
class MainDancingHall;
class MainNoticeScrollController;
class MainStoryModeUI;
class SkeletonGraphic;

// The doors of the lobby: to everything that can be played, bought and seen.
class MainCenterMenuUI : public FollowsPlayer<PacketCallbackBase> {
    COMPONENT(MainCenterMenuUI, FollowsPlayer<PacketCallbackBase>)
    PACKET_CALLBACK(SHOPPINGMALL_MINOR::EnterCoupleShop)
public:
    void Initialize(); // with every way into the lobby
    void ShowBanners();

    // Panels that the player comes back to.
    void TempOpenDancingHallPersonaBroadCast();
    void TempOpenCostumeGacha();
    void TempOpenCouple();
    void TempOpenStoryMode();

    void OnClickCostumeGacha();
    void OnClickSeasonPass();
    void EnterCoupleStore(); // once the servers have opened it

    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override {
        if (news.Notices) UpdateUI_BadgeAndNoticeIcon();
    }

private:
    void AddTutorialObject();
    void UpdateUI_BadgeAndNoticeIcon();
    Task<> LoadNews();

    void OnClickBroadCast();
    void OnClickStore();
    void OnClickBuffList();
    void OnClickDressroom();
    void OnClickVizErodEvazUzid();
    void OnClickNewUserAttend();
    void OnClickCombackAttend();
    void OnClickDenGacha();
    void OnClickSponsorChance();
    void OnClickCouple();
    void OnClickFam();
    void OnClickStoryMode();
    void OnClickDancerGradePromotion();

    Ref<MainDancingHall> _dancingHall;
    Ref<MainCoupleUI> _couple;
    Ref<MainCostumeGacha> _costumeGacha;
    Ref<MainStoryModeUI> _storyModeUI;
    Ref<SceneObject> _costumeGacha_NewBadgeObject;
    Ref<MainNoticeScrollController> _mainBannerSrollController;
    Ref<SceneObject> _dancerGradePromotionBtnGroup, _seasonPassGroupObject, _storeSaleIconObject, _notice_fam,
        _notice_starroad, _notice_seasonPass;
    Ref<SceneObject> _room;                                              // lies behind what covers the lobby
    Ref<SceneObject> _broadcastBtn, _tutorial_dancinghallBtn, _storeBtn; // what tutorials point at

    // The thing on each door. It jumps when it is touched.
    Ref<SkeletonGraphic> skeletonGraphic_Store, skeletonGraphic_Collection, skeletonGraphic_Dressroom;
    Ref<SkeletonGraphic> skeletonGraphic_Buff, skeletonGraphic_Attend, skeletonGraphic_CombackAttend;
    Ref<SkeletonGraphic> skeletonGraphic_BroadCast, skeletonGraphic_RidUvev, skeletonGraphic_Fam;
    Ref<SkeletonGraphic> skeletonGraphic_Couple, skeletonGraphic_DenGacha, skeletonGraphic_SponsorChance;
    Ref<SkeletonGraphic> skeletonGraphic_StarLoad, skeletonNGrahic_SeasonPass;
    TaskHandle _newsTask;
};
