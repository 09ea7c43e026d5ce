/*
 * Does the work between two scenes as one task: it puts away chat and status bar, saves cached
 * profiles that have changed, frees assets on the way to Main, fades in, and at last sets the flag
 * that LoadedDone returns.
 */
#include "client/boot/LoadingScene.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/net/NetPacketChecker.h"
#include "client/social/chat/ChatManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/packages/AssetBundleManager.h"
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
    // These objects may not exist yet or any more, so each is checked before use.
    if (ChatManager::Instance()) ChatManager::Instance()->DeactivaAllChat();
    if (StatusBarUI::Instance()) StatusBarUI::Instance()->DisappearAction(/*action=*/false);
    if (TouchParticle::Instance()) TouchParticle::Instance()->IsVisibleEffect(/*active=*/true);
    if (OffLineDataManager::ProfileCachinData.IsUpdateProfile()) OffLineDataManager::ProfileCachinData.Save();
    if (GameManager::SceneCtr().NextSceneType() == SceneType::Main) {
        AssetBundleManager::Instance().ClearAssetBundleAll(); // whatever a feature has opened
        Content::ReleaseUnused();
    }
    TutorialUtility::ClearTargetObjectLIst();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    // The way to Title skips this wait, so that a reading of the player still under way can't hold
    // it up.
    if (GameManager::SceneCtr().NextSceneType() != SceneType::Title)
        co_await Wait::Until([] { return !NetPacketChecker::Instance().IsReadingAnew(); });
    // Set last, so that LoadedDone stays false through the fade and the wait.
    _isSceneLoadedDone = true;
}
