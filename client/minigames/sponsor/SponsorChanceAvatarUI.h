#pragma once

#include "client/base/CommonBehaviour.h"

class AvatarWindow;
class EquipAvatarInfo;
class SponsorChanceSpeechBubbleUI;

// Somebody beside the list or in a room. He goes through his motions again and again, and says something with each.
class SponsorChanceAvatarUI : public CommonBehaviour {
    COMPONENT(SponsorChanceAvatarUI, CommonBehaviour)
public:
    struct Motions {
        std::string Idle;   // the clip between the others, and the last in a round
        std::string Prefix; // of the others, which are numbered: "Chance_" for Chance_01
    };

    void Open(const EquipAvatarInfo& outfit, Motions motions);
    void StartAutoIdleMotionChange(Motions motions); // from the first one
    void Close();

private:
    Task<> AutoIdleMotionChange(Motions motions);
    float Play(const std::string& motionName, const std::string& idleName); // the seconds that it takes
    void Say(const std::string& motionName);

    Ref<AvatarWindow> _avatarWindow;
    Ref<SponsorChanceSpeechBubbleUI> _speechBubbleUI;
    int _maxMotionCount = 4; // in a round
    TaskHandle _avatarMotionCor;
};
