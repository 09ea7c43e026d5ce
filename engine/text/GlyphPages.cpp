/*
 * Draws glyphs with FreeType and caches the results in shared textures. Find builds a key from
 * face, glyph, size and step; for an unknown key Draw renders the glyph and Place copies it to a
 * page with room. Even an empty result is remembered, so that it isn't rendered again. When the
 * pages are full or the scale changes, StartAnew drops everything and raises the version, which
 * tells holders of older pictures that their page numbers no longer count.
 */
#include "engine/text/GlyphPages.h"

#include "engine/render/Texture.h"
#include "engine/text/TextLayout.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

namespace {

constexpr int PageSize = 1024;
constexpr int MostPages = 8;
constexpr float SmallestSize = 1, LargestSize = 256; // in pixels; others are stretched

// Glyphs stand on shelves of about their height.
struct Shelf {
    int bottom, height, used = 0;
};
struct GlyphPage {
    Shared<Texture> texture;
    std::vector<Shelf> shelves;
    int used = 0;
};

struct State {
    float pixelsPerUnit = 1;
    uint32_t version = 1;
    std::vector<GlyphPage> pages;
    std::unordered_map<uint64_t, GlyphPages::Picture> pictures;
};
State& Now() {
    static State& state = *new State; // never destroyed: at the end of the program, the graphics are gone already
    return state;
}

// Whoever still draws an old page holds its texture, which stays as it is.
void StartAnew() {
    ++Now().version;
    Now().pages.clear();
    Now().pictures.clear();
}

std::optional<Vector2> FindPlace(GlyphPage& page, int width, int height) {
    // A shelf may be a little taller than needed: a height of 20 accepts shelves from 20 to 27.
    // The exchange returns the old end of the shelf as the left edge and moves the end on.
    for (Shelf& shelf : page.shelves)
        if (shelf.height >= height && shelf.height <= height + height / 4 + 2 && shelf.used + width <= PageSize)
            return Vector2(std::exchange(shelf.used, shelf.used + width), shelf.bottom);
    if (page.used + height > PageSize) return {};
    page.shelves.push_back({page.used, height, width});
    return Vector2(0, std::exchange(page.used, page.used + height));
}

void Place(const ImageData& image, GlyphPages::Picture& picture) {
    auto& pages = Now().pages;
    constexpr int gap = 1;
    // Such a picture keeps page -1 and isn't drawn. Without this check no page would ever have
    // room, and the loop would start anew forever.
    if (std::max(image.width, image.height) + gap > PageSize) return;
    for (size_t i = 0;; ++i) {
        // After all pages are dropped, index 0 equals the page count, so a fresh page is made
        // right below. The reference `pages` stays valid, as only the contents of the vector are
        // cleared.
        if (i == MostPages) {
            StartAnew();
            i = 0;
        }
        if (i == pages.size())
            pages.push_back({std::make_shared<Texture>(ImageData(PageSize, PageSize, {255, 255, 255, 0}))});
        auto place = FindPlace(pages[i], image.width + gap, image.height + gap);
        if (!place) continue;
        pages[i].texture->SetPixels(place->x, place->y, image);
        picture.page = i;
        picture.texture = {place->x / PageSize, place->y / PageSize, static_cast<float>(image.width) / PageSize,
                           static_cast<float>(image.height) / PageSize};
        return;
    }
}

ImageData ReadBitmap(const FT_Bitmap& bitmap) {
    ImageData image(bitmap.width, bitmap.rows);
    for (int y = 0; y < image.height; ++y) {
        // Bitmap rows run from the top down, the image from the bottom up: of 10 rows, y = 0 reads
        // row 9.
        const unsigned char* row = bitmap.buffer + static_cast<ptrdiff_t>(image.height - 1 - y) * bitmap.pitch;
        for (int x = 0; x < image.width; ++x) {
            if (bitmap.pixel_mode == FT_PIXEL_MODE_BGRA) {
                const unsigned char* pixel = row + 4 * x;
                // FreeType delivers colours already multiplied by alpha, which is undone here: 64
                // at alpha 128 becomes 127. Where alpha is 0 there is nothing to divide by, and
                // white is used.
                auto channel = [&](int i) { return pixel[3] ? std::min(255, pixel[i] * 255 / pixel[3]) : 255; };
                image.At(x, y) = Color32(channel(2), channel(1), channel(0), pixel[3]);
            } else {
                image.At(x, y) = {255, 255, 255, row[x]};
            }
        }
    }
    return image;
}

void ChooseSize(FT_Face face, float size, float& scale) {
    scale = 1;
    if (FT_IS_SCALABLE(face)) {
        // Sizes count in 64ths of a point, and at 72 dots per inch a point is a pixel: 12.5
        // becomes 800.
        FT_Set_Char_Size(face, 0, std::lround(size * 64), 72, 72);
        return;
    }
    int best = 0; // the smallest that needn't be enlarged
    for (int i = 1; i < face->num_fixed_sizes; ++i) {
        float height = face->available_sizes[i].y_ppem / 64.0f, bestHeight = face->available_sizes[best].y_ppem / 64.0f;
        // With heights 20, 40 and 109, a size of 30 moves from 20 to 40 and stays there, for a
        // scale of 0.75. A size of 200 ends at 109 and is enlarged.
        if (bestHeight < size ? height > bestHeight : height >= size && height < bestHeight) best = i;
    }
    FT_Select_Size(face, best);
    scale = size / (face->available_sizes[best].y_ppem / 64.0f);
}

void ChangeOutline(FT_Outline& outline, const StyledFace& face, float size, int step) {
    if (face.isThickened) {
        // In 64ths of a pixel: size 48 gives 128, so 2 pixels in width and 1 in height. Moving
        // back by half of each keeps the glyph centred.
        int strength = std::lround(size * 64 / 24);
        FT_Outline_EmboldenXY(&outline, strength, strength / 2);
        FT_Outline_Translate(&outline, -strength / 2, -strength / 4);
    }
    if (face.isSlanted) {
        // Adds a fifth of the height to x: a point 10 pixels above the base line moves 2 to the
        // right, and the base line stays.
        FT_Matrix slant{0x10000, 0x10000 / 5, 0, 0x10000};
        FT_Outline_Transform(&outline, &slant);
    }
    FT_Outline_Translate(&outline, step * 64 / GlyphPages::Steps, 0);
}

GlyphPages::Picture Draw(const StyledFace& styled, int glyph, float size, int step) {
    GlyphPages::Picture picture;
    FT_Face face = styled.face->Drawer();
    float scale;
    ChooseSize(face, size, scale);
    // Hinted in height alone: letters stand sharp on their line and keep their distances.
    if (FT_Load_Glyph(face, glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_COLOR) != 0) return picture;
    FT_GlyphSlot slot = face->glyph;
    if (slot->format == FT_GLYPH_FORMAT_OUTLINE) ChangeOutline(slot->outline, styled, size, step);
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0 || slot->bitmap.width == 0 || slot->bitmap.rows == 0)
        return picture;

    ImageData image = ReadBitmap(slot->bitmap);
    if (scale != 1) {
        image = image.Scaled(std::max(1L, std::lround(image.width * scale)),
                             std::max(1L, std::lround(image.height * scale)));
    }
    picture.isColorful = slot->bitmap.pixel_mode == FT_PIXEL_MODE_BGRA;
    // The top is measured up from the base line, so the bottom edge is top minus height: 10 - 12 =
    // -2 for a letter that hangs below it.
    picture.rect = {std::round(slot->bitmap_left * scale), std::round(slot->bitmap_top * scale) - image.height,
                    static_cast<float>(image.width), static_cast<float>(image.height)};
    Place(image, picture);
    return picture;
}

} // namespace

GlyphPages::Picture GlyphPages::Find(const StyledFace& face, int glyph, float size, int step) {
    float drawnSize = std::clamp(size, SmallestSize, LargestSize);
    uint64_t key = face.face->Id();
    key = key << 16 | static_cast<uint16_t>(glyph);
    // The size takes at most 16384 and fits its 16 bits thanks to the clamp; `step` must stay
    // below 4 to fit its two.
    key = key << 16 | std::lround(drawnSize * 64);
    key = key << 4 | step << 2 | face.isThickened << 1 | face.isSlanted;
    auto known = Now().pictures.find(key);
    Picture picture;
    if (known != Now().pictures.end()) {
        picture = known->second;
    } else {
        picture = Draw(face, glyph, drawnSize, step);
        // Stored only after drawing, since Draw may start anew and empty the map; the entry then
        // belongs to the new pages.
        Now().pictures.emplace(key, picture);
    }
    // The cache holds the unstretched picture, because its key knows only the drawn size. A size
    // of 512 is drawn at 256 and doubled here.
    float stretch = size / drawnSize;
    picture.rect = {picture.rect.x * stretch, picture.rect.y * stretch, picture.rect.width * stretch,
                    picture.rect.height * stretch};
    return picture;
}

float GlyphPages::PixelsPerUnit() { return Now().pixelsPerUnit; }

Shared<Texture> TextSetting::Page(int page) {
    auto& pages = Now().pages;
    return page >= 0 && page < static_cast<int>(pages.size()) ? pages[page].texture : nullptr;
}

uint32_t TextSetting::Version() { return Now().version; }

void TextSetting::SetPixelsPerUnit(float scale) {
    // Written as !(scale > 0) so that NaN is refused too. An unchanged scale returns early and
    // keeps the pages.
    if (scale == Now().pixelsPerUnit || !(scale > 0) || !std::isfinite(scale)) return;
    Now().pixelsPerUnit = scale;
    StartAnew();
}
