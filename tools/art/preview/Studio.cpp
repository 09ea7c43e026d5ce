/*
 * Builds a subject in the scene, sets its animation going, steps the engine and collects a picture
 * for each frame, until Save lays them out in one PNG. A shot without frames leaves its object in
 * the scene and in _kept, so later subjects are taken together with it; Save destroys it. The
 * engine must have been started before, as loading, stepping and drawing go through it.
 */
#include "tools/art/preview/Studio.h"

#include "engine/animation/Animator.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "engine/figure/Bones.h"
#include "engine/figure/Rig.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/Quality.h"
#include "engine/render/SpriteRenderer.h"

#include <filesystem>

// Never returns null, so callers may dereference the result at once.
template <class T> static Shared<T> Need(const std::string& path) {
    if (Shared<T> asset = Content::Load<T>(path)) return asset;
    throw std::runtime_error("there is no " + path);
}

static void Pass(float seconds) {
    constexpr float Frame = 1 / 60.0f;
    // Rounded up, so no step is longer than a frame: 0.04 s is 2.4 frames and becomes three steps
    // of 0.0133 s. Zero seconds make no step at all.
    int count = static_cast<int>(std::ceil(seconds / Frame));
    for (int i = 0; i < count; ++i) Engine::Step(seconds / count);
}

SceneObject& Studio::Build(const std::string& subject, const Shot& shot) {
    std::vector<std::string> paths = Text::Split(subject, "+");
    // The holder takes the place, size and turn of the shot, so the transform that the template
    // brings along stays as it is.
    SceneObject& holder = SceneObject::Create("Subject");
    holder.GetTransform().SetLocalPosition(shot.at);
    holder.GetTransform().SetLocalScale(Vector3(1, 1, 1) * shot.scale);
    Ref<Rig> rig = Instantiate(*Need<ObjectTemplate>(paths.front()), &holder).GetComponentInChildren<Rig>();
    for (const std::string& path : std::span(paths).subspan(1)) {
        std::vector<std::string> words = Text::Split(path, "@");
        Shared<ObjectTemplate> part = Need<ObjectTemplate>(words.front());
        SceneObject* parent = words.size() > 1 ? Bones::Find(holder, words[1]) : &holder;
        if (!parent) throw std::runtime_error(paths.front() + " has no " + words[1]);
        // A part is worn only if it names no object to hang on and the first template has a rig;
        // otherwise it becomes a child of its parent.
        rig&& parent == &holder ? rig->Wear(*part) : Instantiate(*part, parent);
    }
    if (rig) rig->SetSkinColor(shot.skin);
    return holder;
}

void Studio::Play(SceneObject& subject, const Shot& shot) {
    // Without either, an animator in the template is left to do what it does by itself.
    if (shot.clip.empty() && shot.state.empty()) return;
    Ref<Animator> animator = subject.GetComponentInChildren<Animator>();
    // The first child is the instance of the first template; the holder itself is just a frame
    // around it.
    if (!animator) animator = subject.Children().front()->AddComponent<Animator>();
    // A state wins when a clip is set as well.
    if (!shot.state.empty()) return animator->Play(shot.state);
    // The states are halted so that the clip, at full weight, is not competing with them.
    animator->SetStatesRunning(false);
    ClipPlayer& player = animator->Player();
    player.SetInput(0, player.Prepare(Need<AnimationClip>(shot.clip)));
    player.SetWeight(1);
    player.Start();
}

static void HangBehind(SceneObject& camera, const Shot& shot) {
    constexpr float Distance = 100, Excess = 1.08f;
    auto picture = SceneObject::Create("Behind", &camera).AddComponent<SpriteRenderer>();
    picture->SetSprite(Need<Sprite>(shot.behind));
    const Vector2 own = picture->Size();
    // The larger of the two factors covers the view both ways. For a view 1.9 high in a cell of
    // 300 by 600 and a picture of 2 by 1, they are 1.9 and 0.475, so it is drawn 2.05 high.
    const float scale = std::max(shot.sees / own.y, shot.sees * shot.size.x / shot.size.y / own.x) * Excess;
    picture->SetSize(own * scale);
    picture->GetTransform().SetLocalPosition({0, 0, Distance});
}

SceneObject& Studio::AddCamera(const Shot& shot) {
    constexpr float FlatDistance = 20, Near = 0.2f, Far = 300;
    SceneObject& object = SceneObject::Create("Preview");
    // An empty object is returned all the same, so that Take has one to destroy in either case.
    if (shot.ownCamera) return object;
    Ref<Camera> camera = object.AddComponent<Camera>();
    camera->SetDepth(INT_MAX);
    camera->SetBackground(shot.background);
    camera->SetOrthographic(shot.fov == 0);
    camera->SetOrthographicSize(shot.sees / 2);
    camera->SetFieldOfView(shot.fov);
    camera->SetClipPlanes(Near, Far * shot.scale);
    // In perspective, the distance at which `sees` metres fill the height: 1.9 m at 30 degrees
    // need 0.95 / tan 15° = 3.55 m. A flat camera shows the same size from anywhere, so its
    // distance only has to clear the subject.
    float distance =
        shot.fov == 0 ? FlatDistance * shot.scale : shot.sees / 2 / std::tan(shot.fov * DegreesToRadians / 2);
    // An eye at exactly the origin counts as not set.
    object.GetTransform().SetPosition(shot.eye == Vector3() ? shot.look - Vector3(0, 0, distance) : shot.eye);
    object.GetTransform().LookAt(shot.look);
    if (!shot.behind.empty()) HangBehind(object, shot);
    return object;
}

void Studio::Take(const std::string& subject, const Shot& shot) {
    Screen::SetSize(static_cast<int>(shot.size.x), static_cast<int>(shot.size.y));
    Quality::level = static_cast<Quality::Level>(shot.quality);
    GraphicsDevice::Instance().SetSmoothEdges(shot.samples > 1);
    SceneObject& object = Build(subject, shot);
    object.GetTransform().SetLocalEulerAngles({0, shot.turn, 0});
    Play(object, shot);
    if (shot.frames == 0) return _kept.push_back(&object);
    SceneObject& camera = AddCamera(shot);
    // With a time of 0, Pass makes no step, so this is the one that the engine gets before the
    // first picture.
    Engine::Step(0);
    for (int frame = 0; frame < shot.frames; ++frame) {
        Pass(frame == 0 ? shot.time : shot.step);
        // Counted from the first frame rather than added up: turn 90 and turns 45 give 90, 135,
        // 180.
        object.GetTransform().SetLocalEulerAngles({0, shot.turn + shot.turns * frame, 0});
        if (Ref<Rig> rig = object.GetComponentInChildren<Rig>(); rig && !shot.mood.empty()) rig->SetMood(shot.mood);
        _cells.push_back(Drawing::TakePicture());
    }
    // Destroyed at once, or they would still be there when the next subject is taken.
    DestroyNow(Ref<SceneObject>(&camera));
    DestroyNow(Ref<SceneObject>(&object));
}

void Studio::Save(const std::string& file, int columns) {
    if (_cells.empty()) throw std::runtime_error("there is nothing to see in " + file);
    int count = static_cast<int>(_cells.size());
    // Three cells with 8 columns asked for make 3, so no column stays empty. Rows are rounded up:
    // 7 cells in 3 columns take 3.
    columns = std::clamp(columns, 1, count);
    int rows = (count + columns - 1) / columns;
    // The size may change between subjects, so the largest cell sets the grid; what smaller ones
    // leave over keeps the colour of the first pixel.
    int width = std::ranges::max(_cells, {}, &ImageData::width).width;
    int height = std::ranges::max(_cells, {}, &ImageData::height).height;
    ImageData picture(columns * width, rows * height, _cells.front().pixels.front());
    // The first row of cells goes to the highest y: with 3 rows, cell 0 begins at twice the
    // height.
    for (int i = 0; i < count; ++i)
        for (int y = 0; y < _cells[i].height; ++y)
            std::copy_n(&_cells[i].At(0, y), _cells[i].width,
                        &picture.At(i % columns * width, (rows - 1 - i / columns) * height + y));
    Files::Write(std::filesystem::absolute(file), picture.EncodePng());
    _cells.clear();
    for (const Ref<SceneObject>& object : std::exchange(_kept, {})) DestroyNow(object);
}
