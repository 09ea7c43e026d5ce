#pragma once

#include "client/ui/lists/TableViewCell.h"

class Image;
class Sprite;
class TextLabel;

// A song in the list of the music player. A touch plays it.
class BgmPlayerScrollItem : public TableViewCell<int> {
    COMPONENT(BgmPlayerScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int musicIndex) override;
    void SelectContent(int) override { ShowSelected(); }
    void RefreshContent() override { ShowSelected(); }

private:
    void ShowSelected(); // while it is the player's current song
    void OnClickBgm();

    Ref<TextLabel> _titleText, _musicPlayTimeText;
    Ref<Image> _bg;
    Ref<SceneObject> _playIcon;
    std::vector<Shared<Sprite>> _changBgSprite; // of the others, of the current one
    int _currentSlotIndex = 0;                  // the song
};
