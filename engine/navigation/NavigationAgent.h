#pragma once

#include "engine/navigation/NavigationMesh.h"
#include "engine/scene/SceneObject.h"

// Walks its object across a NavigationSurface, with its face to where it goes.
class NavigationAgent : public Component {
    COMPONENT(NavigationAgent, Component)
public:
    NavigationPath CalculatePath(Vector3 target) const;
    void SetDestination(Vector3 target); // as near to it as it gets
    void Warp(Vector3 position);         // at once, and stays there
    float RemainingDistance() const;
    float StoppingDistance() const { return _stoppingDistance; }

protected:
    void Update() override;

private:
    float _speed = 1.1f;      // metres a second
    float _turningSpeed = 10; // of what is left to turn, the part for a second
    float _stoppingDistance = 0.02f;
    std::vector<Vector3> _way; // the corners that are still ahead
};
