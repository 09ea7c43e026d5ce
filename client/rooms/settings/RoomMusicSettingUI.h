#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/MusicUtility.h"

class Button;
class Dropdown;
class Image;
class InputField;
class RoomMusicSelectScrollController;
class Sprite;

// The button of a tempo band, of which any song may come.
struct RandomBPMUIInfo {
    RECORD(RandomBPMUIInfo)
    ::BpmType BpmType{};
    Ref<Button> Button;
};

// What a room dances to: a song, or any song of a tempo band.
class RoomMusicSettingUI : public CommonBehaviour {
    COMPONENT(RoomMusicSettingUI, CommonBehaviour)
public:
    void SetData(int selectMusicIndex, BpmType randomBPMType, GameCategory gameCategory);
    void SetCategory(GameCategory gameCategory); // keeps the song, if that can be danced there
    void EnableUI(bool enable, MusicSortingType defaultMusicSortingType, bool isAscending);

    void SetRandomBPMUI(BpmType randomBPMType); // a band takes the place of the song …
    void SelectMusic(int musicIndex);           // … and a song that of the band
    BpmType BPMRandomType() const { return _randomBPMType; }
    int SelectMusicIndex() const { return _selectMusicIndex; } // 0: none

protected:
    void Wake() override;

private:
    std::vector<int> GetMusicIndexList() const;
    void LoadList();

    void OnEndEditMusicSearchInputField(const std::string& msg);
    void OnClickSearchInitialize();
    void OnClickAscendingDescending();
    void OnClickChangedSortingType(int selectIndex);

    Ref<InputField> _musicSearchInputField;
    Ref<Button> _searchInitializeButton;
    Ref<Dropdown> _musicSortingDropdown;
    Ref<Image> _ascendingDescendingImage;
    Shared<Sprite> _ascendingSprite, _descendingSprite;
    std::vector<RandomBPMUIInfo> _randomBPMUIInfoList;
    Ref<RoomMusicSelectScrollController> _musicSelectScrollController;

    GameCategory _gameCategory{};
    MusicSortingType _musicSortingType = MusicSortingType::New;
    bool _isAscending = true;
    BpmType _randomBPMType{};
    int _selectMusicIndex = 0;
};
