#pragma once

#include "engine/figure/SkirtPanel.h"
#include "engine/figure/SpringCollider.h"

// A bone of hair or cloth that swings behind the one above it. Its manager moves it. The bones above it are expected
// to be unturned at rest.
class SpringBone : public Component {
    COMPONENT(SpringBone, Component)
public:
    const std::vector<std::string>& ColliderNames() const { return _colliderNames; } // the objects that it wants
    void AddCollider(Ref<SpringCollider> collider);
    void ClearColliders() { _colliders.clear(); }

protected:
    void Wake() override;

private:
    friend class SpringManager;

    // All places are in the space of the figure, so that its scale means nothing.
    struct Step {
        Matrix4 toFigure; // from the world
        Matrix4 carry;    // to where what stood still in the world is now
        float seconds;
        bool swings;
    };
    struct Collider {
        Ref<SpringCollider> shape;
        float clearance = 0; // that the tip keeps from its line
    };

    void Prepare();
    void Move(const Step& step);
    void Swing(Vector3 wanted, const Step& step);
    Vector3 Limit(Vector3 direction, Vector3 wanted) const;
    Vector3 Avoid(Vector3 tip, const Collider& collider, const Matrix4& toFigure) const;
    Vector3 RideOnLegs(Vector3 direction, const Matrix4& toFigure);

    Vector3 _tip{0, -0.1f, 0};
    float _stiffness = 1, _damping = 0.22f;
    float _limit = 25;     // degrees
    float _hang = 0;       // how much it keeps its direction when the bone above it leans
    float _radius = 0;     // of a skirt: how far its cloth bulges
    bool _isSkirt = false; // its colliders are legs, which lift it however fast they come
    std::vector<std::string> _colliderNames;

    std::vector<Collider> _colliders;
    Quaternion _rest;
    Ref<Transform> _anchor; // the nearest bone above it that is no spring
    SkirtPanel _panel;      // in the space of that
    bool _isPrepared = false, _isMoving = false;
    Vector3 _place, _velocity, _wanted; // of the tip
};
