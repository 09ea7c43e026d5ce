/*
 * Plays the opening logos with their sound and then loads the title. Start launches ShowLogos as a
 * task, which runs through its waits in order.
 */
#include "client/login/title/LogoScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "client/social/chat/ChatManager.h"
#include "engine/ui/Image.h"

DESCRIBE(LogoScene, waitTime, _ciImage, _ciSpriteList, _ciChangeTime)

void LogoScene::Start() {
    SceneBase::Start();
    StartTask(ShowLogos());
}

Task<> LogoScene::ShowLogos() {
    co_await Wait::NextFrame();
    // The first logo is set before the fade-in, so the picture is already right when it becomes
    // visible.
    if (!_ciSpriteList.empty()) _ciImage->SetSprite(_ciSpriteList.front());
    if (ChatManager::Instance()) ChatManager::Instance()->DeactivaAllChat();
    FadeInOut::Instance()->FadeIn();
    SoundManager& sounds = SoundManager::Instance();
    sounds.Play(sounds.GetAudioClip(FXSound::Title_Logo));
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    // The time per logo starts after the fade. Three logos at 2 seconds and a waitTime of 1 make 7
    // seconds until the title is loaded.
    for (const Shared<Sprite>& logo : _ciSpriteList) {
        _ciImage->SetSprite(logo);
        co_await Wait::Seconds(_ciChangeTime);
    }
    co_await Wait::Seconds(waitTime);
    SceneLoader::SceneLoad(SceneType::Title, {.useLoadingScene = false});
}
