#include "client/boot/LoadingScene.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/CostumeDecoUtility.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/MotionUtility.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/emoticons/EmoticonUtility.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/pictures/ProfileCachingData.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/TouchParticle.h"
#include "engine/content/Content.h"

DESCRIBE(LoadingScene)

void LoadingScene::Start() {
    SceneBase::Start();
    StartTask(Prepare());
}

Task<> LoadingScene::Prepare() {
    if (ChatManager::Instance()) ChatManager::Instance()->DeactivaAllChat();
    if (StatusBarUI::Instance()) StatusBarUI::Instance()->DisappearAction(/*action=*/false);
    if (TouchParticle::Instance()) TouchParticle::Instance()->IsVisibleEffect(/*active=*/true);
    if (OffLineDataManager::ProfileCachinData.IsUpdateProfile()) OffLineDataManager::ProfileCachinData.Save();
    if (GameManager::SceneCtr().NextSceneType() == SceneType::Main) ReleasePackages();
    TutorialUtility::ClearTargetObjectLIst();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    _isSceneLoadedDone = true;
}

void LoadingScene::ReleasePackages() {
    CostumeUtility::ClearCustumeBundle();
    EmoticonUtility::ClearEmoticonBundle();
    MotionUtility::ClearMotionBundle();
    CostumeDecoUtility::ClearCostumeDecoBundle();
    CoupleStoreUtility::ClearCoupleCostumeBundle();
    LordOfStarUtility::ClearBundle();
    AvatarUtility::ClearContentAnimationBundle();
    Content::ReleaseUnused();
}
