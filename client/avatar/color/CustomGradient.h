#pragma once

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"
#include "engine/render/Image.h"

#include <array>

enum class BlendMode : int { Linear, Discrete };
enum class Layout : int { Horizontal, Vertical }; // along which the keys lie
enum class SubBlendMethod : int { None, Corner, Segment };
enum class SubBlend_Corner : int { LeftTop, RightTop, LeftBottom, RightBottom, MAX };
enum class SubBlend_Segment : int { Left, Top, Right, Bottom, MAX };
DESCRIBED_ENUM(BlendMode)
DESCRIBED_ENUM(Layout)
DESCRIBED_ENUM(SubBlendMethod)
DESCRIBED_ENUM(SubBlend_Corner)
DESCRIBED_ENUM(SubBlend_Segment)

struct ColorKey {
    RECORD(ColorKey)
    Color color;
    float time = 0; // from 0 to 1
};

struct ColorWithExistence {
    RECORD(ColorWithExistence)
    bool use = false;
    Color color;
};

// The colours of a field in which the player picks one: keys along one axis, and over them colours that come in towards
// the corners or the edges.
//
//     <gradient layout="Vertical" subBlendType="Corner">
//         <keys><Item color="#FFE6D6" time="0"/><Item color="#7A4A30" time="1"/></keys>
//         <cornerColors><Item use="true" color="#FFFFFF"/></cornerColors>
//     </gradient>
struct CustomGradient {
    RECORD(CustomGradient)
    ::BlendMode blendMode{};
    SubBlendMethod subBlendType{};
    ::Layout layout{};
    std::vector<ColorKey> keys;                                  // by their time; none: from white to black
    std::vector<ColorWithExistence> cornerColors, segmentColors; // in the order of their enumerations

    Color32 Evaluate(float xTime, float yTime) const;
    ImageData Render(int width, int height) const; // at least 2 × 2

    void UpdateKeyColor(int index, Color color);
    void ChangeSubBlendColor_Corner(SubBlend_Corner corner, Color color);
    void ChangeSubBlendColor_Segment(SubBlend_Segment segment, Color color);

private:
    Color32 EvaluateSourceColor(float time) const;
    Color32 EvaluateSubBlend(Color32 sourceColor, float xTime, float yTime) const;
};
