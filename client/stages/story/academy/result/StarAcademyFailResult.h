/*
 * Adds to the shared result screen only a factory and a Show that fixes the outcome to failure.
 */
#pragma once

#include "client/stages/story/academy/result/StarAcademyResultUI.h"

// A lost round.
class StarAcademyFailResult : public StarAcademyResultUI {
    COMPONENT(StarAcademyFailResult, StarAcademyResultUI)
public:
    static Ref<StarAcademyFailResult> CreatePopup();
    void Show(GameCategory gameCategory, const Messages::Judgements& judgements);
};
