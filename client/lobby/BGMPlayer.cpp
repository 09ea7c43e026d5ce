/*
 * Plays a list of song numbers in a circle on the global audio source and shows it on a screen.
 * BGMPlayerSetData has to come first, as it fetches the source and fills the list. OnClickPlay
 * turns the place in the list into a song, PlayBgm loads and starts it, and CheckBgm watches for
 * its end and calls NextPlay. The flags tell a pause by the player from a stop by a change of
 * scene.
 */
#include "client/lobby/BGMPlayer.h"

#include "client/app/screen/SortingLayerController.h"
#include "client/app/sound/SoundManager.h"
#include "client/lobby/BgmPlayerScrollController.h"
#include "client/rhythm/MusicUtility.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "engine/task/TaskRunner.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(BGMPlayer, _uiGroup, _playMusicTitleText, _playMusicArtistText, _stopBtn, _pauseImages,
         _bgmPlayerScrollController, _equalizerSpine, OnClickPlay, OnClickPause, OnClickChage, Close)

// ---- The playlist

void BGMPlayer::BGMPlayerSetData() {
    _bgmAidioSource = SoundManager::Instance().GlobalBGM();
    LoadTableData();
    _isLoaded = true;
}

void BGMPlayer::LoadTableData() {
    _bgmMusicIndexList.clear();
    for (TableRow<MusicCSVData> music : MusicUtility::MusicTable())
        if (music->IsBGM) _bgmMusicIndexList.push_back(music->Index);
    // Songs that come later in the table are played first.
    std::ranges::reverse(_bgmMusicIndexList);
    // An empty list has the place 0 as well, so check that the list isn't empty before using the
    // place.
    _currentPlayIndex = 0;
}

// ---- Playing

void BGMPlayer::PlayBgm(int index) {
    _bgmAidioSource->Stop();
    // The clip of the song before is released, unless the same song is asked for again.
    if (_currentMusicinfo && _currentMusicinfo->Index != index)
        MusicUtility::ClearMusicAudioClip(_currentMusicinfo->Index);
    _currentMusic = MusicUtility::GetMusicAudioClip(index);
    // Without a clip the row is emptied too, so CurrentSusicInfo doesn't name a song that can't be
    // heard.
    _currentMusicinfo = _currentMusic ? MusicUtility::GetMusicInfo(index) : TableRow<MusicCSVData>();
    if (!_currentMusic) return;
    _playMusicTitleText->SetText(_currentMusicinfo->MusicName());
    _playMusicArtistText->SetText(_currentMusicinfo->ArtistName());
    PlayBgm();
}

void BGMPlayer::PlayBgm() {
    _isFirstPlay = true;
    currentMusicTime = _currentMusic->Length();
    _bgmAidioSource->SetClip(_currentMusic);
    _bgmAidioSource->SetLooping(false);
    _bgmAidioSource->Play();
    _isPlay = true;
    _isPause = false;
    ShowPlaying(/*isPlaying=*/true);
    PlayBGMCallback();
    // One watcher is enough; with two, the end of a song could move the list on twice.
    if (!_checkBgm.IsRunning()) _checkBgm = StartGlobalTask(CheckBgm());
}

// A song that has ended leaves its source at the beginning; a paused one keeps its place.
Task<> BGMPlayer::CheckBgm() {
    while (true) {
        co_await Wait::Seconds(0.1f);
        const float time = _bgmAidioSource->PlaybackTime();
        const bool isPlaying = _isPlay && _bgmAidioSource->IsPlaying();
        // While the song plays, it has ended once its time passes the length of the clip.
        // Otherwise a time of 0 means the end: a song paused at 42 seconds stays at 42 and isn't
        // skipped.
        if (isPlaying ? time > currentMusicTime : time == 0) NextPlay();
    }
}

void BGMPlayer::PauseBgm() {
    // The source decides, not _isPlay. If it is silent and the clip was dropped by StopBgm, the
    // song at the current place starts from its beginning.
    const bool isPlaying = _bgmAidioSource->IsPlaying();
    _isPlay = !isPlaying;
    _isPause = isPlaying;
    if (isPlaying)
        _bgmAidioSource->Pause();
    else if (_currentMusic)
        _bgmAidioSource->Resume();
    else
        OnClickPlay();
    ShowPlaying(!isPlaying);
    PauseBGMCallback();
}

void BGMPlayer::StopBgm(StopReason reason) {
    _checkBgm.Stop();
    if (_bgmAidioSource) {
        _bgmAidioSource->Stop();
        _bgmAidioSource->SetClip(nullptr);
    }
    _currentMusic = nullptr;
    // Releases the clip of the current place, so Move has to call StopBgm before it changes
    // _currentPlayIndex.
    if (!_bgmMusicIndexList.empty()) MusicUtility::ClearMusicAudioClip(_bgmMusicIndexList[_currentPlayIndex]);
    _isPlay = false;
    ShowPlaying(/*isPlaying=*/false);
    if (reason != StopReason::SceneChange) return;
    // A song that the player paused doesn't set the flag, so this stop gives ExitInGamePlayBGM no
    // reason to start music again.
    if (_isPause)
        _currentMusicinfo = {};
    else
        _isSceneChangStop = true;
}

void BGMPlayer::ExitInGamePlayBGM() {
    if (!_isSceneChangStop || _isPlay) return;
    // Clearing the flag makes one stop lead to one restart. It goes on with the next song, not
    // with the one that was cut off.
    _isSceneChangStop = false;
    NextPlay();
}

void BGMPlayer::NextPlay() { Move(1); }
void BGMPlayer::PrevPlay() { Move(-1); }

void BGMPlayer::Move(int step) {
    StopBgm(StopReason::NextTrack);
    if (_bgmMusicIndexList.empty()) return;
    const int count = static_cast<int>(std::ssize(_bgmMusicIndexList));
    // Adding count keeps the step back from going negative: with 5 songs, place 0 and step -1 give
    // 4, and place 4 and step 1 give 0.
    _currentPlayIndex = (_currentPlayIndex + step + count) % count;
    // While the screen is closed the list isn't touched; Open marks the current song later.
    if (_isVisible) _bgmPlayerScrollController->SetPlayUI(_bgmMusicIndexList[_currentPlayIndex]);
    OnClickPlay();
}

// ---- The screen with the list

void BGMPlayer::Open() {
    _isVisible = true;
    _uiGroup->SetActive(true);
    if (Ref<SortingLayerController> layer = _uiGroup->GetComponent<SortingLayerController>()) layer->SetLayer();
    _bgmPlayerScrollController->LoadData(_bgmMusicIndexList); // another login may have brought other songs
    if (!_bgmMusicIndexList.empty()) _bgmPlayerScrollController->SetPlayUI(_bgmMusicIndexList[_currentPlayIndex]);
    ShowPlaying(_isPlay);
    AddPopUpIInterface();
}

void BGMPlayer::Close() {
    _isVisible = false;
    _uiGroup->SetActive(false);
    RemovePopUpIInterface();
}

void BGMPlayer::ShowPlaying(bool isPlaying) {
    _stopBtn->SetSprite(_pauseImages.at(isPlaying ? 1 : 0));
    SkelAnimUtility::SetAnimation(_equalizerSpine, isPlaying ? "animation" : "stop", /*loop=*/true);
}

void BGMPlayer::OnClickPlay() {
    if (!_bgmMusicIndexList.empty()) PlayBgm(_bgmMusicIndexList[_currentPlayIndex]);
}

void BGMPlayer::OnClickChage(int index) {
    // Values other than 1 and -1 do nothing.
    if (index == 1) NextPlay();
    if (index == -1) PrevPlay();
}
