/*
 * Shows the picture for a rank and makes it pulse when the rank changes.
 */
#include "client/rooms/modes/score/RankBadge.h"

#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(RankBadge, _rankImage, _rankSprite, _rankScale, _scoreScaleTime, _rankScaleTweenType)

void RankBadge::SetRank(int rank) {
    // With three pictures, rank 3 takes index 2, while ranks 0 and 4 hide the badge.
    bool isShown = rank > 0 && rank <= std::ssize(_rankSprite);
    _rankImage->GetObject().SetActive(isShown);
    if (isShown) _rankImage->SetSprite(_rankSprite[rank - 1]);
}

void RankBadge::SetRankAnimaion() {
    Transform& badge = _rankImage->GetTransform();
    // Otherwise two tweens could scale one badge.
    _tween.Cancel();
    _tween = Tween::Scale(badge, {Vector3(1, 1, 1), _rankScale}, _scoreScaleTime,
                          {.ease = _rankScaleTweenType,
                           .onEnd = {this, [this] { _rankImage->GetTransform().SetLocalScale({1, 1, 1}); }}});
}
