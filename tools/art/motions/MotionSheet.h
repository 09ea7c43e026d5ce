#pragma once

#include "tools/art/motions/Motion.h"

#include <sstream>

// A drawing to judge motions by: for each a strip of a puppet in half beats, over the curves of its hands and hips.
// The left side is warm and the right one cool; heights are whole lines, and ways to the side are dashed.
class MotionSheet {
public:
    explicit MotionSheet(float viewDegrees);

    void Add(const std::vector<const Motion*>& together);
    std::string Svg() const;

private:
    struct Stroke {
        Vector3 from, to;
        float width;
        const char* colour;
    };

    static std::vector<Stroke> Puppet(const Motion& motion, float beat);
    void DrawFrame(const std::vector<const Motion*>& together, float beat, float x);
    void DrawCurves(const Motion& motion, float from, float to);

    Quaternion _view;
    std::ostringstream _drawing;
    float _top = 0;
};
