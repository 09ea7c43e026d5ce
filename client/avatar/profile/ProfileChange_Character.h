/*
 * Declares the picture tab, the grid it fills and the item that travels between them. A cell holds
 * a copy of its item and passes it to the tab's Select when tapped; the tab alone changes the
 * choice, and cells read it back through Choice to draw their marks.
 */
#pragma once

#include "client/avatar/profile/ProfileChangeInfo.h"
#include "client/ui/lists/TableViewGrid.h"

class Button;
class Image;
class TextLabel;
class Texture;
class UserProfileUI;

// Where a picture comes from: those that everybody has, the player's photos, or his avatar.
enum class CharacterItemType : int { None, DefaultImage, CustomImage, CaptureImage };
struct ProfileCharacterItem {
    CharacterItemType itemType{};
    // Counts the default pictures from 0 in the order of the list. Photo entries leave it at 0, so
    // read it together with itemType.
    int index = 0; // of a default picture
    // Empty for the two photo entries, which show a fixed object instead.
    Shared<Sprite> characterSprite;
};

class ProfileChange_CharacterScrollItemUI : public TableViewCell<ProfileCharacterItem> {
    COMPONENT(ProfileChange_CharacterScrollItemUI, TableViewCell<ProfileCharacterItem>)
public:
    void UpdateContent(const ProfileCharacterItem& item) override;
    void RefreshContent() override;

private:
    void OnClickSelect();

    Ref<UserProfileUI> _userProfileUI;
    Ref<SceneObject> _selectObject, _useObject, _albumObject, _captureObject;
    ProfileCharacterItem _item;
};

class ProfileChange_CharacterScrollItem : public TableViewRow<ProfileCharacterItem> {
    COMPONENT(ProfileChange_CharacterScrollItem, TableViewRow<ProfileCharacterItem>)
};
class ProfileChange_CharacterScrollController : public TableViewGrid<ProfileCharacterItem> {
    COMPONENT(ProfileChange_CharacterScrollController, TableViewGrid<ProfileCharacterItem>)
};

// The player's picture. Photos cost something.
class ProfileChange_Character : public CommonBehaviour {
    COMPONENT(ProfileChange_Character, CommonBehaviour)
public:
    void OpenTab();
    void CloseTab();
    void Select(const ProfileCharacterItem& item);
    // Read-only for the cells; changes go through Select, so that ShowChoice follows them.
    const ProfileChangeInfo& Choice() const { return _choice; }

protected:
    void OnDisabled() override;

private:
    void Capture();
    Task<> OpenGallery();
    void PickPhoto(SharedDefine_Store::ProfileChangeType type, const Texture& texture);
    void ShowChoice();
    void OnClickConfirm();

    Ref<UserProfileUI> _curUserProfileUI;
    Ref<Button> _confirmBtn;
    // ShowChoice keeps exactly one of these two active.
    Ref<SceneObject> _confirmBtnTextGroup, _priceBtnTextGroup;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceValueText;
    Ref<ProfileChange_CharacterScrollController> _scrollController;
    // The pending pick, which may differ from the player's present profile until it is requested.
    ProfileChangeInfo _choice;
};
