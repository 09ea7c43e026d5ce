/*
 * Opens what can be reached from the lobby's menu and keeps the signs on it up to date. Initialize
 * prepares the tutorials, the news, the banners and the badges; later changes of the player's
 * notices come through OnPlayerChanged and renew the badges alone. A touch plays the door's
 * animation, where it has one, and then loads a scene or opens a panel or popup. The couple store
 * is the exception: it waits for the server's answer, and PacketResultCallback loads the scene.
 */
#include "client/lobby/MainCenterMenuUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/community/couple/MainCoupleUI.h"
#include "client/events/EventPacket.h"
#include "client/events/EventPopUp.h"
#include "client/events/seasonpass/SeasonPassMain.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/fam/FamNoticeNetData.h"
#include "client/items/buff/PopBuffList.h"
#include "client/lobby/MainDancingHall.h"
#include "client/lobby/MainNoticeScrollController.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/MainCostumeGacha.h"
#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/show/TutorialSenario_ShowDancer.h"
#include "client/stages/story/academy/MainStoryModeUI.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/tutorial/TutorialSenario_Dancinghall.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/motion/SkelAnimUtility.h"

DESCRIBE(MainCenterMenuUI, _dancingHall, _couple, _costumeGacha, _storyModeUI, _costumeGacha_NewBadgeObject,
         _mainBannerSrollController, _dancerGradePromotionBtnGroup, _seasonPassGroupObject, _storeSaleIconObject,
         _notice_fam, _notice_starroad, _notice_seasonPass, _room, _broadcastBtn, _tutorial_dancinghallBtn, _storeBtn,
         skeletonGraphic_Store, skeletonGraphic_Collection, skeletonGraphic_Dressroom, skeletonGraphic_Buff,
         skeletonGraphic_Attend, skeletonGraphic_CombackAttend, skeletonGraphic_BroadCast, skeletonGraphic_RidUvev,
         skeletonGraphic_Fam, skeletonGraphic_Couple, skeletonGraphic_DenGacha, skeletonGraphic_SponsorChance,
         skeletonGraphic_StarLoad, skeletonNGrahic_SeasonPass, OnClickBroadCast, OnClickStore, OnClickBuffList,
         OnClickCostumeGacha, OnClickDressroom, OnClickVizErodEvazUzid, OnClickNewUserAttend, OnClickCombackAttend,
         OnClickDenGacha, OnClickSponsorChance, OnClickCouple, OnClickFam, OnClickStoryMode,
         OnClickDancerGradePromotion, OnClickSeasonPass)

// ---- Entering the lobby

void MainCenterMenuUI::Initialize() {
    // Initialize may run more than once, so a hall that was left open is shut.
    _dancingHall->GetObject().SetActive(false);
    AddTutorialObject();
    // Stops a task that may still be waiting from the last entry, so that two don't wait side by
    // side.
    _newsTask.Stop();
    _newsTask = StartTask(LoadNews());
    ShowBanners();
    _dancerGradePromotionBtnGroup->SetActive(NetDataManager::DancerGradePromotionNetData().IsPromotionExecute);
    UpdateUI_BadgeAndNoticeIcon();
}

void MainCenterMenuUI::ShowBanners() { _mainBannerSrollController->LoadData(); }

// The tutorials get the same handlers as the touches, so both ways in behave alike. Each scenario
// has its own PhaseType, which is why phase is auto.
void MainCenterMenuUI::AddTutorialObject() {
    auto add = [this](TutorialType tutorial, auto phase, const Ref<SceneObject>& door,
                      void (MainCenterMenuUI::*tap)()) {
        TutorialUtility::AddTargetObject({tutorial, phase, door->GetTransform(), {this, tap}});
    };
    add(TutorialType::ShowDancer, TutorialSenario_ShowDancer::PhaseType::MainStreamingBtn, _broadcastBtn,
        &MainCenterMenuUI::OnClickBroadCast);
    // This tutorial's button leads to the scene VizErodEvazUzid; the _dancingHall panel belongs to
    // the ShowDancer one above.
    add(TutorialType::Dancinghall, TutorialSenario_Dancinghall::PhaseType::MainDancinghallBtn, _tutorial_dancinghallBtn,
        &MainCenterMenuUI::OnClickVizErodEvazUzid);
    add(TutorialType::ShoppingMall, TutorialSenario_ShoppingMall::PhaseType::MainShoppingMallBtn, _storeBtn,
        &MainCenterMenuUI::OnClickStore);
}

// The dots follow by themselves. It waits only to tell the player what doesn't come.
Task<> MainCenterMenuUI::LoadNews() {
    auto& service = PacketManager::GetPacketProc<EventPacket>();
    // Both requests are made before the first wait, so the second needn't wait for the first one's
    // answer.
    PendingRequest events = service.RequestGetEvents(), seasonPass = service.RequestGetSeasonPassInfos();
    co_await std::move(events).Succeeds();
    co_await std::move(seasonPass).Succeeds();
}

// Works out each sign afresh from the shared data and keeps nothing itself, so it can be repeated
// freely.
void MainCenterMenuUI::UpdateUI_BadgeAndNoticeIcon() {
    _costumeGacha_NewBadgeObject->SetActive(NetDataManager::CostumeGachaNetData().CheckBadge_NewCostumeGacha());
    _storeSaleIconObject->SetActive(ShoppingMallProductUtility::CheckSaleEvent_Store(/*newSalePass=*/true));
    _notice_fam->SetActive(NetDataManager::FamNoticeNetData().CheckNotice_MainScene());
    _notice_starroad->SetActive(LordOfStarUtility::IsNotice());
    // Index 0 stands for no season, and then the whole group is hidden.
    _seasonPassGroupObject->SetActive(NetDataManager::SeasonPassNetData().CurrentSeasonIndex != 0);
    _notice_seasonPass->SetActive(SeasonPassUtility::IsNotice());
}

void MainCenterMenuUI::PacketResultCallback(PacketHeader header, int result) {
    // The header isn't looked at, because EnterCoupleShop is the only packet registered for this
    // class; a second one would need a check here. After a failed result the player stays in the
    // lobby.
    if (Succeeded(result)) SceneLoader::SceneLoad(SceneType::CoupleStore);
}

void MainCenterMenuUI::EnterCoupleStore() {
    // Only asks; the scene is loaded by PacketResultCallback.
    PacketManager::GetPacketProc<ShoppingMallPacket>().RequestEnterCoupleShop();
}

void MainCenterMenuUI::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
}

// ---- Doors

static void Press(const Ref<SkeletonGraphic>& thing) {
    SkelAnimUtility::SetAnimation(thing, "Press", /*loop=*/false);
    // Press plays once, so Idle is queued behind it; without that the thing would stop moving
    // after the first touch.
    SkelAnimUtility::AddAnimation(thing, "Idle", /*loop=*/true);
}

void MainCenterMenuUI::TempOpenDancingHallPersonaBroadCast() { _dancingHall->Open(); }

void MainCenterMenuUI::OnClickBroadCast() {
    Press(skeletonGraphic_BroadCast);
    _dancingHall->Open();
}

void MainCenterMenuUI::OnClickStore() {
    Press(skeletonGraphic_Store);
    SceneLoader::SceneLoad(SceneType::ShoppingMall);
}

void MainCenterMenuUI::OnClickDressroom() {
    Press(skeletonGraphic_Dressroom);
    SceneLoader::SceneLoad(SceneType::Dressroom);
}

void MainCenterMenuUI::OnClickVizErodEvazUzid() {
    Press(skeletonGraphic_RidUvev);
    SceneLoader::SceneLoad(SceneType::VizErodEvazUzid);
}

void MainCenterMenuUI::OnClickFam() {
    Press(skeletonGraphic_Fam);
    SceneLoader::SceneLoad(SceneType::Fam);
}

// No Press here, as there is no skeleton for this door.
void MainCenterMenuUI::OnClickDancerGradePromotion() { SceneLoader::SceneLoad(SceneType::DancerGradePromotion); }

void MainCenterMenuUI::OnClickBuffList() {
    Press(skeletonGraphic_Buff);
    // CreatePop may return nothing, and then the touch shows just the animation.
    if (auto popup = PopBuffList::CreatePop()) popup->OpenPop();
}

void MainCenterMenuUI::TempOpenCostumeGacha() { _costumeGacha->Open(); }

void MainCenterMenuUI::OnClickCostumeGacha() {
    // The skeleton of the costume gacha is the one named Collection.
    Press(skeletonGraphic_Collection);
    _costumeGacha->Open();
}

void MainCenterMenuUI::OnClickSeasonPass() {
    Press(skeletonNGrahic_SeasonPass);
    Ref<SeasonPassMain> seasonPass = SeasonPassMain::CreatePop();
    if (!seasonPass) return;
    // The popup gets the room before it opens, so it has it at hand from the start.
    seasonPass->SetHiddenObjects({_room});
    seasonPass->OpenSeasonPass();
}

void MainCenterMenuUI::TempOpenCouple() { _couple->Open(); }

void MainCenterMenuUI::OnClickCouple() {
    Press(skeletonGraphic_Couple);
    _couple->Open();
}

void MainCenterMenuUI::TempOpenStoryMode() { _storyModeUI->Open(); }

void MainCenterMenuUI::OnClickStoryMode() {
    // The story mode's skeleton is the one named StarLoad.
    Press(skeletonGraphic_StarLoad);
    _storyModeUI->Open();
}

// Four doors share this popup, opened the same way; they differ only in the skeleton that moves.
static void OpenEvents(const Ref<SkeletonGraphic>& thing) {
    Press(thing);
    EventPopUp::Open(EventUtility::EventPopOpenType::Event);
}
void MainCenterMenuUI::OnClickNewUserAttend() { OpenEvents(skeletonGraphic_Attend); }
void MainCenterMenuUI::OnClickCombackAttend() { OpenEvents(skeletonGraphic_CombackAttend); }
void MainCenterMenuUI::OnClickDenGacha() { OpenEvents(skeletonGraphic_DenGacha); }
void MainCenterMenuUI::OnClickSponsorChance() { OpenEvents(skeletonGraphic_SponsorChance); }
