#pragma once

#include "client/base/CommonBehaviour.h"

#include <deque>

class ChatEmoticon;
class ChatMacro;
class MiniChatVoiceUI;

// The last lines of one room, on the screen of a scene. In the room of a dance and during one it has buttons to write,
// and to talk.
class MiniChatUI : public CommonBehaviour {
    COMPONENT(MiniChatUI, CommonBehaviour)
public:
    virtual void OpenUI(int64_t chatRoomSeq);
    virtual void CloseUI();
    bool IsOpen() const;
    void PushChat(int64_t chatRoomSeq, const std::string& message, int colorIndex); // of another room: dropped
    void InitVoiceChatUI();

protected:
    void Update() override;
    int64_t CurrentChatRoomSeq() const { return _currentChatRoomSeq; }

private:
    struct MiniChatData {
        std::string Message;
        int ColorIndex = 0;
    };
    void ShowLine(const MiniChatData& line); // below the others, of which the oldest gives way
    void ClearMiniChat();
    Task<> TouchScreenKeyboardProc();
    void OnClickChatting();
    void OnClickMacro();
    void OnClickEmoticon();

    Ref<SceneObject> _uiGroup, _chatParent;
    Ref<SceneObject> _chatOrigin; // a text, maybe on some ground; it is copied for each line
    int _maxChatCount = 5;
    Ref<MiniChatVoiceUI> _voiceChat;
    Ref<ChatMacro> _chatMacro;
    Ref<ChatEmoticon> _chatEmoticon;

    int64_t _currentChatRoomSeq = 0;
    std::deque<Ref<SceneObject>> _lines; // the oldest first
    std::deque<MiniChatData> _chatQueue; // one in each frame, so that many at once are no burden
    TaskHandle _keyboard;
};
