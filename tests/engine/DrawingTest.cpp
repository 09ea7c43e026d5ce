/*
 * Checks the order in which Drawing hands out drawables and the pixels that come out in the end.
 * The order tests need no graphics device: sheets enter themselves into Drawing, and the names
 * that Drawing::Sorted gives for a camera are joined into one string to compare. The picture tests
 * start the device without a window, look at a scene at a hundred pixels for a unit and compare
 * single pixels with expected colours. Objects live in one shared SceneWorld, so it has to be
 * emptied after a test or they would turn up in the next one.
 */
#include "engine/app/Screen.h"
#include "engine/content/Content.h"
#include "engine/core/Text.h"
#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SortingGroup.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/SceneWorld.h"
#include "tests/Pictures.h"

#include <gtest/gtest.h>

namespace {

// Notes nothing but its place in the order.
class Sheet : public Component, public IDrawable {
    COMPONENT(Sheet, Component)
public:
    int layer = 0, order = 0;
    DrawKind kind = DrawKind::Canvas;
    float distance = 0;

    int SortingLayerId() const override { return layer; }
    int SortingOrder() const override { return order; }
    DrawKind Kind() const override { return kind; }
    // The layer of the object decides whether a camera sees the sheet; the field layer is only the
    // sorting layer and has no say here.
    bool IsSeenBy(const Camera& camera) const override { return camera.SeesLayer(GetObject().Layer()); }
    float Distance(const Camera&) const override { return distance; }
    void Draw(GraphicsDevice&, const Camera&) override {}

protected:
    // A sheet is in the list just while it is enabled, so switching an object off and on enters it
    // anew, behind sheets that were added later.
    void OnEnabled() override { Drawing::Add(*this); }
    void OnDisabled() override { Drawing::Remove(*this); }
};
DESCRIBE(Sheet)

class DrawingTest : public testing::Test {
protected:
    // The scene is emptied before the device shuts down, so that no renderer outlives the device.
    // Shutdown also runs after tests that never started it.
    void TearDown() override {
        SceneWorld::Instance().Clear();
        GraphicsDevice::Instance().Shutdown();
        Screen::Reset();
    }
    static Ref<Camera> MakeCamera() {
        SceneObject& object = SceneObject::Create("camera");
        object.GetTransform().SetPosition({0, 0, -10});
        return object.AddComponent<Camera>();
    }
    static void MakeSheet(std::string name, int layer, int order, IDrawable::DrawKind kind, float distance = 0) {
        Ref<Sheet> sheet = SceneObject::Create(std::move(name)).AddComponent<Sheet>();
        sheet->layer = layer;
        sheet->order = order;
        sheet->kind = kind;
        sheet->distance = distance;
    }
    static std::string Order(const Camera& camera) {
        std::string names;
        // IDrawable knows nothing of Component, so the cast goes sideways through the whole
        // object. It would give null for a drawable that is no component. Names of one letter keep
        // the joined string readable.
        for (IDrawable* drawable : Drawing::Sorted(camera)) names += dynamic_cast<Component*>(drawable)->Name();
        return names;
    }
};

TEST_F(DrawingTest, AGroupLiesAboveOrBelowOthersAsAWhole) {
    using enum IDrawable::DrawKind;
    Ref<Camera> camera = MakeCamera();
    auto group = [](SceneObject* parent, int order) {
        SceneObject& object = SceneObject::Create("group", parent);
        object.AddComponent<SortingGroup>()->SetSortingOrder(order);
        return &object;
    };
    // The sheet starts at the root, where its name is enough to find it, and only then moves below
    // its group. So the group has to be found from the place in the tree after the move, not from
    // the one at the time of creation.
    auto add = [](const char* name, SceneObject* parent, int order) {
        MakeSheet(name, 0, order, Flat);
        Scenes::Find(name)->SetParent(parent);
    };
    SceneObject *late = group(nullptr, 2), *early = group(nullptr, 1), *inner = group(early, -3);
    add("e", late, -50);
    add("c", early, 0);
    add("d", early, 90);
    add("b", inner, 70);
    add("a", inner, 60);
    MakeSheet("f", 0, 3, Flat);
    MakeSheet("0", 0, 0, Flat);
    // Among the roots the orders are 0 for "0", 1 for early, 2 for late and 3 for f. Within early
    // the inner group comes first with -3 and brings a (60) and b (70), then c (0) and d (90). The
    // -50 of e counts only inside late, so e still lies above d.
    EXPECT_EQ(Order(*camera), "0abcdef");
    early->GetComponent<SortingGroup>()->SetEnabled(false); // its parts stand for themselves
    // Now inner stands among the roots with -3, c ties with "0" at 0 and comes first, late follows
    // with 2, f with 3, and d is last with its own 90.
    EXPECT_EQ(Order(*camera), "abc0efd");
}

TEST_F(DrawingTest, LayersThenOrdersThenKindsThenDistance) {
    using enum IDrawable::DrawKind;
    Ref<Camera> camera = MakeCamera();
    // The sheets are made nearly in reverse, so the expected order can't come from the order of
    // creation. Only b and c are made in the order they are drawn in.
    MakeSheet("i", 1, -5, Canvas);
    MakeSheet("h", 0, 7, Canvas);
    MakeSheet("g", 0, 0, Solid, 1);
    MakeSheet("f", 0, 0, Solid, 9);
    MakeSheet("e", 0, 0, Flat, 2);
    MakeSheet("d", 0, 0, Flat, 3);
    MakeSheet("b", 0, 0, Canvas, 1);
    MakeSheet("c", 0, 0, Canvas, 8);
    MakeSheet("a", 0, -1, Solid);
    // The sorting layer outweighs the order: i has the lowest order and still comes last. With
    // both equal, canvases come before flat things and those before solid ones. Flat and solid
    // ones go from far to near (3 before 2, 9 before 1), while canvases ignore the distance: b
    // with 1 stays before c with 8.
    EXPECT_EQ(Order(*camera), "abcdefghi");

    // Canvases keep the order of the tree when they are switched off and on, or moved.
    Ref<SceneObject> b = Scenes::Find("b");
    b->SetActive(false);
    b->SetActive(true);
    EXPECT_EQ(Order(*camera), "abcdefghi");
    // A parent comes before its child in the tree, so b now follows c.
    b->SetParent(Scenes::Find("c").Get());
    EXPECT_EQ(Order(*camera), "acbdefghi");

    // The layers of a camera are a set of bits: 2 is the bit of layer 1 alone, where only b is.
    b->SetLayer(1);
    camera->SetLayers(2);
    EXPECT_EQ(Order(*camera), "b");
}

ImageData MakeCircle(int size, Color32 color) {
    ImageData image(size, size);
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            // The distance of the pixel's middle from the rim, positive inside. Clamping it to
            // 0..1 gives a soft edge one pixel wide. For a size of 100, pixel (0, 50) lies 49.5
            // from the centre, so edge is about 0.497 and an alpha of 255 becomes 126.
            float edge = size / 2.0f - (Vector2(x + 0.5f, y + 0.5f) - Vector2(size / 2.0f, size / 2.0f)).Length();
            image.At(x, y) = {color.r, color.g, color.b, static_cast<unsigned char>(Clamp01(edge) * color.a)};
        }
    return image;
}

Shared<Sprite> MakeSprite(ImageData image) {
    return std::make_shared<Sprite>(std::make_shared<Texture>(std::move(image)));
}

Shared<Mesh> MakeCube(Color32 color) {
    auto cube = std::make_shared<Mesh>();
    for (int side = 0; side < 6; ++side) {
        // Each side is the front one, at z = -1, turned into place: four turns about y make the
        // walls, two about x the top and the bottom.
        Quaternion turn = side < 4 ? Quaternion::FromEuler({0, side * 90.0f, 0})
                                   : Quaternion::FromEuler({side == 4 ? 90.0f : -90.0f, 0, 0});
        std::array<Vertex, 4> corners;
        const Vector2 places[] = {{-1, -1}, {-1, 1}, {1, 1}, {1, -1}};
        for (int i = 0; i < 4; ++i) corners[i] = {turn * Vector3(places[i].x, places[i].y, -1), {}, color};
        cube->geometry.AddQuad(corners);
        // One normal for each corner of the quad, to keep the normals in step with the vertices
        // that AddQuad appends.
        cube->geometry.normals.insert(cube->geometry.normals.end(), 4, turn * Vector3(0, 0, -1));
    }
    // Six sides of two triangles make 36 indices. The range and the bounds have to be set after
    // the geometry is complete.
    cube->ranges = {{0, 36}};
    cube->MeasureBounds();
    return cube;
}

// A board of stripes seen through a round hole, and another one cut by a rectangle that turns with it.
class Window : public Renderer {
    COMPONENT(Window, Renderer)
public:
    Shared<Sprite> shape, board;
    bool isRound = false;

    Bounds WorldBounds() const override { return {GetTransform().Position(), {}}; }
    DrawKind Kind() const override { return DrawKind::Flat; }
    void Draw(GraphicsDevice& device, const Camera&) override {
        Geometry shapeQuad, boardQuad;
        shape->AddTo(shapeQuad, {-1, -1, 2, 2}, {});
        // The board is twice as wide and high as the shape, so stripes would show around it if the
        // mask or the clip did not hold.
        board->AddTo(boardQuad, {-2, -2, 4, 4}, {});
        DrawState state{.transform = GetTransform().LocalToWorld(), .texture = shape->texture.get()};
        if (isRound) {
            // The shape is drawn into the mask first, then the board at level 1, where the mask
            // lets it through, and at last the shape once more to leave the mask. Without the last
            // step the mask would stay in force for whatever is drawn next.
            state.mask = DrawState::Mask::Enter;
            device.Draw(shapeQuad, 0, 6, state);
        }
        DrawState inside{.transform = state.transform, .texture = board->texture.get()};
        inside.maskLevel = isRound;
        inside.isClipped = !isRound;
        // In the window's own space: x from -1 to 1 and y from -0.5 to 0.5.
        inside.clip = {-1, -0.5f, 2, 1};
        device.Draw(boardQuad, 0, 6, inside);
        if (isRound) {
            state.mask = DrawState::Mask::Leave;
            device.Draw(shapeQuad, 0, 6, state);
        }
    }
};
DESCRIBE(Window)

class PictureTest : public DrawingTest {
protected:
    void SetUp() override {
        GraphicsDevice::Instance().StartWithoutWindow();
        camera = MakeCamera();
        camera->SetOrthographicSize(3.6f); // a hundred pixels for a unit
        camera->SetBackground({0.2f, 0.3f, 0.4f, 1});
    }
    template <class T> static Ref<T> Make(Vector3 position, int order) {
        SceneObject& object = SceneObject::Create();
        object.GetTransform().SetPosition(position);
        Ref<T> renderer = object.AddComponent<T>();
        renderer->SetSortingOrder(order);
        return renderer;
    }
    static Ref<MeshRenderer> MakeSolid(Vector3 position, int order, Color32 color) {
        Ref<MeshRenderer> renderer = Make<MeshRenderer>(position, order);
        renderer->SetMesh(MakeCube(color));
        renderer->SetSharedMaterial(std::make_shared<Material>("Lit"));
        return renderer;
    }
    // The picture must be as large as the screen of the camera, since WorldToScreen gives the
    // pixel, with rows counted from the bottom. Each channel may be off by 2, which leaves room
    // for rounding in blending and filtering.
    void ExpectPixel(const ImageData& picture, Vector3 world, Color32 expected, const char* what) const {
        Vector3 screen = camera->WorldToScreen(world);
        Color32 p = picture.At(static_cast<int>(screen.x), static_cast<int>(screen.y));
        auto isNear = [](int a, int b) { return std::abs(a - b) <= 2; };
        EXPECT_TRUE(isNear(p.r, expected.r) && isNear(p.g, expected.g) && isNear(p.b, expected.b) &&
                    isNear(p.a, expected.a))
            << what << " is " << int(p.r) << " " << int(p.g) << " " << int(p.b) << " " << int(p.a);
    }

    Ref<Camera> camera;
};

TEST_F(PictureTest, ShowsSpritesMasksAndModels) {
    // A frame whose border keeps its width, with a half transparent ball on it.
    ImageData frame(48, 48, {240, 180, 60});
    for (int y = 12; y < 36; ++y) std::fill_n(&frame.At(12, y), 24, Color32(250, 245, 230));
    Ref<SpriteRenderer> panel = Make<SpriteRenderer>({-4, 1.5f}, 0);
    panel->SetSprite(MakeSprite(frame));
    // The border is in pixels of the sprite: 12 of them are 0.12 units, however far SetSize
    // stretches the middle. The panel begins at x = -5.5, so its border reaches to -5.38, between
    // the two points that are checked below.
    panel->GetSprite()->border = {12, 12, 12, 12};
    panel->SetSize({3, 2});
    Ref<SpriteRenderer> ball = Make<SpriteRenderer>({-4, 1.5f}, 1);
    ball->SetSprite(MakeSprite(MakeCircle(100, {255, 0, 0, 255})));
    ball->SetColor({1, 1, 1, 0.5f});

    ImageData stripes(64, 64, {255, 255, 255});
    for (int y = 0; y < 64; y += 16)
        for (int row = y; row < y + 8; ++row) std::fill_n(&stripes.At(0, row), 64, Color32(30, 120, 220));
    Ref<Window> hole = Make<Window>({0, 1.5f}, 0), turned = Make<Window>({4, 1.5f}, 0);
    hole->isRound = true;
    for (Ref<Window> window : {hole, turned}) {
        window->board = MakeSprite(stripes);
        window->shape = MakeSprite(MakeCircle(200, {}));
    }
    turned->GetTransform().SetLocalEulerAngles({0, 0, 30});

    // Two cubes that cross each other; a third one of a higher order lies on top although it stands behind.
    Ref<MeshRenderer> red = MakeSolid({-3.5f, -1.8f, 0}, 0, {230, 60, 60});
    Ref<MeshRenderer> green = MakeSolid({-2.5f, -1.8f, 0.4f}, 0, {60, 200, 90});
    Ref<MeshRenderer> blue = MakeSolid({-1.4f, -1.8f, 50}, 1, {70, 110, 240});
    for (const Ref<MeshRenderer>& cube : {red, green, blue}) cube->GetTransform().SetLocalEulerAngles({25, 35, 0});

    ImageData picture = Drawing::TakePicture();
    SavePicture(picture, "Drawing");
    ASSERT_EQ(picture.width, 1280);
    // 0.2, 0.3 and 0.4 of 255 are 51, 76.5 and 102.
    ExpectPixel(picture, {0, -3}, {51, 77, 102}, "the background");
    ExpectPixel(picture, {-5.45f, 1.5f}, {240, 180, 60}, "the left border");
    ExpectPixel(picture, {-5.3f, 1.5f}, {250, 245, 230}, "the panel");
    // Half of the red ball over {250, 245, 230}: (255 + 250) / 2 is 252.5, 245 / 2 is 122.5 and
    // 230 / 2 is 115.
    ExpectPixel(picture, {-4, 1.5f}, {253, 123, 115}, "the ball on the panel");
    // 0.9 to the side and 0.9 up is 1.27 from the centre: outside the circle of radius 1, but
    // still inside its quad. So the mask has to follow the alpha of the shape.
    ExpectPixel(picture, {0.9f, 2.4f}, {51, 77, 102}, "outside of the hole");
    // The board shows 64 rows on 4 units. 0.25 above its middle is row (2 + 0.25) * 16 = 36, the
    // fifth row of a blue stripe that starts at 32.
    ExpectPixel(picture, {0, 1.75f}, {30, 120, 220}, "a stripe in the hole");
    // 0.8 above the middle is about 0.69 in the turned window, beyond its 0.5. An upright box
    // around the turned clip would reach up to 0.93 and let the stripes show here.
    ExpectPixel(picture, {4, 2.3f}, {51, 77, 102}, "outside of the turned window");

    // A camera that draws into a texture keeps what is transparent.
    camera->SetBackground({0, 0, 0, 0});
    // The same size as the screen, so that ExpectPixel finds the same points in the texture.
    camera->SetTarget(std::make_shared<RenderTexture>(1280, 720));
    camera->DrawNow();
    ExpectPixel(camera->Target()->Pixels(), {-4, 1.5f}, {253, 123, 115}, "the ball in the texture");
    ExpectPixel(camera->Target()->Pixels(), {0, -3}, {0, 0, 0, 0}, "the empty texture");
    panel->SetEnabled(false);
    camera->DrawNow();
    // The colour stays full red beside an alpha of 128: what Pixels returns is not multiplied by
    // the alpha.
    ExpectPixel(camera->Target()->Pixels(), {-4, 1.5f}, {255, 0, 0, 128}, "the ball alone");
}

// As in the windows of the interface, whose cameras see very deep.
TEST_F(PictureTest, TellsThinLayersApartInDeepViews) {
    // The view is 110000 deep and the layers are 0.001 apart, one part in 110 million. A depth
    // value of 24 bits has only about 16.8 million steps.
    camera->SetClipPlanes(-100000, 10000);
    MakeSolid({0, 0, 300}, 0, {0, 0, 255})->SetSharedMaterial(nullptr);
    MakeSolid({0, 0, 299.999f}, 0, {255, 0, 0})->SetSharedMaterial(nullptr);
    ImageData picture = Drawing::TakePicture();
    for (float x : {-0.9f, -0.3f, 0.4f, 0.8f}) ExpectPixel(picture, {x, x}, {255, 0, 0}, "the nearer layer");
}

TEST_F(PictureTest, AChangedTextureIsDrawnAnew) {
    Ref<SpriteRenderer> sprite = Make<SpriteRenderer>({0, 0}, 0);
    auto texture = std::make_shared<Texture>(ImageData(100, 100, {255, 255, 255}));
    sprite->SetSprite(std::make_shared<Sprite>(texture));
    ExpectPixel(Drawing::TakePicture(), {0.2f, 0.2f}, {255, 255, 255}, "the first picture");
    // The texture has already been drawn once, so both changes must reach the device before the
    // next picture. The sprite covers -0.5 to 0.5, which puts the point 0.2 at pixel 70, inside 60
    // to 80, and -0.2 at pixel 30, inside 20 to 40.
    texture->SetPixels(60, 60, ImageData(20, 20, {0, 0, 255}));
    texture->SetPixels(20, 20, ImageData(20, 20, {0, 255, 0}));
    ImageData picture = Drawing::TakePicture();
    ExpectPixel(picture, {0.2f, 0.2f}, {0, 0, 255}, "the upper part");
    ExpectPixel(picture, {-0.2f, -0.2f}, {0, 255, 0}, "the lower part");
    ExpectPixel(picture, {-0.4f, 0.2f}, {255, 255, 255}, "the rest");
}

TEST(MaterialTest, ARendererChangesOnlyItsOwn) {
    auto shared = std::make_shared<Material>();
    SceneObject& object = SceneObject::Create();
    Ref<SpriteRenderer> first = object.AddComponent<SpriteRenderer>();
    first->SetSharedMaterial(shared);
    // GetMaterial gives the renderer a material of its own, so the shared one keeps its default
    // colour.
    first->GetMaterial().SetColor("_Color", {1, 0, 0, 1});
    EXPECT_EQ(shared->GetColor(), Color());
    Ref<SpriteRenderer> second = Instantiate(object).GetComponent<SpriteRenderer>();
    first->GetMaterial().SetColor("_Color", {0, 1, 0, 1});
    // The copy was made while the first one was red. Turning the first green afterwards must not
    // reach it.
    EXPECT_EQ(second->GetMaterial().GetColor(), Color(1, 0, 0, 1));
    SceneWorld::Instance().Clear();
}

} // namespace
