// kivendo-atlas-picture PICTURE.svg PIXELS PICTURE.png
// Draws what kivendo-atlas has laid out, with so many pixels for a unit. A blur takes as long as its whole picture is
// large, so every drawing that has one is drawn in a small picture of its own.
#include "tools/art/common/Picture.h"

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <pugixml.hpp>
#include <sstream>

namespace {

// Counts in units, not pixels. A missing attribute is read as 0, so the outer svg, which has no x
// and y, begins at 0 0.
struct Area {
    int x, y, width, height;

    explicit Area(pugi::xml_node node)
        : x(node.attribute("x").as_int()),
          y(node.attribute("y").as_int()),
          width(node.attribute("width").as_int()),
          height(node.attribute("height").as_int()) {}
    void Grow(int by) {
        x -= by;
        y -= by;
        width += 2 * by;
        height += 2 * by;
    }
};

// Searches what lies below the drawing, at any depth, and takes any filter for a blur.
bool IsBlurred(pugi::xml_node drawing) {
    return !drawing.find_node([](pugi::xml_node node) { return !node.attribute("filter").empty(); }).empty();
}

Picture Draw(const std::vector<pugi::xml_node>& drawings, const Area& area, int pixelsPerUnit) {
    std::ostringstream text;
    // The size is in pixels but the viewBox in units, and this does the scaling: 64 units at 2
    // pixels become 128 pixels over a viewBox of 64. The drawings keep their own x and y, so the
    // area only chooses which part of the atlas is seen.
    text << "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" << area.width * pixelsPerUnit << "\" height=\""
         << area.height * pixelsPerUnit << "\" viewBox=\"" << area.x << ' ' << area.y << ' ' << area.width << ' '
         << area.height << "\">";
    for (pugi::xml_node drawing : drawings) drawing.print(text, "", pugi::format_raw);
    text << "</svg>";
    return Picture::FromSvg(text.str());
}

void DrawAlone(pugi::xml_node drawing, int pixelsPerUnit, Picture& atlas) {
    constexpr int Margin = 16; // what lies just beyond its edges is blurred into it
    const Area area(drawing);
    Area around = area;
    around.Grow(Margin);
    const Picture part = Draw({drawing}, around, pixelsPerUnit);
    // Leaves out the margin and goes row by row, since the two pictures differ in width. At 2
    // pixels for a unit, a drawing at 4 4 begins at pixel 32 32 of its part and lands at 8 8 of
    // the atlas, replacing what is there.
    for (int y = 0; y < area.height * pixelsPerUnit; ++y)
        std::copy_n(&part.At(Margin * pixelsPerUnit, Margin * pixelsPerUnit + y), area.width * pixelsPerUnit,
                    &atlas.At(area.x * pixelsPerUnit, area.y * pixelsPerUnit + y));
}

} // namespace

int main(int count, char** arguments) try {
    if (count != 4) throw std::runtime_error("usage: kivendo-atlas-picture PICTURE.svg PIXELS PICTURE.png");
    pugi::xml_document file;
    if (!file.load_file(arguments[1])) throw std::runtime_error(std::string(arguments[1]) + " can't be read");
    const int pixelsPerUnit = std::stoi(arguments[2]);
    const auto drawings = file.document_element().children();
    constexpr int Many = 10;
    // With 9 blurred drawings or fewer, everything is drawn in one go.
    const bool isApart = std::count_if(drawings.begin(), drawings.end(), IsBlurred) >= Many;
    std::vector<pugi::xml_node> together, blurred;
    for (pugi::xml_node drawing : drawings) (isApart && IsBlurred(drawing) ? blurred : together).push_back(drawing);
    // Has to come first: it makes the picture in full size that the blurred ones are then copied
    // into.
    Picture atlas = Draw(together, Area(file.document_element()), pixelsPerUnit);
    for (pugi::xml_node drawing : blurred) DrawAlone(drawing, pixelsPerUnit, atlas);
    if (!(std::ofstream(arguments[3], std::ios::binary) << atlas.EncodePng()).flush())
        throw std::runtime_error(std::string("can't write ") + arguments[3]);
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
