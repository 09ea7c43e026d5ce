/*
 * Keeps plain pointers to the enabled lights, so a light must be disabled before it is destroyed,
 * and sums those that reach a layer.
 */
#include "engine/render/Light.h"

DESCRIBE(Light, (_color, Key("color")), (_intensity, Key("intensity")), (_layers, Key("layers")))

static std::vector<const Light*>& Enabled() {
    static std::vector<const Light*> lights;
    return lights;
}

void Light::OnEnabled() {
    Base::OnEnabled();
    Enabled().push_back(this);
}

void Light::OnDisabled() {
    Base::OnDisabled();
    std::erase(Enabled(), this);
}

Color Lighting::On(int layer) {
    Color sum{0, 0, 0};
    bool isLit = false;
    for (const Light* light : Enabled()) {
        if (!light->Reaches(layer)) continue;
        sum = sum + light->GetColor() * std::max(light->Intensity(), 0.0f);
        // Set even at intensity 0, so that a dark light gives black, not white.
        isLit = true;
    }
    return isLit ? sum.WithAlpha(1) : Color();
}
