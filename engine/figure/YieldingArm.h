#pragma once

#include "engine/figure/SkirtPanel.h"
#include "engine/scene/Transform.h"

// Clips don't know what a figure wears. This turns an arm outwards until its hand lies on the skirt instead of in it.
// It lies on the upper arm, and the figure's SpringManager moves it.
class YieldingArm : public Component {
    COMPONENT(YieldingArm, Component)
private:
    friend class SpringManager;

    struct Skirt {
        Ref<Transform> anchor;
        std::vector<SkirtPanel> panels;
    };
    struct Turned {
        Ref<Transform> bone;
        Quaternion before, after;
    };

    void Move(const Skirt& skirt, float seconds);
    void TurnBack();
    void Turn(Transform& bone, const Transform& anchor, Vector3 axis);
    float AngleOutOf(const Skirt& skirt, Vector3 shoulder, Vector3 axis) const;

    std::vector<Ref<Transform>> _hand; // the middles of the balls that stay outside
    float _radius = 0.03f;
    float _limit = 35;        // degrees
    Ref<Transform> _shoulder; // a bone at the same place that turns with it

    float _angle = 0;
    bool _isMoving = false;
    std::vector<Turned> _turned;
};
