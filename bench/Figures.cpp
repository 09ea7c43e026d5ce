// Six dancers on each stage, under the panels of a dance, in a window of 1280 × 720: what a frame costs, and how much
// memory the dancers' textures take. Without a display:
//
//     xvfb-run -a -s '-screen 0 1280x720x24' bench/run figures
//
// Started by itself it takes the stages to measure ("-" is none); KIVENDO_PICTURE names a file for the last frame.
#include "bench/OwnTime.h"
#include "client/rhythm/stage/StageBase.h"
#include "engine/animation/Animator.h"
#include "engine/app/Engine.h"
#include "engine/app/Window.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "engine/figure/Rig.h"
#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/model/Model.h"
#include "engine/render/Camera.h"
#include "engine/ui/TextLabel.h"

namespace {

// A dancer's figure, dance and place on the stage; the parts to wear are names separated by
// spaces.
struct Dancer {
    const char *figure, *dance;
    Vector3 place;
    const char* parts;
};
constexpr Dancer Dancers[] = {
    {"F", "spin", {-0.6f, 0, -0.8f}, "face_cat_f twin_tails_lilac street_hoodie pleated_skirt boots_black headphones"},
    {"M", "step_side", {0.6f, 0, -0.8f}, "m_basic_face spikes_sky tee_red jeans_blue running_shoes backpack_mint"},
    {"F", "arm_wave", {-1.9f, 0, 0}, "face_gentle_f waves_gold stage_dress_gold heels_red crown_gold"},
    {"M",
     "step_cross",
     {1.9f, 0, 0},
     "face_sharp_m undercut bomber_jacket cargo_trousers high_top_sneakers chain_gold"},
    {"F", "step_side", {-3, 0, 0.8f}, "f_basic_face bob_plum varsity_school skirt_aurora f_basic_shoes"},
    {"M", "spin", {3, 0, 0.8f}, "face_gentle_m curls_brown stage_suit_gold boots_brown glasses_round"}};

// Turns an asset that isn't found into an error with its path, so that no caller has to check for
// null.
template <class T> Shared<T> Need(const std::string& path) {
    if (Shared<T> asset = Content::Load<T>(path)) return asset;
    throw std::runtime_error("there is no " + path);
}

// Finds a part by its bare name in whatever folder below Avatar/Parts it lies. The slash before
// the name keeps "basic_face" from matching "m_basic_face". The listed path has no ending, so it
// is added for loading.
Shared<ObjectTemplate> FindPart(const std::string& name) {
    for (const std::string& path : Content::Paths(typeid(Model)))
        if (path.starts_with("Avatar/Parts/") && path.ends_with("/" + name)) return Need<ObjectTemplate>(path + ".glb");
    throw std::runtime_error("there is no part " + name);
}

// Dresses a figure, sets it dancing in a loop and prints its size. It needs the camera of
// AddCamera, since the meshes are fitted to the main one.
void AddDancer(const Dancer& dancer) {
    Ref<Rig> rig = Instantiate<Rig>(*Need<ObjectTemplate>(std::string("Avatar/Avatar") + dancer.figure));
    rig->GetTransform().SetPosition(dancer.place);
    for (const std::string& part : Text::Split(dancer.parts, " ")) rig->Wear(*FindPart(part));
    // Works on a copy, because the loaded clip may be shared: two of the dancers spin, and looping
    // is meant for these figures only.
    auto clip = std::make_shared<AnimationClip>(
        *Need<AnimationClip>(std::string("Avatar/Animation/Dance/Normal/") + dancer.dance));
    clip->isLooping = true;
    Ref<Animator> animator = rig->GetComponent<Animator>();
    // The animator's own states are switched off, so that the clip given to its player is what
    // moves the figure.
    animator->SetStatesRunning(false);
    animator->Player().SetInput(0, animator->Player().Prepare(clip));
    animator->Player().SetWeight(1);
    animator->Player().Start();

    size_t triangles = 0;
    for (const Ref<SkinnedMeshRenderer>& part : rig->GetObject().GetComponentsInChildren<SkinnedMeshRenderer>())
        triangles += part->Fit(*Camera::Main()).triangles.size();
    std::printf("%zu triangles, %.1f MB of textures (at most 8): %s\n", triangles, rig->TextureBytes() / 1e6,
                dancer.parts);
}

void AddCamera() {
    SceneObject& object = SceneObject::Create("Camera");
    // Tagged as the main camera, which AddDancer asks for when it fits the meshes.
    object.SetTag("MainCamera");
    object.GetTransform().SetPosition({0, 1.4f, -6});
    object.GetTransform().LookAt({0, 0.75f, 0});
    Ref<Camera> camera = object.AddComponent<Camera>();
    camera->SetOrthographic(false);
    camera->SetFieldOfView(35);
    // Sets the bits of all layers and clears that of the UI, so this camera doesn't draw the
    // panels.
    camera->SetLayers(~(1u << Layers::Index("UI")));
}

SceneObject& AddPanels() {
    constexpr int Notes = 9;
    SceneObject& panels = Instantiate(*Need<ObjectTemplate>("Panels"));
    // The template already holds one of each, so the copies start at 1 and end with nine notes and
    // a rank for each of the six dancers.
    for (auto [path, count] :
         {std::pair<const char*, int>("Screen/Row/Keys/Note", Notes), {"Screen/Ranks/Rank", std::size(Dancers)}})
        for (int i = 1; i < count; ++i) Instantiate(*panels.Find(path), panels.Find(path)->Parent());
    return panels;
}

// Runs 20 frames that don't count and then 240 that do, and prints the spread of their lengths
// beside the average processor time.
void Measure(const std::string& what, SceneObject& panels) {
    constexpr int WarmUp = 20, Frames = 240;
    std::vector<double> lengths;
    double own = 0, all = 0;
    for (int frame = -WarmUp; frame < Frames; ++frame) {
        // The clocks are read when the warm-up is over, so that its loading and preparing aren't
        // charged to the measured frames.
        if (frame == 0) own = OwnTime();
        if (frame == 0) all = SecondsOf(CLOCK_PROCESS_CPUTIME_ID);
        double start = SecondsOf(CLOCK_MONOTONIC);
        // The cursor moves from -240 to 238 over the measured frames, and the labels get another
        // number each time, so no frame has the same panels as the one before.
        panels.Find("Screen/Bar/Cursor")->GetRect().SetAnchoredPosition({frame * 2.0f - Frames, 0});
        for (const Ref<TextLabel>& score : panels.GetComponentsInChildren<TextLabel>())
            score->SetText(std::to_string(120'000 + frame * 17));
        // The game always advances by the same step, however long the frame really took, so every
        // run shows the same motion.
        Engine::Step(1 / 60.0);
        Window::Show();
        if (frame >= 0) lengths.push_back(SecondsOf(CLOCK_MONOTONIC) - start);
    }
    // Sorted, the lengths can be read by place: 0 is the best, 120 the middle, and 240 * 95 / 100
    // = 228 the one that 95 % stay within.
    std::ranges::sort(lengths);
    // The time on a clock since the first counted frame, in milliseconds per frame.
    auto mean = [](clockid_t clock, double start) { return (SecondsOf(clock) - start) * 1000 / Frames; };
    std::printf("%s: a frame lasts %.1f ms (at most 16.7; the best %.1f, 95 %% within %.1f); processor time %.1f, main "
                "thread %.1f\n",
                what.c_str(), lengths[Frames / 2] * 1000, lengths[0] * 1000, lengths[Frames * 95 / 100] * 1000,
                mean(CLOCK_PROCESS_CPUTIME_ID, all), mean(CLOCK_THREAD_CPUTIME_ID, own));
}

// Measures the same stage in three states, one after the other, and removes it again.
void MeasureStage(const std::string& name, SceneObject& panels) {
    using enum StageDirectionPlayType;
    Ref<StageBase> stage = Instantiate<StageBase>(*Need<ObjectTemplate>("Stage/" + name));
    stage->Initialize();
    for (auto [direction, when] : {std::pair(Normal, ""), {Extreme, ", extreme"}, {Finish, ", in a finish"}}) {
        stage->SetStageObjectDirection(direction);
        Measure(name + when, panels);
    }
    // Each stage writes to the same file, so the picture of the last one remains.
    if (const char* file = std::getenv("KIVENDO_PICTURE")) Files::Write(file, Drawing::TakePicture().EncodePng());
    // Gone at once, so that the next stage isn't measured together with this one.
    DestroyNow(&stage->GetObject());
}

// Sets up the folders before the engine starts, and measures the panels before the dancers are
// added, so that the first line shows what the panels cost by themselves.
void Run(std::vector<std::string> stages) {
    std::vector<std::string> folders = Files::ContentFolders();
    // Packages are looked for below each content folder as well, after the folders themselves.
    for (const std::string& folder : Files::ContentFolders()) folders.push_back(folder + "/packages");
    Files::SetContentFolder(KIVENDO_BENCH_CONTENT, folders);
    Files::SetDataFolder("/tmp/kivendo-bench-figures");
    Engine::Start({.title = "Figures"});
    AddCamera();
    SceneObject& panels = AddPanels();
    Measure("the panels alone", panels);
    for (const Dancer& dancer : Dancers) AddDancer(dancer);
    for (const std::string& name : stages) {
        if (name == "-")
            Measure("without a stage", panels);
        else
            MeasureStage(name, panels);
    }
    Engine::Shutdown();
}

} // namespace

int main(int count, char** arguments) {
    try {
        const std::vector<std::string> all = {"-", "Beach", "Club", "Festival", "Garden", "Rooftop"};
        // Stages named as arguments replace the whole list. A name without a template throws in
        // Need and ends in exit code 1.
        Run(count > 1 ? std::vector<std::string>(arguments + 1, arguments + count) : all);
        return 0;
    } catch (const std::exception& error) {
        std::printf("the figures can't be measured: %s\n", error.what());
        return 1;
    }
}
