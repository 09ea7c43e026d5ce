#pragma once

#include "engine/scene/Component.h"

class Camera;
class ParticleSystem;
class RawImage;
class Renderer;
class TextLabel;

// A dance floor in 3D that changes with the beat, filmed by two cameras.
class StagePage : public Component {
    COMPONENT(StagePage, Component)
protected:
    void Start() override;
    void Update() override;

private:
    void LayFloor();
    Task<> Dance();
    void OnTouched(const SceneObject& object);

    Ref<Renderer> _tile;
    std::vector<Ref<Renderer>> _floor;
    std::vector<Color> _colors;
    Ref<Transform> _ball;
    Ref<Camera> _camera, _secondCamera;
    Ref<RawImage> _monitor; // shows what the second camera sees
    Ref<ParticleSystem> _confetti;
    Ref<TextLabel> _hint;
};
