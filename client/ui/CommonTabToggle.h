#pragma once

#include "client/ui/AudibleToggle.h"

// A tab: what belongs to it, such as its page, is there while it is on.
class CommonTabToggle : public AudibleToggle {
    COMPONENT(CommonTabToggle, AudibleToggle)
public:
    // Brings the frames in line. Every change that listeners hear of does it; call it after SetOnWithoutNotify.
    void Refresh(bool value);

protected:
    void Wake() override;
    void OnEnabled() override;

private:
    std::vector<Ref<SceneObject>> _frames;
};
