/*
 * Runs the status bar's menu, whose buttons lie in two lists: the quick buttons and those of a
 * group that opens on demand. SetMenuMode shows or hides the group and, on opening, decides which
 * of its buttons appear. Dots of news are worked out per menu type, written to both lists and then
 * summed up on the button that opens the group. Taps call Initialize first and then open a popup,
 * a scene or the chat, whose button state is shared with ChatManager.
 */
#include "client/statusbar/StatusBarMenuUI.h"

#include "client/avatar/growth/CollectionNetData.h"
#include "client/avatar/growth/PopCollection.h"
#include "client/avatar/growth/PopTraining.h"
#include "client/avatar/growth/TutorialSenario_Training.h"
#include "client/avatar/wardrobe/WardrobeScene.h"
#include "client/community/magazine/PopMagazine.h"
#include "client/community/mail/MailBoxNetData.h"
#include "client/community/mail/PopMailBox.h"
#include "client/events/EventNetData.h"
#include "client/events/EventPopUp.h"
#include "client/items/bag/PopMyBag.h"
#include "client/items/vip/PopVip.h"
#include "client/lobby/BGMPlayer.h"
#include "client/lobby/options/OptionPopUp.h"
#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/PopStarGrade.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/shop/PopStore.h"
#include "client/shop/StoreProductUtility.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/minichat/MiniChatUI_OutGame.h"
#include "client/statusbar/StatusBarScene.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Graphic.h"

DESCRIBE_ENUM(MenuType, None, OpenMenuGroup, CloseMenuGroup, Mail, MyBag, Home, Setting, Event, BGMPlayer, Chat,
              Magazine, CharacterInfo, Store, RankingEvent, MacBoard, Training, Collection, VIP, DancerGrade,
              Achievement, EventAttendance, Max)
DESCRIBE(MenuButtonInfo, menu, menuBtnObject, noticeIcon)
DESCRIBE(StatusBarMenuUI, _quickMenuGroup, _subPopMenuGroup, _quickMenuBtns, _subPopMenuBtns, _chattingButton,
         _chattingButtonBg, _chattingButtonIcon, _chattingButtonName, _macBoardButton, OnClickOpenMenuGroup,
         OnClickCloseMenuGroup, OnClickMail, OnClickMyBag, OnClickHome, OnClickStore, OnClickSetting, OnClickEvent,
         OnClickRankinEvent, OnClickAchievement, OnClickEventAttendance, OnClickBGMPlayer, OnClickChat, OnClickMagazine,
         OnClickCharacterInfo, OnClickMacBoard, OnClickTraining, OnClickVIP, OnClickCollection, OnClickDancerGrade)

void MenuButtonInfo::SetActiveMenuBtn(bool active) const { menuBtnObject->GetObject().SetActive(active); }

// A button without an icon returns before the flag is stored, so its news never counts towards the
// dot on the group's button.
void MenuButtonInfo::SetActiveNoticeIcon(bool active) {
    if (!noticeIcon) return;
    isActiveNoticeIcon = active;
    noticeIcon->SetActive(active);
}

void MenuButtonInfo::SetInteractableButton(bool isInteractable) const {
    menuBtnObject->SetInteractable(isInteractable);
}

// The loop runs from here up to but not including Max, which leaves out None. A new type is
// covered as long as it is placed between the two.
static constexpr MenuType First = MenuType::OpenMenuGroup;
static void ForAllTypes(auto call) {
    for (int type = static_cast<int>(First); type < static_cast<int>(MenuType::Max); ++type)
        call(static_cast<MenuType>(type));
}

// Gives the first button of that type in the chosen list, or null where the list has none, so
// callers must check. The pointer leads into the list itself and doesn't outlive a change to its
// size.
const MenuButtonInfo* StatusBarMenuUI::GetMenuButtonInfo(MenuType menu, bool isQuickMenu) const {
    const auto& buttons = isQuickMenu ? _quickMenuBtns : _subPopMenuBtns;
    auto found = std::ranges::find(buttons, menu, &MenuButtonInfo::menu);
    return found == buttons.end() ? nullptr : &*found;
}

// ---- The group

void StatusBarMenuUI::SetMenuMode(ModeType mode) {
    _menuMode = mode;
    const bool isGroup = mode == ModeType::MenuGroup;
    _quickMenuGroup->SetActive(true);
    // The opening button gives way while the group is open and returns when it closes.
    for (const MenuButtonInfo& button : _quickMenuBtns)
        if (button.menu == MenuType::OpenMenuGroup) button.SetActiveMenuBtn(!isGroup);
    _subPopMenuGroup->SetActive(isGroup);
    // An open group is registered as a popup and taken off again in every other mode, so both
    // calls have to stay paired with the group's visibility.
    if (isGroup)
        AddPopUpIInterface();
    else
        RemovePopUpIInterface();
    // Worked out anew at each opening, since event groups may have started or ended in the
    // meantime.
    if (isGroup) ForAllTypes([this](MenuType menu) { RefreshEnableSubMenu(menu); });
}

void StatusBarMenuUI::RefreshEnableSubMenu(MenuType menu) {
    if (const MenuButtonInfo* button = GetMenuButtonInfo(menu, /*isQuickMenu=*/false))
        button->SetActiveMenuBtn(IsActiveMenuButton(menu));
}

using EventUtility::EventPopOpenType;

// What the button shows of the running events; None for all others.
static EventPopOpenType EventsOf(MenuType menu) {
    // This one mapping serves visibility, dots and taps alike, so a new event button needs its
    // case here to work in all three.
    switch (menu) {
    case MenuType::Event: return EventPopOpenType::Event;
    case MenuType::RankingEvent: return EventPopOpenType::Ranking;
    case MenuType::Achievement: return EventPopOpenType::AchievementMission;
    case MenuType::EventAttendance: return EventPopOpenType::Attendance;
    default: return EventPopOpenType::None;
    }
}

bool StatusBarMenuUI::IsActiveMenuButton(MenuType menu) const {
    // Types that have no button in the group count as active, so that a quick button can still get
    // its dot.
    if (!GetMenuButtonInfo(menu, /*isQuickMenu=*/false)) return true;
    // Stays hidden in the group even while achievement events are running.
    if (menu == MenuType::Achievement) return false;
    const EventPopOpenType events = EventsOf(menu);
    // Event buttons show only while their group is open: with no attendance event running,
    // EventAttendance disappears, while Training maps to None and stays.
    return events == EventPopOpenType::None || NetDataManager::EventData().IsOpenEventGroup(events);
}

// ---- Dots of news

void StatusBarMenuUI::RefreshNoticeIcon_All() {
    // A hidden button gets its dot switched off, too; otherwise its old flag would keep the
    // group's button lit with nothing to find inside.
    ForAllTypes([this](MenuType menu) { SetActiveNoticeIcon(menu, IsActiveMenuButton(menu) && HasNotice(menu)); });
    // Has to come last: it reads the flags that the loop has just set, and replaces what the loop
    // wrote for OpenMenuGroup itself.
    RefreshNoticeIcon_OpenMenuGroup();
}

void StatusBarMenuUI::RefreshNoticeIcon_OpenMenuGroup() {
    // OpenMenuGroup is left out, or its own earlier dot could keep itself alight.
    const bool hasNews = std::ranges::any_of(_subPopMenuBtns, [](const MenuButtonInfo& button) {
        return button.menu != MenuType::OpenMenuGroup && button.isActiveNoticeIcon;
    });
    SetActiveNoticeIcon(MenuType::OpenMenuGroup, hasNews);
}

void StatusBarMenuUI::SetActiveNoticeIcon(MenuType menu, bool isActive) {
    // Goes through pointers so that the flags change in the real lists and not in copies. A type
    // that lies in both gets the same dot in both.
    for (auto* buttons : {&_quickMenuBtns, &_subPopMenuBtns})
        for (MenuButtonInfo& button : *buttons)
            if (button.menu == menu) button.SetActiveNoticeIcon(isActive);
}

bool StatusBarMenuUI::HasNotice(MenuType menu) const {
    const PlayerInfo& player = NetDataManager::PlayerData();
    switch (menu) {
    case MenuType::MyBag: return player.IsActiveNoticeMyBag_All();
    case MenuType::Store: return StoreProductUtility::CheckDailyNotice();
    case MenuType::Mail: return NetDataManager::MailNetData().CheckNotice_Mail();
    case MenuType::VIP: return !player.RewardPossibleVips.empty();
    case MenuType::Collection:
        return std::ranges::any_of(NetDataManager::CollectionNetData().CollectionList(), [](const auto& collection) {
            return collection.CollectionState == SharedDefine_Skill::CollectionState::CanRegister;
        });
    // Types without a case of their own end up here; those that are no event buttons ask with
    // None.
    default: return NetDataManager::EventData().IsRewardEventGroup(EventsOf(menu));
    }
}

// ---- Buttons that other features switch

void StatusBarMenuUI::SetUIQuickMenuChatting(bool active, bool interactable) {
    // Inactive means half grey, which is only a look: whether the button takes taps is set
    // separately by interactable.
    const Color color = active ? Color() : Color(0.5f, 0.5f, 0.5f);
    _chattingButtonBg->SetColor(color);
    _chattingButtonIcon->SetColor(color.WithAlpha(0.8f));
    _chattingButtonName->SetColor(color);
    _chattingButton->SetInteractable(interactable);
    // OnClickChat reads this flag back to decide between opening and closing, so the colours and
    // the flag must change together.
    ChatManager::Instance()->SetActiveQuickMenuChatting(active);
}

void StatusBarMenuUI::CloseMiniChat() {
    ChatManager::Instance()->CloseMiniChatUI();
    SetUIQuickMenuChatting(/*active=*/true, /*interactable=*/true);
}

void StatusBarMenuUI::SetUISubMenuMacBoard(bool interactable) { _macBoardButton->SetInteractable(interactable); }

// Reaches the quick buttons only; one of the same type in the group keeps its state.
void StatusBarMenuUI::SetInteractibleQuickButton(MenuType menu, bool isInteractible) {
    for (const MenuButtonInfo& button : _quickMenuBtns)
        if (button.menu == menu) button.SetInteractableButton(isInteractible);
}

// ---- Tutorials

void StatusBarMenuUI::AddTutorialObject() {
    using enum TutorialSenario_Training::PhaseType;
    static constexpr Vector2 QuickSize{80, 80};
    auto add = [this](TutorialType tutorial, auto phase, MenuType menu, bool isQuickMenu,
                      void (StatusBarMenuUI::*tap)()) {
        // A button missing from its list is skipped, and the tutorial then gets no target for that
        // phase.
        if (const MenuButtonInfo* button = GetMenuButtonInfo(menu, isQuickMenu))
            TutorialUtility::AddTargetObject({tutorial,
                                              phase,
                                              button->menuBtnObject->GetTransform(),
                                              {this, tap},
                                              isQuickMenu ? QuickSize : Vector2()});
    };
    // The three targets follow the path through the menu: open the group, tap Training inside it,
    // then the store among the quick buttons.
    if (TutorialUtility::HasTutorial(TutorialType::Training, /*checkPlay=*/true)) {
        add(TutorialType::Training, MainStatusBarMenuBtn, MenuType::OpenMenuGroup, /*isQuickMenu=*/true,
            &StatusBarMenuUI::OnClickOpenMenuGroup);
        add(TutorialType::Training, MainStatusBarTrainingBtn, MenuType::Training, /*isQuickMenu=*/false,
            &StatusBarMenuUI::OnClickTraining);
        add(TutorialType::Training, MainStatusBarItemStoreBtn, MenuType::Store, /*isQuickMenu=*/true,
            &StatusBarMenuUI::OnClickStore);
    }
    if (TutorialUtility::HasTutorial(TutorialType::ShoppingMall, /*checkPlay=*/true))
        add(TutorialType::ShoppingMall, TutorialSenario_ShoppingMall::PhaseType::MailBoxOpen, MenuType::Mail,
            /*isQuickMenu=*/true, &StatusBarMenuUI::OnClickMail);
}

// ---- Touches

void StatusBarMenuUI::OnClickOpenMenuGroup() { SetMenuMode(ModeType::MenuGroup); }
void StatusBarMenuUI::OnClickCloseMenuGroup() { Initialize(); }

void StatusBarMenuUI::OnClickHome() {
    Initialize();
    const Action<void()> callback = _homeMoveCallback; // kept: the player may decide to stay
    callback();
}

void StatusBarMenuUI::OnClickBGMPlayer() {
    Initialize();
    BGMPlayer::Instance()->Open();
}

void StatusBarMenuUI::OnClickMail() {
    Initialize();
    if (auto popup = PopMailBox::CreatePopup()) popup->Open();
}

void StatusBarMenuUI::OnClickMyBag() {
    Initialize();
    if (auto popup = PopMyBag::CreatePopup()) popup->Open(ItemInventoryType::MyBag);
}

void StatusBarMenuUI::OnClickStore() {
    Initialize();
    if (auto popup = PopStore::CreatePopup()) popup->Open(PopStore::StoreCategory::Package);
}

void StatusBarMenuUI::OnClickSetting() {
    Initialize();
    if (auto popup = OptionPopUp::CreatePopup()) popup->Open();
}

// The type given must have a case in EventsOf, or the popup would be opened with None.
void StatusBarMenuUI::OpenEvents(MenuType menu) {
    Initialize();
    EventPopUp::Open(EventsOf(menu));
}
void StatusBarMenuUI::OnClickEvent() { OpenEvents(MenuType::Event); }
void StatusBarMenuUI::OnClickRankinEvent() { OpenEvents(MenuType::RankingEvent); }
void StatusBarMenuUI::OnClickAchievement() { OpenEvents(MenuType::Achievement); }
void StatusBarMenuUI::OnClickEventAttendance() { OpenEvents(MenuType::EventAttendance); }

// Opens the world's small chat where it is closed, and closes it where that was opened so. Where that would lie on
// buttons, the whole chat opens.
void StatusBarMenuUI::OnClickChat() {
    Initialize();
    ChatManager& chat = *ChatManager::Instance();
    if (Ref<StatusBarScene> scene = SceneBase::Current().As<StatusBarScene>(); scene && !scene->HasRoomForChat())
        return chat.PopChatRoom()->OpenPop(NetDataManager::ChatNetData().WorldChatRoomSeq());
    // The flag is true while the small chat may be opened. True with a closed chat opens it, false
    // with an open one closes it; if both are equal, flag and chat disagree and the tap is
    // dropped.
    const bool opens = chat.IsActiveQuickMenuChatting();
    if (opens == chat.MiniChatOutGame()->IsOpen()) return;
    if (!opens) return CloseMiniChat();
    // In the wardrobe the action buttons are folded away before the chat appears.
    if (Ref<WardrobeScene> wardrobe = SceneBase::Current().As<WardrobeScene>())
        wardrobe->FoldoutActionBtnGroup(/*appear=*/false, /*action=*/false);
    chat.OpenMiniChatUI(MiniChatFormat::OutGame, ChatRoomType::World);
    // Greyed but still tappable, because the next tap on this button is what closes the chat
    // again.
    SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/true);
}

void StatusBarMenuUI::OnClickMagazine() {
    Initialize();
    if (auto popup = PopMagazine::CreatePopup()) popup->Open(MagazineType::None, PopMagazine::OpenType::Button);
}

void StatusBarMenuUI::OnClickCharacterInfo() {
    Initialize();
    // Passes the player's own number, so the popup opens on the player and not on someone else.
    if (auto popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(NetDataManager::PlayerData().UserSeq);
}

void StatusBarMenuUI::OnClickMacBoard() {
    Initialize();
    // Leaves for another scene instead of laying a popup over this one.
    SceneBase::Current()->LeaveFor(SceneType::MacBoard);
}

void StatusBarMenuUI::OnClickTraining() {
    Initialize();
    if (auto popup = PopTraining::CreatePopup()) popup->OpenPop();
}

void StatusBarMenuUI::OnClickVIP() {
    Initialize();
    if (auto popup = PopVip::CreatePopup()) popup->OpenPop();
}

void StatusBarMenuUI::OnClickCollection() {
    Initialize();
    if (auto popup = PopCollection::CreatePopup()) popup->Open();
}

void StatusBarMenuUI::OnClickDancerGrade() {
    Initialize();
    if (auto popup = PopStarGrade::CreatePop()) popup->OpenPop();
}
