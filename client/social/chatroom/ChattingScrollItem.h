#pragma once

#include "client/social/chat/ChatMessageInfo.h"
#include "client/ui/lists/TableViewCell.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"

class ChatMessageInfo_GameRoomInvite;
class ChatUserMessageInfo;
class ChattingSpeech;
class CommonText;
class Image;
class Selectable;
class TextLabel;
class UserProfileUI;

// A line of a chat: what the player says, what somebody else says, or what the system says.
class ChattingScrollItem : public TableViewCell<std::shared_ptr<ChatMessageInfo>> {
    COMPONENT(ChattingScrollItem, TableViewCell<std::shared_ptr<ChatMessageInfo>>)
public:
    void UpdateContent(const std::shared_ptr<ChatMessageInfo>& itemData) override;
    void DisableContent() override;
    float MeasureHeight(const std::shared_ptr<ChatMessageInfo>& message);

private:
    void Fill(ChatMessageInfo& message);
    void ShowSystem(const ChatMessageInfo& message);
    void ShowOther(const ChatUserMessageInfo& message);
    void SetChatType(ChatRoomType type);
    void SetEnterButton(const ChatMessageInfo_GameRoomInvite& invitation);
    Task<> CheckGameRoomEnterButton(int64_t createTime);

    void OnClickOtherUserProfile();
    void OnClickEmoticon();
    void OnClickChatReport();
    void OnClickEnterGameRoom();
    void OnClickSystemChat();

    Ref<ChattingSpeech> _myChatGroup, _otherChatGroup;
    Ref<SceneObject> _systemChatGroup;
    Ref<TextLabel> _systemChatMessageText;
    Ref<Selectable> _systemChatButton;
    Ref<SceneObject> _inviteBackObject; // shows that the line can be touched

    // Of the others
    Ref<UserProfileUI> _userProfileUI;
    Ref<TextLabel> _otherChatNickNameText;
    Ref<Image> _otherChatNickNameTypeImage; // which kind of room it is
    Ref<CommonText> _otherChatNickNameTypeText;
    Ref<Selectable> _otherChatPromotionGameRoomEnterButton;

    std::shared_ptr<ChatMessageInfo> _itemData;
    TaskHandle _checkGameRoomEnterButton;
};
