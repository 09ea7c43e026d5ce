/*
 * Declares the list row for one observer, which holds his number and finds his current data
 * whenever it draws or is clicked.
 */
#pragma once

#include "client/ui/lists/TableViewCell.h"
#include "engine/render/Sprite.h"
#include "protocol/Room.h"

class Image;
class TextLabel;
class UserProfileUI;

// One who watches a room.
class GameRoomObserverUI : public TableViewCell<int64_t> {
    COMPONENT(GameRoomObserverUI, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t userSeq) override;
    // Draws for the number that UpdateContent stored last, so changed room data can be shown
    // without new list data.
    void RefreshContent() override;

private:
    // The pointer leads into the room's data, so it is fetched anew for each use and not stored.
    const Messages::RoomUserObserver* Observer() const; // none when he has gone
    void SetVoiceChatUI(const Messages::RoomUserObserver& observer);
    void OnClickObserverKick();
    void OnClickMute();

    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _gradeImage, _voiceChatMuteImage;
    Ref<TextLabel> _nickNameText;
    Ref<SceneObject> _kickButtonObject, _voiceChatMuteObject;
    Shared<Sprite> _voiceChatMuteOnSprite, _voiceChatMuteOffSprite;
    int64_t _userSeq = 0;
};
