/*
 * Draws motions as SVG, row under row. Add splits a clip into rows of up to nine beats; for each
 * it writes a title, a puppet every half beat through DrawFrame, and the curves of hands and hips
 * through DrawCurves. All of them append to _drawing and measure from _top, which moves down only
 * when a row is done. Svg wraps what has been gathered so far and can be called once the height is
 * known.
 */
#include "tools/art/motions/MotionSheet.h"

#include <algorithm>

namespace {

constexpr float BeatWidth = 220, BeatsInRow = 9, Margin = 60;
constexpr float StripHeight = 205, CurvesHeight = 70, CurveScale = 0.4f;
constexpr float LookingDown = 8;
constexpr Sided<const char*> SideColours = {"#f0709a", "#40b8e8"};
constexpr const char *Skin = "#ffdece", *Cloth = "#8a78d0", *Ink = "#241a45", *HipsColour = "#e0a000";

} // namespace

// The right-hand turn applies first: the figure is turned to the view and then tilted, so the tilt
// is the same from every side.
MotionSheet::MotionSheet(float viewDegrees)
    : _view(Quaternion::AngleAxis(LookingDown, Outward) * Quaternion::AngleAxis(viewDegrees, Up)) {}

std::vector<MotionSheet::Stroke> MotionSheet::Puppet(const Motion& motion, float beat) {
    Pose pose = motion.At(beat);
    Vector3 head = pose.Carried(Skeleton::HeadCentre, Bone::Head);
    // A stroke without length shows as a dot through its round ends; that makes the head.
    std::vector<Stroke> strokes = {{head, head, 28, Skin},
                                   {pose.Of(Bone::Hips).place, pose.Of(Bone::Chest).place, 16, Cloth},
                                   {pose.Of(Bone::Chest).place, pose.Carried({0, 109, 0}, Bone::Chest), 19, Cloth}};
    for (Side side : BothSides) {
        auto join = [&](Bone from, Bone to, float width, const char* colour) {
            strokes.push_back({pose.Of(from, side).place, pose.Of(to, side).place, width, colour});
        };
        // Places are given for the left side of the resting figure and mirrored for the right.
        auto carried = [&](Vector3 atRest, Bone bone) { return pose.Carried(OnSide(atRest, side), bone, side); };
        join(Bone::Arm, Bone::Forearm, 6.5f, SideColours[side]);
        join(Bone::Forearm, Bone::Hand, 5.5f, SideColours[side]);
        join(Bone::Thigh, Bone::Shin, 11, SideColours[side]);
        join(Bone::Shin, Bone::Foot, 7.5f, SideColours[side]);
        for (int finger = 0; finger < Skeleton::FingerCount; ++finger) {
            Bone base = Skeleton::FingerBone(finger, 0), middle = Skeleton::FingerBone(finger, 1);
            // Goes as far beyond the middle joint as that lies from the base, so a finger is drawn
            // with two straight parts and any bend farther out doesn't show.
            Vector3 tip = motion.GetSkeleton().Place(middle) * 2 - motion.GetSkeleton().Place(base);
            join(Bone::Hand, base, 2.5f, Skin);
            strokes.push_back({pose.Of(base, side).place, carried(tip, middle), 1.8f, Skin});
        }
        strokes.push_back({carried({6, 4, -1}, Bone::Foot), carried({6, 3, 12}, Bone::Toe), 8, "#fff"});
        strokes.push_back({carried({5.5f, 133, 12}, Bone::Head), carried({5.5f, 131, 12}, Bone::Head), 3.5f, Ink});
    }
    return strokes;
}

void MotionSheet::DrawFrame(const std::vector<const Motion*>& together, float beat, float x) {
    std::vector<Stroke> strokes;
    for (const Motion* motion : together)
        for (Stroke stroke : Puppet(*motion, beat)) {
            // Poses are in the skeleton's own measure; scaling them here gives figures that stand
            // together their true sizes.
            stroke.from = _view * stroke.from * motion->GetSkeleton().Scale();
            stroke.to = _view * stroke.to * motion->GetSkeleton().Scale();
            strokes.push_back(stroke);
        }
    // SVG paints later shapes over earlier ones, so the strokes go from the smallest depth to the
    // greatest. Sorting all figures at once lets the limbs of a couple pass before and behind each
    // other.
    std::ranges::sort(strokes, {}, [](const Stroke& stroke) { return stroke.from.z + stroke.to.z; });

    // SVG counts y downward, so the group is flipped to let heights go up. The floor mark is
    // darker on whole beats.
    _drawing << "<g transform='translate(" << x << ' ' << _top + StripHeight - 8 << ") scale(1 -1)'>"
             << "<ellipse rx='40' ry='6' fill='" << (beat == std::floor(beat) ? "#b8b0d0" : "#e0dcec") << "'/>";
    for (const Stroke& stroke : strokes)
        for (auto [colour, width] : {std::pair{Ink, stroke.width + 1.2f}, {stroke.colour, stroke.width}})
            _drawing << "<path d='M" << stroke.from.x << ' ' << stroke.from.y << 'L' << stroke.to.x << ' '
                     << stroke.to.y << "' stroke='" << colour << "' stroke-width='" << width << "'/>";
    _drawing << "</g>\n";
}

void MotionSheet::DrawCurves(const Motion& motion, float from, float to) {
    auto draw = [&](Bone bone, Side side, const char* colour, float zoom, float usualHeight) {
        std::ostringstream heights, ways;
        for (float beat = from; beat <= to; beat += 1 / 30.0f) {
            // Heights are taken from the usual one to keep the curve near the middle of its band:
            // a hand at 130 is 25 above 105 and is drawn 10 above the middle. The places are those
            // in the room, so the view doesn't change the curves.
            Vector3 place = (motion.At(beat).Of(bone, side).place - Up * usualHeight) * zoom;
            float x = Margin + (beat - from) * BeatWidth, middle = _top + StripHeight + CurvesHeight / 2;
            heights << x << ',' << middle - place.y << ' ';
            ways << x << ',' << middle - place.x << ' ';
        }
        _drawing << "<g stroke='" << colour << "'><polyline stroke-width='1.5' points='" << heights.str()
                 << "'/><polyline stroke-dasharray='2 4' points='" << ways.str() << "'/></g>\n";
    };
    for (Side side : BothSides) draw(Bone::Hand, side, SideColours[side], CurveScale, 105);
    // The hips move far less than the hands, so they are drawn three times as large.
    draw(Bone::Hips, Side::Left, HipsColour, 3 * CurveScale, 78);
}

void MotionSheet::Add(const std::vector<const Motion*>& together) {
    // The list must not be empty. The first motion gives the length, the title and the curves for
    // all.
    const Motion& first = *together.front();
    for (float from = 0; from < first.Beats(); from += BeatsInRow) {
        float to = std::min(from + BeatsInRow, first.Beats());
        _drawing << "<text x='4' y='" << _top + 14 << "' fill='" << Ink << "'>"
                 << first.Path().substr(first.Path().rfind('/') + 1) << ' ' << from << "</text>\n";
        // Both ends are drawn, so 16 beats give rows 0..9 and 9..16, with beat 9 in each.
        for (float beat = from; beat <= to; beat += 0.5f) DrawFrame(together, beat, Margin + (beat - from) * BeatWidth);
        DrawCurves(first, from, to);
        _top += StripHeight + CurvesHeight;
    }
}

std::string MotionSheet::Svg() const {
    std::ostringstream svg;
    // The header needs the final height, so it is written here and not before the rows.
    svg << "<svg xmlns='http://www.w3.org/2000/svg' width='" << 2 * Margin + BeatsInRow * BeatWidth << "' height='"
        << _top << "' fill='none' stroke-linecap='round' font-size='14'>"
        << "<rect width='100%' height='100%' fill='#f6f4fb'/>\n"
        << _drawing.str() << "</svg>\n";
    return svg.str();
}
