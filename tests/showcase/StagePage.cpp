/*
 * Builds a floor of tiles, recolors it in an endless task, and answers touches on objects in the
 * scene. Start lays the floor before it starts Dance, which walks through the tiles that LayFloor
 * has collected.
 */
#include "tests/showcase/StagePage.h"

#include "engine/animation/ParticleSystem.h"
#include "engine/core/Random.h"
#include "engine/input/Colliders.h"
#include "engine/input/Input.h"
#include "engine/tween/Tween.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StagePage, _tile, _colors, _ball, _camera, _secondCamera, _monitor, _confetti, _hint)

void StagePage::Start() {
    Component::Start();
    LayFloor();
    auto picture = std::make_shared<RenderTexture>(480, 270);
    // The same texture is the target of the second camera and the picture on the monitor.
    _secondCamera->SetTarget(picture);
    _monitor->SetTexture(picture);
    Tween::Rotate(*_ball, {0, 1, 0}, 360, 12, {.repeats = -1});
    StartTask(Dance());
}

void StagePage::LayFloor() {
    constexpr int width = 9, depth = 7;
    for (int z = 0; z < depth; ++z)
        for (int x = 0; x < width; ++x) {
            Ref<Renderer> tile = Instantiate(_tile, _tile->GetObject().Parent());
            // Puts x from -4 to 4 and z from -4 to 2.
            tile->GetTransform().SetLocalPosition({static_cast<float>(x - width / 2), 0, static_cast<float>(z - 4)});
            _floor.push_back(tile);
        }
    // Hidden after the loop, so the copies are made from an active tile.
    _tile->GetObject().SetActive(false);
}

Task<> StagePage::Dance() {
    for (;;) {
        // The tint takes 0.3 seconds and is over before the next one starts at 0.5.
        for (const Ref<Renderer>& tile : _floor) Tween::Tint(*tile, Random::Pick(_colors), 0.3f);
        co_await Wait::Seconds(0.5f);
    }
}

void StagePage::Update() {
    // A press on the UI must not reach objects behind it.
    if (!Input::MouseDown() || EventSystem::IsPointerOverUI()) return;
    Ray ray = _camera->ScreenRay(Input::MousePosition());
    if (auto hit = Colliders::Raycast(ray)) OnTouched(*hit->object);
}

void StagePage::OnTouched(const SceneObject& object) {
    _hint->SetText("You touched the " + object.Name());
    _confetti->Play();
}
