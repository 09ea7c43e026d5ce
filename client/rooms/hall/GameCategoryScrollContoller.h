#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Enums.h"

class GameCategoryScrollContoller;
class Image;
class TextLabel;

// A category of games, by its picture.
class GameCategoryScrollItem : public TableViewCell<GameCategory> {
    COMPONENT(GameCategoryScrollItem, TableViewCell<GameCategory>)
public:
    void UpdateContent(GameCategory gameCategory) override;
    void SelectContent(GameCategory gameCategory) override;
    void RefreshContent() override { UpdateContent(_currentgameCategory); }

private:
    void OnClickGameMode();
    void SetSlectUI(bool isSelect);

    Ref<Image> _gameModeIconImage;
    Ref<Transform> _scaleTransform;
    float _defaultScale = 0.85f, _selectScale = 1;
    Ref<GameCategoryScrollContoller> _gameModeScrollContoller;
    GameCategory _currentgameCategory{}, _selectgameCategory{};
};

// Where the player chooses what is danced in a room: the template `UI/GameCategoryPicker`.
//
//     _categories->LoadData(GameCategory::DanceBattle, {this, &RoomDefaultSettingUI::OnChangeCategory},
//                           /*isGameRoomChange=*/false);
class GameCategoryScrollContoller : public TableViewController<GameCategory> {
    COMPONENT(GameCategoryScrollContoller, TableViewController<GameCategory>)
public:
    // A room that there is already can't become a party, nor a game against a crew.
    void LoadData(GameCategory defaultSelectGameCategory, Action<void(GameCategory)> changeCategoryCallback,
                  bool isGameRoomChange);
    void SelectGameMode(GameCategory gameCategory);

    GameCategory SelectedGameCategory() const { return _selectGameCategory; }
    void SetSelectedGameCategory(GameCategory category) { _selectGameCategory = category; }

protected:
    float CellWidthAtIndex(int) override { return _basewidth; }

private:
    void OnClickLeft() { SelectNeighbour(-1); }
    void OnClickRight() { SelectNeighbour(1); }
    void OnClickHelp();
    void SelectNeighbour(int step);

    float _basewidth = 100;
    Ref<TextLabel> _selectGameModeText;
    GameCategory _selectGameCategory{};
    Action<void(GameCategory)> _changeCategoryCallback;
};
