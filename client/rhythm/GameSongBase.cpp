/*
 * Plays a song and derives from its clock the bar, the beat and the moments at which notes can be
 * hit. Initialize picks the song and its tempo, GameStartProcess starts it after a delay, and from
 * then on each Update moves the clock, pulls the sound towards it and looks for the end. The clock
 * leads and the sound follows. The music state steers all this: outside State_Play the clock
 * stands still. SetMusicState runs the events, while pausing, stopping and choosing a song write
 * the state directly to avoid them.
 */
#include "client/rhythm/GameSongBase.h"

#include "client/app/GameManager.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "engine/audio/Audio.h"
#include "engine/core/Clock.h"

DESCRIBE(GameSongBase, _musicStart, _musicEnd, _changeMadi)

void GameSongBase::Wake() {
    CommonBehaviour::Wake();
    // Just notes the change; LateUpdate decides whether the song really stopped because of it.
    Audio::OnDeviceChanged().Add(this, [this] { _isAudioDeviceChanged = true; });
}

void GameSongBase::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    // The callback holds this object, so it must be gone before the object is.
    Audio::OnDeviceChanged().RemoveAll(this);
    // Null when the object goes before Initialize has run. The clip is taken off the source before
    // ReleaseBundleResource clears it.
    if (_bgm) {
        _bgm->Stop();
        _bgm->SetClip(nullptr);
    }
    ReleaseBundleResource();
}

void GameSongBase::ReleaseBundleResource() {
    if (_musicInfo) MusicUtility::ClearMusicAudioClip(_musicInfo->Index);
}

void GameSongBase::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                              KeyNoteDifficulty difficulty, int) {
    // Must come first, as SetMusicInfo puts the clip on this source. _isInitialized comes last, so
    // that AddBpmChangeCallback doesn't report a tempo that isn't set yet.
    _bgm = SoundManager::Instance().DancingHallBGM();
    LoadBundleResource();
    SetMusicInfo(musicIndex);
    _category = category;
    _gameMode = gameMode;
    KeyNoteType = noteType;
    _difficulty = difficulty;
    _isInitialized = true;
}

void GameSongBase::SetMusicInfo(int musicIndex) {
    _musicState = BGMState::State_None;
    ResetTime();
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    // An unknown song leaves the previous row, tempo and clip as they are, but state and time have
    // been reset.
    if (!music) return;
    _musicInfo = music;
    SetBPM(music->BPM);
    _bgm->SetClip(MusicUtility::GetMusicAudioClip(musicIndex));
}

void GameSongBase::ResetTime() {
    _playedTime = 0;
    _currentTime = _currentBeat = _currentQuarterBeat = 0;
    _currentMadi = _prevMadi = 0;
}

// Derives all lengths from the bar, so OnceBeatTime must be set before the rest. At 120 beats a
// bar lasts 2 seconds, a beat 0.5 and a tick about 0.00104. The hit window is one beat long, and
// its delay of 2 - 0.25 = 1.75 seconds puts its middle exactly one bar after the note appears.
void GameSongBase::SetBPM(float bpm) {
    _bpm = bpm;
    _bpmChangeCallback(bpm / BASE_BPM);
    OnceBeatTime = GameModeUtility::BPM2BeatTime(bpm);
    DivideOnceBeatTime = OnceBeatTime / DivideBeatCount;
    DivideTickTime = OnceBeatTime / GameModeUtility::MIDI_BEAT_TIME;
    _judgeMentTime = DivideOnceBeatTime;
    _judgeMentDelayTime = static_cast<float>(OnceBeatTime - _judgeMentTime * 0.5);
}

void GameSongBase::AddBpmChangeCallback(Action<void(float)> callback) {
    _bpmChangeCallback.Add(std::move(callback));
    // Who comes after Initialize hears the present speed at once; who comes before hears it from
    // SetBPM.
    if (_isInitialized) _bpmChangeCallback(_bpm / BASE_BPM);
}

void GameSongBase::GameStartProcess(float introDelayTime, float playTime) {
    // A start that is still waiting is dropped, so that two can't both begin the song.
    _gameStart.Stop();
    _gameStart = StartTask(GameStart(introDelayTime, playTime));
}

Task<> GameSongBase::GameStart(float introDelayTime, float playTime) {
    co_await Wait::Seconds(introDelayTime);
    // A length of 0 means there is no clip to play.
    if (MusicEndTime() <= 0) {
        GameMusicMissing();
        co_return;
    }
    playTime = std::clamp(playTime, 0.0f, MusicEndTime()); // the servers tell it
    PlayMusic(playTime);
    _playedTime = playTime - Audio::Delay(); // the clock begins when the song is heard
    _currentTime = playTime;
    // Both are set alike, so that who joins late isn't told of a bar already under way. Joining at
    // 5 seconds with bars of 2 begins in bar 2, and the first one told is bar 3.
    _currentMadi = _prevMadi = GameModeUtility::GetMadiProgress(playTime, 0, OnceBeatTime);
    // Changes of device before the song began don't matter, because it has just been started anew.
    _isAudioDeviceChanged = false;
    SetMusicState(BGMState::State_Play);
}

void GameSongBase::PlayMusic(double time) {
    _bgm->Stop();
    _bgm->SetPlaybackTime(std::min(static_cast<float>(time), MusicEndTime()));
    _bgm->Play();
}

// Undoes the shift made in GameStart: with a delay of 0.1 and the clock at 10, the source goes to
// 10.1.
void GameSongBase::RestartMusic() { PlayMusic(_playedTime + Audio::Delay()); }

void GameSongBase::SetMusicState(BGMState state) {
    // Makes the end run once, though both Update and LateUpdate look for it. The listeners run
    // before GameMusicEnd resets the time, so they can still read the final values.
    if (state == _musicState) return;
    _musicState = state;
    if (state == BGMState::State_Play) _musicStart.Execute();
    if (state != BGMState::State_End) return;
    _musicEnd.Execute();
    GameMusicEnd();
}

void GameSongBase::GamePause() {
    _bgm->Pause();
    _musicState = BGMState::State_Stop;
}

void GameSongBase::GameUnPause() {
    _bgm->Resume();
    // Goes through SetMusicState, so the start event runs again after each pause.
    SetMusicState(BGMState::State_Play);
}

// Unlike GameMusicEnd this keeps the clock's last values. Since the state is already State_End, a
// later SetMusicState with it does nothing.
void GameSongBase::StopMusic() {
    _gameStart.Stop();
    _bgm->Stop();
    _musicState = BGMState::State_End;
}

void GameSongBase::GameMusicEnd() {
    _gameStart.Stop();
    if (_bgm) _bgm->Stop();
    ResetTime();
}

float GameSongBase::MusicEndTime() const { return _bgm && _bgm->Clip() ? _bgm->Clip()->Length() : 0; }

void GameSongBase::Update() {
    CommonBehaviour::Update();
    if (_musicState != BGMState::State_Play) return;
    CalculateCurrentTimeInfo();
    KeepMusicInStep();
    if (!GameManager::Instance().IsPause() && _currentTime >= MusicEndTime()) SetMusicState(BGMState::State_End);
}

// A device has a clock of its own, and makes pauses when the machine is busy. The song comes back to ours so slowly
// that nobody hears it; when it is far off, which everybody hears, at once.
void GameSongBase::KeepMusicInStep() {
    constexpr double Unnoticed = 0.005, FarOff = 0.05, MostChange = 0.01, PartOfSecond = 0.5;
    if (!_bgm->IsPlaying()) return;
    // Positive when the song is behind the clock. Half the gap is made up per second, by 1 percent
    // at most: 0.012 seconds late plays 0.6 percent faster, 0.04 seconds 1 percent. Within 0.005
    // the pitch returns to the plain time scale.
    const double late = _playedTime - _bgm->PlaybackTime();
    if (std::abs(late) > FarOff) return _bgm->SetPlaybackTime(static_cast<float>(_playedTime + Audio::Delay()));
    const double change = std::abs(late) > Unnoticed ? std::clamp(late * PartOfSecond, -MostChange, MostChange) : 0;
    _bgm->SetPitch(static_cast<float>(Clock::TimeScale() * (1 + change)));
}

void GameSongBase::CalculateCurrentTimeInfo() {
    _playedTime += Clock::DeltaTime();
    // The offset shifts what the game sees, not _playedTime, which the sound is compared with.
    // With _playedTime at 10, an offset of 0.05 and bars of 2 seconds, the time is 9.95, the bar
    // 4, its phase 0.975 and that of the beat 0.9.
    _currentTime = std::clamp(static_cast<float>(_playedTime - GetCalibrationOffSetValue()), 0.0f, MusicEndTime());
    _currentMadi = GameModeUtility::GetMadiProgress(_currentTime, 0, OnceBeatTime);
    _currentBeat = GameModeUtility::GetCompactCheckBeat(_currentTime, 0, OnceBeatTime);
    _currentQuarterBeat = GameModeUtility::GetDivideBeat(_currentBeat, DivideBeatCount);
    // A time that goes back, as after a changed offset, tells no bar a second time. Bar 0 isn't
    // told either, as both numbers begin at 0.
    if (_currentMadi <= _prevMadi) return;
    _prevMadi = _currentMadi;
    ChangeMadi(_currentMadi);
}

float GameSongBase::GetCalibrationOffSetValue() const {
    const OptionDataManager& options = OptionDataManager::Instance();
    int value = _category == GameCategory::OneSide   ? options.OneSideJudgementControlValue()
                : _category == GameCategory::MaxBeat ? options.MaxBeatJudgementControlValue()
                                                     : options.DanceBattleJudgementControlValue();
    // The option counts hundredths of a second: 5 means 0.05.
    return value * 0.01f;
}

void GameSongBase::ChangeMadi(int) { _changeMadi.Execute(); }

void GameSongBase::LateUpdate() {
    CommonBehaviour::LateUpdate();
    if (_musicState != BGMState::State_Play) return;
    if (_currentTime >= MusicEndTime()) return SetMusicState(BGMState::State_End);
    // A song falls silent a little before the clock is at its end. That is no lost device.
    constexpr double Rest = 0.1;
    // For a song of 180 seconds and a delay of 0.05, silence counts as the normal end from 179.85
    // on.
    const bool isPlayedOut = _playedTime + Audio::Delay() + Rest >= MusicEndTime();
    // While the sound goes on the mark stays, so a stop that comes some frames after the change is
    // still noticed.
    if (!_isAudioDeviceChanged || _bgm->IsPlaying() || isPlayedOut) return;
    _isAudioDeviceChanged = false;
    GamePauseState();
}
