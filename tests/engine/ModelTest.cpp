/*
 * Puts binary glTF files through the whole way that a model takes: reading, making a template,
 * dressing a figure and drawing it. One test checks that a sound file arrives with the right axes,
 * scale and colours. The others start from the file that Everything builds, damage its JSON or its
 * bytes and hand it to Use, which returns the error as text. A damaged file may be refused with a
 * std::runtime_error or may still work; any other exception escapes from Use and fails the test.
 */
#include "engine/animation/AnimationClip.h"
#include "engine/core/Errors.h"
#include "engine/core/Text.h"
#include "engine/figure/SpringBone.h"
#include "engine/model/ClipReader.h"
#include "engine/model/ModelReader.h"
#include "engine/model/ModelTemplate.h"
#include "engine/render/MeshRenderer.h"
#include "tests/MakeObject.h"
#include "tests/engine/FigureFixture.h"

#include <gmock/gmock.h>
#include <random>

namespace {

class ModelTest : public FigureFixture {
protected:
    static Gltf::File Everything() {
        Gltf::File file = Bow({0, 45, 90});
        AddTube(file, {255, 0, 0}, 0.3f);
        return file;
    }

    // The lowest four bytes of the number, as the format wants them; this counts on a
    // little-endian machine.
    static std::string Word(size_t value) { return {reinterpret_cast<const char*>(&value), 4}; }
    // The file header takes 12 bytes, then come the length of the JSON at 12 and its type at 16,
    // so the text itself begins at 20.
    static std::string JsonOf(const std::string& bytes) {
        return bytes.substr(20, *reinterpret_cast<const uint32_t*>(&bytes[12]));
    }
    // Rebuilds all lengths around the new JSON, so that the reader stumbles over the content and
    // not over the frame. Chunks are padded to multiples of four, with spaces for JSON: 5 bytes
    // become (5 + 3) / 4 * 4 = 8. The binary chunk is taken over as it was.
    static std::string WithJson(const std::string& bytes, std::string json) {
        json.resize((json.size() + 3) / 4 * 4, ' ');
        std::string chunks = Word(json.size()) + "JSON" + json + bytes.substr(20 + JsonOf(bytes).size());
        return "glTF" + Word(2) + Word(12 + chunks.size()) + chunks;
    }

    // All that the game would do with it. The error, if there is one.
    std::string Use(const std::string& bytes) {
        try {
            // Clips are read by a reader of their own, so the file has to pass both.
            ClipReader(bytes, "Spoiled.glb").Read();
            Shared<ObjectTemplate> part = ModelTemplate::Make(*ModelReader(bytes, "Spoiled.glb").Read(), "Spoiled.glb");
            Rig& rig = MakeFigure();
            rig.Wear(*part);
            Drawing::DrawAll();
            // Use runs many hundreds of times in one test; figures left standing would be drawn
            // again in each later round.
            DestroyNow(Ref<SceneObject>(&rig.GetObject()));
            return "";
        } catch (const std::runtime_error& error) {
            return error.what();
        }
    }
};

TEST_F(ModelTest, GivesObjectsMeshesAndTexturesInTheEnginesAxes) {
    ImageData picture(1, 2, {255, 0, 0});
    // The second pixel is green and ends up at the top of the sign, the red one at the bottom.
    // This shows a picture that was turned upside down on the way.
    picture.At(0, 1) = {0, 255, 0};
    Gltf::File file; // in centimetres, and facing +z
    file.images = {{"stripes", picture.EncodePng()}};
    file.materials = {{.shader = "Plain", .image = 0}};
    file.meshes = {{.positions = {{-100, 0, 0}, {100, 0, 0}, {0, 200, 0}},
                    .uvs = {{0, 1}, {1, 1}, {0.5f, 0}},
                    .primitives = {{{0, 1, 2}, 0}}}};
    file.nodes = {{.name = "Foot", .position = {0, 0, 50}, .rotation = Quaternion::AngleAxis(90, {0, 1, 0})},
                  {.name = "Sign", .parent = 0, .position = {0, 0, 100}, .mesh = 0, .components = "<SpringBone/>"}};
    Provide("Props/Sign", file);

    SceneObject& whole = MakeObject("<Include template='Props/Sign.glb' active='false'/>");
    // In the file, the quarter turn of the foot carries the sign's (0, 0, 100) to (100, 0, 0), and
    // with the foot's own place that makes (100, 0, 50) centimetres. In the engine these are
    // metres, and z changes its sign: (1, 0, -0.5).
    Vector3 place = whole.Find("Foot/Sign")->GetTransform().Position();
    EXPECT_LT((place - Vector3(1, 0, -0.5f)).Length(), 1e-5f);
    EXPECT_TRUE(whole.Find("Foot/Sign")->GetComponent<SpringBone>());

    MakeCamera();
    SceneObject& sign = MakeObject("<Object><MeshRenderer mesh='Props/Sign/Sign'/></Object>");
    EXPECT_EQ(sign.GetComponent<MeshRenderer>()->SharedMaterial()->GetTexture(),
              Content::Load<Texture>("Props/Sign/stripes"));
    ImageData front = Drawing::TakePicture();
    EXPECT_EQ(SeenAt(front, 0, 0.2f), Color32(255, 0, 0));
    EXPECT_EQ(SeenAt(front, 0, 1.7f), Color32(0, 255, 0));
    sign.GetTransform().SetLocalEulerAngles({0, 180, 0});
    EXPECT_EQ(SeenAt(Drawing::TakePicture(), 0, 0.2f), Blue) << "it has no back";
    // Asking for a part that the file lacks gives an empty reference and no exception.
    EXPECT_FALSE(Content::Load<Mesh>("Props/Sign/Post"));
    EXPECT_FALSE(Content::Load<AnimationClip>("Props/Sign"));
}

TEST_F(ModelTest, SaysWhatIsWrongWithAFile) {
    struct Case {
        std::string sound, spoiled, error;
    };
    const Case cases[] = {
        {R"("buffers":[{)", R"("buffers":[{"uri":"/etc/passwd",)", "names another file"},
        {R"("images":[{)", R"("images":[{"\u0075ri":"../Other.png",)", "names another file"},
        {R"("buffers":[)", R"("buffers":[{"byteLength":4},)", "more than one buffer"},
        {R"("scene":0)", R"("extras":)" + std::string(100'000, '[') + std::string(100'000, ']'), "nested too deeply"},
        {R"("scene":0)", R"("scene":3)", "no scene 3"},
        {R"("scene":0)", R"("extensionsRequired":["EXT_unknown"])", "needs the extension"},
        {R"("name":"Chest",)", R"("name":"Chest","children":[0],)", "twice"},
        {R"("children":[1])", R"("children":[9])", "no node 9"},
        {R"("translation":[0,1,0])", R"("translation":[0,1])", "too few numbers"},
        {R"("translation":[0,1,0])", R"("translation":[0,1e300,0])", "out of range"},
        {R"("joints":[0,1])", R"("joints":[0])", "matrix for each joint"},
        {R"("joints":[0,1],"inverseBindMatrices")", R"("joints":[0],"other")", "joint that its skin lacks"},
        {R"("count":112)", R"("count":4611686018427387905)", "outside its view"},
        {R"("count":112)", R"("count":100)", "vertex that its mesh lacks"},
        {R"("count":112,"type":"VEC2")", R"("count":100,"type":"VEC2")", "value for each vertex"},
        {R"("count":288)", R"("count":287)", "lacks a corner"},
        {R"("count":3,"type":"VEC4")", R"("count":2,"type":"VEC4")", "value for each time"},
        {R"("byteOffset":0)", R"("byteOffset":18446744073709551612)", "outside its buffer"},
        {R"("material":0)", R"("material":1)", "no material 1"},
        {R"("source":0)", R"("source":-1)", "no image -1"},
        {R"("shader":"Toon")", R"("shader":"Chrome")", "no shader"},
        {R"("name":"Chest",)", R"("name":"Chest","extras":{"components":"</Object>"},)", "no XML"},
    };
    MakeCamera();
    const std::string sound = Gltf::Encode(Everything());
    // The undamaged file has to pass, or the refusals below would prove nothing.
    ASSERT_EQ(Use(sound), "");
    for (const Case& spoiled : cases) {
        std::string json = Text::Replace(JsonOf(sound), spoiled.sound, spoiled.spoiled);
        // The message must name the file as well as the fault, so that whoever made the model can
        // find it.
        EXPECT_THAT(Use(WithJson(sound, json)),
                    testing::AllOf(testing::HasSubstr("Spoiled.glb"), testing::HasSubstr(spoiled.error)));
    }
    // Nothing at all, one byte less than the 20 before the JSON, half of the file, and all but its
    // last four bytes.
    for (size_t length : {size_t{0}, size_t{19}, sound.size() / 2, sound.size() - 4}) {
        std::string cut = sound.substr(0, length);
        // The header states the length of the whole file at byte 8. It is made to agree with the
        // cut, so that the chunks themselves are found too short; below 12 bytes there is no full
        // header to correct.
        if (length >= 12) cut.replace(8, 4, Word(length));
        EXPECT_NE(Use(cut), "") << length;
    }
}

TEST_F(ModelTest, WhatItsExtrasSayNeitherCrashesNorHangs) {
    MakeCamera();
    const char* components[] = {
        "<ParticleSystem rate='1e30' maxCount='2000000000' lifetime='0'/>",
        "<ParticleSystem duration='1e-30'><bursts><Item count='2000000000'/></bursts></ParticleSystem>",
        "<ParticleSystem simulationSpeed='-1' prewarm='true' colors='#F00 #00F'/>",
        "<SpringBone skirt='true' tip='0' radius='nan'/><YieldingArm hand='.' shoulder='.' limit='inf'/>"};
    for (const char* xml : components) {
        Gltf::File file = Everything();
        // Hung below the chest as a node of its own, so the components come to life with the
        // figure that wears the file.
        file.nodes.push_back({.name = "Extra", .parent = Chest, .components = xml});
        Rig& rig = MakeFigure();
        Wear(rig, file);
        Pass(1.5f, 2);
        Drawing::DrawAll();
        DestroyNow(Ref<SceneObject>(&rig.GetObject()));
    }

    const std::string sound = Gltf::Encode(Everything());
    // Adds a track to the clip's extras that would animate the controller of the Animator, the
    // very thing that plays the clip.
    std::string json = Text::Replace(JsonOf(sound), R"("length":)",
                                     R"("tracks":"<Item field='Animator.controller' keys='0:'/>","length":)");
    EXPECT_THAT(Use(WithJson(sound, json)), testing::HasSubstr("can't take away the states"));

    std::vector<std::string> due;
    // A clip of 1e-30 seconds would come round 1e30 times between 0 and 1; the events collected
    // must stay few all the same.
    ClipEvent::Collect({{0, "Step"}}, 0, 1, /*length=*/1e-30, due);
    EXPECT_LE(due.size(), 100u);
}

// The sanitizers judge.
TEST_F(ModelTest, SurvivesAnyNumberAndAnyByteBeingWrong) {
    MakeCamera();
    const std::string sound = Gltf::Encode(Everything()), json = JsonOf(sound);
    int refused = 0;
    // Goes from number to number, digits within names included, and tries each wrong value in its
    // place. A minus sign before the number stays, so "-5" can also become "--1", which is no JSON
    // at all.
    for (size_t at = json.find_first_of("0123456789"); at != json.npos;) {
        size_t end = json.find_first_not_of("0123456789.e-", at);
        for (const char* wrong : {"-1", "0", "3", "2147483648", "[]"})
            refused += !Use(WithJson(sound, json.substr(0, at) + wrong + json.substr(end))).empty();
        at = json.find_first_of("0123456789", end);
    }
    // A fixed seed, so that a failure comes back in the next run.
    std::mt19937 random(1);
    for (int round = 0; round < 300; ++round) {
        std::string bytes = sound;
        for (int i = 0; i < 3; ++i) bytes[random() % bytes.size()] = static_cast<char>(random());
        refused += !Use(bytes).empty();
    }
    // The random rounds can add 300 at most, so some of the replaced numbers must have been
    // refused as well.
    EXPECT_GT(refused, 300);
}

} // namespace
