#pragma once

#include "engine/animation/BoneTrack.h"
#include "engine/scene/SceneObject.h"

// The bones below one object that its clips move, each once, with its pose at rest. Clips are blended here, one over
// the other, so that no bone jumps: a blend begins and ends softly, and keeps its way round.
class BonePoses {
public:
    struct Binding {
        std::vector<int> places; // of each track among the bones; -1: there is no such bone
        // The turn that the last blend was a part of, for each track, and when that was.
        mutable std::vector<Quaternion> ways;
        mutable int64_t blendedIn = -1;
    };

    Binding Bind(SceneObject& root, const std::vector<BoneTrack>& tracks);

    void Begin(); // from the pose at rest
    void BlendOthersToRest(const Binding& binding, float weight);
    void Blend(const std::vector<BoneTrack>& tracks, const Binding& binding, float time, float weight);
    // The pose that is being blended doesn't follow from the last one: the bones go on as they did, and ease into it.
    void BridgeJump() { _isJumping = true; }
    void Write();

private:
    struct Pose {
        Vector3 position;
        Quaternion rotation;
        Vector3 scale;
        friend bool operator==(const Pose&, const Pose&) = default;
    };
    struct Bone {
        std::string name;
        Ref<Transform> transform;
        Pose rest, now, shown, shownBefore;
        Vector3 gapShift; // between the pose that is blended and the one that is shown, at the start of a bridge
        Quaternion gapTurn;
    };

    int FindPlace(SceneObject& root, const std::string& name);
    void MeasureGaps();

    std::vector<Bone> _bones;
    int64_t _pass = 0;
    bool _isJumping = false;
    double _bridgeEnd = 0; // on the game's clock
};
