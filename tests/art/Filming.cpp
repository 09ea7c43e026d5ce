/*
 * Lets a test go through the camera sets: it lists the shared purposes, tells whether a point lies
 * strictly inside a room and films a set moment by moment for a callback to judge.
 */
#include "tests/art/Filming.h"

#include "engine/app/Engine.h"
#include "engine/camera/DollyCart.h"
#include "engine/camera/VirtualCamera.h"

std::vector<CameraSetType> Filming::SharedPurposes() {
    std::vector<CameraSetType> purposes;
    for (const EnumValue& value : TypeOf<CameraSetType>().values)
        purposes.push_back(static_cast<CameraSetType>(value.value));
    std::erase(purposes, CameraSetType::None);
    std::erase(purposes, CameraSetType::Intro);
    return purposes;
}

bool Filming::IsIn(const Bounds& room, Vector3 p) {
    Vector3 low = room.Min(), high = room.Max();
    return p.x > low.x && p.y > low.y && p.z > low.z && p.x < high.x && p.y < high.y && p.z < high.z;
}

void Filming::Film(StageCameraSet& set, int moments, const std::function<void()>& look) {
    set.Replay(StageCameraController::ENABLE_PRIORITY);
    constexpr float Step = 0.2f;
    Engine::Step(0);
    for (float left = set.GetComponentInChildren<VirtualCamera>()->BlendTime(); left > 0; left -= Step)
        Engine::Step(Step); // or it would still show the set before
    Ref<DollyCart> cart = set.GetComponentInChildren<DollyCart>();
    for (int moment = 0; moment < moments; ++moment) {
        // Spreads the moments evenly over the track: five stand at 0, 1/4, 1/2, 3/4 and the end. A
        // single one gets the start, as the divisor is held at 1.
        cart->SetPosition(cart->Track()->End(cart->Units()) * moment / std::max(moments - 1.0f, 1.0f));
        Engine::Step(0);
        look();
    }
    // Lowers the set's priority again, so that it doesn't compete with the next one.
    set.EnableCameraSet(/*enable=*/false, /*sync=*/false, StageCameraController::DISABLE_PRIORITY);
    Engine::Step(0);
}
