/*
 * Joins a song with its stage, cameras and dancers, and passes on what the servers tell of the
 * dance. SetController connects the parts and lets them follow the tempo; after that, judgements
 * of bars run through a fixed row of hooks. Two timed effects, the finish action and the
 * emoticons, each keep one handle, so a new one replaces the old. When results come, EndDance
 * stops the song without its end events, and observers are led back to the room.
 */
#include "client/rhythm/GameSystemBase.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/DanceMotionUtility.h"
#include "client/data/tables/ChatTables.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/stage/SongAnimation.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/audio/AudioSource.h"
#include "engine/tween/Tween.h"

DESCRIBE(GameSystemBase)

void GameSystemBase::SetController(const Ref<::StageBase>& stageBase,
                                   const Ref<::StageCameraController>& stageCameraController,
                                   const Ref<::GameModeAvatarController>& gameModeAvatarController) {
    _stageBase = stageBase;
    _stageCameraController = stageCameraController;
    _gameModeAvatarController = gameModeAvatarController;
    // Animations that are switched off count too, so that they already know their game when they
    // are switched on later.
    for (const Ref<SongAnimation>& animation :
         _stageBase->GetObject().GetComponentsInChildren<SongAnimation>(/*withInactive=*/true))
        animation->SetGame(this);
    _stageBase->Initialize();
    _stageCameraController->Initialize();
    _gameModeAvatarController->Initialize();
    _gameModeAvatarController->SetHeadArrow();
    _stageCameraController->Setup(_stageBase->StageIndex(), {this, &GameSystemBase::CameraEndCallback});
    // When Initialize has run, each of these calls reports the current speed immediately, so the
    // three controllers must be set up before this point.
    AddBpmChangeCallback({_stageCameraController.Get(), &StageCameraController::OnBPMSpeedNormalizedModified});
    AddBpmChangeCallback({_stageBase.Get(), &StageBase::OnChangeBPMSpeed});
    AddBpmChangeCallback({_gameModeAvatarController.Get(), &GameModeAvatarController::ChangeSpeedCallback});
}

void GameSystemBase::ReleaseBundleResource() {
    // The base lets go of the song, then the dance motions follow.
    Base::ReleaseBundleResource();
    DanceMotionUtility::DanceMotionClearBundle();
}

void GameSystemBase::FinishAction(CameraSetType cameraSetType, StageDirectionPlayType stageDirectionPlayType,
                                  float finishActionTime, Action<void()> finishActionDelayCallback) {
    _stageCameraController->PlayWithType(cameraSetType, /*isChangeFixed=*/false);
    _stageBase->SetStageObjectDirection(stageDirectionPlayType);
    // The earlier action's callback won't run any more, nor will its return to the normal stage
    // cut the new one short. The cameras aren't put back here when the time is over.
    _finishDelay.Cancel();
    _finishDelay = Tween::DelayedCall(this, finishActionTime, [this, finishActionDelayCallback] {
        _stageBase->SetStageObjectDirection(StageDirectionPlayType::Normal);
        finishActionDelayCallback();
    });
}

void GameSystemBase::GameMusicEnd() {
    Base::GameMusicEnd();
    SetEmoticonChatUI(/*enable=*/false);
}

void GameSystemBase::GamePauseState() {
    // Called once for a lost device, by LateUpdate. The clock hasn't stopped meanwhile, so in a
    // room RestartMusic takes the song up where the others are by now, not where it fell silent.
    if (Ref<InGameScene> scene = GameManager::SceneCtr().GetScene<InGameScene>()) scene->isPauseBluetooth = true;
    if (IsPvpGameType()) RestartMusic();
}

bool GameSystemBase::IsPvpGameType() const { return NetDataManager::GameType() == GameType::RidUvev; }

void GameSystemBase::SetEmoticonChatUI(bool enable, float enableDelayTime, float disableDelayTime,
                                       Action<void()> enableStartCallback,
                                       Action<void()> onTouchEmoticonAndDisableCallback) {
    // Ends the earlier run wherever it waits; its remaining steps, callbacks included, are left
    // out.
    _emoticonChat.Stop();
    _emoticonChat =
        StartTask(ShowEmoticonChat(enable, enableDelayTime, disableDelayTime, std::move(enableStartCallback),
                                   std::move(onTouchEmoticonAndDisableCallback)));
}

static void SetActiveEmoticons(bool enable, Action<void()> onTouch) {
    // The chat manager may not exist, and then there is nothing to show or hide.
    if (ChatManager::Instance()) ChatManager::Instance()->SetActivePopChatInGameEmoticon(enable, std::move(onTouch));
}

Task<> GameSystemBase::ShowEmoticonChat(bool enable, float enableDelayTime, float disableDelayTime,
                                        Action<void()> enableStartCallback,
                                        Action<void()> onTouchEmoticonAndDisableCallback) {
    // The second delay counts from the showing: with 2 and 5 the emoticons appear after 2 seconds
    // and go after 7. The last callback serves twice, handed to the chat for a touch and called
    // here when the time runs out.
    if (enableDelayTime > 0) co_await Wait::Seconds(enableDelayTime);
    SetActiveEmoticons(enable, onTouchEmoticonAndDisableCallback);
    enableStartCallback();
    // Hiding ends here. The start callback has run in this case too, but the closing one hasn't.
    if (!enable) co_return;
    co_await Wait::Seconds(disableDelayTime);
    SetActiveEmoticons(/*enable=*/false, {});
    onTouchEmoticonAndDisableCallback();
}

// ---- What the servers tell

// An empty slot shows nothing, as when its dancer has just left.
void GameSystemBase::RecvJudgementPacketData(const JudgedMadi& madi) {
    // Both an unknown slot and one without a user end it here, before any hook, so
    // ScoreAndSlotUpdate can count on a dancer with a user.
    const Messages::RoomUserDancer* dancer = NetDataManager::GameRoomNetData().GetPlaySlotInfo(madi.SlotIndex);
    if (!dancer || !dancer->HasUser()) return;
    OtherUserJudgement(madi);
    ScoreAndSlotUpdate(madi, *dancer);
    // The grade and the score come before the motion, and the light on the floor comes last. Games
    // that override a hook can rely on this order.
    MotionProcess(madi);
    _gameModeAvatarController->ShowAvatarFinishPlaneEffect(madi.SlotIndex, IsFinish(madi), madi.Judgement);
}

void GameSystemBase::OtherUserJudgement(const JudgedMadi& madi) {
    const bool isOwn = madi.SlotIndex == NetDataManager::GameRoomNetData().MySlotIndex();
    // The player's own dancer gets the grade without the judgement action; the others get it with.
    _gameModeAvatarController->ShowJudgement(madi.SlotIndex, madi.Judgement, madi.XPerfect,
                                             /*isJudgeMentAction=*/!isOwn);
}

bool GameSystemBase::IsFinish(const JudgedMadi& madi) const { return madi.HasFinishNote; }

// The others don't wait for a phone that was away for a while: its song may not be over.
void GameSystemBase::EndDance() {
    // StopMusic rather than GameMusicEnd, so no listener hears of a song that ended by itself. The
    // emoticons must then be hidden here, as GameMusicEnd would have done it.
    StopMusic();
    SetEmoticonChatUI(/*enable=*/false);
    if (ChatManager::Instance()) ChatManager::Instance()->CloseMiniChatUI();
    _stageCameraController->PlayWithType(CameraSetType::Result, /*isChangeFixed=*/false);
}

void GameSystemBase::RecvRidUvevResult(const RidUvevResultData&, bool isPlayer) {
    EndDance();
    _gameModeAvatarController->RidUvevPlayResultMotion();
    // A player stays at the results; someone who watched is taken back.
    if (!isPlayer) ReturnObserver();
}

void GameSystemBase::ReturnObserver() {
    // Further calls while the way back is under way change nothing, so neither the message nor the
    // scene change comes twice.
    if (!_returning.IsRunning()) _returning = StartTask(LeadBackToRoom());
}

Task<> GameSystemBase::LeadBackToRoom() {
    // One number for the message, the chat line and the wait, so that the text tells the time that
    // really passes.
    constexpr int Seconds = 3;
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("ingame_observer_game_end"), Seconds);
    GameRoomChat::SayForNow(ChatSystemType::transfer_gameroom, std::to_string(Seconds));
    co_await Wait::Seconds(Seconds);
    SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
}
