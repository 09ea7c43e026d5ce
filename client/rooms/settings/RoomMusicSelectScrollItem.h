/*
 * Declares the cell for a song. It keeps the song's index, so RefreshContent can fill it again
 * without being told which song it shows.
 */
#pragma once

#include "client/ui/lists/TableViewCell.h"

class Button;
class Image;
class Sprite;
class TextLabel;

// A song that a room can choose.
class RoomMusicSelectScrollItem : public TableViewCell<int> {
    COMPONENT(RoomMusicSelectScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int musicIndex) override;
    void SelectContent(int musicIndex) override;
    void RefreshContent() override { UpdateContent(_musicIndex); }

private:
    // A chosen index of 0 stands for no song, so no cell of a real song matches it.
    bool IsSelect() const { return _musicIndex == _selectMusicIndex; }
    void OnClickMusic();

    Ref<Button> _bgButton;
    Ref<SceneObject> _newTag, _hotTag;
    Ref<TextLabel> _titleArtistText, _timeText, _bpmText;
    int _musicIndex = 0, _selectMusicIndex = 0;
};
