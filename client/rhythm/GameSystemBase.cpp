#include "client/rhythm/GameSystemBase.h"

#include "client/app/GameManager.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rhythm/notes/SkillInfo.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatManager.h"
#include "engine/audio/Audio.h"
#include "engine/core/Clock.h"
#include "engine/tween/Tween.h"

DESCRIBE(GameSystemBase, _musicStart, _musicEnd, _changeMadi)

void GameSystemBase::Wake() {
    CommonBehaviour::Wake();
    Audio::OnDeviceChanged().Add(this, [this] { _isAudioDeviceChanged = true; });
}

void GameSystemBase::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    Audio::OnDeviceChanged().RemoveAll(this);
    if (_bgm) {
        _bgm->Stop();
        _bgm->SetClip(nullptr);
    }
    ReleaseBundleResource();
}

void GameSystemBase::ReleaseBundleResource() {
    if (_musicInfo) MusicUtility::ClearMusicAudioClip(_musicInfo->Index);
}

void GameSystemBase::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                KeyNoteDifficulty difficulty, int) {
    _bgm = SoundManager::Instance().DancingHallBGM();
    LoadBundleResource();
    SetMusicInfo(musicIndex);
    _category = category;
    _gameMode = gameMode;
    KeyNoteType = noteType;
    _difficulty = difficulty;
    _isInitialized = true;
}

void GameSystemBase::SetController(const Ref<::StageBase>& stageBase,
                                   const Ref<::StageCameraController>& stageCameraController,
                                   const Ref<::GameModeAvatarController>& gameModeAvatarController) {
    _stageBase = stageBase;
    _stageCameraController = stageCameraController;
    _gameModeAvatarController = gameModeAvatarController;
    _stageBase->Initialize();
    _stageCameraController->Initialize();
    _stageCameraController->Setup(_stageBase->StageIndex(), {this, &GameSystemBase::CameraEndCallback});
    AddBpmChangeCallback({_stageCameraController.Get(), &StageCameraController::OnBPMSpeedNormalizedModified});
    AddBpmChangeCallback({_stageBase.Get(), &StageBase::OnChangeBPMSpeed});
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

void GameSystemBase::SetMusicInfo(int musicIndex) {
    _musicState = BGMState::State_None;
    ResetTime();
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    if (!music) return;
    _musicInfo = music;
    SetBPM(music->BPM);
    _bgm->SetClip(MusicUtility::GetMusicAudioClip(musicIndex));
}

void GameSystemBase::ResetTime() {
    _playedTime = 0;
    _currentTime = _currentBeat = _currentQuarterBeat = 0;
    _currentMadi = _prevMadi = 0;
}

void GameSystemBase::SetBPM(float bpm) {
    _bpm = bpm;
    _bpmChangeCallback(bpm / BASE_BPM);
    OnceBeatTime = GameModeUtility::BPM2BeatTime(bpm);
    DivideOnceBeatTime = OnceBeatTime / DivideBeatCount;
    DivideTickTime = OnceBeatTime / GameModeUtility::MIDI_BEAT_TIME;
    _judgeMentTime = DivideOnceBeatTime;
    _judgeMentDelayTime = static_cast<float>(OnceBeatTime - _judgeMentTime * 0.5);
}

void GameSystemBase::AddBpmChangeCallback(Action<void(float)> callback) {
    _bpmChangeCallback.Add(std::move(callback));
    if (_isInitialized) _bpmChangeCallback(_bpm / BASE_BPM);
}

void GameSystemBase::GameStartProcess(float introDelayTime, float playTime) {
    _gameStart.Stop();
    _gameStart = StartTask(GameStart(introDelayTime, playTime));
}

Task<> GameSystemBase::GameStart(float introDelayTime, float playTime) {
    co_await Wait::Seconds(introDelayTime);
    if (MusicEndTime() <= 0) {
        GameMusicMissing();
        co_return;
    }
    PlayMusic(playTime);
    _playedTime = playTime - Audio::Delay(); // the clock begins when the song is heard
    _currentTime = playTime;
    _currentMadi = _prevMadi = GameModeUtility::GetMadiProgress(playTime, 0, OnceBeatTime);
    _isAudioDeviceChanged = false;
    SetMusicState(BGMState::State_Play);
}

void GameSystemBase::PlayMusic(double time) {
    _bgm->Stop();
    _bgm->SetPlaybackTime(std::min(static_cast<float>(time), MusicEndTime()));
    _bgm->Play();
}

void GameSystemBase::RestartMusic() { PlayMusic(_playedTime + Audio::Delay()); }

void GameSystemBase::SetMusicState(BGMState state) {
    if (state == _musicState) return;
    _musicState = state;
    if (state == BGMState::State_Play) _musicStart.Execute();
    if (state != BGMState::State_End) return;
    _musicEnd.Execute();
    GameMusicEnd();
}

void GameSystemBase::GamePause() {
    _bgm->Pause();
    _musicState = BGMState::State_Stop;
}

void GameSystemBase::GameUnPause() {
    _bgm->Resume();
    SetMusicState(BGMState::State_Play);
}

void GameSystemBase::GameMusicEnd() {
    _gameStart.Stop();
    if (_bgm) _bgm->Stop();
    ResetTime();
    SetEmoticonChatUI(false);
}

float GameSystemBase::MusicEndTime() const { return _bgm && _bgm->Clip() ? _bgm->Clip()->Length() : 0; }

void GameSystemBase::Update() {
    CommonBehaviour::Update();
    if (_musicState != BGMState::State_Play) return;
    CalculateCurrentTimeInfo();
    KeepMusicInStep();
    if (!GameManager::Instance().IsPause() && _currentTime >= MusicEndTime()) SetMusicState(BGMState::State_End);
}

// A device has a clock of its own, and makes pauses when the machine is busy. The song comes back to ours so slowly
// that nobody hears it; after a long pause, which everybody heard, at once.
void GameSystemBase::KeepMusicInStep() {
    constexpr double Unnoticed = 0.005, LongPause = 0.05, MostChange = 0.004;
    if (!_bgm->IsPlaying()) return;
    double late = _playedTime - _bgm->PlaybackTime();
    if (late > LongPause) return _bgm->SetPlaybackTime(static_cast<float>(_playedTime + Audio::Delay()));
    double change = std::abs(late) > Unnoticed ? std::clamp(late * 0.2, -MostChange, MostChange) : 0;
    _bgm->SetPitch(static_cast<float>(Clock::TimeScale() * (1 + change)));
}

void GameSystemBase::CalculateCurrentTimeInfo() {
    _playedTime += Clock::DeltaTime();
    _currentTime = std::clamp(static_cast<float>(_playedTime - GetCalibrationOffSetValue()), 0.0f, MusicEndTime());
    _currentMadi = GameModeUtility::GetMadiProgress(_currentTime, 0, OnceBeatTime);
    _currentBeat = GameModeUtility::GetCompactCheckBeat(_currentTime, 0, OnceBeatTime);
    _currentQuarterBeat = GameModeUtility::GetDivideBeat(_currentBeat, DivideBeatCount);
    if (_currentMadi <= _prevMadi) return;
    _prevMadi = _currentMadi;
    ChangeMadi(_currentMadi);
}

float GameSystemBase::GetCalibrationOffSetValue() const {
    const OptionDataManager& options = OptionDataManager::Instance();
    int value = _category == GameCategory::OneSide   ? options.OneSideJudgementControlValue()
                : _category == GameCategory::MaxBeat ? options.MaxBeatJudgementControlValue()
                                                     : options.DanceBattleJudgementControlValue();
    return value * 0.01f;
}

void GameSystemBase::ChangeMadi(int) { _changeMadi.Execute(); }

void GameSystemBase::LateUpdate() {
    CommonBehaviour::LateUpdate();
    if (_musicState != BGMState::State_Play) return;
    if (_currentTime >= MusicEndTime()) return SetMusicState(BGMState::State_End);
    if (!_isAudioDeviceChanged || _bgm->IsPlaying()) return;
    _isAudioDeviceChanged = false;
    SetIsPauseBluetooth();
    GamePauseState();
}

void GameSystemBase::SetIsPauseBluetooth() {
    if (Ref<InGameScene> scene = GameManager::SceneCtr().GetScene<InGameScene>()) scene->isPauseBluetooth = true;
}

bool GameSystemBase::IsPvpGameType() const { return NetDataManager::GameType() == GameType::RidUvev; }

void GameSystemBase::GamePauseState() {
    if (IsPvpGameType()) RestartMusic(); // nobody can stop the others
}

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

static const Messages::RoomUserDancer* FindDancer(int slotIndex) {
    const auto& slots = NetDataManager::GameRoomNetData().PlaySlotData;
    const Messages::RoomUserDancer* dancer = slots.Find(slotIndex);
    return dancer && dancer->HasUser() ? dancer : nullptr;
}

static bool IsFinish(const GameSystemBase::Skill& skill) { return skill && skill->IsFinish; }

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                             int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect) {
    int64_t addScore = calcScore(slotIndex, totalScore);
    const Messages::RoomUserDancer* dancer = FindDancer(slotIndex);
    if (!dancer) return;
    OtherUserJudgement(slotIndex, judgement, xPerfect);
    ScoreAndSlotUpdate(userID, totalScore, *dancer, addScore, judgement);
    MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement);
}

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                             int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                             NoteLevel noteLevel) {
    int64_t addScore = calcScore(slotIndex, totalScore);
    const Messages::RoomUserDancer* dancer = FindDancer(slotIndex);
    if (!dancer) return;
    OtherUserJudgement(slotIndex, judgement, xPerfect);
    ScoreAndSlotUpdate(userID, totalScore, *dancer, addScore, judgement);
    MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement);
}

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                             int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                             bool isActivedLovetime, float loveTimeGauge) {
    int64_t addScore = calcScore(slotIndex, totalScore);
    const Messages::RoomUserDancer* dancer = FindDancer(slotIndex);
    if (!dancer) return;
    OtherUserJudgement(slotIndex, judgement, xPerfect);
    ScoreAndSlotUpdate(userID, totalScore, *dancer, addScore, judgement);
    MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement, *dancer, isActivedLovetime,
                  loveTimeGauge);
}

void GameSystemBase::RecvJudgementPacketData(int slotIndex, int64_t userSeq, int judgeMentMadi, int motionIndex,
                                             int64_t totalScore, bool isInsideFinishNote, bool isMiss) {
    const Messages::RoomUserDancer* dancer = FindDancer(slotIndex);
    if (!dancer) return;
    JudgementProcess(slotIndex, isInsideFinishNote);
    ScoreAndSlotUpdate(userSeq, totalScore, *dancer, 0, Judgement::Invalid);
    MotionProcess(slotIndex, motionIndex, isInsideFinishNote, isMiss);
}

void GameSystemBase::OtherUserJudgement(int slotIndex, Judgement judgement, int xPerfect) {}
void GameSystemBase::RecvLegendCrewJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                                       int skillIndex, Judgement judgement, int64_t totalScore,
                                                       int xPerfect, int64_t addScore, uint8_t judementEventState,
                                                       int RemainFeverMadiCount, Judgement nextJudgement) {}
void GameSystemBase::RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) {}

void GameSystemBase::RecvShowDancerJudgementPacketData(int noteViewMadi, int motionIndex, Judgement judgement,
                                                       uint8_t succNoteCount, int64_t score, int xPerfect,
                                                       float reactionTimeGauge) {}
void GameSystemBase::RecvShowDancerMaxBeatJudgementPacketData(int judgementMadi, int motionIndex, int64_t score,
                                                              bool isInsideFinishNote, bool isMiss,
                                                              float reactionTimeGauge) {}
void GameSystemBase::RecvDancerPromotionJudgementPacketData(int noteViewMadi, int skillIndex, Judgement judgement,
                                                            uint8_t succNoteCount, int64_t totalScore, int xPerfect,
                                                            int motionIndex) {}
void GameSystemBase::RecvLordOfStarJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                       const TeamMadiResult& player, const TeamMadiResult& npc,
                                                       PveMissionState missionState) {}
void GameSystemBase::RecvLordOfStarNpcNtfJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                             const TeamMadiResult& player, const TeamMadiResult& npc,
                                                             PveMissionState missionState) {}
void GameSystemBase::RecvLordOfStarMaxBeatJudgementPacketData(int judementMadi, bool hasFinishNote, int motionIndex,
                                                              const TeamMadiResult& player, const TeamMadiResult& npc,
                                                              PveMissionState missionState) {}
void GameSystemBase::RecvStarAcademyJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                        uint8_t motionGrade, const TeamMadiResult& player,
                                                        const TeamMadiResult& npc, PveMissionState missionState) {}
void GameSystemBase::RecvStarAcademyNpcNtfJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                              uint8_t motionGrade, const TeamMadiResult& player,
                                                              const TeamMadiResult& npc,
                                                              PveMissionState missionState) {}
void GameSystemBase::RecvStarAcademyMaxBeatJudgementPacketData(int noteViewMadi, bool hasFinishNote, int motionIndex,
                                                               uint8_t motionGrade, const TeamMadiResult& player,
                                                               const TeamMadiResult& npc,
                                                               PveMissionState missionState) {}
void GameSystemBase::RecvStarAcademyMaxBeatNpcNtfJudgementPacketData(int noteViewMadi, bool hasFinishNote,
                                                                     int motionIndex, uint8_t motionGrade,
                                                                     const TeamMadiResult& player,
                                                                     const TeamMadiResult& npc,
                                                                     PveMissionState missionState) {}
