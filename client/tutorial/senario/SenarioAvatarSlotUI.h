#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/tutorial/senario/Senario.h"
#include "engine/tween/TweenHandle.h"

class AvatarWindow;
class TextLabel;
class EquipAvatarInfo;

// One side of the stage in a story: who stands there slides in, steps forward to speak, and slides out again.
class SenarioAvatarSlotUI : public CommonBehaviour {
    COMPONENT(SenarioAvatarSlotUI, CommonBehaviour)
public:
    struct StampInfo {
        RECORD(StampInfo)
        SenarioEnums::StampType _stampType{};
        Ref<SceneObject> _stampObject;
    };

    void Process(const SenarioDialogue& line);
    void ShowName();         // of who speaks
    bool IsComplete() const; // nobody is on the way

private:
    void HideNameAndStamps();
    void Leave();
    bool Enter(const SenarioAvatar& avatar);
    void Dress(const std::string& name, const EquipAvatarInfo& outfit);
    void Slide(AvatarWindow& window, float x, float seconds, Action<void()> onEnd = {});
    void Act(const SenarioAvatar& avatar, float delay);
    void PlayMotion(const std::string& motion);
    void ShowStamp(SenarioEnums::StampType stamp);

    SenarioEnums::AvatarSlotType _slotType{};
    std::vector<Ref<AvatarWindow>> _avatars; // two: one comes while the other leaves
    Ref<SceneObject> _nameGroup;
    Ref<TextLabel> _nameText;
    float _screenOutPosition = 0, _screenInPosition = 0, _activePosition = 0; // the last one: speaking
    std::vector<StampInfo> _stampInfos;

    int _current = 0; // the window of who is on stage
    std::optional<SenarioAvatar> _avatar;
    bool _isActive = false;
    std::vector<TweenHandle> _slides; // of each window
    TweenHandle _motion, _stamp;
};
