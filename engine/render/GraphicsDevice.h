#pragma once

#include "engine/render/Geometry.h"
#include "engine/render/Material.h"

#include <memory>

// How one range of triangles is drawn.
struct DrawState {
    Matrix4 transform;                  // from the geometry to the world
    const Texture* texture = nullptr;   // none: white
    const Material* material = nullptr; // none: plain
    Color tint;
    bool usesDepth = false;  // is hidden by what lies in front, and hides what lies behind
    bool writesDepth = true; // false: only the former, as with any blended material
    Color skin;              // for the toon shader
    // For the scenery shader. A fit is the scale and then the offset of places on a texture.
    const Texture* lightMap = nullptr;
    Vector4 textureFit{1, 1, 0, 0}, mapFit{1, 1, 0, 0};
    bool isClipped = false;
    Rect clip;        // in the geometry's own coordinates; everything outside isn't drawn
    Vector2 clipFade; // how far inside of it everything is fully seen

    // Masks of any shape. The shape is entered, what lies in it is drawn one level higher, then the shape is left;
    // shapes themselves have the level of what is around them.
    enum class Mask : uint8_t { None, Enter, Leave };
    Mask mask = Mask::None;
    uint8_t maskLevel = 0;
};

// The graphics card. Without one, as in most tests, everything here does nothing.
//
// Colours are drawn as they come, and blended by their alpha. On the card they are stored multiplied by it, so that
// transparent pixels give nothing to their neighbours when a picture is scaled or drawn into another one.
class GraphicsDevice {
public:
    static GraphicsDevice& Instance();

    // Draws with the current context, which belongs to the window, or with one of its own that has no window.
    void StartInWindow();
    void StartWithoutWindow();
    void Shutdown();
    bool IsRunning() const;
    bool IsInWindow() const;

    // Into the texture, or onto the screen when there is none. `viewport` is a fraction of it, y up.
    void BeginCamera(RenderTexture* target, Vector2 screenSize, const Rect& viewport, const Matrix4& viewProjection);
    void SetViewProjection(const Matrix4& viewProjection);
    void Clear(Color color);
    void ClearDepth();
    void Draw(Geometry& geometry, uint32_t firstIndex, uint32_t count, const DrawState& state);
    // A processor fills no pixel until it is told to. Told early, it does so while this thread prepares what follows.
    void BeginFilling();
    // Puts the screen into the middle of the window, which may be larger.
    void Present(int windowWidth, int windowHeight);
    ImageData ReadScreen(); // the picture of the last frame

    // Sends it to the card now and not when it is first drawn, since a large one makes that frame late. Without a
    // window nothing is late.
    void Prepare(const Texture& texture);
    void Read(const RenderTexture& texture);
    void Release(const Texture& texture);
    void Release(const Geometry& geometry);
    bool IsProcessor() const;            // there is no card: the machine's processor draws
    int SampleCount() const;             // of a pixel
    void SetSmoothEdges(bool areSmooth); // of what is drawn into from now on; the start chooses what suits the machine
    // Grows with every start. What the card kept in an earlier session is gone.
    unsigned Session() const;

private:
    struct State;
    void Use(const Texture& texture);
    void Upload(const Texture& texture);
    void UploadRows(const ImageData& image, int from, int to);
    void MakeRoom(const Texture& texture);
    void UploadSmallerCopies(const Texture& texture);
    void Use(Geometry& geometry);
    void UseLightMap(const DrawState& state);
    void SetMask(const DrawState& state);
    void SetDepthAndSides(const DrawState& state);

    std::unique_ptr<State> _state;
    unsigned _session = 0;
    bool _isRunning = false;
};
