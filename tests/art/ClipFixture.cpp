/*
 * Builds a figure out of plain objects, one for each bone, plays animation clips on it and
 * measures the movement. Become makes the figure; Pass, Record and RecordFade each put it into a
 * pose frame by frame and let Now read the places of hips, head, hands and feet in the world. The
 * resulting takes go to HardestJerk and LongestSlide, which need no engine. Clips come from the
 * mounted content or straight from a package file, and the generated content is expected in the
 * second content folder.
 */
#include "tests/art/ClipFixture.h"

#include "client/data/CSVParser.h"
#include "engine/app/Engine.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "tests/MakeObject.h"

namespace {

// The height in metres up to which a foot counts as standing.
constexpr float OnTheFloor = 0.003f;
constexpr Vector3 HeelFromAnkle = {0, -0.09f, 0.04f};

// Recipes count in centimetres and with z the other way round: (0, 50, 10) becomes (0, 0.5, -0.1).
Vector3 InEngine(Vector3 ofRecipe) { return Vector3(ofRecipe.x, ofRecipe.y, -ofRecipe.z) / 100; }

// Writes the children of a bone as nested objects, each with its own children inside, until a bone
// has none. Places are relative to the parent, as the nesting requires.
std::string ObjectsBelow(const Skeleton& skeleton, int parent) {
    std::string text;
    for (int bone = 0; bone < Skeleton::BoneCount; ++bone) {
        const Skeleton::Joint& joint = skeleton.Bones()[bone];
        if (joint.parent != parent) continue;
        Vector3 place = InEngine(skeleton.FromParent(joint));
        text += "<Object name='" + joint.name + "' position='" + std::to_string(place.x) + " " +
                std::to_string(place.y) + " " + std::to_string(place.z) + "'>" + ObjectsBelow(skeleton, bone) +
                "</Object>";
    }
    return text;
}

// Leaves out the height, so lifting or lowering a foot is no way on the floor.
float WayOnFloor(Vector3 from, Vector3 to) { return std::hypot(to.x - from.x, to.z - from.z); }

} // namespace

// The largest distance between matching points, not their sum: one hand that is 5 cm off gives
// 0.05 however well the rest agrees. Heels aren't compared.
float ClipFixture::Frame::DistanceTo(const Frame& other) const {
    float distance = std::max((hips - other.hips).Length(), (head - other.head).Length());
    for (int side = 0; side < 2; ++side)
        distance = std::max(
            {distance, (hands[side] - other.hands[side]).Length(), (feet[side].ball - other.feet[side].ball).Length()});
    return distance;
}

void ClipFixture::SetUp() {
    Engine::Start({.hasWindow = false});
    _downloads = ContentPackage::FromFolder(Files::ContentFolders()[1] + "/packages");
    // The first figure is made before the downloads are mounted, so its controller has to come
    // from the content that is there without them.
    Become(Figure::Girl);
    Content::Mount(_downloads);
}

void ClipFixture::TearDown() {
    Engine::Shutdown();
    Content::Unmount(*_downloads);
}

std::vector<std::string> ClipFixture::ClipsIn(std::string_view folder) const {
    std::vector<std::string> clips;
    for (const auto& package : {ContentPackage::FromFolder(Files::ContentFolders()[1]), _downloads})
        for (const std::string& path : package->Paths())
            if (path.starts_with(folder) && path.ends_with(".glb")) clips.push_back(path.substr(0, path.rfind('.')));
    // A wrong folder would otherwise give an empty list, and a test that loops over it would pass
    // without checking anything.
    EXPECT_FALSE(clips.empty()) << folder;
    return clips;
}

// Throws instead of returning null, so callers can use the clip without a check.
Shared<AnimationClip> ClipFixture::Clip(const std::string& path) {
    if (auto clip = Content::Load<AnimationClip>(path)) return clip;
    throw std::runtime_error("there is no clip " + path);
}

Shared<AnimationClip> ClipFixture::BuiltIn(const std::string& path) {
    // Listed on the first call and kept for all later ones. The list only decides whether there is
    // such a clip; loading still goes through the mounted content. The result is null if the clip
    // isn't there.
    static const auto generated = ContentPackage::FromFolder(Files::ContentFolders()[1]);
    return generated->Contains(path + ".glb") ? Clip(path) : nullptr;
}

Shared<AnimationClip> ClipFixture::Downloaded(const std::string& package, const std::string& path) {
    std::string file = package + ".ad";
    // The package files have lower-case names. The letter is taken as unsigned because tolower is
    // undefined for negative values.
    std::ranges::transform(file, file.begin(), [](unsigned char letter) { return std::tolower(letter); });
    auto opened = ContentPackage::Open(Files::ContentFolders()[1] + "/../downloads/Android/" + file);
    // Read from the opened package itself, which is never mounted here, so a mounted clip with the
    // same path can't take its place.
    return Content::LoadFrom<AnimationClip>(*opened, path + ".anim");
}

std::vector<ClipFixture::Row> ClipFixture::Rows(const std::string& table) {
    std::string text = Content::ReadBytes("packages/TableData/" + table + ".csv");
    CSVParser parser(text);
    parser.NextLine();
    // Copied, because the parser moves on to other lines while the names are still needed as keys.
    std::vector<std::string> header(parser.Fields().begin(), parser.Fields().end());
    // The line after the header isn't data and is skipped. With a header "Index" and a third line
    // "5", the first row has "5" under "Index".
    parser.NextLine();
    std::vector<Row> rows;
    while (parser.NextLine()) {
        Row& row = rows.emplace_back();
        for (size_t column = 0; column < header.size(); ++column) row[header[column]] = parser.Fields().at(column);
    }
    return rows;
}

// Replaces the current figure, if there is one. The bones are collected anew, as the old ones
// belong to the destroyed object.
void ClipFixture::Become(Figure figure) {
    if (animation) DestroyNow(animation->GetObject());
    Skeleton skeleton(figure);
    SceneObject& root = MakeObject("<Object name='Figure'><Rig/><Animator/><CommonAnimation/>" +
                                   ObjectsBelow(skeleton, Skeleton::NoParent) + "</Object>");
    // The places in the text are unscaled; the scale of the root applies to all bones at once, and
    // so to everything Now measures.
    root.GetTransform().SetLocalScale(Vector3(1, 1, 1) * skeleton.Scale());
    animation = root.GetComponent<CommonAnimation>();
    animation->BaseAnimator()->SetController(Content::Load<AnimatorController>(
        figure == Figure::Girl ? "Avatar/Animation/AvatarF" : "Avatar/Animation/AvatarM"));
    _bones.clear();
    // Needs parents to come before their children in the skeleton, since each bone is looked up
    // below its parent's entry in the list.
    for (const Skeleton::Joint& joint : skeleton.Bones())
        _bones.push_back(joint.parent == Skeleton::NoParent ? root.Find(joint.name)
                                                            : _bones[joint.parent]->Find(joint.name));
}

// Hips and head have no sides, so Left is just there to fill the argument. The top of the head and
// the heel have no bones: they are points at a fixed offset in the space of the head and the foot,
// and turn with them.
ClipFixture::Frame ClipFixture::Now() const {
    auto place = [this](Bone bone, Side side, Vector3 local = {}) {
        return _bones[Skeleton::IndexOf(bone, side)]->GetTransform().ToWorld(local);
    };
    auto foot = [&](Side side) { return Foot{place(Bone::Toe, side), place(Bone::Foot, side, HeelFromAnkle)}; };
    return {place(Bone::Hips, Side::Left),
            place(Bone::Head, Side::Left, {0, 0.14f, 0}),
            {place(Bone::Hand, Side::Left), place(Bone::Hand, Side::Right)},
            {foot(Side::Left), foot(Side::Right)}};
}

// Runs the whole engine, so the animator's states and transitions take part. Frames are appended,
// which lets several calls make one continuous take.
void ClipFixture::Pass(float seconds, Take& take) const {
    for (long frame = 0; frame < std::lround(seconds * FramesPerSecond); ++frame) {
        Engine::Step(1 / FramesPerSecond);
        take.push_back(Now());
    }
}

// Samples a single clip by setting its time, without letting the engine run. Both ends are
// included: 2 seconds at 30 frames per second give 61 frames.
ClipFixture::Take ClipFixture::Record(const std::string& path, float framesPerSecond) const {
    Animator& animator = *animation->BaseAnimator();
    Shared<AnimationClip> clip = Clip(path);
    std::shared_ptr<PlayingClip> playing = animator.Player().Prepare(clip);
    // Otherwise the controller's states would go on driving the figure beside the clip. They stay
    // stopped afterwards.
    animator.SetStatesRunning(false);
    animator.Player().SetInput(0, playing);
    animator.Player().SetWeight(1);
    animator.Player().Start();
    Take take;
    for (long frame = 0; frame <= std::lround(clip->length * framesPerSecond); ++frame) {
        playing->time = std::min(frame / framesPerSecond, clip->length - 1e-4f); // a loop would begin again
        animator.Evaluate();
        take.push_back(Now());
    }
    return take;
}

// Records the change from one clip to another as a linear blend, with two frames before and two
// after it, so that a jolt at either end shows. The leaving clip starts two frames before atTime,
// which should therefore lie at least that far into it.
ClipFixture::Take ClipFixture::RecordFade(const std::string& from, float atTime, const std::string& to) const {
    constexpr float Fade = CommonAnimation::DEFAULT_BLEND_TIME;
    Animator& animator = *animation->BaseAnimator();
    ClipPlayer& player = animator.Player();
    std::shared_ptr<PlayingClip> leaving = player.Prepare(Clip(from)), coming = player.Prepare(Clip(to));
    animator.SetStatesRunning(false);
    player.SetWeight(1);
    player.Start();
    Take take;
    for (long frame = -2; frame <= std::lround(Fade * FramesPerSecond) + 2; ++frame) {
        // Negative before the fade, where the share is held at 0 and the leaving clip has the full
        // weight. Halfway through both have 0.5.
        float time = frame / FramesPerSecond, share = Clamp01(time / Fade);
        leaving->time = atTime + time;
        coming->time = std::max(time, 0.0f);
        // Before the fade this input is empty, as it would be in play when the next clip hasn't
        // been asked for yet.
        player.SetInput(0, time < 0 ? nullptr : coming, share);
        player.SetInput(1, leaving, 1 - share);
        animator.Evaluate();
        take.push_back(Now());
    }
    return take;
}

float ClipFixture::HardestJerk(const Take& take) {
    float hardest = 0;
    for (size_t i = 1; i + 1 < take.size(); ++i) {
        auto change = [&](auto part) { return (part(take[i - 1]) + part(take[i + 1]) - part(take[i]) * 2).Length(); };
        hardest = std::max({hardest, change(std::mem_fn(&Frame::hips)), change(std::mem_fn(&Frame::head)),
                            change([](const Frame& frame) { return frame.hands[0]; }),
                            change([](const Frame& frame) { return frame.hands[1]; })});
    }
    return hardest * FramesPerSecond * FramesPerSecond;
}

// How far a standing foot drifts from where it came down. Steps are added as vectors, so swaying
// there and back cancels out, and the largest distance reached is kept.
float ClipFixture::LongestSlide(const Take& take) {
    float longest = 0;
    for (int side = 0; side < 2; ++side) {
        Vector3 slide;
        for (size_t i = 1; i < take.size(); ++i) {
            const Foot &before = take[i - 1].feet[side], &now = take[i].feet[side];
            // A foot may turn on its ball or its heel, so the part that moves less is the one it
            // stands on. If the ball moves 1 cm and the heel 3 cm, only the 1 cm counts.
            bool isOnBall = WayOnFloor(before.ball, now.ball) < WayOnFloor(before.heel, now.heel);
            slide += isOnBall ? now.ball - before.ball : now.heel - before.heel;
            // A foot that is in the air before or after the step starts anew. This comes ahead of
            // the measuring, so the step that lifts it or sets it down isn't taken for a slide.
            if (std::max(before.Height(), now.Height()) > OnTheFloor) slide = {};
            longest = std::max(longest, WayOnFloor({}, slide));
        }
    }
    return longest;
}
