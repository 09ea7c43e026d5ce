#pragma once

#include "client/ui/widgets/AudibleToggle.h"

// A tab: what belongs to it, such as its page, is there while it is on.
class CommonTabToggle : public AudibleToggle {
    COMPONENT(CommonTabToggle, AudibleToggle)
public:
    // Shows or hides what belongs to it. That follows every change by itself, except for SetOnWithoutNotify.
    void Refresh(bool value);

protected:
    void OnTurned(bool isOn) override;
    void Wake() override;
    void OnEnabled() override;

private:
    std::vector<Ref<SceneObject>> _frames;
};
