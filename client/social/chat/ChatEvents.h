#pragma once

#include "engine/core/Action.h"

#include <cstdint>

// What the chat tells its screens. Rooms are named by their numbers.
//
//     void PopFamChat::OnEnabled() { _events.Add(ChatEvents::OnRemoveChatRoom, this, &PopFamChat::OnRemoved); }
//     void PopFamChat::OnDisabled() { _events.Clear(); } // engine/core/Subscriptions.h
struct ChatEvents {
    inline static Event<int64_t> OnRemoveChatRoom;
    inline static Event<int64_t> OnReplaceChatRoom; // it has what was said while there was no connection
    inline static Event<> OnClearGameChatRoom;      // the dance is over
    inline static Event<> OnUpdateUnreadChat;       // how many messages the player hasn't seen
    inline static Event<> OnLeaveChatRoomUser;
    inline static Event<int64_t> OnInviteChatRoom; // the player has been invited
    inline static Event<int64_t> OnEnterChatRoomUser;
    inline static Event<int64_t, bool> OnSetFavoriteChatRoom;
    inline static Event<int64_t, bool> OnSetFavoriteEmoticon;                 // an emoticon's number
    inline static Event<int64_t> OnChatUserChanged;                           // who is in the room, or how he looks
    inline static Event<int64_t> OnReloadedTapTitle, OnReloadedChatRoomTitle; // it has to be looked up again
    inline static Event<int64_t, const std::string&> OnChangeChatRoomTitle;   // the player has named it
    inline static Event<float> OnSendDelayTime; // so many seconds until the player may write to the world again
    inline static Event<int64_t> OnSendMacro;
    inline static Event<int64_t> OnPrevFindUser; // a user's number
    inline static Event<bool> OnFriendRequestAlert;
};
