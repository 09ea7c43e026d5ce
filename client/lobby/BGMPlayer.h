#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/base/DontDestroyOnLoadObject.h"
#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"
#include "engine/audio/AudioSource.h"

class BgmPlayerScrollController;
class Image;
class SkeletonGraphic;
class Sprite;
class TextLabel;

// Plays the songs that are marked as background music, one after the other, wherever the player isn't dancing. It is
// also the screen with the list of these songs.
//
// A dance calls StopBgm as it begins, and every scene outside of one ExitInGamePlayBGM once it has faded in.
class BGMPlayer : public DontDestroyOnLoadObject<BGMPlayer>, public IPopUp {
    COMPONENT(BGMPlayer, DontDestroyOnLoadObject<BGMPlayer>)
public:
    enum class StopReason { SceneChange, NextTrack };

    void BGMPlayerSetData(); // the tables with its songs are here
    bool IsLoaded() const { return _isLoaded; }
    const std::vector<int>& BgmMusicIndexList() const { return _bgmMusicIndexList; } // numbers of songs

    void PlayBgm(int index); // the song of that number
    void PauseBgm();         // and on again
    void NextPlay();
    void PrevPlay();
    void StopBgm(StopReason reason = StopReason::SceneChange);
    void ExitInGamePlayBGM(); // goes on after what stopped it

    bool IsPlay() const { return _isPlay; }
    bool IsPause() const { return _isPause; }     // by the player
    bool IsFirst() const { return _isFirstPlay; } // something has played since the game began
    const TableRow<MusicCSVData>& CurrentSusicInfo() const { return _currentMusicinfo; } // none in silence

    // The place in the playlist.
    int GetSelectIndex() const { return _currentPlayIndex; }
    void SelectIndex(int index) { _currentPlayIndex = index; }

    void Open(); // the list of the songs
    void Close();
    void ClosePopUp(bool isUnconditional) override { Close(); }

    void OnClickPlay();
    void OnClickPause() { PauseBgm(); }
    void OnClickChage(int index); // 1: the next song, -1: the one before

    Event<> PlayBGMCallback, PauseBGMCallback;

private:
    void LoadTableData();
    void PlayBgm();
    Task<> CheckBgm();
    void Move(int step);
    void ShowPlaying(bool isPlaying);

    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _playMusicTitleText, _playMusicArtistText;
    Ref<Image> _stopBtn;
    std::vector<Shared<Sprite>> _pauseImages; // to play, to pause
    Ref<BgmPlayerScrollController> _bgmPlayerScrollController;
    Ref<SkeletonGraphic> _equalizerSpine;

    Ref<AudioSource> _bgmAidioSource;
    std::vector<int> _bgmMusicIndexList;
    int _currentPlayIndex = 0;
    Shared<AudioClip> _currentMusic;
    TableRow<MusicCSVData> _currentMusicinfo;
    float currentMusicTime = 0;
    bool _isLoaded = false, _isPlay = false, _isPause = false, _isVisible = false;
    bool _isSceneChangStop = false, _isFirstPlay = false;
    TaskHandle _checkBgm;
};
