/*
 * Runs the friends window of the chat popup: three tabs of rows drawn from the shared friend
 * store, where the player sorts, marks favourites, answers requests, searches by nickname, deletes
 * friends or picks people for a chat. Touches that change a friendship only send a request; the
 * answer comes back through PacketResultCallback, which draws the current tab anew from the store.
 * OpenUI has to come first, as it registers for packets and events and resets the tabs, and
 * CloseUI undoes the registration. Those chosen for an invitation outlive a change of tab, while
 * the deleting mode ends with it.
 */
#include "client/social/friends/PopChatRoom_FriendUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_ChatListTap.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/CommonInputField.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Dropdown.h"
#include "protocol/Limits.h"

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using FriendMinor = FRIENDSHIPS_MINOR;

DESCRIBE(PopChatRoom_FriendUI, _uiGroup, _titleText, _tapDatas, _takeRequestTap, _friendAlert, _sortDropdown,
         _searchInputField, _searchOn, _searchOff, OnTapUI, OnSort, OnClickDelete, OnClickCancel, OnClickAllAccept,
         OnClickAllRefuse, OnClickInviteChatRoom, OnClickReturn, OnValueChangedSearch, OnEndEditSearch, OnClickSearch)

static FriendshipsPacket& Service() { return PacketManager::GetPacketProc<FriendshipsPacket>(); }
static FriendNetData& Store() { return NetDataManager::FriendNetData(); }
::PopChatRoom& PopChatRoom_FriendUI::ChatPopup() const { return *GetComponentInParent<::PopChatRoom>(); }

// Starts each opening from the same state. Closing first drops the registrations of an opening
// that is still shown, so they aren't held twice. The tab comes last, because OnTapUI draws at
// once and reads the type, the sort orders and the search state set before it.
void PopChatRoom_FriendUI::OpenUI(FriendUIType friendUIType) {
    CloseUI();
    AddPacketBaseCallback();
    ChatEvents::OnPrevFindUser.Add(this, &PopChatRoom_FriendUI::Event_PrevFindUser);
    _uiGroup->SetActive(true);
    _currentFriendUIType = friendUIType;
    _selectInviteList.clear();
    _searchInputField->SetCharacterLimit(Limits::Nickname);
    Store().RemoveFindFriend();
    _titleText->SetLanguage(friendUIType == FriendUIType::Friend ? "friend_ui_title" : "friend_chat_invite_pop_title");
    _takeRequestTap->SetActive(friendUIType == FriendUIType::Friend);
    // The entries have to stand in the order of FriendUISortType, since OnSort casts the chosen
    // index straight to it.
    _sortDropdown->SetTexts({GetDescription("friend_btn_sort_name"), GetDescription("friend_btn_sort_grade"),
                             GetDescription("friend_btn_sort_connect")});
    // The tabs keep their own sort orders while the window is open, so all of them are put back,
    // not just the one shown first.
    for (const Ref<FriendUI_TapData>& tap : _tapDatas) {
        tap->SortType = FriendUISortType::NameSort;
        tap->ScrollToTop();
    }
    ResetSearch();
    SetFriendAlertUI();
    OnTapUI(FriendUITapType::Friend);
}

// May be called when already closed. The group's own active flag tells whether the registrations
// made by OpenUI are still to be undone; without the test, ReturnChatRoom would run for a window
// that wasn't there.
void PopChatRoom_FriendUI::CloseUI() {
    if (!_uiGroup->IsActiveSelf()) return;
    _uiGroup->SetActive(false);
    RemovePacketBaseCallback();
    ChatEvents::OnPrevFindUser.RemoveAll(this);
    ChatPopup().ChatListTap().ReturnChatRoom();
}

bool PopChatRoom_FriendUI::IsOpen() const { return _uiGroup->IsActive(); }

// --- The tabs ---

void PopChatRoom_FriendUI::OnTapUI(FriendUITapType tap) {
    // On opening the window this is still the tab left from the last time, so it has to be closed
    // before _currentTap changes.
    CurrentTap().Close();
    _currentTap = tap;
    // The list of those chosen for deletion isn't emptied here; OnClickDelete does that when the
    // mode begins again.
    _isSelectDeleteState = false;
    CurrentTap().Open(_currentFriendUIType);
    // The tabs share one dropdown, so it takes over the order of this tab. It is set without
    // notifying, as OnSort would only draw the same rows once more.
    _sortDropdown->SetValueWithoutNotify(static_cast<int>(CurrentTap().SortType));
    if (tap == FriendUITapType::SearchFriend) CurrentTap().SetEmptyText("friend_msg_search");
    OnTapUIContent();
    // What has changed meanwhile is drawn with the answer.
    if (tap == FriendUITapType::Friend) Service().RequestFriendConnectInfoList();
    if (tap == FriendUITapType::TakeRequest) Service().RequestFriendRequestReceiveConnectInfoList();
}

// Draws from the store and requests nothing. That is why PacketResultCallback calls this and not
// OnTapUI: the answer to the friends' list would otherwise ask for the list again, without end.
void PopChatRoom_FriendUI::OnTapUIContent() {
    switch (_currentTap) {
    case FriendUITapType::Friend: return ShowFriends();
    case FriendUITapType::TakeRequest: return ShowRequests();
    case FriendUITapType::SearchFriend: return ShowFound();
    }
}

void PopChatRoom_FriendUI::ShowFriends() {
    using enum FriendUIScrollGroupType;
    const FriendUtility::UserList favorites =
        FriendUtility::Listed(Store().FavoriteFriendList(), CurrentTap().SortType);
    const FriendUtility::UserList friends = FriendUtility::Listed(Store().FrienduserList, CurrentTap().SortType);
    // A friendship may have ended while the friend was marked. Left in the list, he would still be
    // counted on the button and sent with the next deletion.
    std::erase_if(_selectDeleteList, [](int64_t userSeq) { return !Store().IsFriend(userSeq); });
    FriendUI_ScrollGroupData &favoriteGroup = CurrentTap().GetGroupData(FavoriteFriend),
                             &friendGroup = CurrentTap().GetGroupData(Friend);
    favoriteGroup.SetTitle("friend_favorite_count", static_cast<int>(favorites.size()), Limits::FavoriteFriends);
    friendGroup.SetTitle("friend_normal_count", static_cast<int>(friends.size()), Limits::Friends);
    favoriteGroup.SetUsers(favorites);
    friendGroup.SetUsers(friends);
    CurrentTap().ShowEmptyText(friends.empty());
    ShowDeleteButtons();
    ShowInviteButton();
}

// Being drawn counts as being seen: the alert goes out though the requests are still unanswered.
void PopChatRoom_FriendUI::ShowRequests() {
    const FriendUtility::UserList requests = FriendUtility::Listed(Store().FriendResponseList, CurrentTap().SortType);
    FriendUI_ScrollGroupData& group = CurrentTap().GetGroupData(FriendUIScrollGroupType::TakeRequest);
    group.SetTitle("friend_request_count", static_cast<int>(requests.size()), Limits::FriendRequests);
    group.SetUsers(requests);
    CurrentTap().ShowEmptyText(requests.empty());
    ChatEvents::OnFriendRequestAlert(false); // he sees them now
    _friendAlert->SetActive(false);
}

void PopChatRoom_FriendUI::ShowFound() {
    const Messages::UserSimpleInfo& found = Store().FindFriendInfo;
    // A UserSeq of 0 stands for nobody found. Somebody who fails IsListed is treated the same way,
    // so the empty text appears in both cases.
    const bool isFound = found.UserSeq != 0 && FriendUtility::IsListed(found);
    CurrentTap()
        .GetGroupData(FriendUIScrollGroupType::SearchFriend)
        .SetUsers(isFound ? FriendUtility::UserList{found} : FriendUtility::UserList());
    CurrentTap().ShowEmptyText(!isFound);
    ShowInviteButton();
}

void PopChatRoom_FriendUI::SetFriendAlertUI() { _friendAlert->SetActive(FriendUtility::HasOpenRequest()); }

void PopChatRoom_FriendUI::OnSort(int sortType) {
    CurrentTap().SortType = static_cast<FriendUISortType>(sortType);
    OnTapUIContent();
}

// Whether somebody else may be waiting for the player's answer now.
static bool ChangesRequests(PacketHeader header) {
    return header == FriendMinor::NTFAddFriendRequest || header == FriendMinor::AcceptFriendRequest ||
           header == FriendMinor::AcceptAllFriendRequest || header == FriendMinor::NTFAcceptFriendRequest ||
           header == FriendMinor::RejectFriendRequest || header == FriendMinor::RejectAllFriendRequest;
}

// A failed result leaves the screen as it is, except for AddFriendRequest, which refreshes just
// the rows whatever the result.
void PopChatRoom_FriendUI::PacketResultCallback(PacketHeader header, int result) {
    if (header == FriendMinor::AddFriendRequest) return CurrentTap().RefreshRows(); // also after a refusal
    if (!Succeeded(result)) return;
    if (header == FriendMinor::FindFriend) {
        // Kept so that OnValueChangedSearch knows the name again when the player changes the text
        // and comes back to it.
        _prevSearchNickName = _searchInputField->Text();
        SetSearched(true);
        Tap(FriendUITapType::SearchFriend).SetEmptyText("friend_msg_no_user");
    }
    // The alert is set before the drawing. With the requests tab in front, ShowRequests then puts
    // it out again; the other way round it could stay lit over requests the player is looking at.
    if (ChangesRequests(header)) SetFriendAlertUI();
    OnTapUIContent();
}

// Only the distance between press and release counts. Pressed at x = 100 and released at 350, the
// way is 250 and the list of rooms opens; released at 300 it is 200 and nothing happens. A list
// already in the wanted state is left alone.
void PopChatRoom_FriendUI::OnEndDrag(PointerEventData& data) {
    const float leastWay = 240; // in pixels
    PopChatRoom_ChatListTap& rooms = ChatPopup().ChatListTap();
    const float way = data.position.x - data.pressPosition.x;
    if (way >= leastWay && !rooms.IsOpen()) rooms.OpenUI(ChatPopup().ChatRoomWindow().CurrentChatRoomSeq());
    if (way <= -leastWay && rooms.IsOpen()) rooms.CloseUI();
}

void PopChatRoom_FriendUI::OpenProfile(int64_t userSeq) {
    ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/true);
    if (Ref<PopCharacterInfo> popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(userSeq);
}

void PopChatRoom_FriendUI::OnClickReturn() { ChatPopup().ChatRoomWindow().OnClickReturnChatRoom(); }

// --- Favourites ---

void PopChatRoom_FriendUI::SetFavorite(int64_t userSeq) {
    // One change at a time. Before the answer the store can still hold the old state, so a quick
    // second touch could repeat the request instead of reversing it.
    if (_settingFavorite.IsRunning()) return;
    const bool isFavorite = !Store().IsFavorite(userSeq);
    // The limit holds for adding alone; taking a favourite away has to work with a full list too.
    if (isFavorite && Store().FavoriteFriendList().Count() >= Limits::FavoriteFriends)
        return SnackMessageUtility::SetSnackMessage(
            GetDescriptionFormat("friend_favorite_count", Limits::FavoriteFriends, Limits::FavoriteFriends));
    _settingFavorite = StartTask(SetFavoriteProcess(userSeq, isFavorite));
}

// The row stays under the finger, though the list above it has become longer or shorter.
Task<> PopChatRoom_FriendUI::SetFavoriteProcess(int64_t userSeq, bool isFavorite) {
    // A refusal ends here, so nothing is shifted for a row that hasn't moved.
    if (!co_await Service().RequestSetFriendFavorite(userSeq, isFavorite).Succeeds()) co_return;
    // Leaves a frame for the redrawn groups to take their new size before the content is shifted.
    co_await Wait::NextFrame();
    if (_currentTap != FriendUITapType::Friend) co_return; // he was found by his name
    const float rowHeight = 100;
    // A new favourite adds one row above the touched one, so the content moves by 100; one taken
    // away moves it by -100.
    Tap(FriendUITapType::Friend).ShiftContent(isFavorite ? rowHeight : -rowHeight);
}

// --- Deleting friends ---

bool PopChatRoom_FriendUI::IsChosenToDelete(int64_t userSeq) const {
    return std::ranges::find(_selectDeleteList, userSeq) != _selectDeleteList.end();
}

// A second touch takes the choice back: std::erase returns how many it removed, and 0 means he
// wasn't chosen yet. This also keeps the list free of duplicates.
void PopChatRoom_FriendUI::SelectDelete(int64_t userSeq) {
    if (std::erase(_selectDeleteList, userSeq) == 0) _selectDeleteList.push_back(userSeq);
    CurrentTap().RefreshRows();
    ShowDeleteButtons();
}

void PopChatRoom_FriendUI::ShowDeleteButtons() {
    using enum FriendUIButtonType;
    Ref<FriendUI_ButtonData> deleting = CurrentTap().GetButtonData(_currentFriendUIType, DeleteButton);
    // A tab may have no delete button for this type of window. One that has it needs the cancel
    // button as well, which is used without a test.
    if (!deleting) return;
    CurrentTap().GetButtonData(_currentFriendUIType, CancelButton)->SetActiveButton(_isSelectDeleteState);
    deleting->SetText(_isSelectDeleteState
                          ? GetDescriptionFormat("shopping_cart_pop_select_delete", _selectDeleteList.size())
                          : GetDescription("friend_btn_select_del"));
    // Outside the mode the button starts it, which takes at least one friend; within the mode it
    // deletes, which takes at least one chosen.
    deleting->SetInteractable(_isSelectDeleteState ? !_selectDeleteList.empty() : Store().FrienduserList.size() > 0);
}

// One button with two meanings. The first press enters the deleting mode, the second sends those
// chosen and leaves it. With none chosen the second press does nothing, and the way out is
// OnClickCancel or another tab.
void PopChatRoom_FriendUI::OnClickDelete() {
    if (_isSelectDeleteState && _selectDeleteList.empty()) return;
    // std::exchange hands the list over and leaves an empty one behind. The tab is drawn anew from
    // the store when the answer arrives.
    if (_isSelectDeleteState) Service().RequestDeleteFriend(std::exchange(_selectDeleteList, {}));
    _isSelectDeleteState = !_isSelectDeleteState;
    _selectDeleteList.clear();
    CurrentTap().RefreshRows();
    ShowDeleteButtons();
}

void PopChatRoom_FriendUI::OnClickCancel() {
    _isSelectDeleteState = false;
    OnTapUIContent();
}

// --- Requests ---

void PopChatRoom_FriendUI::OnClickAllAccept() {
    if (Store().FriendResponseList.size() > 0) Service().RequestAcceptAllFriendRequest();
}

void PopChatRoom_FriendUI::OnClickAllRefuse() {
    if (Store().FriendResponseList.size() > 0) Service().RequestRejectAllFriendRequest();
}

// --- Picking friends for a chat ---

static UserChatRoomInfoPtr RoomOf(int64_t chatRoomSeq) {
    UserChatRoomInfoPtr room = NetDataManager::ChatNetData().FindUserChatRoomInfo(chatRoomSeq);
    // Rooms of other types count as no room, so IsMember says no for them and nobody is invited
    // into them.
    return room && room->ChatRoomType() == ChatRoomType::UserChat ? room : nullptr;
}

// Looks the room up on each call, so a row drawn again after somebody has joined shows him as a
// member.
bool PopChatRoom_FriendUI::IsMember(int64_t userSeq) const {
    if (_currentFriendUIType != FriendUIType::ChatInvite) return false;
    UserChatRoomInfoPtr room = RoomOf(ChatPopup().ChatRoomWindow().CurrentChatRoomSeq());
    return room && room->GetUser(userSeq);
}

bool PopChatRoom_FriendUI::IsChosenToInvite(int64_t userSeq) const {
    return std::ranges::find(_selectInviteList, userSeq, &InviteUserData::UserSeq) != _selectInviteList.end();
}

void PopChatRoom_FriendUI::SelectInvite(const InviteUserData& user) {
    // Compared by number alone, so a person picked in the friends tab and found again by the
    // search is one entry, and a touch on either row takes him out.
    auto isUser = [&](const InviteUserData& other) { return other.UserSeq == user.UserSeq; };
    if (std::erase_if(_selectInviteList, isUser) == 0) _selectInviteList.push_back(user);
    CurrentTap().RefreshRows();
    ShowInviteButton();
}

// Nobody talks to himself.
void PopChatRoom_FriendUI::ShowInviteButton() {
    Ref<FriendUI_ButtonData> button =
        CurrentTap().GetButtonData(_currentFriendUIType, FriendUIButtonType::ChatInviteButton);
    if (!button) return;
    // He blocks the button even with others chosen, until he is taken out again, and he is still
    // part of the count shown on it.
    const bool isHimselfChosen = IsChosenToInvite(NetDataManager::PlayerData().UserSeq);
    button->SetText(GetDescriptionFormat("friend_chat_invite_pop_btn_invite", _selectInviteList.size()));
    button->SetInteractable(!_selectInviteList.empty() && !isHimselfChosen);
}

// Tells the player as well, so callers only have to stop. A count of exactly Limits::ChatRoomUsers
// is still allowed.
static bool CheckChatUsers(size_t count) {
    if (count > Limits::ChatRoomUsers) MessageBoxUtility::MessageBoxConfirm(GetDescription("chat_room_people_max"));
    return count <= Limits::ChatRoomUsers;
}

// In a window opened for inviting, those chosen join the current room, and nothing happens if
// RoomOf finds none. Otherwise one person gets a private chat, and several a temporary room; three
// chosen are checked as four.
void PopChatRoom_FriendUI::OnClickInviteChatRoom() {
    if (_selectInviteList.empty()) return;
    if (_currentFriendUIType == FriendUIType::ChatInvite) {
        if (UserChatRoomInfoPtr room = RoomOf(ChatPopup().ChatRoomWindow().CurrentChatRoomSeq())) InviteIntoChat(*room);
    } else if (_selectInviteList.size() == 1) {
        CreateChat(_selectInviteList.front());
    } else if (CheckChatUsers(_selectInviteList.size() + 1)) { // with himself
        ChatPopup().ChatRoomWindow().OpenTempChatRoom(_selectInviteList);
    }
}

void PopChatRoom_FriendUI::InviteIntoChat(const UserChatRoomInfo& room) {
    // Those already in the room count too: with 5 there and 3 chosen, 8 are checked. The
    // connection is looked at only once the size fits.
    if (!CheckChatUsers(room.GetUserList().size() + _selectInviteList.size()) || !ChatUtility::CheckConnection())
        return;
    std::vector<int64_t> users;
    for (const InviteUserData& user : _selectInviteList) users.push_back(user.UserSeq);
    PacketManager::GetPacketProc<ChatPacket>().RequestInviteUserChatRoom(room.ChatRoomSeq(), users);
    // Opens the room without waiting for the answer to the invitation.
    ChatPopup().ChatRoomWindow().OpenChatRoomUI(room.ChatRoomSeq(), {});
}

void PopChatRoom_FriendUI::CreateChat(const InviteUserData& user) {
    ChatPopup().ChatRoomWindow().OpenPrivateChat(user);
}

// --- Searching ---

void PopChatRoom_FriendUI::OnValueChangedSearch(const std::string& text) {
    // After a search for "abc", typing "abcd" turns the button to searching, and going back to
    // "abc" turns it to beginning anew. Empty text is excluded, because _prevSearchNickName is
    // empty too after ResetSearch and would match.
    SetSearched(!text.empty() && text == _prevSearchNickName);
}

void PopChatRoom_FriendUI::OnEndEditSearch(const std::string& text) {
    using Filter = StringFilterUtility::FilterType;
    // Leaving the field empty is no mistake and brings no error message. A name that fails is
    // wiped, and OnClickSearch sends nothing for an empty field.
    if (!text.empty() &&
        !StringFilterUtility::IsValidString(Filter::Name, text, {.useErrorMsg = true, .limitLength = Limits::Nickname}))
        _searchInputField->SetText("");
}

// Keeps the flag and the look of the button together. OnClickSearch acts on the flag, so neither
// should be set alone.
void PopChatRoom_FriendUI::SetSearched(bool isSearched) {
    _isSearchedUser = isSearched;
    _searchOn->SetActive(!isSearched);
    _searchOff->SetActive(isSearched);
}

void PopChatRoom_FriendUI::OnClickSearch() {
    if (!_isSearchedUser) {
        if (!_searchInputField->Text().empty()) Service().RequestFindFriend(_searchInputField->Text());
        return;
    }
    // The order matters: the number has to be read before RemoveFindFriend takes the result away,
    // and the drawing at the end then shows the emptied tab and the new count of those invited.
    Event_PrevFindUser(Store().FindFriendInfo.UserSeq);
    Store().RemoveFindFriend();
    ResetSearch();
    OnTapUIContent();
}

// Resets the field, the button and the empty text, but not the store. Both callers remove the
// found user there beforehand.
void PopChatRoom_FriendUI::ResetSearch() {
    _prevSearchNickName.clear();
    _searchInputField->SetTextWithoutNotify("");
    SetSearched(false);
    Tap(FriendUITapType::SearchFriend).SetEmptyText("friend_msg_search");
}

// The search ends, or another one replaces him. Who can't be seen any more isn't invited either.
void PopChatRoom_FriendUI::Event_PrevFindUser(int64_t userSeq) {
    // Friends stay chosen, as they can still be seen and unpicked in their own tab. The count on
    // the button follows with the next drawing.
    if (Store().IsFriend(userSeq)) return;
    std::erase_if(_selectInviteList, [=](const InviteUserData& user) { return user.UserSeq == userSeq; });
}
