/*
 * Makes world-space triangles of the box colliders below an object, builds a NavigationMesh from
 * them and answers path requests. Enabled surfaces stand in one shared list, and the static
 * FindPath asks the last of them, so disabling it hands the requests back to the one before.
 */
#include "engine/navigation/NavigationSurface.h"

#include "engine/input/Colliders.h"

DESCRIBE(NavigationSurface)

static std::vector<NavigationSurface*>& Enabled() { // the newest last
    static std::vector<NavigationSurface*> surfaces;
    return surfaces;
}

void NavigationSurface::OnEnabled() {
    Base::OnEnabled();
    Enabled().push_back(this);
}

void NavigationSurface::OnDisabled() {
    Base::OnDisabled();
    std::erase(Enabled(), this);
}

// The corners of a box are numbered by their sides: 1 is right, 2 above, 4 behind.
static void AddBox(std::vector<Vector3>& triangles, const BoxCollider& box) {
    // Two triangles for each side, counter-clockwise from outside as NavigationMesh needs them.
    // Corner 6 is 2 + 4: left, above and behind, so (-0.5, 0.5, 0.5).
    static constexpr int Sides[] = {2, 6, 7, 2, 7, 3, 0, 1, 5, 0, 5, 4, 0, 2, 3, 0, 3, 1,
                                    4, 5, 7, 4, 7, 6, 0, 4, 6, 0, 6, 2, 1, 3, 7, 1, 7, 5};
    for (int corner : Sides) {
        const Vector3 side(corner & 1 ? 0.5f : -0.5f, corner & 2 ? 0.5f : -0.5f, corner & 4 ? 0.5f : -0.5f);
        const Vector3 local(box.center.x + side.x * box.size.x, box.center.y + side.y * box.size.y,
                            box.center.z + side.z * box.size.z);
        triangles.push_back(box.GetTransform().ToWorld(local));
    }
}

void NavigationSurface::Build() {
    std::vector<Vector3> triangles;
    for (const Ref<BoxCollider>& box : GetObject().GetComponentsInChildren<BoxCollider>()) AddBox(triangles, *box);
    // Without any box this throws, and the earlier mesh stays in use.
    _mesh = std::make_shared<NavigationMesh>(triangles);
}

NavigationPath NavigationSurface::FindPath(Vector3 from, Vector3 to) {
    // While the newest surface has no mesh, the path is empty, even if an older one has a mesh.
    if (Enabled().empty() || !Enabled().back()->_mesh) return {};
    return Enabled().back()->_mesh->FindPath(from, to);
}
