#include "client/rhythm/GameSystemBase.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/DanceMotionUtility.h"
#include "client/data/tables/ChatTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/notes/SkillInfo.h"
#include "client/rhythm/stage/SongAnimation.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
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
    for (const Ref<SongAnimation>& animation :
         _stageBase->GetObject().GetComponentsInChildren<SongAnimation>(/*withInactive=*/true))
        animation->SetGame(this);
    _stageBase->Initialize();
    _stageCameraController->Initialize();
    _gameModeAvatarController->Initialize();
    _gameModeAvatarController->SetHeadArrow();
    _stageCameraController->Setup(_stageBase->StageIndex(), {this, &GameSystemBase::CameraEndCallback});
    AddBpmChangeCallback({_stageCameraController.Get(), &StageCameraController::OnBPMSpeedNormalizedModified});
    AddBpmChangeCallback({_stageBase.Get(), &StageBase::OnChangeBPMSpeed});
    AddBpmChangeCallback({_gameModeAvatarController.Get(), &GameModeAvatarController::ChangeSpeedCallback});
}

void GameSystemBase::ReleaseBundleResource() {
    Base::ReleaseBundleResource();
    DanceMotionUtility::DanceMotionClearBundle();
}

void GameSystemBase::FinishAction(CameraSetType cameraSetType, StageDirectionPlayType stageDirectionPlayType,
                                  float finishActionTime, Action<void()> finishActionDelayCallback) {
    _stageCameraController->PlayWithType(cameraSetType, /*isChangeFixed=*/false);
    _stageBase->SetStageObjectDirection(stageDirectionPlayType);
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
    if (Ref<InGameScene> scene = GameManager::SceneCtr().GetScene<InGameScene>()) scene->isPauseBluetooth = true;
    if (IsPvpGameType()) RestartMusic();
}

bool GameSystemBase::IsPvpGameType() const { return NetDataManager::GameType() == GameType::RidUvev; }

void GameSystemBase::SetEmoticonChatUI(bool enable, float enableDelayTime, float disableDelayTime,
                                       Action<void()> enableStartCallback,
                                       Action<void()> onTouchEmoticonAndDisableCallback) {
    _emoticonChat.Stop();
    _emoticonChat =
        StartTask(ShowEmoticonChat(enable, enableDelayTime, disableDelayTime, std::move(enableStartCallback),
                                   std::move(onTouchEmoticonAndDisableCallback)));
}

static void SetActiveEmoticons(bool enable, Action<void()> onTouch) {
    if (ChatManager::Instance()) ChatManager::Instance()->SetActivePopChatInGameEmoticon(enable, std::move(onTouch));
}

Task<> GameSystemBase::ShowEmoticonChat(bool enable, float enableDelayTime, float disableDelayTime,
                                        Action<void()> enableStartCallback,
                                        Action<void()> onTouchEmoticonAndDisableCallback) {
    if (enableDelayTime > 0) co_await Wait::Seconds(enableDelayTime);
    SetActiveEmoticons(enable, onTouchEmoticonAndDisableCallback);
    enableStartCallback();
    if (!enable) co_return;
    co_await Wait::Seconds(disableDelayTime);
    SetActiveEmoticons(/*enable=*/false, {});
    onTouchEmoticonAndDisableCallback();
}

// ---- What the servers tell of a room

// None for a slot that is empty, as when its dancer has just left.
const Messages::RoomUserDancer* GameSystemBase::ShowRoomMadi(int slotIndex, int64_t userID, Judgement judgement,
                                                             int64_t totalScore, int xPerfect) {
    int64_t addScore = calcScore(slotIndex, totalScore);
    const Messages::RoomUserDancer* dancer = NetDataManager::GameRoomNetData().GetPlaySlotInfo(slotIndex);
    if (!dancer || !dancer->HasUser()) return nullptr;
    OtherUserJudgement(slotIndex, judgement, xPerfect);
    ScoreAndSlotUpdate(userID, totalScore, *dancer, addScore, judgement);
    return dancer;
}

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                             int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect) {
    if (!ShowRoomMadi(slotIndex, userID, judgement, totalScore, xPerfect)) return;
    MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement);
    Skill skill = GetBaseSkillInfo(skillIndex);
    ShowFinish(slotIndex, skill && skill->IsFinish, skillIndex, judgement);
}

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                             int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                             NoteLevel noteLevel) {
    if (!ShowRoomMadi(slotIndex, userID, judgement, totalScore, xPerfect)) return;
    MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement);
    bool isFinish = noteLevel >= NoteLevel::Level_Finish && noteLevel <= NoteLevel::Level_TripleFinish;
    _gameModeAvatarController->ShowAvatarFinishPlaneEffect(slotIndex, isFinish, judgement);
}

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                             int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                             bool isActivedLovetime, float loveTimeGauge) {
    if (const auto* dancer = ShowRoomMadi(slotIndex, userID, judgement, totalScore, xPerfect))
        MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement, *dancer, isActivedLovetime,
                      loveTimeGauge);
}

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userSeq, int, int motionIndex, int64_t totalScore,
                                             bool isInsideFinishNote, bool isMiss) {
    const Messages::RoomUserDancer* dancer = NetDataManager::GameRoomNetData().GetPlaySlotInfo(slotIndex);
    if (!dancer || !dancer->HasUser()) return;
    JudgementProcess(slotIndex, isInsideFinishNote);
    ScoreAndSlotUpdate(userSeq, totalScore, *dancer, /*addScore=*/0, Judgement::Invalid);
    MotionProcess(slotIndex, motionIndex, isInsideFinishNote, isMiss);
}

void GameSystemBase::OtherUserJudgement(int slotIndex, Judgement judgement, int xPerfect) {
    _gameModeAvatarController->ShowJudgement(slotIndex, judgement, xPerfect,
                                             /*isJudgeMentAction=*/slotIndex !=
                                                 NetDataManager::GameRoomNetData().MySlotIndex());
}

// After a miss a dancer sits the next row out: he is neither judged nor moved.
void GameSystemBase::RecvLegendCrewJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                                       int skillIndex, Judgement judgement, int64_t totalScore,
                                                       int xPerfect, int64_t addScore, uint8_t, int, Judgement) {
    if (Skill skill = GetBaseSkillInfo(skillIndex))
        _gameModeAvatarController->ShowAvatarFinishPlaneEffect(slotIndex, skill->IsFinish, judgement);
    auto [last, isFirst] = _legendCrewJudgements.try_emplace(slotIndex, Judgement::Invalid);
    if (last->second == Judgement::Miss) {
        last->second = Judgement::Invalid;
    } else {
        last->second = judgement;
        _gameModeAvatarController->ShowJudgement(slotIndex, judgement, xPerfect,
                                                 userID != NetDataManager::PlayerData().UserSeq);
        MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement);
    }
    ScoreAndSlotUpdate(slotIndex, addScore, totalScore);
}

// The others don't wait for a phone that was away for a while: its song may not be over.
void GameSystemBase::EndDance() {
    StopMusic();
    SetEmoticonChatUI(/*enable=*/false);
    if (ChatManager::Instance()) ChatManager::Instance()->CloseMiniChatUI();
    _stageCameraController->PlayWithType(CameraSetType::Result, /*isChangeFixed=*/false);
}

void GameSystemBase::RecvRidUvevResult(const RidUvevResultData&, bool isPlayer) {
    EndDance();
    _gameModeAvatarController->RidUvevPlayResultMotion();
    if (!isPlayer) StartTask(ReturnObserver());
}

Task<> GameSystemBase::ReturnObserver() {
    constexpr int Seconds = 3;
    if (GameRoomUtility::IsLegendCrew(Category())) LegendCrewUtility::ClearNpc();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("ingame_observer_game_end"), Seconds);
    GameRoomChat::SayForNow(ChatSystemType::transfer_gameroom, std::to_string(Seconds));
    co_await Wait::Seconds(Seconds);
    SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
}

// ---- What they tell of a player and his team

bool GameSystemBase::IsExtremeFinish(int skillIndex) const {
    auto skill = GetExtremeSkillInfo(skillIndex);
    return skill && skill->IsExtremeFinish;
}

void GameSystemBase::ShowFinish(int slotIndex, bool isFinish, int skillIndex, Judgement judgement) {
    _gameModeAvatarController->ShowAvatarFinishPlaneEffect(slotIndex, isFinish || IsExtremeFinish(skillIndex),
                                                           judgement);
}

void GameSystemBase::RecvShowDancerJudgementPacketData(int noteViewMadi, int motionIndex, Judgement judgement,
                                                       uint8_t succNoteCount, int64_t score, int xPerfect,
                                                       float reactionTimeGauge) {
    constexpr int PlayerSlot = 1, LastSupporterSlot = 3;
    Skill skill = GetSkillInfo(noteViewMadi);
    if (!skill) return;
    bool isMiss = judgement == Judgement::Miss;
    MotionProcess(skill, isMiss, motionIndex);
    FinishProcess(skill->IsFinish, isMiss);
    for (int slot = PlayerSlot; slot <= LastSupporterSlot; ++slot)
        _gameModeAvatarController->ShowJudgement(slot, judgement, xPerfect, /*isJudgeMentAction=*/slot != PlayerSlot);
    ScoreProcess_ShowDancer(isMiss, score, succNoteCount, reactionTimeGauge);
    for (int slot = PlayerSlot; slot <= LastSupporterSlot; ++slot)
        _gameModeAvatarController->ShowAvatarFinishPlaneEffect(slot, skill->IsFinish, judgement);
}

void GameSystemBase::RecvShowDancerMaxBeatJudgementPacketData(int, int motionIndex, int64_t score,
                                                              bool isInsideFinishNote, bool isMiss,
                                                              float reactionTimeGauge) {
    FinishProcess();
    MotionProcess_ShowDancerMaxBeat(isMiss, motionIndex);
    ScoreProcess_ShowDancerMaxBeat(score, isInsideFinishNote, reactionTimeGauge);
}

void GameSystemBase::RecvDancerPromotionJudgementPacketData(int noteViewMadi, int skillIndex, Judgement judgement,
                                                            uint8_t, int64_t totalScore, int xPerfect,
                                                            int motionIndex) {
    Skill skill = GetSkillInfo(noteViewMadi);
    if (!skill) return;
    bool isMiss = judgement == Judgement::Miss;
    MotionProcess(skill, isMiss, motionIndex);
    FinishProcess(skill->IsFinish, isMiss);
    ScoreProcess_DancerPromotion(isMiss, totalScore, judgement, xPerfect);
    for (const auto& dancer : _gameModeAvatarController->GameModeAvatarData()) {
        int slot = dancer.GamelobbyAvatarData.slotIndex;
        _gameModeAvatarController->ShowJudgement(slot, judgement, xPerfect, /*isJudgeMentAction=*/false);
        ShowFinish(slot, skill->IsFinish, skillIndex, judgement);
    }
}
