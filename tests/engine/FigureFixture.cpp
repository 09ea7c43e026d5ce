/*
 * Gives tests of figures an engine without a window, and parts to wear that are made in memory. A
 * part is built as a glTF file, packed, mounted as content and loaded from there by Wear. The
 * bones of the files and those of MakeFigure have the same names and places, which lets a part fit
 * the figure. Pass then moves time on, and SeenAt reads a picture taken by the camera of
 * MakeCamera.
 */
#include "tests/engine/FigureFixture.h"

#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/content/PackageWriter.h"
#include "engine/figure/Bones.h"
#include "tests/MakeObject.h"

static constexpr int PixelsPerMetre = 40;

void FigureFixture::SetUp() { Engine::Start({.hasWindow = false}); }

void FigureFixture::TearDown() {
    // The packages stay mounted until the engine is down, so nothing that still runs loses its
    // content.
    Engine::Shutdown();
    for (const Shared<ContentPackage>& package : _packages) Content::Unmount(*package);
}

Gltf::File FigureFixture::BareBones() {
    // Hips and Chest also serve as indices into the nodes, so these two must stay first and in
    // this order.
    return {.metresPerUnit = 1, .nodes = {{.name = "Hips"}, {.name = "Chest", .parent = Hips, .position = {0, 1, 0}}}};
}

int FigureFixture::AddTube(Gltf::File& file, Color32 paint, float radius, float bottom, float top) {
    constexpr uint32_t Sides = 16, Rings = 7; // the first and the last ring are the lids' middles
    int image = Gltf::Add(file.images, {"paint", ImageData(4, 4, paint).EncodePng()});
    int material = Gltf::Add(file.materials, {.image = image, .floats = {{"_USE_SKIN_COLOR", 1}}});
    Gltf::Mesh mesh{.primitives = {{.material = material}, {.material = material}}};
    for (uint32_t ring = 0; ring < Rings; ++ring) {
        // Rings 0 and 1 both lie at the bottom, 5 and 6 at the top. From 0 to 2 the rings 2, 3 and
        // 4 are at 0.5, 1 and 1.5, and the Chest's share there is 0, 0.5 and 1.
        float y = Lerp(bottom, top, Clamp01((ring - 1.0f) / (Rings - 3))), chest = Clamp01(y - 0.5f);
        for (uint32_t side = 0; side < Sides; ++side) {
            Vector3 out(std::sin(2 * Pi * side / Sides), 0, std::cos(2 * Pi * side / Sides));
            mesh.positions.push_back(Vector3(0, y, 0) + out * (ring == 0 || ring == Rings - 1 ? 0 : radius));
            mesh.normals.push_back(out);
            mesh.uvs.push_back({0.5f, 0.5f});
            mesh.weights.push_back({{Hips, Chest}, {1 - chest, chest}});
            // Triangles join a ring to the one before it. The first has none, and own - Sides
            // would wrap around below zero.
            if (ring == 0) continue;
            uint32_t own = ring * Sides + side, next = ring * Sides + (side + 1) % Sides;
            // Rings 1 to 3 go to the first primitive, 4 to 6 to the second.
            std::vector<uint32_t>& indices = mesh.primitives[ring > Rings / 2].indices;
            indices.insert(indices.end(), {own - Sides, next - Sides, next, own - Sides, next, own});
        }
    }
    int skin = Gltf::Add(file.skins, {{Hips, Chest}, {{}, {0, 1, 0}}});
    return Gltf::Add(file.nodes, {.name = "Mesh", .mesh = Gltf::Add(file.meshes, mesh), .skin = skin});
}

Gltf::File FigureFixture::Tube(Color32 paint, float radius, float bottom, float top) {
    Gltf::File file = BareBones();
    AddTube(file, paint, radius, bottom, top);
    return file;
}

Gltf::File FigureFixture::Bow(std::vector<float> degrees, float seconds) {
    Gltf::File file = BareBones();
    file.clip = {.length = seconds, .channels = {{.node = Chest}}};
    for (float angle : degrees) file.clip->channels[0].rotations.push_back(Quaternion::AngleAxis(angle, {0, 0, 1}));
    return file;
}

void FigureFixture::Provide(const std::string& path, const std::string& bytes) {
    PackageWriter writer;
    writer.Add(path, bytes);
    // The list keeps the package for TearDown, which unmounts it.
    _packages.push_back(ContentPackage::FromBytes(writer.Finish(), path));
    Content::Mount(_packages.back());
}

Rig& FigureFixture::MakeFigure(const std::string& tags) {
    // The tags go into the markup as they are, so they must not contain a single quote.
    return *MakeObject("<Object name='Figure'><Rig tags='" + tags + R"(' parts='Parts'/><Animator/><SpringManager/>
        <Object name='Hips'><Object name='Chest' position='0 1 0'/></Object><Object name='Parts'/></Object>)")
                .GetComponent<Rig>();
}

SceneObject& FigureFixture::Wear(Rig& rig, const Gltf::File& part) {
    // Each call adds a package, so the number, and with it the name, differs from part to part.
    std::string name = "Part" + std::to_string(_packages.size());
    Provide(name, part);
    return rig.Wear(*ObjectTemplate::Load(name));
}

Transform& FigureFixture::BoneOf(const Rig& rig, std::string_view name) {
    SceneObject* bone = Bones::Find(rig.GetObject(), name);
    if (!bone) throw std::runtime_error("the figure has no " + std::string(name));
    return bone->GetTransform();
}

void FigureFixture::Pass(float seconds, float framesPerSecond) {
    // Rounded to whole frames: half a second at 25 frames is 12.5, which makes 13 steps.
    for (long frame = 0; frame < std::lround(seconds * framesPerSecond); ++frame) Engine::Step(1 / framesPerSecond);
}

Camera& FigureFixture::MakeCamera() {
    Screen::SetSize(3 * PixelsPerMetre, 3 * PixelsPerMetre);
    Ref<Camera> camera =
        MakeObject("<Object name='Camera' position='0 1 -10'><Camera/></Object>").GetComponent<Camera>();
    camera->SetOrthographicSize(1.5f);
    camera->SetBackground(Color(Blue));
    return *camera;
}

Color32 FigureFixture::SeenAt(const ImageData& picture, float x, float y) {
    // The camera at height 1 sees -1.5 to 1.5 across and -0.5 to 2.5 up. The point (0, 1) is pixel
    // (60, 60) of 120 by 120.
    return picture.At(static_cast<int>((x + 1.5f) * PixelsPerMetre), static_cast<int>((y + 0.5f) * PixelsPerMetre));
}
