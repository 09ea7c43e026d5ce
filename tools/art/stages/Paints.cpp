/*
 * Paints the pictures of the recipes as SVG and keeps them by name. Paints::Get strings together
 * what Drawn makes of the head and the lines, fills in the palette's colours, has Picture draw it
 * and measures the result. SeedOf and CopiesOf serve props too: the seed comes from the text of a
 * line, so its luck is the same at each run.
 */
#include "tools/art/stages/Paints.h"

#include "tools/art/common/Sheet.h"

namespace {

unsigned Mixed(unsigned number) {
    number = (number ^ number >> 16) * 0x21f0aaad;
    number = (number ^ number >> 15) * 0x735a2d97;
    return number ^ number >> 15;
}

// In the paint of a line, {x} is its setting x; of a list it is any one.
std::string Drawn(const RecipeLine& line) {
    std::string svg;
    unsigned seed = SeedOf(line, 0);
    Luck luck(seed);
    for (const RecipeLine& copy : CopiesOf(line, seed)) {
        std::string text;
        for (const std::string& paint : copy.paint) text += paint + '\n';
        for (const auto& [name, value] : copy.settings) {
            std::vector<std::string> choices = Split(value, ',');
            // Brings a number from -1 to 1 to an index: 0 among three choices gives 0.5 * 3 = 1.5,
            // so the second.
            auto choice = static_cast<size_t>((luck.Next() + 1) / 2 * static_cast<float>(choices.size()));
            ReplaceAll(text, "{" + name + "}", choices.at(choice));
        }
        svg += text;
    }
    return svg;
}

void Measure(Paint& paint) {
    Color sum{0, 0, 0, 0};
    for (Color32 pixel : paint.picture.pixels) {
        sum = sum + Color(pixel);
        paint.hasHoles |= pixel.a < 128;
    }
    paint.mean = sum * (1 / static_cast<float>(paint.picture.pixels.size()));
}

} // namespace

unsigned SeedOf(const RecipeLine& line, unsigned outer) {
    unsigned seed = outer;
    // Just a "seed" or a value with "?" counts, so that changing another setting leaves the luck
    // as it is.
    for (const auto& [name, value] : line.settings)
        for (char letter : value)
            if (name == "seed" || value.find('?') != value.npos) seed = Mixed(seed + letter);
    return seed;
}

std::vector<RecipeLine> CopiesOf(const RecipeLine& line, unsigned seed) {
    int count = static_cast<int>(line.Number("times", 1));
    std::vector<RecipeLine> copies;
    // Five copies get 0, 0.25, 0.5, 0.75 and 1; a single one gets 0, as the inner max keeps the
    // divisor from being 0.
    for (int i = 0; i < count; ++i)
        copies.push_back(line.CopyAt(static_cast<float>(i) / std::max(count - 1.0f, 1.0f), Mixed(seed + i)));
    return copies;
}

Color Paint::At(Vector2 uv) const {
    // A tiled picture repeats: 2.3 becomes 0.3, and -0.2 becomes 0.8.
    return picture.Sample(isTiled ? uv - Vector2{std::floor(uv.x), std::floor(uv.y)} : uv);
}

const Paint& Paints::Get(const RecipeLine& asking, const std::string& name) {
    if (auto known = _paints.find(name); known != _paints.end()) return known->second;
    if (!_book.Has(name) || _book.Get(name).Kind() != "picture") asking.Fail("there is no picture \"" + name + "\"");
    Recipe recipe = _book.Get(name);
    // Zoom adds pixels and leaves the units of the drawing alone: 256 at zoom 2 is painted 512
    // wide.
    Vector3 size = recipe.head.Vector("size", {256, 256}), pixels = size * recipe.head.Number("zoom", 1);
    std::string svg = Filled(R"(<svg xmlns="http://www.w3.org/2000/svg" width="{}" height="{}" viewBox="0 0 {} {}">)",
                             pixels.x, pixels.y, size.x, size.y);
    svg += Drawn(recipe.head);
    for (const RecipeLine& line : recipe.lines) svg += Drawn(line);
    Paint paint{name, Picture::FromSvg(_palette.FillIn(svg + "</svg>")), recipe.head.Has("tiled")};
    Measure(paint);
    // A map leaves its entries where they are, so the references and pointers given out hold as
    // long as this object does.
    return _paints[name] = std::move(paint);
}
