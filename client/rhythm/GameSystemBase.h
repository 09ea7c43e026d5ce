#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"
#include "client/ui/EventDelegateList.h"
#include "engine/tween/TweenHandle.h"

class AudioSource;
class GameModeAvatarController;
class StageBase;
class StageCameraController;
struct BaseSkillInfo;
struct E_DanceBattleSkillInfo;
struct RidUvevResultData;
enum class CameraSetType : int;
enum class NoteLevel : int;
enum class StageDirectionPlayType : int;
namespace Messages {
struct RoomUserDancer;
}

enum class BGMState : int { State_None, State_Play, State_Stop, State_End };

// What a bar brought a team that dances against another one.
struct TeamMadiResult {
    ::Judgement Judgement{};
    int XPerfect = 0; // how often Perfect followed on Perfect
    int64_t Score = 0;
    int TotalPoint = 0;
    LordOfStarFeverState FeverState{};
    int FeverPoint = 0;
};

// Runs the song of a dance; each kind of dance derives its own game from this. A song has bars ("madi") of four beats
// or 1920 ticks. Its clock is the sum of the frames' times, so it stands still while the game is paused.
class GameSystemBase : public CommonBehaviour {
    COMPONENT(GameSystemBase, CommonBehaviour)
public:
    using Skill = std::shared_ptr<const BaseSkillInfo>;

    // The life of a dance, in this order.
    virtual void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                            KeyNoteDifficulty difficulty, int randomSeed);
    virtual void SetController(const Ref<::StageBase>& stageBase,
                               const Ref<::StageCameraController>& stageCameraController,
                               const Ref<::GameModeAvatarController>& gameModeAvatarController);
    virtual void GameStartProcess(float introDelayTime, float playTime); // from a time on for those who join late
    virtual void SceneExit() {}

    // Seconds from the beginning of the song to its first bar that is danced, and until the keys for that appear.
    virtual float GetReadyStartUITime() const { return 0; }
    virtual float GetStartEnableUIDelayTime() const { return 0; }
    virtual void SetStartEnableUI() {}
    virtual void SetClassicRule(bool isClassic) {}

    virtual void GamePause();
    virtual void GameUnPause();

    // What was danced, by the bar that showed it or by its own number; none for what isn't known.
    virtual Skill GetSkillInfo(int madiIndex) const { return nullptr; }
    virtual Skill GetSkillInfoLord(int madiIndex) const { return nullptr; }
    virtual Skill GetBaseSkillInfo(int index) const { return nullptr; }
    virtual std::shared_ptr<const E_DanceBattleSkillInfo> GetExtremeSkillInfo(int index) const { return nullptr; }

    // What the servers tell of a bar; each calls the hooks of its games below. In a room:
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                         int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect);
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                         int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                         NoteLevel noteLevel);
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                         int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                         bool isActivedLovetime, float loveTimeGauge);
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userSeq, int judgeMentMadi, int motionIndex,
                                         int64_t totalScore, bool isInsideFinishNote, bool isMiss);
    virtual void RecvLegendCrewJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                                   int skillIndex, Judgement judgement, int64_t totalScore,
                                                   int xPerfect, int64_t addScore, uint8_t judementEventState,
                                                   int RemainFeverMadiCount, Judgement nextJudgement);
    virtual void RecvSyncPerfect(const std::vector<uint8_t>& slotIndexList, int madiIndex, int count) {}
    virtual void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer); // false: he watched

    // On a broadcast stage, for a promotion, and in the campaigns against another team:
    virtual void RecvShowDancerJudgementPacketData(int noteViewMadi, int motionIndex, Judgement judgement,
                                                   uint8_t succNoteCount, int64_t score, int xPerfect,
                                                   float reactionTimeGauge);
    virtual void RecvShowDancerMaxBeatJudgementPacketData(int judgementMadi, int motionIndex, int64_t score,
                                                          bool isInsideFinishNote, bool isMiss,
                                                          float reactionTimeGauge);
    virtual void RecvDancerPromotionJudgementPacketData(int noteViewMadi, int skillIndex, Judgement judgement,
                                                        uint8_t succNoteCount, int64_t totalScore, int xPerfect,
                                                        int motionIndex);
    virtual void RecvLordOfStarJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                   const TeamMadiResult& player, const TeamMadiResult& npc,
                                                   PveMissionState missionState);
    virtual void RecvLordOfStarNpcNtfJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                         const TeamMadiResult& player, const TeamMadiResult& npc,
                                                         PveMissionState missionState);
    virtual void RecvLordOfStarMaxBeatJudgementPacketData(int judementMadi, bool hasFinishNote, int motionIndex,
                                                          const TeamMadiResult& player, const TeamMadiResult& npc,
                                                          PveMissionState missionState);
    virtual void RecvStarAcademyJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                    uint8_t motionGrade, const TeamMadiResult& player,
                                                    const TeamMadiResult& npc, PveMissionState missionState);
    virtual void RecvStarAcademyNpcNtfJudgementPacketData(int noteViewMadi, int skillIndex, int motionIndex,
                                                          uint8_t motionGrade, const TeamMadiResult& player,
                                                          const TeamMadiResult& npc, PveMissionState missionState);
    virtual void RecvStarAcademyMaxBeatJudgementPacketData(int noteViewMadi, bool hasFinishNote, int motionIndex,
                                                           uint8_t motionGrade, const TeamMadiResult& player,
                                                           const TeamMadiResult& npc, PveMissionState missionState);
    virtual void RecvStarAcademyMaxBeatNpcNtfJudgementPacketData(int noteViewMadi, bool hasFinishNote, int motionIndex,
                                                                 uint8_t motionGrade, const TeamMadiResult& player,
                                                                 const TeamMadiResult& npc,
                                                                 PveMissionState missionState);

    const Ref<::StageBase>& StageBase() const { return _stageBase; }
    const Ref<::StageCameraController>& StageCameraController() const { return _stageCameraController; }
    const Ref<::GameModeAvatarController>& GameModeAvatarController() const { return _gameModeAvatarController; }
    // Makes a moment stand out: cameras and stage do as told until the time is over. Another one begins that anew.
    void FinishAction(CameraSetType cameraSetType, StageDirectionPlayType stageDirectionPlayType,
                      float finishActionTime, Action<void()> finishActionDelayCallback = {});

    BGMState GetMusicState() const { return _musicState; }
    void SetMusicState(BGMState state);
    const TableRow<MusicCSVData>& MusicInfo() const { return _musicInfo; }
    const Ref<AudioSource>& BGM() const { return _bgm; }
    float MusicEndTime() const; // 0 without a song

    float BPM() const { return _bpm; }
    float CurrentTime() const { return _currentTime; }               // seconds
    int CurrentMadi() const { return _currentMadi; }                 // the bar, from 0 on
    float CurrentBeat() const { return _currentBeat; }               // how far the bar is, 0 to below 1
    float CurrentQuarterBeat() const { return _currentQuarterBeat; } // how far the beat is

    // Seconds of a bar, a beat and a tick; games with a grid of their own change them.
    float OnceBeatTime = 0, DivideOnceBeatTime = 0, DivideTickTime = 0;
    float GetTickToTime(float tick) const { return DivideTickTime * tick; }
    float JudgeMentTime() const { return _judgeMentTime; }           // for which a note can be hit
    float JudgeMentDelayTime() const { return _judgeMentDelayTime; } // from its appearance until then

    GameCategory Category() const { return _category; }
    Gamemode GameMode() const { return _gameMode; }
    KeyNoteDifficulty Difficulty() const { return _difficulty; }
    ::KeyNoteType KeyNoteType{};
    bool IsPvpGameType() const; // in a room with other players

    // All hear how much faster than 120 beats a minute the song is: whenever that changes or another one wants to know.
    void AddBpmChangeCallback(Action<void(float speed)> callback);

    float GetCalibrationOffSetValue() const; // seconds by which the player hears everything late
    // Shows the emoticons for a while, or hides them. Another call ends the one before it.
    void SetEmoticonChatUI(bool enable, float enableDelayTime = 0, float disableDelayTime = 0,
                           Action<void()> enableStartCallback = {},
                           Action<void()> onTouchEmoticonAndDisableCallback = {});

protected:
    void Wake() override;
    void Update() override;
    void LateUpdate() override;
    void OnDestroyed() override;

    virtual void LoadBundleResource() {}
    virtual void ReleaseBundleResource();
    virtual void SetBPM(float bpm);
    virtual void ChangeMadi(int currentMadi); // a bar has begun; when a frame skips some, only the last one is told
    virtual void GameMusicEnd();
    virtual void GameMusicMissing() {} // it should have begun, but can't be played
    virtual void GamePauseState();     // the sound went to another device, and the song has stopped
    void RestartMusic();               // in step with the clock
    virtual void CameraEndCallback(CameraSetType cameratype) {} // all shots of that purpose are over

    // Hooks for the bars that the servers tell of. In a room:
    virtual int64_t calcScore(int slotIndex, int64_t totalScore) { return 0; } // how much of it is new
    virtual void OtherUserJudgement(int slotIndex, Judgement judgement, int xPerfect);
    virtual void ScoreAndSlotUpdate(int64_t userID, int64_t totalScore, const Messages::RoomUserDancer& playerUSerInfo,
                                    int64_t addScore, Judgement judgement) {}
    virtual void ScoreAndSlotUpdate(int slotINdex, int64_t addScore, int64_t totalScore) {}
    virtual void JudgementProcess(int slotIndex, bool isInsideFinishNote) {}
    virtual void MotionProcess(int slotIndex, int motionIndex, int noteViewMadi, int skillIndex, Judgement judgement) {}
    virtual void MotionProcess(int slotIndex, int motionIndex, int noteViewMadi, int skillIndex, Judgement judgement,
                               const Messages::RoomUserDancer& playerUSerInfo, bool isActivedLovetime,
                               float loveTimeGauge) {}
    virtual void MotionProcess(int slotIndex, int motionIndex, bool isInsideFinishNote, bool isMiss) {}

    // For one player and his team:
    virtual void MotionProcess(const Skill& skillInfo, bool isMiss, int motionIndex) {}
    virtual void MotionProcess(const Skill& skillInfo, bool isMissPlayerTeam, bool isMissNpcTeam, int motionIndex) {}
    virtual void MotionProcess_ShowDancerMaxBeat(bool isMiss, int motionIndex) {}
    virtual void MotionProcess_LordOfStarMaxBeat(bool isPlayerMiss, bool isNpcMIss, int motionIndex) {}
    virtual void StarAcademyMotionProcess(const Skill& skillInfo, bool isPlayerMiss, bool isNpcMiss, int motionIndex) {}
    virtual void StarAcademyMotionProcess(bool isPlayerMiss, bool isNpcMiss, int motionIndex) {}
    virtual void FinishProcess(bool isFinish, bool isMiss) {}
    virtual void FinishProcess(bool isFinish) {}
    virtual void FinishProcess() {}
    virtual void ScoreProcess_ShowDancer(bool isMiss, int64_t score, uint8_t succNoteCount, float reactionTimeGauge) {}
    virtual void ScoreProcess_ShowDancerMaxBeat(int64_t score, bool isInsideFinishNote, float reactionTimeGauge) {}
    virtual void ScoreProcess_DancerPromotion(bool isMiss, int64_t totalScore, Judgement judgement, int xPerfect) {}
    virtual void ScoreProcess_LordOfStar(bool isMissPlayerTeam, const TeamMadiResult& player, bool isMissNpcTeam,
                                         const TeamMadiResult& npc) {}
    virtual void ScoreProcess_StarAcademy(bool isPlayerMiss, int64_t playerScore, bool isNpcMiss, int64_t npcScore) {}

private:
    void SetMusicInfo(int musicIndex);
    void PlayMusic(double time);
    void KeepMusicInStep();
    void ResetTime();
    Task<> GameStart(float introDelayTime, float playTime);
    void CalculateCurrentTimeInfo();
    void SetIsPauseBluetooth();
    Task<> ShowEmoticonChat(bool enable, float enableDelayTime, float disableDelayTime,
                            Action<void()> enableStartCallback, Action<void()> onTouchEmoticonAndDisableCallback);

    static constexpr int DivideBeatCount = 4; // beats of a bar
    static constexpr float BASE_BPM = 120;

    EventDelegateList _musicStart, _musicEnd, _changeMadi;

    Ref<AudioSource> _bgm;
    BGMState _musicState = BGMState::State_None;
    TableRow<MusicCSVData> _musicInfo;
    float _bpm = 0;
    double _playedTime = 0; // a float would lose hundredths of a second in the course of a song
    float _currentTime = 0, _currentBeat = 0, _currentQuarterBeat = 0;
    int _currentMadi = 0, _prevMadi = 0;
    float _judgeMentTime = 0, _judgeMentDelayTime = 0;

    GameCategory _category{};
    Gamemode _gameMode{};
    KeyNoteDifficulty _difficulty{};
    bool _isInitialized = false;
    Ref<::StageBase> _stageBase;
    Ref<::StageCameraController> _stageCameraController;
    Ref<::GameModeAvatarController> _gameModeAvatarController;
    TweenHandle _finishDelay;
    std::map<int, Judgement> _legendCrewJudgements; // the last one of each slot
    Event<float> _bpmChangeCallback;
    bool _isAudioDeviceChanged = false;
    TaskHandle _gameStart, _emoticonChat;
};
