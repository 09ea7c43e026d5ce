/*
 * Loads sprites from single pictures or out of atlases, and turns a sprite into quads. AddTo cuts
 * the place and the texture rectangle along the same four lines on each axis, which makes up to
 * nine parts: the corners keep their size while the rest stretches.
 */
#include "engine/render/Sprite.h"

#include "engine/render/Geometry.h"
#include "engine/render/SpriteAtlas.h"

DESCRIBE(Sprite, texture, rect, pivot, border, outset, pixelsPerUnit)

static std::shared_ptr<Asset> LoadPicture(const std::string& bytes, const std::string&) {
    return std::make_shared<Sprite>(Texture::Read(bytes));
}

// "UI/Icons/close" is "close" in the atlas "UI/Icons", or "Icons/close" in the atlas "UI". So is "UI/Icons/close.png".
static std::shared_ptr<Asset> FindInAtlas(ContentPackage& package, std::string_view path) {
    // The last slash is tried first, so the deepest atlas wins. Stopping at slash 0 keeps slash -
    // 1 from wrapping round.
    for (size_t slash = path.rfind('/'); slash != path.npos && slash > 0; slash = path.rfind('/', slash - 1)) {
        auto atlas = Content::LoadFrom<SpriteAtlas>(package, path.substr(0, slash));
        if (!atlas) continue;
        if (Shared<Sprite> sprite = atlas->GetSprite(path.substr(slash + 1))) return sprite;
    }
    return nullptr;
}

[[maybe_unused]] static const bool isRegistered =
    Content::RegisterLoader(typeid(Sprite), {".png", ".jpg"}, LoadPicture, FindInAtlas);

void Sprite::AddTo(Geometry& geometry, const Rect& place, Color32 color, float unitsPerPixel) const {
    if (!texture) return geometry.AddQuad(place, {0, 0, 1, 1}, color);
    // The lines at which a side is cut: on the place, and as fractions of the texture.
    struct Side {
        std::array<float, 4> places, pixels;
    };
    auto cut = [&](float start, float size, float pixel, float pixels, float lower, float upper, int textureSize) {
        // Borders shrink when there is too little room: 16 + 16 pixels on a place 16 units wide
        // give a scale of 0.5, and the middle gets no width. Without borders the division is
        // avoided.
        float scale = std::min(unitsPerPixel, lower + upper > 0 ? std::abs(size) / (lower + upper) : unitsPerPixel);
        Side side{{start, start + lower * scale, start + size - upper * scale, start + size},
                  {pixel, pixel + lower, pixel + pixels - upper, pixel + pixels}};
        for (float& line : side.pixels) line /= static_cast<float>(textureSize);
        return side;
    };
    Side x = cut(place.x, place.width, rect.x, rect.width, border.x, border.z, texture->Width());
    // Lines count from the bottom, so the bottom border (w) is the lower one and the top (y) the
    // upper.
    Side y = cut(place.y, place.height, rect.y, rect.height, border.w, border.y, texture->Height());
    auto part = [](const Side& x, const Side& y, int column, int row, std::array<float, 4> Side::* lines) {
        float left = (x.*lines)[column], bottom = (y.*lines)[row];
        return Rect{left, bottom, (x.*lines)[column + 1] - left, (y.*lines)[row + 1] - bottom};
    };
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            Rect target = part(x, y, column, row, &Side::places);
            // A border of 0 makes its row or column empty, so a sprite without borders comes out
            // as a single quad.
            if (target.width != 0 && target.height != 0)
                geometry.AddQuad(target, part(x, y, column, row, &Side::pixels), color);
        }
}
