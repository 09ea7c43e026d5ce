/*
 * Holds the state behind the room's advert: the accepted line and the moment the wait ends, which
 * together decide whether it can be sent or passed on to the invitation popup.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "engine/core/DateTime.h"
#include "protocol/Room.h"

class GameRoomInvitePop;
class Image;
class InputField;
class Selectable;
class TextLabel;

// The master looks for company: with a line that everybody reads, or with invitations.
class GameRoomPromotionPop : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(GameRoomPromotionPop, PopUpBase)
    PACKET_CALLBACK(GAMEROOM_MINOR::SendGameRoomPromotion)
public:
    // In seconds, counted from the click and once more from a successful answer.
    static constexpr float SEND_PROMOTION_DELAY_SEC = 10;

    void OpenPop(const Messages::RoomSimpleOptions& roomSimpleOptions);
    // True from the very moment the wait ends, and also when nothing has been sent yet.
    bool IsValidPromotionDelayTime() const;
    bool IsValidPromotionBtn() const;

    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

private:
    void ShowRoom(const Messages::RoomSimpleOptions& options);
    void OnEndEdit(const std::string& text);
    void OnClickPromotion();
    void OnClickInvite();
    void UpdateUI_Btn();
    void SetActive_TimerUI();

    Ref<GameRoomInvitePop> _gameRoomInvitePop;
    Ref<Image> _gameModeImage;
    Ref<TextLabel> _teamSettingText, _gameRuleText, _keySettingText, _bpmText;
    Ref<InputField> _descInputField;
    Ref<Selectable> _promotionButton, _inviteButton;
    Ref<SceneObject> _promotionSendDelayObject;
    Ref<TextLabel> _promotionSendDelayText;
    // The line as the filter accepted it, not as it was typed; empty means there is nothing fit to
    // send.
    std::string _sendPromotionMsg;
    DateTime _sendPromotionDelayTime; // from then on the servers take another one
};
