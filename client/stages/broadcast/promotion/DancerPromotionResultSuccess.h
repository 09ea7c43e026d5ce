#pragma once

#include "client/stages/StageResultPopUp.h"

class BaseItemSlotUI;
class JudgementCountsUI;
enum class GameCategory : uint8_t;
namespace Messages {
struct PveIngameDancerPromotionResultRes;
}

// A promotion stage that is cleared, and what that brings. Whether the dancer has risen he learns where he comes back.
class DancerPromotionResultSuccess : public StageResultPopUp {
    COMPONENT(DancerPromotionResultSuccess, StageResultPopUp)
public:
    static Ref<DancerPromotionResultSuccess> CreatePopup();
    void Show(GameCategory gameCategory, const Messages::PveIngameDancerPromotionResultRes& result);

protected:
    Task<> Reveal() override;
    void LeaveStage() override;

private:
    Ref<JudgementCountsUI> _judgements;
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    float _scoreApearDelay = 0.4f;
};
