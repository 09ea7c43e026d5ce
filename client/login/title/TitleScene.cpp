/*
 * Opens the title and starts the login on it. Start covers the screen and hands over to Open,
 * which clears the old screens, starts the logo, fades in and only then begins the music and the
 * login. SceneExit stops both again. Apart from this flow, SelectServer lets a gate be chosen by
 * the names of its buttons.
 */
#include "client/login/title/TitleScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/sound/SoundManager.h"
#include "client/base/DeploymentSettings.h"
#include "client/lobby/BGMPlayer.h"
#include "client/login/LoginProcess.h"
#include "client/login/title/TitleSceneUI.h"
#include "client/net/NetworkUtility.h"
#include "client/social/chat/ChatManager.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/ui/Button.h"

DESCRIBE(TitleScene, _confettiParticle, _titleUI, _logo, _selectServerUI, _serverButtons, OnClickServer)

// What the servers still say belongs to the session that he has left.
void TitleScene::Wake() {
    SceneBase::Wake();
    NetworkUtility::ClearAllService();
}

void TitleScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(Open());
}

Task<> TitleScene::Open() {
    co_await Wait::EndOfFrame();
    _confettiParticle->GetObject().SetActive(false);
    _titleUI->ClearTitle();
    if (ChatManager::Instance()) ChatManager::Instance()->DeactivaAllChat();
    co_await Wait::Seconds(0.2f);
    _logo->SetAnimation("00start", /*isLooping=*/false);
    _logo->AddAnimation("01idle", /*isLooping=*/true);
    FadeInOut::Instance()->FadeIn();
    // Waits for the whole fade, so that neither the music nor the login's screens begin while the
    // title is still partly covered.
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    PlayMusic();
    LoginProcess::Instance().StartLoginProcess();
}

void TitleScene::PlayMusic() {
    if (BGMPlayer::Instance() && BGMPlayer::Instance()->IsLoaded()) BGMPlayer::Instance()->StopBgm();
    Shared<AudioClip> music = SoundManager::Instance().GetAudioClip(FXSound::Title_BGM);
    // Without the clip the global source keeps what it has, but the lobby's music has already been
    // stopped.
    if (!music) return;
    const Ref<AudioSource>& source = SoundManager::Instance().GlobalBGM();
    source->SetClip(music);
    source->SetLooping(true);
    source->Play();
}

void TitleScene::SceneExit() {
    SceneBase::SceneExit();
    LoginProcess::Instance().StopLoginProcess(); // its screens go
    SoundManager::Instance().ClearBGMSound();
}

// Only LIVE falls back to NetworkUtility's gate when the settings name none. For other
// environments the result stays empty, and SelectServer disables their buttons.
static std::string GateOf(std::string_view environment) {
    const std::string gate = DeploymentSettings::Get().GateOf(environment);
    return gate.empty() && environment == "LIVE" ? NetworkUtility::GateURI() : gate;
}

Task<> TitleScene::SelectServer() {
    for (const Ref<Button>& button : _serverButtons)
        button->SetInteractable(!GateOf(button->GetObject().Name()).empty());
    _selectServerUI->SetActive(true);
    co_await Wait::Until([this] { return !_selectServerUI->IsActiveSelf(); });
}

void TitleScene::OnClickServer(AccountSettingClass::ServerType server) {
    // The gate is set before the panel closes, because closing is what ends the wait in
    // SelectServer.
    NetworkUtility::SetGateURI(GateOf(EnumName(server)));
    _selectServerUI->SetActive(false);
}
