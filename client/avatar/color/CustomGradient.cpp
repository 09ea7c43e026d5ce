/*
 * Keeps the keys of a gradient sorted by time and turns them into colours and textures. Evaluate
 * reads the keys along one axis, then lays the corner or edge colours over the result, as
 * subBlendType says. GetTexture remembers the textures it makes, and UpdateTexture redraws them in
 * place, so whoever holds one keeps the same object. The methods that change keys or colours don't
 * redraw anything themselves.
 */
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

static std::optional<Color32> InUse(const ColorWithExistence& color) {
    return color.use ? std::optional(Color32(color.color)) : std::nullopt;
}

// ---- Its colours

void CustomGradient::ResetSetting() {
    InitKeys();
    blendMode = BlendMode::Linear;
    cornerColors.fill({});
    segmentColors.fill({});
    // Textures handed out before live on with their holders, but UpdateTexture no longer reaches
    // them.
    texes.clear();
}

void CustomGradient::InitKeys() { keys = {{{1, 1, 1, 1}, 0}, {{0, 0, 0, 1}, 1}}; }

// The new key goes in front of the first later one, which keeps the order that
// ColorPickerUtility::Evaluate relies on; among equal times it comes last. Between keys at 0 and
// 1, one at 0.5 gets place 1.
int CustomGradient::AddKey(Color color, float time) {
    auto later = std::ranges::find_if(keys, [=](const ColorKey& key) { return key.time > time; });
    return static_cast<int>(keys.insert(later, {color, time}) - keys.begin());
}

// The colour is copied first, because RemoveKey destroys the key that holds it. The place can
// change: of keys at 0, 0.5 and 1, moving the first to 0.7 returns 1. An index out of range throws
// in GetKey before anything is changed.
int CustomGradient::UpdateKeyTime(int index, float time) {
    const Color color = GetKey(index).color;
    RemoveKey(index);
    return AddKey(color, time);
}

void CustomGradient::UpdateKeyColor(int index, Color color) {
    if (index >= 0 && index < NumKeys()) keys[index].color = color;
}

void CustomGradient::RemoveKey(int index) {
    if (index >= 0 && index < NumKeys() && NumKeys() > 1) keys.erase(keys.begin() + index);
}

// MAX is no corner: at() throws for it.
std::optional<Color32> CustomGradient::GetCornerColor(SubBlend_Corner corner) const {
    return InUse(cornerColors.at(static_cast<size_t>(corner)));
}

std::optional<Color32> CustomGradient::GetSegmentColor(SubBlend_Segment segment) const {
    return InUse(segmentColors.at(static_cast<size_t>(segment)));
}

void CustomGradient::SetSubBlend_Corner(SubBlend_Corner corner, bool use, Color color) {
    cornerColors.at(static_cast<size_t>(corner)) = {use, color};
}

void CustomGradient::SetSubBlend_Segment(SubBlend_Segment segment, bool use, Color color) {
    segmentColors.at(static_cast<size_t>(segment)) = {use, color};
}

// Whether the corner is in use stays as it was, so the new colour of an unused one doesn't show.
void CustomGradient::ChangeSubBlendColor_Corner(SubBlend_Corner corner, Color color) {
    cornerColors.at(static_cast<size_t>(corner)).color = color;
}

void CustomGradient::ChangeSubBlendColor_Segment(SubBlend_Segment segment, Color color) {
    segmentColors.at(static_cast<size_t>(segment)).color = color;
}

// ---- What they give

Color32 CustomGradient::Evaluate(Layout along, float xTime, float yTime) const {
    // Only the keys depend on the direction; the corners and edges need both coordinates.
    return EvaluateSubBlend(EvaluateSourceColor(along == Layout::Vertical ? yTime : xTime), xTime, yTime);
}

Color32 CustomGradient::EvaluateSourceColor(float time) const {
    // Without keys, a fresh gradient answers with its white to black. Its constructor puts in two
    // keys, so this goes no deeper than one step.
    return keys.empty() ? CustomGradient().EvaluateSourceColor(time)
                        : ColorPickerUtility::Evaluate(keys, time, blendMode);
}

Color32 CustomGradient::EvaluateSubBlend(Color32 sourceColor, float xTime, float yTime) const {
    if (subBlendType == SubBlendMethod::Corner) {
        using enum SubBlend_Corner;
        return ColorPickerUtility::EvaluateCorner(sourceColor, xTime, yTime, GetCornerColor(LeftTop),
                                                  GetCornerColor(RightTop), GetCornerColor(LeftBottom),
                                                  GetCornerColor(RightBottom));
    }
    if (subBlendType == SubBlendMethod::Segment) {
        using enum SubBlend_Segment;
        return ColorPickerUtility::EvaluateSegment(sourceColor, xTime, yTime, GetSegmentColor(Left),
                                                   GetSegmentColor(Top), GetSegmentColor(Right),
                                                   GetSegmentColor(Bottom));
    }
    return sourceColor;
}

Shared<Texture> CustomGradient::GetTexture(int width, int height, Layout along) {
    // UpdateTexture divides by the size less one, so a side of 1 would divide by zero.
    width = std::max(width, 2);
    height = std::max(height, 2);
    auto known = std::ranges::find_if(texes, [=](const TextureProperty& other) {
        return other.layout == along && other.tex->Width() == width && other.tex->Height() == height;
    });
    if (known != texes.end()) return known->tex;
    const TextureProperty added = texes.emplace_back(along, std::make_shared<Texture>(width, height));
    // This draws the older textures again as well, not just the added one.
    UpdateTexture();
    return added.tex;
}

void CustomGradient::UpdateTexture() {
    for (const TextureProperty& target : texes) {
        ImageData image(target.tex->Width(), target.tex->Height());
        // The outermost pixels lie exactly on 0 and 1: at a width of 32, x = 31 gives 31 / 31.
        for (int y = 0; y < image.height; ++y)
            for (int x = 0; x < image.width; ++x)
                image.At(x, y) = Evaluate(target.layout, x / (image.width - 1.0f), y / (image.height - 1.0f));
        target.tex->SetPixels(std::move(image));
    }
}
