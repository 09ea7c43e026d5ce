/*
 * Maps the beat to the look of a pulsing image and to the place of a cursor between two marks.
 */
#include "client/rhythm/notes/BeatTrack.h"

#include "client/rhythm/GameModeUtility.h"
#include "engine/ui/Image.h"

DESCRIBE(AlphaAniImage, AniImage, MinAlpha, MaxAlpha)

void AlphaAniImage::Pulse(float quarterBeat) const {
    AniImage->SetColor(Color(1, 1, 1, Lerp(MinAlpha, MaxAlpha, GameModeUtility::GetSinBeat(quarterBeat))));
}

// Start and end must differ in x, because the rate is divided by their distance.
BeatTrack::BeatTrack(const Transform& start, const Transform& end, const Transform& perfect)
    : _judgeMentStartPosX(start.LocalPosition().x),
      _judgeMentEndPosX(end.LocalPosition().x),
      _judgeMentOffSetRate((perfect.LocalPosition().x - _judgeMentStartPosX) /
                           (_judgeMentEndPosX - _judgeMentStartPosX)) {}

void BeatTrack::Move(Transform& cursor, float beat) const {
    // With start 0, end 200 and the perfect mark at 150 the rate is 0.75. Beat 0 gives x 150; beat
    // 0.5 gives 1.25, which wraps to 0.25 and x 50.
    float way = _judgeMentOffSetRate + beat;
    if (way > 1) way -= 1;
    Vector3 place = cursor.LocalPosition();
    place.x = Lerp(_judgeMentStartPosX, _judgeMentEndPosX, way);
    cursor.SetLocalPosition(place);
}
