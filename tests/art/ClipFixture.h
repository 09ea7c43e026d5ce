#pragma once

#include "client/ui/motion/CommonAnimation.h"
#include "engine/content/ContentPackage.h"
#include "tools/art/common/Skeleton.h"

#include <gtest/gtest.h>

// Plays the clips that the build has made on a bare skeleton, as the game does, and measures them in metres.
class ClipFixture : public testing::Test {
protected:
    static constexpr float FramesPerSecond = 60;

    struct Foot {
        Vector3 ball, heel;
        float Height() const { return std::min(ball.y, heel.y); }
    };
    struct Frame {
        Vector3 hips, head;
        std::array<Vector3, 2> hands; // left and right
        std::array<Foot, 2> feet;

        float DistanceTo(const Frame& other) const; // of what is farthest from its place there
    };
    using Take = std::vector<Frame>;
    using Row = std::map<std::string, std::string>;

    void SetUp() override;
    void TearDown() override;

    std::vector<std::string> ClipsIn(std::string_view folder) const; // built in or not
    static Shared<AnimationClip> Clip(const std::string& path);
    static Shared<AnimationClip> BuiltIn(const std::string& path);
    static Shared<AnimationClip> Downloaded(const std::string& package, const std::string& path);
    static std::vector<Row> Rows(const std::string& table);

    void Become(Figure figure);
    Frame Now() const;
    void Pass(float seconds, Take& take) const;
    Take Record(const std::string& path, float framesPerSecond = FramesPerSecond) const; // from end to end
    Take RecordFade(const std::string& from, float atTime, const std::string& to) const; // and two frames on each side

    // The most by which a hand, the head or the hips change their speed, in metres a second in each second.
    static float HardestJerk(const Take& take);
    // The longest way that a foot makes without leaving the floor. It may roll and turn over its ball or its heel.
    static float LongestSlide(const Take& take);

    Ref<CommonAnimation> animation;

private:
    std::vector<Ref<SceneObject>> _bones;
    Shared<ContentPackage> _downloads;
};
