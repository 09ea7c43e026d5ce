/*
 * Draws a picture that scrolls without end by using a texture as a ring of columns. Start fills it
 * once, then each Update overwrites the oldest column and moves the visible part on by one.
 * _column only grows: it is the time from which Column computes, and its remainder is the place in
 * the texture.
 */
#include "tests/showcase/PicturesPage.h"

#include "engine/render/Texture.h"
#include "engine/scene/Styles.h"
#include "engine/ui/RawImage.h"

DESCRIBE(PicturesPage, _trace)

static constexpr int Columns = 128, Rows = 96;

static ImageData Column(int time) {
    // Looked up at the first call and then kept, so the styles must be there by then.
    static const Color quiet = *Styles::FindColor("well"), middle = *Styles::FindColor("cool-deep"),
                       loud = *Styles::FindColor("warm-light");
    ImageData column(1, Rows);
    for (int y = 0; y < Rows; ++y) {
        float height = static_cast<float>(y) / Rows, t = static_cast<float>(time);
        float tone = std::sin(t * 0.11f) * 0.2f + std::sin(t * 0.043f) * 0.15f + 0.45f;
        float level = std::exp(-60 * (height - tone) * (height - tone)) +
                      0.6f * std::exp(-90 * (height - tone / 2) * (height - tone / 2)) +
                      (time % 16 < 3 ? 0.7f * std::exp(-9 * height) : 0);
        column.At(0, y) =
            Color32(level < 0.5f ? Lerp(quiet, middle, level * 2) : Lerp(middle, loud, Clamp01(level * 2 - 1)));
    }
    return column;
}

void PicturesPage::Start() {
    Component::Start();
    _texture = std::make_shared<Texture>(Columns, Rows);
    // The visible part reaches beyond the right edge, so the texture has to go on from its left.
    _texture->SetRepeated(true);
    _trace->SetTexture(_texture);
    while (_column < Columns) {
        _texture->SetPixels(_column, 0, Column(_column));
        ++_column;
    }
}

void PicturesPage::Update() {
    _texture->SetPixels(_column % Columns, 0, Column(_column));
    ++_column;
    // Begins at the oldest column, which puts the newest at the right end: after time 130 was
    // written to column 2, the view starts at 3 / 128.
    _trace->SetTextureRect({static_cast<float>(_column % Columns) / Columns, 0, 1, 1});
}
