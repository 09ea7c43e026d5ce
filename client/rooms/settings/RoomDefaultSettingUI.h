#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class Button;
class GameCategoryScrollContoller;
class Image;
class InputField;
class TextLabel;

// The button of a rule for who may watch.
struct ObserverStateButtonUI {
    RECORD(ObserverStateButtonUI)
    RoomObservingOptions ObservingOption{};
    Ref<Button> Button;
};

// What is danced in a room, its name, its code, and who may watch. Part of a new room and of the settings of one.
class RoomDefaultSettingUI : public CommonBehaviour {
    COMPONENT(RoomDefaultSettingUI, CommonBehaviour)
public:
    void Initialize();
    void SetData(GameCategory gameCategory, RoomObservingOptions option, const std::string& roomName,
                 const std::string& password);
    // The category can be chosen, or is only shown.
    void EnableUI(bool enable, bool isCategorySelectUI, bool isGameRoomChange);

    const std::string& RoomName() const { return _roomName; }
    const std::string& Password() const { return _password; }
    GameCategory SelectGameCategory() const;
    RoomObservingOptions SelectObserverOption() const { return _selectObserverOption; }

private:
    void ChangeCategory(GameCategory gameCategory);
    void ShowRoomName(const std::string& roomName);
    void SetObserverOption(RoomObservingOptions option);
    void OnChangeRoomName(const std::string& msg);
    void OnChangePassword(const std::string& msg);

    Ref<GameCategoryScrollContoller> _gameCategoryScrollContoller;
    Ref<SceneObject> _categorySelectGroup, _fixedCategoryGroup;
    Ref<Image> _fixedCategoryIconImage;
    Ref<TextLabel> _fixedCategoryNameText;
    Ref<InputField> _roomNameInputField, _passwordInputField;
    std::vector<ObserverStateButtonUI> _observerStateButtons;

    std::string _roomName, _ownRoomName, _password; // the second while the room has the name of a party
    RoomObservingOptions _selectObserverOption{};
    GameCategory _prevGameCategory{};
};
