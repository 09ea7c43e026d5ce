#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/social/chat/ChatEvents.h"
#include "engine/task/Task.h"
#include "protocol/Chat.h"

class AppearDisappearMoveUIObject;
class CanvasScaler;
class ChatEmoticon;
class ChatInGameEmoticon;
class ChatMacro;
class ChatMessageInfo;
class CustomSafeArea;
class MiniChatCoupleAccessUI;
class MiniChatUI;
class MiniChatUI_OutGame;
class PopChatRoom;

enum class MiniChatFormat : int { OutGame, InGame };

// The windows in which players talk, in every scene. Whatever is said anywhere passes through PushChat.
class ChatManager : public DontDestroyOnLoadObject<ChatManager>, public IPacketCallbackBase, public ChatEvents {
    COMPONENT(ChatManager, DontDestroyOnLoadObject<ChatManager>)
    PACKET_CALLBACK(PLAYER_MINOR::GetData, COUPLE_MINOR::AcceptCoupleRequest, COUPLE_MINOR::AcceptCoupleRequestInRoom,
                    COUPLE_MINOR::NTFAcceptCoupleRequestInRoom, COUPLE_MINOR::DeleteCouple,
                    COUPLE_MINOR::NTFDeleteCouple, COUPLE_MINOR::NTFChangedCoupleConnection)
public:
    void PushChat(const std::shared_ptr<ChatMessageInfo>& info);

    // The small chat of a scene. It connects first where that is needed, for as long as it takes.
    void OpenMiniChatUI(MiniChatFormat miniChatFormat, ChatRoomType chatRoomType);
    void CloseMiniChatUI();
    void CloseMiniChatInGame();
    void CloseMiniChatOutGame();
    void SetCurrentMiniChat(int64_t chatRoomSeq); // a closed one stays closed
    void RefreshMiniChat(int64_t chatRoomSeq);    // when it shows this room, of which older lines have come
    void InitMiniChatVoiceChatUI(MiniChatFormat miniChatFormat);
    Ref<MiniChatUI_OutGame> MiniChatOutGame() const;
    void OnClickMiniChat(); // the large one, with the same room
    void RefreshCoupleAccessUI();

    const Ref<::PopChatRoom>& PopChatRoom() const { return _popChatRoom; }
    void RefreshUIFocus(int64_t chatRoomSeq);
    void ClosePopChatRoom();
    // Turns the large chat, or puts it back on its side.
    void SetScreenOrientation(bool isForceLandscape);
    bool IsPortrait() const { return _isPortrait; }

    void SetActivePopChatMacro(bool active);
    void SetActivePopChatEmoticon(bool active);
    // The emoticons that a dancer can send during a dance.
    void SetActivePopChatInGameEmoticon(bool active, Action<void()> onTouchEmoticon);
    void DeactivaAllChat();

    // The parts that slide with the scene; at once unless animated.
    void AppearAction(bool animated);
    void DisappearAction(bool animated);

    // Whether the player may write to the world now. Asking begins the next pause.
    bool IsSendMessage();
    float SendMessageDelay() const { return _sendMessageDelay; } // seconds until he may
    void SetChatRoomReadInfo(); // tells the server how much of each room the player has read

    // The status bar's chat button opens the world's small chat, which is closed.
    bool IsActiveQuickMenuChatting() const { return _isActiveQuickMenuChatting; }
    void SetActiveQuickMenuChatting(bool isActive) { _isActiveQuickMenuChatting = isActive; }

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void Start() override;
    void OnDestroyed() override;

private:
    const Ref<MiniChatUI>& MiniChat(MiniChatFormat format) const { return _miniChats.at(static_cast<size_t>(format)); }
    Task<> MiniChatProcess(MiniChatFormat miniChatFormat, ChatRoomType chatRoomType);
    Task<> CheckSendMessageTime();
    Task<> FitScreen();
    void SpeechBubbleMotionProcess(const ChatMessageInfo& info);
    void Event_RemoveChatRoom(int64_t chatRoomSeq);

    std::vector<Ref<AppearDisappearMoveUIObject>> _appearDisappearUIObjectList;
    std::vector<Ref<MiniChatUI>> _miniChats; // by their format
    Ref<::PopChatRoom> _popChatRoom;
    Ref<ChatMacro> _popChatMacro;
    Ref<ChatEmoticon> _popChatEmoticon;
    Ref<ChatInGameEmoticon> _popChatIngameEmoticon;
    Ref<CanvasScaler> _chatRoomCanvasScaler;
    Ref<CustomSafeArea> _customSafeArea;
    Ref<SceneObject> _portraitFilter; // is seen while the chat stands upright
    Ref<MiniChatCoupleAccessUI> _miniChatCoupleAccessUI;

    int64_t _currentRoomSeq = 0; // of the small chat
    TaskHandle _miniChatProcess, _fitScreen;
    MiniChatFormat _currMiniChatFormat = MiniChatFormat::OutGame;
    bool _isPortrait = false;
    bool _isSendMessage = true;
    float _sendMessageDelay = 0;
    bool _isActiveQuickMenuChatting = false;
};
