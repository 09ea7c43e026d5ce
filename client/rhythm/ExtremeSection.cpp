/*
 * Times the extreme section of a dance with two delayed calls, counted in bars. PlayFinish or
 * SkipFinish schedules the beginning, PlayExtremeFinish ends the section and schedules the return
 * to the normal stage, and Clear drops whatever is pending. The flag _isExtreme decides whether
 * lights react to judgements. Initialize has to come first, since the other steps use the game it
 * stores.
 */
#include "client/rhythm/ExtremeSection.h"

#include "client/avatar/AvatarController.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/dancers/ExtremeModeLightEffectController.h"
#include "client/rhythm/stage/dancers/ExtremeModePlaneEffectController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/stage/titles/ExtremeFinishUI.h"
#include "client/rhythm/stage/titles/ExtremeTimeUI.h"
#include "client/rhythm/stage/titles/ExtremeWarningUI.h"
#include "engine/tween/Tween.h"

DESCRIBE(ExtremeSection, _extremeTimeUI, _extremeFinishUI, _extremeWarningUI, _extremeModePlaneEffectController,
         _extremeModeLightEffectController)

static constexpr int FinishMadiCount = 4;

void ExtremeSection::Initialize(GameSystemBase& game) {
    _game = &game;
    float bpmSpeed = game.BPM() / 120;
    _extremeTimeUI->Initialized(bpmSpeed);
    _extremeFinishUI->Initialized(bpmSpeed);
    _extremeWarningUI->Initialized(bpmSpeed);
}

// The normal speed is remembered once, before any section. Doubling and restoring both start from
// this value, so repeated sections do not add up.
void ExtremeSection::GameStart() { _avatarAnimationSpeed = _game->GameModeAvatarController()->Speed(); }

void ExtremeSection::ShowWarning() { _extremeWarningUI->ShowUI(); }

template <class F> TweenHandle ExtremeSection::After(int madiCount, F call) {
    return Tween::DelayedCall(this, Seconds(madiCount), std::move(call));
}

void ExtremeSection::PlayFinish(bool isFollowed, bool isPlayer) {
    // Calls left from an earlier finish or section are dropped, so they cannot fire in the middle
    // of this one.
    _beginTween.Cancel();
    _directionDelayTween.Cancel();
    _game->FinishAction(CameraSetType::Finish,
                        isFollowed ? StageDirectionPlayType::Extreme : StageDirectionPlayType::Finish,
                        Seconds(FinishMadiCount));
    if (!isFollowed) return;
    // With bars of 2 seconds the section begins 4 seconds after the finish, and the dancers speed
    // up and light up after 10.
    _beginTween = After(2, [this, isPlayer] { Begin(isPlayer); });
    _directionDelayTween = After(5, [this] { ExtremeAction(); });
}

void ExtremeSection::SkipFinish(bool isPlayer) {
    _beginTween = After(3, [this, isPlayer] { Begin(isPlayer); });
    _directionDelayTween = After(2, [this] {
        // Here the action comes at bar 2, before Begin at bar 3. The flag must therefore be set
        // already, or ExtremeAction would return at once; Begin then only adds the display for the
        // player.
        _isExtreme = true;
        _game->FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, Seconds(FinishMadiCount));
        ExtremeAction();
    });
}

void ExtremeSection::Begin(bool isPlayer) {
    _isExtreme = true;
    if (isPlayer) _extremeTimeUI->ShowUI();
}

void ExtremeSection::ExtremeAction() {
    if (!_isExtreme) return; // the game has ended meanwhile
    GameModeAvatarController& dancers = *_game->GameModeAvatarController();
    dancers.ChangeSpeedCallback(_avatarAnimationSpeed * 2);
    for (const auto& dancer : dancers.GameModeAvatarData()) PlayEffects(dancer.GamelobbyAvatarData.slotIndex);
}

void ExtremeSection::End() {
    _isExtreme = false;
    _game->GameModeAvatarController()->ChangeSpeedCallback(_avatarAnimationSpeed);
    _extremeModePlaneEffectController->Clear();
    _extremeModeLightEffectController->Clear();
}

void ExtremeSection::PlayExtremeFinish(bool isSuccess) {
    // Speed and lights go back to normal as soon as the closing row is judged, whether it was hit
    // or missed. The title follows one bar later, and only on success.
    End();
    if (isSuccess) _beginTween = After(1, [this] { _extremeFinishUI->ShowUI(); });
    _directionDelayTween.Cancel();
    // The finish keeps its camera and stage for four bars, 8 seconds with bars of 2 seconds,
    // before the random cameras and the normal stage return.
    _directionDelayTween = After(FinishMadiCount, [this] {
        _game->StageCameraController()->PlayWithTypeInternal(CameraSetType::Random, /*preventRandomReplay=*/true,
                                                             /*isChangeFixed=*/false);
        _game->StageBase()->SetStageObjectDirection(StageDirectionPlayType::Normal);
    });
}

// ---- The light of each dancer

void ExtremeSection::ShowJudgement(int slotIndex, bool isMiss) {
    if (!_isExtreme) return;
    // A hit also brings back a light that an earlier miss switched off.
    if (!isMiss) return PlayEffects(slotIndex);
    _extremeModePlaneEffectController->MissOff(slotIndex);
    _extremeModeLightEffectController->MissOff(slotIndex);
}

void ExtremeSection::PlayEffects(int slotIndex) {
    const auto* dancer = _game->GameModeAvatarController()->GetAvatarInfo(slotIndex);
    Ref<AvatarController> avatar = dancer ? dancer->GameModeAvatar.Value() : nullptr;
    if (!avatar) return;
    // Plane and light are checked separately, so only an effect that is not running is started,
    // and a row of hits does not restart them.
    if (!_extremeModePlaneEffectController->CheckActive(slotIndex))
        _extremeModePlaneEffectController->PlayEffect(slotIndex, avatar->HeadBoneTransform());
    if (!_extremeModeLightEffectController->CheckActive(slotIndex))
        _extremeModeLightEffectController->PlayEffect(slotIndex, avatar->HeadBoneTransform());
}

void ExtremeSection::Clear() {
    // Both calls are cancelled before End resets the state; a pending Begin would otherwise switch
    // the section on again after the game.
    _beginTween.Cancel();
    _directionDelayTween.Cancel();
    End();
}
