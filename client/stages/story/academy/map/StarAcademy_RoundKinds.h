#pragma once

#include "client/stages/story/academy/map/StarAcademy_RoundObject.h"

// A dance against other dancers. The last one of a stage, against its boss, differs only in its looks.
class StarAcademy_BattleRound : public StarAcademy_RoundObject {
    COMPONENT(StarAcademy_BattleRound, StarAcademy_RoundObject)
protected:
    void PlayRound() override;
    void ShowClearRound() override;
};

// The player chooses one of several dances.
class StarAcademy_EventRound : public StarAcademy_RoundObject {
    COMPONENT(StarAcademy_EventRound, StarAcademy_RoundObject)
protected:
    void PlayRound() override;
    void ShowClearRound() override;
};

// A gift, for which nobody has to dance.
class StarAcademy_GiftRound : public StarAcademy_RoundObject {
    COMPONENT(StarAcademy_GiftRound, StarAcademy_RoundObject)
protected:
    void PlayRound() override;

private:
    Task<> GiftRoundProcess();
    TaskHandle _claiming;
};
