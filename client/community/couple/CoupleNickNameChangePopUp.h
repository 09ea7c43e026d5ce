#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/net/NameCheck.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class Image;
class InputField;
class Sprite;
class TextLabel;

// The couple gets another name. The servers look at each one that is typed; the change takes an item.
class CoupleNickNameChangePopUp : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(CoupleNickNameChangePopUp, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(COUPLE_MINOR::UpdateCoupleNickName, COUPLE_MINOR::NTFDeleteCouple)
public:
    static Ref<CoupleNickNameChangePopUp> CreatePopup() {
        return CreateFrom<CoupleNickNameChangePopUp>("Popup/Couple/CoupleNickNameChangePopUp");
    }
    void OpenPop(const std::string& currentCoupleNick);
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    enum class CoupleNIckNameState { None, Valid, Used, Equal, Checking }; // None: it is no name
    void SetState(CoupleNIckNameState state);
    void SayNothing(); // there is no name yet
    void OnTypeNickname(const std::string& msg);
    void OnChangeNickname(const std::string& msg);
    void OnNicknameChecked(const RequestResult& result);
    void OnClickConfirm();

    Ref<TextLabel> _changeStateText;
    Ref<Image> _changeStateImage;
    Ref<SceneObject> _checkingObject;
    Shared<Sprite> _validSprite, _inValidSprite;
    Ref<InputField> _inputField;
    Ref<Image> _confirmButtonImage; // off, it still says why
    Shared<Sprite> _confirmButtonOnSprite, _confirmButtonOffSprite;

    std::string _currentNickName, _changeNickName;
    CoupleNIckNameState _curNickNameState = CoupleNIckNameState::None;
    bool _isValidChangeNick = false;
    NameCheck _nickNameCheck;
};
