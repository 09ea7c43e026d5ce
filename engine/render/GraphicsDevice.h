#pragma once

#include "engine/render/Geometry.h"
#include "engine/render/Material.h"

// How one range of triangles is drawn.
struct DrawState {
    Matrix4 transform;                  // from the geometry to the world
    const Texture* texture = nullptr;   // none: white
    const Material* material = nullptr; // none: plain
    Color tint;
    bool usesDepth = false; // hides what lies behind
    bool isClipped = false;
    Rect clip; // in the geometry's own coordinates; everything outside isn't drawn

    // Masks of any shape: first the shape is entered, then what lies in it is drawn one level higher, then it is left.
    enum class Mask : uint8_t { None, Enter, Leave };
    Mask mask = Mask::None;
    uint8_t maskLevel = 0;
};

// The graphics card. Without one, as in most tests, everything here does nothing.
class GraphicsDevice {
public:
    static GraphicsDevice& Instance();

    // Needs a current context of the window, or makes one of its own that draws into memory.
    bool Start(void* window);
    void Shutdown();
    bool IsRunning() const;

    // Into the texture, or onto the screen when there is none. `viewport` is a fraction of it, y up.
    void BeginCamera(RenderTexture* target, Vector2 screenSize, const Rect& viewport, const Matrix4& viewProjection);
    void Clear(Color color);
    void ClearDepth();
    void Draw(Geometry& geometry, uint32_t firstIndex, uint32_t count, const DrawState& state);
    void Present();
    ImageData ReadScreen(); // the picture of the last frame

private:
    struct State;
    std::unique_ptr<State> _state;
};
