/*
 * Shows that a party has failed and leads back by loading a scene, on confirmation or, for those
 * who only watched, after three seconds.
 */
#include "client/rooms/modes/couple/party/PartyMissionFailUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "engine/animation/Animator.h"

DESCRIBE(PartyMissionFailUI, _animator, _animationStateName, OnClickConfirm)

void PartyMissionFailUI::ShowUI(bool isPlayer) {
    constexpr float ObserverTime = 3;
    _animator->Play(_animationStateName);
    SoundManager::Instance().Play(FXSound::Ingame_Result_Fail);
    if (!isPlayer) _delayCallTween = Invoke({this, &PartyMissionFailUI::OnClickConfirm}, ObserverTime);
}

void PartyMissionFailUI::OnClickConfirm() {
    // Stops the timer, so that a watcher who confirms early doesn't load the scene a second time
    // when it runs out.
    _delayCallTween.Stop();
    SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
}
