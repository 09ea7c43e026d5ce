#pragma once

#include "engine/navigation/NavigationMesh.h"
#include "engine/scene/SceneObject.h"

// A place to walk around in: its floor and all that stands on it are the box colliders below its object, as they are
// when it is built.
class NavigationSurface : public Component {
    COMPONENT(NavigationSurface, Component)
public:
    void Build();
    static NavigationPath FindPath(Vector3 from, Vector3 to); // on the one that was enabled last

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    std::shared_ptr<const NavigationMesh> _mesh;
};
