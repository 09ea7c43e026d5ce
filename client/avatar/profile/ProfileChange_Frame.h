/*
 * Declares the frame tab and its grid, whose items are bare frame indexes. Cells look up name,
 * lock and picture themselves, and read the tab's choice and loaded picture through its two
 * getters, so the tab has to refresh them whenever either changes.
 */
#pragma once

#include "client/avatar/profile/ProfileChangeInfo.h"
#include "client/ui/lists/TableViewGrid.h"

class Button;
class TextLabel;
class UserProfileUI;

// A frame to choose. Locked ones can be tried on, too.
class ProfileChange_FrameScrollItemUI : public TableViewCell<int64_t> {
    COMPONENT(ProfileChange_FrameScrollItemUI, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t frameIndex) override;
    void RefreshContent() override;

private:
    void OnClickSelect();

    Ref<UserProfileUI> _userProfileUI;
    Ref<TextLabel> _nameText;
    Ref<SceneObject> _selectObject, _useObject, _lockObject;
    // Kept from UpdateContent, because RefreshContent and a tap come without an index.
    int64_t _frameIndex = 0;
};

class ProfileChange_FrameScrollItem : public TableViewRow<int64_t> {
    COMPONENT(ProfileChange_FrameScrollItem, TableViewRow<int64_t>)
};
class ProfileChange_FrameScrollController : public TableViewGrid<int64_t> {
    COMPONENT(ProfileChange_FrameScrollController, TableViewGrid<int64_t>)
};

// The frame around the player's picture. It costs nothing to change.
class ProfileChange_Frame : public CommonBehaviour {
    COMPONENT(ProfileChange_Frame, CommonBehaviour)
public:
    void OpenTab();
    void CloseTab() { GetObject().SetActive(false); }
    // Changes the choice and the preview; the request waits for OnClickConfirm.
    void Select(int64_t frameIndex);
    const ProfileChangeInfo& Choice() const { return _choice; }
    // Empty until the picture has arrived, so callers need a substitute.
    const Shared<Sprite>& CurUserProfileCharacterSprite() const { return _curUserProfileCharacterSprite; }

private:
    void ShowChoice();
    void OnClickConfirm();

    Ref<UserProfileUI> _curUserProfileUI;
    Ref<TextLabel> _nameText, _desText;
    Ref<Button> _confirmBtn;
    Ref<ProfileChange_FrameScrollController> _scrollController;
    Shared<Sprite> _curUserProfileCharacterSprite; // once it is loaded
    ProfileChangeInfo _choice;
};
