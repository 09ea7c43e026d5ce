/*
 * Declares the pop-up for a proposal, which holds one proposal and one running answer at a time.
 * OpenPop has to come before either answer, because both take the proposer from
 * _receiveCoupleRequestInfo.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/Couple.h"

class CoupleUserUI;
class TextLabel;

// Somebody with whom the player has danced proposes to him.
class CoupleProposePopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(CoupleProposePopUp, PopUpBase)
    PACKET_CALLBACK(COUPLE_MINOR::AcceptCoupleRequestInRoom, COUPLE_MINOR::NTFAcceptCoupleRequestInRoom,
                    COUPLE_MINOR::NTFAcceptCoupleRequest)
public:
    static Ref<CoupleProposePopUp> CreatePopup() {
        return CreateFrom<CoupleProposePopUp>("Popup/Couple/CoupleProposePopUp");
    }
    void OpenPop(const Messages::UserCoupleRequestInfo& coupleRequestInfo);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    // None has no look of its own: SetProposeUI treats it like Reject.
    enum class ProposeUIState { None, Propose, Reject };
    void SetProposeUI(ProposeUIState state);
    void OnClickAccept();
    void OnClickReject();
    Task<> Accept();
    Task<> Reject();

    Ref<TextLabel> _titleText, _descriptionText_1, _descriptionText_2;
    Ref<CoupleUserUI> _maleCoupleUserUI, _feMaleCoupleUserUI;
    Ref<SceneObject> _confirmButton, _rejectButton, _acceptButton;
    // A copy, so the pop-up doesn't depend on the caller's object while an answer is awaited.
    Messages::UserCoupleRequestInfo _receiveCoupleRequestInfo;
    // Shared by Accept and Reject to keep them from running together.
    TaskHandle _answering;
};
