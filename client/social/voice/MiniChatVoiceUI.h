#pragma once

#include "client/base/CommonBehaviour.h"

class Selectable;

// The buttons with which a player joins the voices of his room, and mutes them or himself.
class MiniChatVoiceUI : public CommonBehaviour {
    COMPONENT(MiniChatVoiceUI, CommonBehaviour)
public:
    void OpenUI();
    void CloseUI();

private:
    void SetVoiceChatButtonUI();
    void ShowMutes();
    void ShowFailure();
    Task<> ConnectVoiceChatProcess(std::string accountName, std::string channelName);
    void OnClickConnectVoiceChat();
    void OnClcickAudioMute();
    void OnClickMicMute();
    void Event_LoggedIn(bool isConnect);

    Ref<Selectable> _voiceChatConnectButton;
    Ref<SceneObject> _voiceChatConnectingObject; // turns while it connects
    Ref<SceneObject> _voiceChatAudioMuteButton, _audioMuteOn, _audioMuteOff;
    Ref<SceneObject> _voiceChatMicMuteButton, _micMuteOn, _micMuteOff;
    TaskHandle _connecting;
};
