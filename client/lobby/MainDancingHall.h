#pragma once

#include "client/lobby/MainPanelBase.h"

// From here one goes dancing: on stage, in rooms, or through puzzles.
class MainDancingHall : public MainPanelBase {
    COMPONENT(MainDancingHall, MainPanelBase)
public:
    void Open();

private:
    void OnClickShowDancer();
    void OnClickRidUvev();
    void OnClickShowPuzzle();
    void OnClickShowDanceGuide();
    void OnClickRidUvevGuide();
    void OnClickShowPuzzleGuide();

    Ref<RectTransform> _showdancerEnterObject; // a tutorial points at it
};
