#pragma once

#include "engine/core/Vector.h"
#include "engine/render/Image.h"

class Camera;
class GraphicsDevice;

// Something that cameras draw: a canvas or a renderer. It registers itself while it is enabled.
class IDrawable {
public:
    virtual ~IDrawable() = default;

    virtual int SortingLayerId() const = 0; // see Layers.h
    virtual int SortingOrder() const = 0;
    // With equal layer and order canvases come first, then things without depth, then 3D objects. The depth is cleared
    // before 3D objects of another order.
    enum class DrawKind { Canvas, Flat, Solid };
    virtual DrawKind Kind() const = 0;
    // Whether this camera draws it, and how far away it is: among equals the farthest comes first, except for canvases,
    // which keep the order of their tree.
    virtual bool IsSeenBy(const Camera& camera) const = 0;
    virtual float Distance(const Camera& camera) const = 0;
    virtual void Draw(GraphicsDevice& device, const Camera& camera) = 0;

    // Only of 3D objects: how much nearer or farther than its distance any of it can be, and what it draws when all of
    // its order have drawn what is solid.
    virtual float Reach() const { return 1000; }
    virtual void DrawSeeThrough(GraphicsDevice& device, const Camera& camera) {}
};

namespace Drawing {

void Add(IDrawable& drawable);
void Remove(IDrawable& drawable);
// What the camera draws, in this order; the last lies on top. The list holds until the next call.
const std::vector<IDrawable*>& Sorted(const Camera& camera);
void Draw(const Camera& camera);
void DrawAll();          // every camera in its order
ImageData TakePicture(); // of the whole screen, as it is now

} // namespace Drawing
