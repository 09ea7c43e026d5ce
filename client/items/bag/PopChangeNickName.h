/*
 * Declares the popup for a new nickname, built around one state that decides what is shown and
 * whether the change can be asked for. It learns of the outcome in two ways: from the ChangeNick
 * callback and from news of the player's data.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/net/NameCheck.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class Button;
class InputField;
class TextLabel;

// A new name for the player. He can only take one that the servers have called free.
class PopChangeNickName : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(PopChangeNickName, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(AVATAR_MINOR::ChangeNick)
public:
    static Ref<PopChangeNickName> CreatePop();
    void OpenPop();
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    // Init stands for a name without a verdict, also after a check or change that failed for
    // another reason than a taken name. Slang is one the local filter refused.
    enum class NickNameState { Init, Slang, Overlap, Avaliable };
    void SetNickNameState(NickNameState state);
    void OnTypeNickName(const std::string& str);
    void OnEndEditEvent(const std::string& str);
    void OnNickNameChecked(const RequestResult& result);
    void OnClickChange();

    Ref<InputField> _nickNameInputField;
    Ref<SceneObject> _validMark, _invalidMark;
    Ref<TextLabel> _inputNameDescText;
    Ref<Button> _changeButton;
    NameCheck _nameCheck;
};
