/*
 * Shows one chat message as a line of the list, in one of three groups: the player's own, somebody
 * else's or the system's. UpdateContent remembers the message and fills the matching group, and
 * the click handlers later read that same `_itemData`. DisableContent ends what the line has
 * started, and has to run before the line is given up. The same path also serves to measure a
 * message, so filling must set up everything that affects the height.
 */
#include "client/social/chatroom/ChattingScrollItem.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatSender.h"
#include "client/social/chat/ChatUserMessageInfo.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/ChattingSpeech.h"
#include "client/social/chatroom/GameRoomInvitation.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/friends/InviteUserData.h"
#include "client/social/friends/PopReport.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Selectable.h"

DESCRIBE(ChattingScrollItem, _myChatGroup, _otherChatGroup, _systemChatGroup, _systemChatMessageText, _systemChatButton,
         _inviteBackObject, _userProfileUI, _otherChatNickNameText, _otherChatNickNameTypeImage,
         _otherChatNickNameTypeText, _otherChatPromotionGameRoomEnterButton, OnClickOtherUserProfile, OnClickEmoticon,
         OnClickChatReport, OnClickEnterGameRoom, OnClickSystemChat)

void ChattingScrollItem::UpdateContent(const ChatMessageInfoPtr& itemData) {
    // Kept before filling, as the click handlers and the late answer to an invitation refer to it.
    _itemData = itemData;
    Fill(*itemData);
}

void ChattingScrollItem::DisableContent() {
    // The wait belongs to the message shown until now. Left running, it could switch off the
    // button of a later invitation.
    _checkGameRoomEnterButton.Stop();
    if (auto emoticon = std::dynamic_pointer_cast<ChatMessageInfo_Emoticon>(_itemData))
        emoticon->SetPlayAnim(/*isPlayed=*/false);
}

float ChattingScrollItem::MeasureHeight(const ChatMessageInfoPtr& message) {
    UpdateContent(message);
    DisableContent(); // nobody has seen its emoticon move
    // The texts have just changed, so the layout is brought up to date before a size is read.
    Layouts::Refresh(GetObject());
    // Fill leaves just one of the three groups active, and its height is that of the line. A
    // fourth kind of line would have to be added here too, or it would measure 0 and be measured
    // again on every update of the list.
    for (const SceneObject* group : {&_myChatGroup->GetObject(), &_otherChatGroup->GetObject(), _systemChatGroup.Get()})
        if (group->IsActiveSelf()) return group->GetComponent<RectTransform>()->Size().y;
    return 0;
}

void ChattingScrollItem::Fill(ChatMessageInfo& message) {
    auto* said = dynamic_cast<ChatUserMessageInfo*>(&message);
    const bool isMine = said && said->IsMe();
    // Whatever isn't a ChatUserMessageInfo counts as a system line. The three flags exclude each
    // other, which MeasureHeight and OnClickEmoticon rely on.
    _systemChatGroup->SetActive(!said);
    _myChatGroup->GetObject().SetActive(isMine);
    _otherChatGroup->GetObject().SetActive(said && !isMine);
    if (!said) return ShowSystem(message);
    (isMine ? _myChatGroup : _otherChatGroup)->Show(*said);
    if (!isMine) ShowOther(*said);
}

void ChattingScrollItem::ShowSystem(const ChatMessageInfo& message) {
    _systemChatMessageText->SetText(ChatUtility::GetTapMessage(message));
    _systemChatMessageText->SetColor(ChatUtility::GetChatColor(message.ColorIndex()));
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(message.ChatRoomSeq());
    // The line can be touched only if it tells of somebody leaving, the room is still known and
    // private, and the room still has the data of the one who left.
    const bool canInvite = message.ChatMessageType() == ChatMessageType::SystemLeavePrivateChat && room &&
                           room->ChatRoomType() == ChatRoomType::UserChat && room->LastedUserData();
    _systemChatButton->SetInteractable(canInvite);
    _inviteBackObject->SetActive(canInvite);
}

// The line that says who has left brings him back.
void ChattingScrollItem::OnClickSystemChat() {
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(_itemData->ChatRoomSeq());
    // Filled again after a successful invitation, because whether the line can be touched depends
    // on the room, which may have changed by it.
    if (room && ChatSender::InviteBack(*room)) ShowSystem(*_itemData);
}

void ChattingScrollItem::ShowOther(const ChatUserMessageInfo& message) {
    _otherChatNickNameText->SetText(message.NickName());
    // Without a gender there is no profile to draw, so the picture is hidden and SetProfile isn't
    // called.
    _userProfileUI->GetObject().SetActive(message.Gender() != GenderType::None);
    if (message.Gender() != GenderType::None)
        _userProfileUI->SetProfile(message.ProfileInfo(), message.UserSeq(), message.Gender(), /*useFrame=*/true,
                                   /*useLevel=*/true, message.Level());
    auto* invitation = dynamic_cast<const ChatMessageInfo_GameRoomInvite*>(&message);
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(message.ChatRoomSeq());
    // An invitation is marked as a promotion whatever room it stands in. For other messages the
    // room decides, and one that is no longer known gives None and so no mark.
    SetChatType(invitation ? ChatRoomType::Promotion : room ? room->ChatRoomType() : ChatRoomType::None);
    _otherChatPromotionGameRoomEnterButton->GetObject().SetActive(invitation);
    if (invitation) SetEnterButton(*invitation);
}

// Private rooms need no mark: everybody there knows where he is.
void ChattingScrollItem::SetChatType(ChatRoomType type) {
    const char* key = nullptr;
    switch (type) {
    case ChatRoomType::World: key = "chat_pop_talk_title_world"; break;
    case ChatRoomType::GameRoom: key = "chat_pop_talk_title_pvp"; break;
    case ChatRoomType::FamChat: key = "chat_pop_talk_title_fam"; break;
    case ChatRoomType::CoupleChat: key = "chat_pop_talk_title_couple"; break;
    case ChatRoomType::Promotion: key = "chat_pop_talk_title_pitch"; break;
    default: break;
    }
    _otherChatNickNameTypeImage->GetObject().SetActive(key);
    if (key) _otherChatNickNameTypeText->SetLanguage(key);
}

void ChattingScrollItem::SetEnterButton(const ChatMessageInfo_GameRoomInvite& invitation) {
    const bool isOpen = GameRoomInvitation::IsOpen(invitation.CreateTime());
    _otherChatPromotionGameRoomEnterButton->SetInteractable(isOpen);
    // Stopped in either case: a wait for an earlier invitation would otherwise switch this button
    // off at the wrong time.
    _checkGameRoomEnterButton.Stop();
    if (isOpen && GetObject().IsActive())
        _checkGameRoomEnterButton = StartTask(CheckGameRoomEnterButton(invitation.CreateTime()));
}

Task<> ChattingScrollItem::CheckGameRoomEnterButton(int64_t createTime) {
    // IsOpen also turns false when a dance begins, so the wait may end before the time is up.
    // Nothing here switches the button on again; that takes another SetEnterButton.
    co_await Wait::Until([createTime] { return !GameRoomInvitation::IsOpen(createTime); });
    _otherChatPromotionGameRoomEnterButton->SetInteractable(/*isInteractable=*/false);
}

void ChattingScrollItem::OnClickEnterGameRoom() {
    auto invitation = std::dynamic_pointer_cast<ChatMessageInfo_GameRoomInvite>(_itemData);
    if (!invitation) return;
    // Off at once, so that a second touch can't start the way again while the first is under way.
    _otherChatPromotionGameRoomEnterButton->SetInteractable(/*isInteractable=*/false);
    const Action<void()> onStay(this, [this, invitation] {
        // By then the line may show another message, whose button must not be changed. The
        // captured pointer keeps the invitation alive until the comparison.
        if (_itemData == invitation) SetEnterButton(*invitation);
    });
    // An invitation from user 77 in the promotion room passes 0 as host; the same one in any other
    // room passes 77.
    const bool isForAll = invitation->ChatRoomSeq() == NetDataManager::ChatNetData().PromotionChatRoomSeq();
    GameRoomInvitation::Enter(invitation->InviteData().SessionLocation, isForAll ? 0 : invitation->UserSeq(), onStay);
}

void ChattingScrollItem::OnClickOtherUserProfile() {
    ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/true);
    if (Ref<PopCharacterInfo> popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(_itemData->UserSeq());
}

void ChattingScrollItem::OnClickEmoticon() {
    // Only the visible bubble is told, and it ignores the touch unless it shows an emoticon.
    for (const Ref<ChattingSpeech>& speech : {_myChatGroup, _otherChatGroup})
        if (speech->GetObject().IsActiveSelf()) speech->PlayEmoticon();
}

// Words are reported themselves. What was said in a private room is named by the room; of other lines the message tells
// enough.
void ChattingScrollItem::OnClickChatReport() {
    Ref<PopReport> popup = PopReport::CreatePopup();
    if (!popup) return;
    const ChatMessageType type = _itemData->ChatMessageType();
    // A text gives both room and words, an invitation its words and room 0, and an emoticon its
    // room and no words. The message number goes along in each case.
    const bool hasRoom = type != ChatMessageType::MotionText && type != ChatMessageType::GameRoomInvite;
    const bool hasWords = !hasRoom || type == ChatMessageType::Text;
    popup->OpenPopup({.UserSeq = _itemData->UserSeq(),
                      .GroupType = UserReportGroupType::Chat,
                      .NickName = _itemData->NickName(),
                      .ChatMessage = hasWords ? _itemData->TapMessage() : "",
                      .ChatRoomSeq = hasRoom ? _itemData->ChatRoomSeq() : 0,
                      .ChatMessageSeq = _itemData->MessageSeq()});
}
