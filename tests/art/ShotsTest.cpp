/*
 * Judges the shared camera shots against what dancers can do in every formation. SetUp loads the
 * cameras and gathers the places of the formations; ReachDuring then records the clips that a
 * purpose may show and boils them down to a few outermost points. Faults films each set and asks a
 * judge about each dancer at each moment, and the tests differ mainly in that judge. A judge reads
 * the live camera, so its answer holds only inside the callback of Film. Screen size is shared
 * state and has to be set before pixels are compared.
 */
#include "client/rhythm/stage/dancers/StageAvatarFormationController.h"
#include "engine/app/Screen.h"
#include "engine/render/Camera.h"
#include "tests/MakeObject.h"
#include "tests/art/ClipFixture.h"
#include "tests/art/Filming.h"

#include <regex>
#include <set>

using namespace Filming;

namespace {

constexpr float FaceHeight = 1.4f, DancerHeight = 1.7f, BodyRadius = 0.2f, HandLength = 0.15f;
constexpr float AboveHead = 0.25f; // from its middle, with hair and heels
constexpr float KeysTop = 204;     // of the row in Dance/Board, on a screen that is 1280 wide
constexpr int Moments = 7;

using Points = std::vector<Vector3>;

// Those that lie farthest in some direction. What shows them shows all.
Points Outermost(const Points& points) {
    // Tries the 27 combinations of -1, 0 and 1 on the axes, with depth weighted by 0.4. For i = 13
    // the direction is zero and simply picks the first point, which does no harm. There must be at
    // least one point.
    Points outermost;
    for (int i = 0; i < 27; ++i) {
        Vector3 direction = Vector3(i % 3 - 1, i / 3 % 3 - 1, (i / 9 - 1) * 0.4f);
        Vector3 farthest = std::ranges::max(points, {}, [&](Vector3 point) { return Dot(point, direction); });
        if (std::ranges::find(outermost, farthest) == outermost.end()) outermost.push_back(farthest);
    }
    return outermost;
}

// The shots that serve all stages, with dancers in every formation.
class Shots : public ClipFixture {
protected:
    // Where parts of a dancer get to, from his place.
    struct Reach {
        Points headAndFeet, limbs;
    };

    void SetUp() override {
        ClipFixture::SetUp();
        // The takes cached in _takes are for this figure, so a test must not change it after the
        // first ReachDuring.
        Become(Figure::Boy); // the larger one
        camera =
            MakeObject(R"(<Object><Camera isOrthographic="false"/><CameraBrain/></Object>)").GetComponent<Camera>();
        cameras = Instantiate(*ObjectTemplate::Load("InGame/StageCameras")).GetComponent<StageCameraController>();
        SceneObject& all = Instantiate(*ObjectTemplate::Load("InGame/StageFormations"));
        for (const auto& formation : all.GetComponentsInChildren<StageAvatarFormationBase>(/*withInactive=*/true))
            for (const Ref<Transform>& place : formation->Positions())
                formations[formation->GetObject().Parent()->Name() + "/" + formation->Name()].push_back(
                    place->Position());
        // The loops over formations would pass without checking anything if none had been loaded.
        ASSERT_GT(formations.size(), 15u);
    }

    // In all clips that a set of this purpose may have to show.
    Reach ReachDuring(CameraSetType purpose) {
        // Purposes that aren't singled out below, such as Fixed, keep this widest pattern and have
        // to cope with all of these clips.
        std::string wanted = "/Dance/|Miss|reaction|Win|Lose";
        if (purpose == CameraSetType::Random || purpose == CameraSetType::Finish) wanted = "/Dance/|Miss";
        if (purpose == CameraSetType::Reaction) wanted = "reaction";
        if (purpose == CameraSetType::Result) wanted = "Win|Lose";
        std::regex pattern(wanted);
        Reach reach;
        for (const std::string& path : ClipsIn("Avatar/")) {
            if (!std::regex_search(path, pattern)) continue;
            if (!_takes.contains(path)) _takes[path] = Record(path, 10);
            for (const Frame& frame : _takes[path]) AddTo(reach, frame);
        }
        return {Outermost(reach.headAndFeet), Outermost(reach.limbs)};
    }

    // Those at the edges may be cut off there, unless they are the main ones.
    std::string FaultOfFraming(Vector3 place, const Reach& reach, bool isMain) const {
        auto isBetweenSides = [](Vector3 seen) { return seen.x > 0 && seen.x < Screen::Size().x; };
        if ((place + Vector3(0, 1) - camera->GetTransform().Position()).Length() < 2.5f) return "a dancer is too near";
        // Goes by the middle of the body, 1 m above the place. A dancer at the edge whose middle
        // is out of the picture is excused altogether; otherwise head and feet still have to fit
        // in height.
        if (!isMain && !isBetweenSides(camera->WorldToScreen(place + Vector3(0, 1)))) return "";
        for (Vector3 point : reach.headAndFeet) {
            Vector3 seen = camera->WorldToScreen(place + point);
            if (seen.y < 0) return "feet are cut off";
            if (seen.y > Screen::Size().y) return "a head is cut off";
            if (isMain && !isBetweenSides(seen)) return "a dancer leaves the picture";
        }
        return "";
    }

    // All dance the same steps, so their places tell who hides whom.
    bool IsHidden(Vector3 place, const Points& places) const {
        Vector3 eye = camera->GetTransform().Position(), face = place + Vector3(0, FaceHeight);
        return std::ranges::any_of(places, [&](Vector3 other) {
            // The point where the line from the eye to the face passes the other dancer's depth.
            // With the eye at z = -6 and 2.2 m high, the face at z = 0 and 1.4 m high and the
            // other at z = -1.5, the share is 0.75 and the height 1.6 m. That is below
            // DancerHeight, so he hides the face if he is within 0.2 m sideways.
            Vector3 passing = Lerp(eye, face, (other.z - eye.z) / (face.z - eye.z));
            return other.z < place.z && passing.y < DancerHeight && std::abs(passing.x - other.x) < BodyRadius;
        });
    }

    // Calls back for each dancer of each formation, at each moment of each set; gives the faults that it names.
    std::multiset<std::string> Faults(CameraSetType purpose,
                                      const std::function<std::string(Vector3, const Points&)>& judge) const {
        // A multiset, because the text doesn't name the moment: the count of a fault is the number
        // of moments at which that dancer has it.
        std::multiset<std::string> faults;
        for (const Ref<StageCameraSet>& set : cameras->SetsOf(purpose))
            Film(*set, Moments, [&] {
                for (const auto& [name, places] : formations)
                    for (size_t i = 0; i < places.size(); ++i)
                        if (std::string fault = judge(places[i], places); !fault.empty())
                            faults.insert(set->Name() + ", " + name + " " + std::to_string(i + 1) + ": " + fault);
            });
        return faults;
    }

    // In these sets each dancer counts as a main one, in others only the one at the first place.
    static bool ShowsAll(CameraSetType purpose) {
        return purpose == CameraSetType::Fixed || purpose == CameraSetType::Result;
    }

    Ref<Camera> camera;
    Ref<StageCameraController> cameras;
    std::map<std::string, Points> formations;

private:
    static void AddTo(Reach& reach, const Frame& frame) {
        for (Vector3 around : {Vector3(0, AboveHead), Vector3(BodyRadius, 0), Vector3(-BodyRadius, 0)})
            reach.headAndFeet.push_back(frame.head + around);
        for (int side = 0; side < 2; ++side) {
            reach.headAndFeet.push_back(frame.feet[side].ball);
            reach.limbs.insert(reach.limbs.end(), {frame.feet[side].ball, frame.hands[side]});
        }
    }

    std::map<std::string, Take> _takes;
};

TEST_F(Shots, FrameFacesAndFeetThroughEveryStepAndJump) {
    for (CameraSetType purpose : SharedPurposes()) {
        Reach reach = ReachDuring(purpose);
        auto judge = [&](Vector3 place, const Points& places) {
            return FaultOfFraming(place, reach, ShowsAll(purpose) || place == places[0]);
        };
        // Screens of 16:9 and of 4:3.
        for (int height : {720, 960}) {
            Screen::SetSize(1280, height);
            EXPECT_THAT(Faults(purpose, judge), testing::IsEmpty()) << height;
        }
    }
}

TEST_F(Shots, OfThePlayShowTheFeetAboveTheKeys) {
    Screen::SetSize(1280, 720);
    auto judge = [&](Vector3 place, const Points&) {
        return camera->WorldToScreen(place).y < KeysTop ? "too low" : "";
    };
    for (CameraSetType purpose : {CameraSetType::Random, CameraSetType::Fixed})
        EXPECT_THAT(Faults(purpose, judge), testing::IsEmpty());
}

TEST_F(Shots, StayInTheirRoomAndHideAFaceOnlyInPassing) {
    for (CameraSetType purpose : SharedPurposes()) {
        std::multiset<std::string> faults = Faults(purpose, [&](Vector3 place, const Points& places) {
            EXPECT_TRUE(IsIn(CamerasRoom, camera->GetTransform().Position()));
            return IsHidden(place, places) ? "hidden" : "";
        });
        for (const std::string& fault : faults) {
            // Dancers are numbered from 1, so this is the one at the first place; the space keeps
            // "11" from matching. He may not be hidden at all, the others at one of the seven
            // moments.
            bool isMain = ShowsAll(purpose) || fault.ends_with(" 1: hidden");
            EXPECT_LE(faults.count(fault), isMain ? 0 : 1) << fault;
        }
    }
}

TEST_F(Shots, HaveDancersWhoHitNeitherTheStageNorANeighbourWhoMissed) {
    Points limbs = ReachDuring(CameraSetType::Fixed).limbs;
    for (const auto& [name, places] : formations)
        for (Vector3 place : places)
            for (Vector3 limb : limbs) {
                // Only the floor plan matters here, so the height is set to 1 m, which lies inside
                // DancersRoom.
                Vector3 at(place.x + limb.x, 1, place.z + limb.z);
                // The limbs end at the wrist or the ball of the foot, so the length of a hand is
                // added outwards, to the side on which the limb is.
                EXPECT_TRUE(IsIn(DancersRoom, at + Vector3(std::copysign(HandLength, limb.x), 0))) << name;
                // A neighbour who missed stands at his place, so a limb has to stay 0.15 + 0.2 =
                // 0.35 m away from it.
                for (Vector3 other : places)
                    if (other != place)
                        EXPECT_GT(std::hypot(at.x - other.x, at.z - other.z), HandLength + BodyRadius) << name;
            }
}

} // namespace
