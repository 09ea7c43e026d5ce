/*
 * Keeps the state of the friends window and gives its rows what they need to draw and to act. Rows
 * ask here whether somebody is chosen or already a member, and hand touches back through calls
 * such as SelectDelete and SelectInvite, so the choices live in the window and survive a redraw of
 * the rows. _currentTap decides which tab is addressed, and _currentFriendUIType helps to decide
 * which buttons it has.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/social/friends/FriendUI_TapData.h"
#include "client/social/friends/InviteUserData.h"
#include "engine/ui/EventSystem.h"

class CommonInputField;
class CommonText;
class Dropdown;
class PopChatRoom;
class UserChatRoomInfo;

// The player's friends, in the place of a chat room: to see and change them, or to pick some for a chat.
class PopChatRoom_FriendUI : public CommonBehaviour,
                             public IPacketCallbackBase,
                             public IBeginDragHandler,
                             public IDragHandler,
                             public IEndDragHandler {
    // A new request whose answer should redraw the window has to be added to the packets listed
    // below. Blocking and unblocking are among them, so the lists are drawn again after those too.
    COMPONENT(PopChatRoom_FriendUI, CommonBehaviour)
    PACKET_CALLBACK(FRIENDSHIPS_MINOR::FriendConnectInfoList, FRIENDSHIPS_MINOR::FriendRequestReceiveConnectInfoList,
                    FRIENDSHIPS_MINOR::AddFriendRequest, FRIENDSHIPS_MINOR::NTFAddFriendRequest,
                    FRIENDSHIPS_MINOR::AcceptFriendRequest, FRIENDSHIPS_MINOR::AcceptAllFriendRequest,
                    FRIENDSHIPS_MINOR::NTFAcceptFriendRequest, FRIENDSHIPS_MINOR::RejectFriendRequest,
                    FRIENDSHIPS_MINOR::RejectAllFriendRequest, FRIENDSHIPS_MINOR::NTFRejectFriendRequest,
                    FRIENDSHIPS_MINOR::DeleteFriend, FRIENDSHIPS_MINOR::NTFDeleteFriend, FRIENDSHIPS_MINOR::FindFriend,
                    FRIENDSHIPS_MINOR::SetFriendFavorite, PLAYER_MINOR::AddBlockUser, PLAYER_MINOR::RemoveBlockUser)
public:
    void OpenUI(FriendUIType friendUIType);
    void CloseUI();
    bool IsOpen() const;
    void PacketResultCallback(PacketHeader header, int result) override;

    // Nothing follows the finger during the drag; OnEndDrag judges the whole way at once.
    void OnBeginDrag(PointerEventData&) override {}
    void OnDrag(PointerEventData&) override {}
    void OnEndDrag(PointerEventData& data) override; // far enough sideways shows or hides the list of rooms

    // For the rows.
    FriendUIType CurrentFriendUIType() const { return _currentFriendUIType; }
    // The mode ends with a change of tab, with sending the deletion and with cancelling.
    bool IsSelectDeleteState() const { return _isSelectDeleteState; }
    bool IsChosenToDelete(int64_t userSeq) const;
    bool IsChosenToInvite(int64_t userSeq) const;
    bool IsMember(int64_t userSeq) const; // of the chat into which others are invited
    void SelectDelete(int64_t userSeq);
    void SelectInvite(const InviteUserData& user);
    void SetFavorite(int64_t userSeq); // or no longer
    void CreateChat(const InviteUserData& user);
    void OpenProfile(int64_t userSeq);

private:
    ::PopChatRoom& ChatPopup() const;
    // The value of the type is the index, so the tabs have to stand in the order of the enum. If
    // one is missing at the end, at() throws.
    FriendUI_TapData& Tap(FriendUITapType tap) const { return *_tapDatas.at(static_cast<size_t>(tap)); }
    // Means another tab as soon as _currentTap is assigned, so the old one has to be closed before
    // that.
    FriendUI_TapData& CurrentTap() const { return Tap(_currentTap); }

    void OnTapUI(FriendUITapType tap);
    void OnTapUIContent(); // draws the tab that is shown
    void ShowFriends();
    void ShowRequests();
    void ShowFound();
    void ShowDeleteButtons();
    void ShowInviteButton();
    void SetFriendAlertUI();
    Task<> SetFavoriteProcess(int64_t userSeq, bool isFavorite);

    void OnSort(int sortType); // a FriendUISortType
    void OnClickDelete();
    void OnClickCancel();
    void OnClickAllAccept();
    void OnClickAllRefuse();
    void OnClickInviteChatRoom();
    void InviteIntoChat(const UserChatRoomInfo& room);
    void OnClickReturn();

    void OnValueChangedSearch(const std::string& text);
    void OnEndEditSearch(const std::string& text);
    void OnClickSearch();
    void SetSearched(bool isSearched);
    void ResetSearch();
    void Event_PrevFindUser(int64_t userSeq);

    Ref<SceneObject> _uiGroup;
    Ref<CommonText> _titleText;
    std::vector<Ref<FriendUI_TapData>> _tapDatas; // by their types
    Ref<SceneObject> _takeRequestTap, _friendAlert;
    Ref<Dropdown> _sortDropdown;
    Ref<CommonInputField> _searchInputField;
    Ref<SceneObject> _searchOn, _searchOff; // what the button does: search, or begin anew

    FriendUIType _currentFriendUIType = FriendUIType::Friend;
    FriendUITapType _currentTap = FriendUITapType::Friend;
    bool _isSelectDeleteState = false;
    // Holds each number once, and matters only while _isSelectDeleteState is set.
    std::vector<int64_t> _selectDeleteList;
    // Collected across the tabs, so friends and somebody found by name can be invited together.
    // OpenUI empties it.
    std::vector<InviteUserData> _selectInviteList;
    // Empty until a search has succeeded, and again after ResetSearch.
    std::string _prevSearchNickName;
    bool _isSearchedUser = false;
    // Runs from the touch until the answer has come and the list is shifted; SetFavorite starts
    // nothing meanwhile.
    TaskHandle _settingFavorite;
};
