/*
 * Declares the scene around the promotion UI: Prepare opens that UI, Greet ends its feast after
 * the news, and certain packet results refresh its stages.
 */
#pragma once

#include "client/statusbar/StatusBarScene.h"

class DancerGradePromotionUI;

// Here a dancer earns his next grade.
class DancerGradePromotionScene : public StatusBarScene {
    COMPONENT(DancerGradePromotionScene, StatusBarScene)
    SCENE_INFO(DancerGradePromotionScene, DancerGradePromotion)
protected:
    Task<> Prepare() override;
    Task<> Greet() override;
    void OnPacketResult(PacketHeader header, int result) override;

private:
    Ref<DancerGradePromotionUI> _sceneUI;
};
