#pragma once

#include "engine/render/Texture.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

class GraphicsDevice;

struct Ray {
    Vector3 origin, direction;
};

// Sees the scene along its forward axis and draws the layers that it is told.
class Camera : public Component {
    COMPONENT(Camera, Component)
public:
    bool IsOrthographic() const { return _isOrthographic; }
    void SetOrthographic(bool isOrthographic) { _isOrthographic = isOrthographic; }
    float OrthographicSize() const { return _orthographicSize; } // half the height that it sees
    void SetOrthographicSize(float size) { _orthographicSize = size; }
    float FieldOfView() const { return _fieldOfView; } // upwards, in degrees
    void SetFieldOfView(float degrees) { _fieldOfView = degrees; }
    float Near() const { return _near; }
    float Far() const { return _far; }
    void SetClipPlanes(float near, float far) {
        _near = near;
        _far = far;
    }
    int Depth() const { return _depth; } // cameras with a lower one draw first
    void SetDepth(int depth);
    uint32_t Layers() const { return _layers.bits; } // a bit for each layer
    void SetLayers(uint32_t bits) { _layers.bits = bits; }
    bool SeesLayer(int layer) const { return _layers.bits >> layer & 1; }

    // Whether what was drawn before stays, only its depth is cleared, or everything.
    enum class ClearKind { Nothing, Depth, Color };
    void SetBackground(Color color) { _background = color; }
    Rect Viewport() const { return _viewport; } // fractions of the screen
    void SetViewport(const Rect& viewport) { _viewport = viewport; }
    const Shared<RenderTexture>& Target() const { return _target; }
    void SetTarget(Shared<RenderTexture> target) { _target = std::move(target); }

    float Aspect() const;
    Vector2 PixelSize() const; // of its part of the screen or of its target
    Matrix4 ViewProjection() const { return ViewProjection(_near, _far); }
    Matrix4 ViewProjection(float near, float far) const; // with other clip planes
    float Distance(Vector3 world) const;                 // along its view
    // Screen points are pixels from the lower left corner; their z is the distance from the camera.
    Vector3 WorldToScreen(Vector3 world) const;
    Vector3 ScreenToWorld(Vector3 screen) const;
    Ray ScreenRay(Vector2 screen) const;

    void DrawNow();                           // into its target, between frames
    void Begin(GraphicsDevice& device) const; // what it draws comes next

    // The first active camera with the tag "MainCamera".
    static Ref<Camera> Main();
    static const std::vector<Camera*>& All(); // enabled ones, in the order in which they draw

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    Vector2 ViewSize(float distance) const; // half of what it sees there
    bool _isOrthographic = true;
    float _orthographicSize = 5, _fieldOfView = 60, _near = 0.3f, _far = 1000;
    int _depth = 0;
    LayerMask _layers;
    ClearKind _clears = ClearKind::Color;
    Color _background{0, 0, 0, 1};
    Rect _viewport{0, 0, 1, 1};
    Shared<RenderTexture> _target;
};
DESCRIBED_ENUM(Camera::ClearKind)
