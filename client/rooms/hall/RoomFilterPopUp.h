/*
 * Declares the popup and its entries, which refer to each other: an entry reports its click to the
 * popup, and the popup sets the entry's look in return. The entry's flag serves the display and
 * the confirm button, while the filter that is stored comes from the popup's own list.
 */
#pragma once

#include "client/ui/PopUpBase.h"
#include "protocol/Enums.h"

class Image;
class RoomFilterGameCategoryUI;
class RoomListScrollController;
class Selectable;
class Sprite;
class TextLabel;

// Which categories of games the list of rooms shows.
class RoomFilterPopUp : public PopUpBase {
    COMPONENT(RoomFilterPopUp, PopUpBase)
public:
    void OpenPop();
    void SetGameCategoryFilter(GameCategory gameCategory, bool isSelect);
    void SetSelecAllCheck(); // after such changes
    // None is the entry for all of them.
    Ref<RoomFilterGameCategoryUI> GetRoomFilterGameCategoryUI(GameCategory gameCategory) const;
    int GetSelectCount() const;

private:
    void Initialize();
    void CreateFilterUI();
    void AddEntry(GameCategory gameCategory);
    void OnClickConfirm();

    Ref<RoomListScrollController> _roomListScrollController;
    // The template that AddEntry copies; it is hidden once the copies are made.
    Ref<RoomFilterGameCategoryUI> _instantiateRoomFilterGameCategoryUI;
    Ref<SceneObject> _parentObject;
    Ref<Selectable> _confirmButton;
    std::vector<Ref<RoomFilterGameCategoryUI>> _roomFilterGameCategoryUIList; // that for all of them first
    // The choice in progress, without duplicates; the store doesn't see it before the player
    // confirms.
    std::vector<GameCategory> _gameCategoryList;
};

class RoomFilterGameCategoryUI : public CommonBehaviour {
    COMPONENT(RoomFilterGameCategoryUI, CommonBehaviour)
public:
    void SetGameMode(GameCategory gameCategory, bool isAllCategory);
    void SelectUI(bool isSelect);
    bool IsSelected() const { return _isSelected; }
    ::GameCategory GameCategory() const { return _gameCategory; }

private:
    void OnClickSelect();

    Ref<RoomFilterPopUp> _roomFilterPopUp;
    Ref<TextLabel> _gameCategoryText;
    Ref<SceneObject> _allCategoryBG;
    Ref<Image> _button, _icon;
    Shared<Sprite> _defaultSprite, _selectSprite;
    bool _isSelected = false;
    ::GameCategory _gameCategory{};
    // Set for the entry with GameCategory::None, whose icon is hidden and is therefore left alone
    // by SelectUI.
    bool _isAllCategory = false;
};
