/*
 * Shows one lobby banner and follows it when touched. UpdateContent copies the banner's record
 * into bannerInfo, and the picture, texts, sale mark and later the touch work from that copy, so a
 * cell keeps its banner until it is filled again. A touch checks the end date first and then
 * splits by MoveType: a web page takes MoveValue as it stands, while a place in the game has it
 * turned into the enum for MoveBannerScene.
 */
#include "client/lobby/MainNoticeScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/lobby/MainBannerNetData.h"
#include "client/lobby/MainCenterMenuUI.h"
#include "client/net/NetDataManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/WebPageUtility.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Image.h"

DESCRIBE(MainNoticeScrollItem, _mainImage, _spine, _titleText, _descriptionText, _saleIconObject, _mainCenterMenuUI,
         OnClickNotice)

static void ShowText(CommonText& text, const std::string& key) {
    text.SetEnabled(!key.empty());
    text.SetLanguage(key);
}

void MainNoticeScrollItem::UpdateContent(int64_t mainBannerIndex) {
    const Messages::MainbannerInfo* info = NetDataManager::MainBannerNetData().GetNoticeInfo(mainBannerIndex);
    // An unknown index empties the record, which also makes OnClickNotice return at once.
    bannerInfo = info ? std::optional(*info) : std::nullopt;
    // Picture and texts need the image info as well as the record. The sale mark below asks for
    // the record alone.
    const bool isKnown = bannerInfo && MainBannerUtility::GetNoticeImageInfo(mainBannerIndex);
    if (isKnown) SetPicture();
    _mainImage->GetObject().SetActive(isKnown);
    ShowText(*_titleText, isKnown ? bannerInfo->TitleKey : "");
    ShowText(*_descriptionText, isKnown ? bannerInfo->DescriptionKey : "");
    _saleIconObject->SetActive(bannerInfo &&
                               MainBannerUtility::GetMoveValue(bannerInfo->MoveValue) == MoveValue::CoupleStore &&
                               CoupleStoreUtility::CheckSaleEvent_Store(/*newSalePass=*/true));
}

// Looks up either the animation or the still picture and leaves the other null, so a cell that
// changes from one kind to the other hides what it had before. bannerInfo must be set, as it is
// read here without a check.
void MainNoticeScrollItem::SetPicture() {
    const bool isAnimation = bannerInfo->ImageType == ImageType::SkelAnim;
    Shared<SkeletonData> spine = isAnimation ? MainBannerUtility::GetNoticeSpine(bannerInfo->Index) : nullptr;
    Shared<Sprite> picture = isAnimation ? nullptr : MainBannerUtility::GetNoticeSprite(bannerInfo->Index);
    _spine->GetObject().SetActive(spine != nullptr);
    _mainImage->SetEnabled(picture != nullptr);
    _mainImage->SetSprite(picture);
    _spine->SetData(spine);
    if (spine) SkelAnimUtility::SetAnimation(_spine, "animation", /*loop=*/true);
}

// ---- Following it

void MainNoticeScrollItem::OnClickNotice() {
    if (!bannerInfo) return;
    // Measured by the server's time, not the device's. A banner that ends at 12:00:00 is already
    // over at 12:00:00.
    if (MainBannerUtility::GetDate(bannerInfo->ToDt) <= NetDataManager::ServerTime())
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("MainBanner_EventFinish"));
    switch (bannerInfo->MoveType) {
    case MoveType::None:
    case MoveType::StorePackageRecommend: break; // not in the lobby
    case MoveType::Web: WebPageUtility::Open(bannerInfo->MoveValue); break;
    case MoveType::InGame: MoveBannerScene(MainBannerUtility::GetMoveValue(bannerInfo->MoveValue)); break;
    }
}

void MainNoticeScrollItem::MoveBannerScene(MoveValue place) {
    StatusBarMenuUI& menu = *StatusBarUI::Instance()->MenuUI();
    // Some places load a scene at once. Others call a menu's own handler, so that whatever it does
    // for its button happens here too.
    switch (place) {
    case MoveValue::None: break;
    case MoveValue::Main: menu.OnClickHome(); break;
    case MoveValue::Riduvev: SceneLoader::SceneLoad(SceneType::VizErodEvazUzid); break;
    case MoveValue::Showdancer: SceneLoader::SceneLoad(SceneType::ShowDancerReady); break;
    case MoveValue::Shoppingmall: SceneLoader::SceneLoad(SceneType::ShoppingMall); break;
    case MoveValue::Collection: _mainCenterMenuUI->OnClickCostumeGacha(); break;
    case MoveValue::Couple: SceneLoader::SceneLoad(SceneType::Couple); break;
    case MoveValue::Fam: SceneLoader::SceneLoad(SceneType::Fam); break;
    case MoveValue::Mail: menu.OnClickMail(); break;
    case MoveValue::Item: menu.OnClickMyBag(); break;
    case MoveValue::Event: menu.OnClickEvent(); break;
    case MoveValue::CoupleStore: _mainCenterMenuUI->EnterCoupleStore(); break;
    case MoveValue::SeasonPass: _mainCenterMenuUI->OnClickSeasonPass(); break;
    case MoveValue::Store: menu.OnClickStore(); break;
    }
}
