#include "client/avatar/color/CustomGradient.h"

#include "client/avatar/color/ColorPickerUtility.h"

DESCRIBE_ENUM(BlendMode, Linear, Discrete)
DESCRIBE_ENUM(Layout, Horizontal, Vertical)
DESCRIBE_ENUM(SubBlendMethod, None, Corner, Segment)
DESCRIBE_ENUM(SubBlend_Corner, LeftTop, RightTop, LeftBottom, RightBottom, MAX)
DESCRIBE_ENUM(SubBlend_Segment, Left, Top, Right, Bottom, MAX)
DESCRIBE(ColorKey, color, time)
DESCRIBE(ColorWithExistence, use, color)
DESCRIBE(CustomGradient, blendMode, subBlendType, layout, keys, cornerColors, segmentColors)

static void ChangeColor(std::vector<ColorWithExistence>& colors, int place, Color color) {
    if (place >= 0 && place < std::ssize(colors)) colors[place].color = color;
}

Color32 CustomGradient::Evaluate(float xTime, float yTime) const {
    return EvaluateSubBlend(EvaluateSourceColor(layout == Layout::Vertical ? yTime : xTime), xTime, yTime);
}

Color32 CustomGradient::EvaluateSourceColor(float time) const {
    static const std::vector<ColorKey> whiteToBlack{{{1, 1, 1, 1}, 0}, {{0, 0, 0, 1}, 1}};
    return ColorPickerUtility::Evaluate(keys.empty() ? whiteToBlack : keys, time, blendMode);
}

Color32 CustomGradient::EvaluateSubBlend(Color32 sourceColor, float xTime, float yTime) const {
    if (subBlendType == SubBlendMethod::Corner)
        return ColorPickerUtility::EvaluateCorner(sourceColor, xTime, yTime, cornerColors);
    if (subBlendType == SubBlendMethod::Segment)
        return ColorPickerUtility::EvaluateSegment(sourceColor, xTime, yTime, segmentColors);
    return sourceColor;
}

ImageData CustomGradient::Render(int width, int height) const {
    width = std::max(width, 2);
    height = std::max(height, 2);
    ImageData image(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) image.At(x, y) = Evaluate(x / (width - 1.0f), y / (height - 1.0f));
    return image;
}

void CustomGradient::UpdateKeyColor(int index, Color color) {
    if (index >= 0 && index < std::ssize(keys)) keys[index].color = color;
}

void CustomGradient::ChangeSubBlendColor_Corner(SubBlend_Corner corner, Color color) {
    ChangeColor(cornerColors, static_cast<int>(corner), color);
}

void CustomGradient::ChangeSubBlendColor_Segment(SubBlend_Segment segment, Color color) {
    ChangeColor(segmentColors, static_cast<int>(segment), color);
}
