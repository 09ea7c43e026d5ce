#pragma once

#include "engine/content/Content.h"
#include "engine/figure/Rig.h"
#include "engine/render/Camera.h"
#include "tools/art/common/Gltf.h"

#include <gtest/gtest.h>

// A figure of two bones: "Hips" stands on the floor, and "Chest" a metre above it. Its files are written as the art
// tools write theirs, and come out of a package.
class FigureFixture : public testing::Test {
protected:
    static constexpr int Hips = 0, Chest = 1; // among the nodes and the joints of a file

    void SetUp() override;
    void TearDown() override;

    static Gltf::File BareBones();
    // A closed tube on the bones, from `bottom` to `top`, with a primitive for each half. Without alpha it is skin.
    static int AddTube(Gltf::File& file, Color32 paint, float radius, float bottom = 0, float top = 2);
    static Gltf::File Tube(Color32 paint, float radius, float bottom = 0, float top = 2);
    // Turns the chest about z, evenly from angle to angle.
    static Gltf::File Bow(std::vector<float> degrees, float seconds = 1);

    void Provide(const std::string& path, const std::string& bytes);
    void Provide(const std::string& name, const Gltf::File& file) { Provide(name + ".glb", Gltf::Encode(file)); }
    Rig& MakeFigure(const std::string& tags = "F");
    SceneObject& Wear(Rig& rig, const Gltf::File& part);
    static Transform& BoneOf(const Rig& rig, std::string_view name);
    static void Pass(float seconds, float framesPerSecond = 60);

    // It sees from -1.5 to 1.5 metres across and from -0.5 to 2.5 up, at 40 pixels a metre, before blue.
    static constexpr Color32 Blue{0, 0, 255};
    static Camera& MakeCamera();
    static Color32 SeenAt(const ImageData& picture, float x, float y);

private:
    std::vector<Shared<ContentPackage>> _packages;
};
