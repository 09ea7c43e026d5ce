#pragma once

#include "tools/art/common/Sheet.h"

#include <map>

// The cells of a part's sheet. All cuts of a part share them: the first one paints them, and the others, which ask for
// the same cells in the same order, get those.
class Swatches {
public:
    static constexpr const char* Moods[] = {"calm", "blink", "joy", "wink", "laugh", "sad", "surprise"};
    using Paint = std::vector<std::string>; // lines of a recipe
    struct Swatch {
        int cell;
        Rect area;
    };

    explicit Swatches(std::string definitions) : _sheet(std::move(definitions)) {}

    void BeginCut() { _next = 0; }
    Swatch Take(const Rect& area, Vector2 density, const Paint& paint);
    Swatch TakePlain(const std::string& colour);

    void Pack(int mostPixels) { _sheet.Pack(mostPixels); }
    Vector2 Place(int cell, Vector2 point) const { return _sheet.Place(cell, point); }
    // One picture, or one for each of the moods if the paint names any.
    std::vector<Picture> Pictures() const;

    static std::string Fill(const std::string& colour, float downFrom = 999);

private:
    Sheet _sheet;
    std::vector<Swatch> _taken;
    size_t _next = 0;
    std::map<std::string, Swatch> _plain;
    std::map<int, Paint> _moody; // by cell
};
