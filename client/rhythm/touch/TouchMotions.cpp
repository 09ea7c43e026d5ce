/*
 * Draws the moves of a song from a seed, loads each clip once and hands the moves out in turn,
 * from separate lists for normal and finish.
 */
#include "client/rhythm/touch/TouchMotions.h"

#include "client/data/CSVDataManager.h"
#include "client/rhythm/notes/SkillPlan.h"

void TouchMotions::Draw(int normalCount, int finishCount, int randomSeed) {
    DanceMotionDraw motions(CSVDataManager::DANCE_MOTION, randomSeed);
    auto draw = [&](int count, bool isFinish) {
        Moves moves;
        for (int i = 0; i < count; ++i) {
            int index = moves.indexes.emplace_back(motions.GetUniqueRandomMotionIndex(isFinish));
            if (!_clips.contains(index)) _clips[index] = DanceMotionUtility::LoadDanceMotionClip(index);
        }
        return moves;
    };
    // Both lists share one generator, so this order and the counts must be the same on every
    // client, or the finish moves may differ.
    _normal = draw(normalCount, /*isFinish=*/false);
    _finish = draw(finishCount, /*isFinish=*/true);
}

int TouchMotions::Next(bool isFinish) {
    Moves& moves = isFinish ? _finish : _normal;
    // With 3 moves the picks are 0, 1, 2, 0; the test for empty also avoids a remainder by zero.
    return moves.indexes.empty() ? -1 : moves.indexes[moves.next++ % moves.indexes.size()];
}

const Shared<AnimationClip>& TouchMotions::GetClip(int motionIndex) const {
    static const Shared<AnimationClip> none;
    auto found = _clips.find(motionIndex);
    return found == _clips.end() ? none : found->second;
}
