#pragma once

#include "client/tutorial/TutorialSenario.h"

// From the lobby into a dance room of one's own, and back.
class TutorialSenario_Dancinghall : public TutorialSenario {
public:
    enum class PhaseType : uint8_t {
        None,
        MainStart,
        MainDancinghallBtn,
        ChannelEnter,
        ChannelCreateGameRoomBtn,
        PopGameRoom,
        PopGameRoomConfirmBtn,
        GameRoomEnter,
        Reward,
        Tuto_End
    };

    TutorialSenario_Dancinghall() : TutorialSenario(TutorialType::Dancinghall) {}
    bool PopGameRoomConfirmBtnSucc = false; // the room is made, and is being entered

    void OnPhaseStart(uint8_t phase, const Row& row) override;
    void OnPhaseEnd(uint8_t phase, const Row& row) override;
    bool WaitPhaseEnd(uint8_t phase, const Row& row, bool isFirst) override;

protected:
    void UpdatePlayTutorialPhase(uint8_t phase) override;
};
