/*
 * Turns a sprite, or a plain colour without one, into quads and triangles. Fill takes the place
 * from DrawnRectangle and the part of the texture from TexturePart, then hands both to the way of
 * drawing that the type selects. A state sprite, while set, replaces the own one in all of these.
 * The setters call MarkChanged only when a value differs, so that geometry isn't made anew for
 * nothing.
 */
#include "engine/ui/Image.h"

#include "engine/scene/SceneObject.h"

DESCRIBE_ENUM(Image::Type, Simple, Sliced, Tiled, Filled)
DESCRIBE_ENUM(Image::FillMethod, Horizontal, Vertical, Radial)
DESCRIBE(Image, (_sprite, Key("sprite")), (_type, Key("type")), (_fillMethod, Key("fillMethod")),
         (_isFillReversed, Key("fillReversed")), (_fillAmount, Key("fillAmount")),
         (_preservesAspect, Key("preserveAspect")), (_covers, Key("covers")))

namespace {

// Many small tiles on a large rectangle: they grow instead of filling the memory.
constexpr float MostTiles = 4096;

// From pixels to fractions of the texture. Without a texture it is the whole range, and a size of
// at least 1 keeps the division valid.
Rect TexturePart(const Sprite* sprite) {
    if (!sprite || !sprite->texture) return {0, 0, 1, 1};
    float width = std::max(sprite->texture->Width(), 1), height = std::max(sprite->texture->Height(), 1);
    const Rect& r = sprite->rect;
    return {r.x / width, r.y / height, r.width / width, r.height / height};
}

// The piece of `whole` that lies at these fractions of it.
Rect Within(const Rect& whole, const Rect& part) {
    return {whole.x + whole.width * part.x, whole.y + whole.height * part.y, whole.width * part.width,
            whole.height * part.height};
}

// Doubling the tile quarters the count: 1000 x 1000 with tiles of 10 would be 10000 quads, with
// tiles of 20 it is 2500. Tiles at the right and upper edges are cut, and their texture part with
// them, so the pattern isn't squeezed.
void FillTiled(Geometry& geometry, const Rect& rect, const Rect& uv, Vector2 tile, Color32 color) {
    // A step of zero would never end the loops below.
    if (tile.x <= 0 || tile.y <= 0) return;
    while (rect.width / tile.x * (rect.height / tile.y) > MostTiles) tile *= 2;
    for (float y = 0; y < rect.height; y += tile.y)
        for (float x = 0; x < rect.width; x += tile.x) {
            Vector2 size{std::min(tile.x, rect.width - x), std::min(tile.y, rect.height - y)};
            geometry.AddQuad({rect.x + x, rect.y + y, size.x, size.y},
                             Within(uv, {0, 0, size.x / tile.x, size.y / tile.y}), color);
        }
}

// A piece of cake around the centre.
void FillRadial(Geometry& geometry, const Rect& rect, const Rect& uv, float amount, bool isReversed, Color32 color) {
    auto add = [&](Vector2 part) { // from -0.5 to 0.5 on both axes
        if (isReversed) part.x = -part.x;
        Vector2 place = part + Vector2{0.5f, 0.5f};
        geometry.vertices.push_back({rect.Position() + rect.Size() * place, uv.Position() + uv.Size() * place, color});
    };
    // The point of the border in this direction, clockwise from the top. Dividing by the sides
    // turns it into fractions of the rectangle; then the longer component is stretched to 0.5,
    // which is the border.
    auto edge = [&](float angle) {
        Vector2 direction{std::sin(angle) / rect.width, std::cos(angle) / rect.height};
        return direction * (0.5f / std::max(std::abs(direction.x), std::abs(direction.y)));
    };
    // The angle from the top to the upper right corner, Pi / 4 for a square; the other corners
    // follow from it by symmetry.
    float end = amount * 2 * Pi, corner = std::atan2(rect.width, rect.height);
    auto first = static_cast<uint32_t>(geometry.vertices.size());
    add({0, 0});
    add({0, 0.5f});
    for (auto [angle, place] :
         {std::pair(corner, Vector2{0.5f, 0.5f}), std::pair(Pi - corner, Vector2{0.5f, -0.5f}),
          std::pair(Pi + corner, Vector2{-0.5f, -0.5f}), std::pair(2 * Pi - corner, Vector2{-0.5f, 0.5f})})
        if (angle < end) add(place);
    // The corners passed so far came in rising order, so this point closes the outline. Half of a
    // square has centre, top, two corners and bottom: three triangles.
    add(edge(end));
    // A fan around the centre. Indices count from `first`, as the geometry may already hold other
    // vertices.
    for (uint32_t i = first + 1; i + 1 < geometry.vertices.size(); ++i)
        geometry.indices.insert(geometry.indices.end(), {first, i, i + 1});
}

} // namespace

void Image::SetSprite(Shared<Sprite> sprite) {
    if (_sprite == sprite) return;
    _sprite = std::move(sprite);
    MarkChanged();
}

void Image::SetStateSprite(Shared<Sprite> sprite) {
    if (_stateSprite == sprite) return;
    _stateSprite = std::move(sprite);
    MarkChanged();
}

void Image::SetImageType(Type type) {
    if (_type == type) return;
    _type = type;
    MarkChanged();
}

// Clamped before comparing, so that 1.2 on a full gauge changes nothing.
void Image::SetFillAmount(float amount) {
    amount = Clamp01(amount);
    if (_fillAmount == amount) return;
    _fillAmount = amount;
    MarkChanged();
}

// Goes by the own sprite even while a state sprite is shown.
void Image::SetNativeSize() {
    if (!_sprite) return;
    GetRect().SetWidth(_sprite->InterfaceSize().x);
    GetRect().SetHeight(_sprite->InterfaceSize().y);
}

// Where the sprite goes: its outset lies around the place that it fills.
Rect Image::DrawnRectangle() const {
    Rect place = GetRect().GetRectangle();
    const Sprite* sprite = Shown().get();
    Vector2 size = sprite ? sprite->InterfaceSize() : Vector2();
    if (size.x <= 0 || size.y <= 0) return place;
    if (_preservesAspect || _covers) {
        // The smaller ratio fits inside, the larger one covers. A square sprite of 50 in 200 x 100
        // has the ratios 4 and 2: it becomes 100 x 100, or 200 x 200 when it covers.
        auto [smaller, larger] = std::minmax({place.width / size.x, place.height / size.y});
        Vector2 fitting = size * (_covers ? larger : smaller);
        Vector2 corner = place.Center() - fitting / 2;
        place = {corner.x, corner.y, fitting.x, fitting.y};
    }
    const Vector4& outset = sprite->outset; // left, top, right, bottom
    if (outset == Vector4() || _type == Type::Tiled) return place;
    Vector2 scale{sprite->InterfaceUnitsPerPixel(), sprite->InterfaceUnitsPerPixel()};
    // Sliced borders keep their size, so their outset does too. Otherwise it is stretched like the
    // sprite: at twice the width, an outset of 10 units moves the left edge by 20.
    if (_type != Type::Sliced) scale = {scale.x * place.width / size.x, scale.y * place.height / size.y};
    return {place.x - outset.x * scale.x, place.y - outset.w * scale.y, place.width + (outset.x + outset.z) * scale.x,
            place.height + (outset.y + outset.w) * scale.y};
}

void Image::Fill(Geometry& geometry) const {
    const Sprite* sprite = Shown().get();
    Rect rect = DrawnRectangle(), uv = TexturePart(sprite);
    Color32 color(GetColor());
    // FillRadial divides by both sides, so an empty rectangle has to end here.
    if (rect.width <= 0 || rect.height <= 0) return;
    // Without a sprite there is nothing to slice or tile, and the plain quad at the end is drawn.
    if (_type == Type::Sliced && sprite) return sprite->AddTo(geometry, rect, color, sprite->InterfaceUnitsPerPixel());
    if (_type == Type::Tiled && sprite) return FillTiled(geometry, rect, uv, sprite->InterfaceSize(), color);
    if (_type == Type::Filled) {
        float amount = Clamp01(_fillAmount); // an animation may have set it
        if (amount <= 0) return;
        // A full circle is the whole rectangle, which the quad below draws.
        if (_fillMethod == FillMethod::Radial && amount < 1)
            return FillRadial(geometry, rect, uv, amount, _isFillReversed, color);
        Rect part{0, 0, 1, 1};
        // Reversed, 0.3 covers 0.7 to 1. The same part is cut from the rectangle and the texture,
        // so the picture is uncovered rather than squeezed.
        float begin = _isFillReversed ? 1 - amount : 0;
        if (_fillMethod == FillMethod::Horizontal) {
            part.x = begin;
            part.width = amount;
        }
        if (_fillMethod == FillMethod::Vertical) {
            part.y = begin;
            part.height = amount;
        }
        return geometry.AddQuad(Within(rect, part), Within(uv, part), color);
    }
    geometry.AddQuad(rect, uv, color);
}
