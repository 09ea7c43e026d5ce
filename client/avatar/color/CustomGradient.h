#pragma once

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"
#include "engine/render/Texture.h"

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
    Color color{0, 0, 0, 1};
};

// The colours of a field in which the player picks one: keys along one axis, and over them colours that come in towards
// the corners or the edges. As new it goes from white to black.
//
//     <gradient layout="Vertical" subBlendType="Corner">
//         <keys><Item color="#FFE6D6" time="0"/><Item color="#7A4A30" time="1"/></keys>
//         <cornerColors><Item use="true" color="#FFFFFF"/></cornerColors>
//     </gradient>
class CustomGradient {
public:
    RECORD(CustomGradient)
    BlendMode blendMode{};
    SubBlendMethod subBlendType{};
    Layout layout{};

    CustomGradient() { ResetSetting(); }
    void ResetSetting(); // but for the layout and the kind of what comes in

    const std::vector<ColorKey>& Keys() const { return keys; } // by their time
    int NumKeys() const { return static_cast<int>(keys.size()); }
    const ColorKey& GetKey(int index) const { return keys.at(index); }
    void InitKeys();
    int AddKey(Color color, float time); // these two return its place
    int UpdateKeyTime(int index, float time);
    void UpdateKeyColor(int index, Color color);
    void RemoveKey(int index); // the last one stays

    bool IsUsingCornerBlending(SubBlend_Corner corner) const { return GetCornerColor(corner).has_value(); }
    bool IsUsingSegmentBlending(SubBlend_Segment segment) const { return GetSegmentColor(segment).has_value(); }
    std::optional<Color32> GetCornerColor(SubBlend_Corner corner) const; // none while it isn't in use
    std::optional<Color32> GetSegmentColor(SubBlend_Segment segment) const;
    void SetSubBlend_Corner(SubBlend_Corner corner, bool use, Color color);
    void SetSubBlend_Segment(SubBlend_Segment segment, bool use, Color color);
    void ChangeSubBlendColor_Corner(SubBlend_Corner corner, Color color);
    void ChangeSubBlendColor_Segment(SubBlend_Segment segment, Color color);

    Color32 Evaluate(float xTime, float yTime) const { return Evaluate(layout, xTime, yTime); }
    Color32 Evaluate(Layout along, float xTime, float yTime) const;

    // Each size is drawn once, and again by UpdateTexture, which whoever changes a colour calls. At least 2 × 2.
    Shared<Texture> GetTexture(int width, int height) { return GetTexture(width, height, layout); }
    Shared<Texture> GetTexture(int width, int height, Layout along);
    void UpdateTexture();

private:
    struct TextureProperty {
        Layout layout{};
        Shared<Texture> tex;
    };

    Color32 EvaluateSourceColor(float time) const;
    Color32 EvaluateSubBlend(Color32 sourceColor, float xTime, float yTime) const;

    std::vector<ColorKey> keys;
    std::array<ColorWithExistence, 4> cornerColors, segmentColors; // in the order of their enumerations
    std::vector<TextureProperty> texes;
};
