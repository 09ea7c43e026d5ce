#pragma once

#include "client/base/CommonBehaviour.h"

enum class OptionPopTabType : int { None, Audio, Graphic, Receive, Block, Account, Coupon, Game, Max };
DESCRIBED_ENUM(OptionPopTabType)

// A page of the options. It shows what is set each time it appears.
class OptionTabUIBase : public CommonBehaviour {
    COMPONENT(OptionTabUIBase, CommonBehaviour)
public:
    virtual void SetOptionTabUI() {}
    void RefreshUI() { SetOptionTabUI(); }

protected:
    void OnEnabled() override;
};
