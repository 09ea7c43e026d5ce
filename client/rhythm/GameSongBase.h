#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"
#include "client/ui/EventDelegateList.h"

class AudioSource;

enum class BGMState : int { State_None, State_Play, State_Stop, State_End };

// Plays the song of a game. A song has bars ("madi") of four beats or 1920 ticks. Its clock is the sum of the frames'
// times, so it stands still while the game is paused.
class GameSongBase : public CommonBehaviour {
    COMPONENT(GameSongBase, CommonBehaviour)
public:
    virtual void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                            KeyNoteDifficulty difficulty, int randomSeed);
    virtual void GameStartProcess(float introDelayTime, float playTime); // from a time on for those who join late
    virtual void GamePause();
    virtual void GameUnPause();

    BGMState GetMusicState() const { return _musicState; }
    void SetMusicState(BGMState state);
    const TableRow<MusicCSVData>& MusicInfo() const { return _musicInfo; }
    const Ref<AudioSource>& BGM() const { return _bgm; }
    float MusicEndTime() const; // 0 without a song
    void RestartMusic();        // in step with the clock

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

    // All hear how much faster than 120 beats a minute the song is: whenever that changes or another one wants to know.
    void AddBpmChangeCallback(Action<void(float speed)> callback);
    float GetCalibrationOffSetValue() const; // seconds by which the player hears everything late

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
    void StopMusic();                  // it has ended too early, without the events that belong to that
    virtual void GameMusicMissing() {} // it should have begun, but can't be played
    virtual void GamePauseState() {}   // the sound went to another device, and the song has stopped

private:
    void SetMusicInfo(int musicIndex);
    void PlayMusic(double time);
    void KeepMusicInStep();
    void ResetTime();
    Task<> GameStart(float introDelayTime, float playTime);
    void CalculateCurrentTimeInfo();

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
    Event<float> _bpmChangeCallback;
    bool _isAudioDeviceChanged = false;
    TaskHandle _gameStart;
};
