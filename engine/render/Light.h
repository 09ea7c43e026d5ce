#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

// Lights the 3D objects of some layers. Where light and shade fall is theirs already, from a light map or from the
// toon shader: a light says how bright all of that is, and of which colour. The lights of a layer add up.
class Light : public Component {
    COMPONENT(Light, Component)
public:
    float Intensity() const { return _intensity; }
    void SetIntensity(float intensity) { _intensity = intensity; }
    Color GetColor() const { return _color; }
    void SetColor(Color color) { _color = color; }
    bool Reaches(int layer) const { return _layers.bits >> layer & 1; }

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Color _color;
    float _intensity = 1;
    LayerMask _layers;
};

namespace Lighting {

// What the colours of lit objects on this layer are multiplied by: white where no light reaches it.
Color On(int layer);

} // namespace Lighting
