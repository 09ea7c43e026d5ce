/*
 * Extends the shared result screen for a won round with a reward slot and a text object, of which
 * exactly one is active after Show.
 */
#pragma once

#include "client/stages/story/academy/result/StarAcademyResultUI.h"

class BaseItemSlotUI_Mini;

// A won round, with what its first win brings.
class StarAcademySuccessResult : public StarAcademyResultUI {
    COMPONENT(StarAcademySuccessResult, StarAcademyResultUI)
public:
    static Ref<StarAcademySuccessResult> CreatePopup();
    void Show(GameCategory gameCategory, const Messages::Judgements& judgements);

private:
    Ref<BaseItemSlotUI_Mini> _rewardSlot;
    Ref<SceneObject> _emptyRewardTextObject;
};
