#pragma once

#include "engine/figure/SpringBone.h"
#include "engine/figure/YieldingArm.h"

// Moves the spring bones of one figure after its clips have posed it, and then the arms that yield to them. It lies
// above all bones and colliders.
class SpringManager : public Component {
    COMPONENT(SpringManager, Component)
public:
    void Add(const Ref<SpringBone>& bone);
    void Remove(const Ref<SpringBone>& bone); // a destroyed one goes by itself
    // Each with the colliders of the figure that it names. The object's own colliders serve the earlier bones, too.
    void AddAllBelow(const SceneObject& object);
    void Initialize(); // all begin anew, at rest

    // Inactive springs don't swing, nor do any at the lowest quality; but they still give way to the body.
    bool IsActive() const { return _isActive; }
    void SetActive(bool isActive) { _isActive = isActive; }
    bool IsPaused() const { return _isPaused; } // they stay as they are
    void SetPaused(bool isPaused) { _isPaused = isPaused; }

protected:
    void Wake() override;
    void OnEnabled() override;
    void LateUpdate() override;

private:
    Matrix4 CarrySinceLastFrame(const Matrix4& toFigure) const;
    void MoveArms(float seconds);

    bool _isActive = true, _isPaused = false;
    std::vector<Ref<SpringBone>> _bones; // each after those above it
    std::vector<Ref<YieldingArm>> _arms;
    YieldingArm::Skirt _skirt; // kept, so that a frame needs no memory
    Matrix4 _lastToWorld;
};
