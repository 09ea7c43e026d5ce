#include "engine/core/Errors.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/SortingGroup.h"
#include "engine/scene/SceneWorld.h"

namespace {

struct Known {
    IDrawable* drawable;
    const SceneObject* object; // none for one that is no component
};
std::vector<Known> known; // in the order in which they were switched on

// What decides the place of a drawable, read once for a camera.
struct Entry {
    int layer, order;
    IDrawable::DrawKind kind;
    float distance;
    size_t place;   // in `known`
    int group = -1; // in `groups`
};

// A sorting group that has something to draw. It stands among the others at the place of its first part.
struct Group {
    const SortingGroup* component;
    Entry entry;
    int depth; // in how many other groups it lies
};
std::vector<Group> groups;

bool IsSurvivor(const SceneObject& object) { return SceneWorld::Instance().IsSurvivor(object); }

int Depth(const SceneObject* object) {
    int depth = 0;
    while ((object = object->Parent())) ++depth;
    return depth;
}

// In the order of the tree; what survives scene changes comes after the scene.
bool ComesBefore(const SceneObject* a, const SceneObject* b) {
    int depthA = Depth(a), depthB = Depth(b);
    for (int i = depthB; i < depthA; ++i) a = a->Parent();
    for (int i = depthA; i < depthB; ++i) b = b->Parent();
    if (a == b) return depthA < depthB;
    while (a->Parent() != b->Parent()) {
        a = a->Parent();
        b = b->Parent();
    }
    if (!a->Parent() && IsSurvivor(*a) != IsSurvivor(*b)) return IsSurvivor(*b);
    return a->SiblingIndex() < b->SiblingIndex();
}

bool IsBefore(const Entry& a, const Entry& b) {
    if (a.layer != b.layer) return a.layer < b.layer;
    if (a.order != b.order) return a.order < b.order;
    if (a.kind != b.kind) return a.kind < b.kind;
    if (a.kind != IDrawable::DrawKind::Canvas)
        return a.distance != b.distance ? a.distance > b.distance : a.place < b.place;
    const SceneObject *objectA = known[a.place].object, *objectB = known[b.place].object;
    return objectA && objectB && objectA != objectB ? ComesBefore(objectA, objectB) : a.place < b.place;
}

int DepthOf(const Entry& entry) { return entry.group < 0 ? 0 : groups[entry.group].depth + 1; }

// What lies in different groups is compared by those, as far up as they have nothing in common.
bool IsDrawnBefore(const Entry& first, const Entry& second) {
    const Entry *a = &first, *b = &second;
    auto climb = [](const Entry*& entry) { entry = &groups[entry->group].entry; };
    while (DepthOf(*a) > DepthOf(*b)) climb(a);
    while (DepthOf(*b) > DepthOf(*a)) climb(b);
    while (a->group != b->group) {
        climb(a);
        climb(b);
    }
    return IsBefore(*a, *b);
}

int FindGroup(const SortingGroup* component, const Camera& camera, size_t place) {
    if (!component) return -1;
    auto found = std::ranges::find(groups, component, &Group::component);
    if (found != groups.end()) return static_cast<int>(found - groups.begin());
    int above = FindGroup(SortingGroup::Above(*component), camera, place);
    float distance = camera.Distance(component->GetTransform().Position());
    groups.push_back({component,
                      {component->SortingLayerId(), component->SortingOrder(), IDrawable::DrawKind::Flat,
                       std::isnan(distance) ? 0 : distance, place, above},
                      above < 0 ? 0 : groups[above].depth + 1});
    return static_cast<int>(groups.size()) - 1;
}

bool IsSameGroup(const IDrawable& a, const IDrawable& b) {
    return a.Kind() == b.Kind() && a.SortingLayerId() == b.SortingLayerId() && a.SortingOrder() == b.SortingOrder();
}

// Cameras of the interface see a hundred thousand units deep, far too much for a depth buffer: 3D objects that hide
// each other get the depth around them alone.
Matrix4 ViewAround(std::span<IDrawable* const> group, const Camera& camera) {
    if (!camera.IsOrthographic()) return camera.ViewProjection();
    float near = INFINITY, far = -INFINITY;
    for (const IDrawable* drawable : group) {
        float distance = drawable->Distance(camera);
        // Some more, so that what is flat has a depth, too, and one that floats can tell from its distance.
        float reach = drawable->Reach() * 1.1f + std::abs(distance) * 0.001f + 0.001f;
        near = std::min(near, distance - reach);
        far = std::max(far, distance + reach);
    }
    if (near >= camera.Far() || far <= camera.Near()) return camera.ViewProjection();
    return camera.ViewProjection(std::max(near, camera.Near()), std::min(far, camera.Far()));
}

} // namespace

void Drawing::Add(IDrawable& drawable) {
    auto* component = dynamic_cast<const Component*>(&drawable);
    known.push_back({&drawable, component ? &component->GetObject() : nullptr});
}

void Drawing::Remove(IDrawable& drawable) {
    std::erase_if(known, [&](const Known& entry) { return entry.drawable == &drawable; });
}

const std::vector<IDrawable*>& Drawing::Sorted(const Camera& camera) {
    static std::vector<Entry> entries; // kept, so that a still screen needs no memory
    static std::vector<IDrawable*> sorted;
    entries.clear();
    groups.clear();
    for (size_t place = 0; place < known.size(); ++place) {
        const IDrawable& drawable = *known[place].drawable;
        if (!drawable.IsSeenBy(camera)) continue;
        float distance = drawable.Distance(camera); // a spoiled model may give no number, and sorting needs one
        const SceneObject* object = SortingGroup::IsAny() ? known[place].object : nullptr;
        entries.push_back({drawable.SortingLayerId(), drawable.SortingOrder(), drawable.Kind(),
                           std::isnan(distance) ? 0 : distance, place,
                           object ? FindGroup(SortingGroup::Of(*object), camera, place) : -1});
    }
    std::sort(entries.begin(), entries.end(), IsDrawnBefore);
    sorted.clear();
    for (const Entry& entry : entries) sorted.push_back(known[entry.place].drawable);
    return sorted;
}

void Drawing::Draw(const Camera& camera) {
    GraphicsDevice& device = GraphicsDevice::Instance();
    if (!device.IsRunning()) return;
    camera.Begin(device);
    std::span<IDrawable* const> left = Sorted(camera);
    bool hasDepth = false;
    while (!left.empty()) {
        size_t count = 1;
        bool isSolid = left[0]->Kind() == IDrawable::DrawKind::Solid;
        while (isSolid && count < left.size() && IsSameGroup(*left[0], *left[count])) ++count;
        std::span<IDrawable* const> group = left.first(count);
        if (isSolid && std::exchange(hasDepth, true)) device.ClearDepth();
        device.SetViewProjection(isSolid ? ViewAround(group, camera) : camera.ViewProjection());
        // What is solid goes from near to far: a pixel that is hidden already costs nearly nothing.
        for (auto drawable = group.rbegin(); drawable != group.rend(); ++drawable)
            Errors::Guard("drawing", [&] { (*drawable)->Draw(device, camera); });
        for (IDrawable* drawable : isSolid ? group : group.first(0))
            Errors::Guard("drawing", [&] { drawable->DrawSeeThrough(device, camera); });
        left = left.subspan(count);
    }
}

void Drawing::DrawAll() {
    for (const Camera* camera : Camera::All()) Errors::Guard("a camera", [&] { Draw(*camera); });
}

ImageData Drawing::TakePicture() {
    DrawAll();
    return GraphicsDevice::Instance().ReadScreen();
}
