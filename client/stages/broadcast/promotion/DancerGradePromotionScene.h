#pragma once

#include "client/app/scenes/SceneBase.h"

class AppearDisappearMoveObject;
class DancerGradePromotionUI;

// Here a dancer earns his next grade.
class DancerGradePromotionScene : public SceneBase {
    COMPONENT(DancerGradePromotionScene, SceneBase)
    SCENE_INFO(DancerGradePromotionScene, DancerGradePromotion)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override;
    void OnPacketResult(PacketHeader header, int result) override;

private:
    Task<> Begin();
    void SetStatusBar();

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    Ref<DancerGradePromotionUI> _sceneUI;
};
