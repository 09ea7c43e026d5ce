#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/base/CommonBehaviour.h"

class Button;
class Graphic;

// What a button of the menu leads to.
// clang-format off: a list of names
enum class MenuType : int {
    None,
    OpenMenuGroup,
    CloseMenuGroup,
    Mail,
    MyBag,
    Home,
    Setting,
    Event,
    BGMPlayer,
    Chat,
    Magazine,
    CharacterInfo,
    Store,
    RankingEvent,
    MacBoard,
    Training,
    Collection,
    VIP,
    DancerGrade,
    Achievement,
    EventAttendance,
    Max
};
// clang-format on
DESCRIBED_ENUM(MenuType)

// A button with its dot of news.
struct MenuButtonInfo {
    RECORD(MenuButtonInfo)
    bool isActiveNoticeIcon = false;
    MenuType menu{};
    Ref<Button> menuBtnObject;
    Ref<SceneObject> noticeIcon; // not every button has one

    void SetActiveMenuBtn(bool active) const;
    void SetActiveNoticeIcon(bool active);
    void SetInteractableButton(bool isInteractable) const;
};

// The menu of the status bar: a row of quick buttons, and a group that opens with a button for every feature that can
// be reached from everywhere.
class StatusBarMenuUI : public CommonBehaviour, public IPopUp {
    COMPONENT(StatusBarMenuUI, CommonBehaviour)
public:
    enum class ModeType : int { QuickMenu, MenuGroup };

    void Initialize() { SetMenuMode(ModeType::QuickMenu); }
    void SetMenuMode(ModeType mode);
    void ClosePopUp(bool isUnconditional) override { Initialize(); } // the group

    bool IsActiveMenuButton(MenuType menu) const; // whether its feature has anything to show
    void RefreshEnableSubMenu(MenuType menu);
    void RefreshNoticeIcon_All();

    void SetUIQuickMenuChatting(bool active, bool interactable); // active: it opens the small chat
    void CloseMiniChat();                                        // its button opens it again
    void SetUISubMenuMacBoard(bool interactable);
    void SetInteractibleQuickButton(MenuType menu, bool isInteractible);
    void SetHomeMove(Action<void()> callback) { _homeMoveCallback = std::move(callback); }
    const MenuButtonInfo* GetMenuButtonInfo(MenuType menu, bool isQuickMenu) const; // none when there is no such button

    void AppearAction() { GetObject().SetActive(true); }
    void DisappearAction() { GetObject().SetActive(false); }
    void AddTutorialObject();

    void OnClickOpenMenuGroup();
    void OnClickCloseMenuGroup();
    void OnClickMail();
    void OnClickMyBag();
    void OnClickHome();
    void OnClickStore();
    void OnClickSetting();
    void OnClickEvent();
    void OnClickRankinEvent();
    void OnClickAchievement();
    void OnClickEventAttendance();
    void OnClickBGMPlayer();
    void OnClickChat();
    void OnClickMagazine();
    void OnClickCharacterInfo();
    void OnClickMacBoard();
    void OnClickTraining();
    void OnClickVIP();
    void OnClickCollection();
    void OnClickDancerGrade();

private:
    bool HasNotice(MenuType menu) const;
    void RefreshNoticeIcon_OpenMenuGroup(); // news of any button in the group
    void SetActiveNoticeIcon(MenuType menu, bool isActive);
    void OpenEvents(MenuType menu);

    Ref<SceneObject> _quickMenuGroup, _subPopMenuGroup;
    ModeType _menuMode = ModeType::QuickMenu;
    std::vector<MenuButtonInfo> _quickMenuBtns, _subPopMenuBtns;
    Ref<Button> _chattingButton, _macBoardButton;
    Ref<Graphic> _chattingButtonBg, _chattingButtonIcon, _chattingButtonName;
    Action<void()> _homeMoveCallback;
};
