#pragma once

#include "client/base/CommonBehaviour.h"

class AnimationClip;
class AvatarWindow;
class Button;
class TextLabel;
enum class GenderType : uint8_t;
namespace Messages {
struct RoomUserDancer;
}

// Both partners in the results of a couple dance, how often they were in step, and the way to become a real couple.
class CoupleDanceResultUI : public CommonBehaviour {
    COMPONENT(CoupleDanceResultUI, CommonBehaviour)
public:
    void SetCoupleDanceResultUI(int otherSlotIndex, int64_t otherUserSeq, int synchroPerfectCount, int teamRank);

protected:
    void Wake() override;

private:
    void ShowDancers(const Messages::RoomUserDancer* partner, int teamRank);
    void PlaceDancers();
    void ShowText(const Messages::RoomUserDancer* partner, int synchroPerfectCount);
    void SetRequestEnabled(bool enable);
    void OnClickCoupleRequest();

    Ref<SceneObject> _uiGroup;
    Ref<AvatarWindow> _myAvatar, _otherAvatar; // on one spot: their motions set them apart
    Ref<SceneObject> _coupleRequestUIGroup;
    Ref<Button> _coupleRequestButton;
    Ref<SceneObject> _coupleRequestParticleObject;
    Ref<SceneObject> _infoGroup; // hidden when there is nothing to say
    Ref<TextLabel> _infoText;
    Ref<SceneObject> _synchroPerfectUIGroup;
    Ref<TextLabel> _synchroPerfectCountText;

    int64_t _otherUserSeq = 0;
};
