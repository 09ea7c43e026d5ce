// kivendo-atlas FOLDER STYLES PIXELS PICTURE.svg ATLAS.spriteatlas
// Lays the SVG files of a folder side by side into one, and writes down where each of them is when that is drawn with
// so many pixels for a unit. A file says itself how it stretches, in its own units, which are those of the interface:
//
//     <svg … width="64" height="64" data-border="24" data-outset="8 4 8 16">
//
// data-border (left, top, right, bottom, or one for all) keeps its size when the sprite is stretched. data-outset is
// how far a glow or shadow reaches beyond the place that the sprite fills. "var(--warm)" is the colour "warm" of the
// styles.
//
// Drawings can hold others: <use href="/Look/Money/den.svg" x="8" y="8" width="112"/>, where what the other one leaves
// to "currentColor" has the color of the use. One whose name begins with "_" is only there for that. What lies in a
// folder "Thai+English" is found in both "Thai" and "English".
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <sstream>
#include <string>
#include <vector>

namespace fs = std::filesystem;

namespace {

constexpr int Widest = 2048; // pixels that every graphics card can hold
constexpr int Gap = 4;       // keeps neighbours apart, also in the smaller copies that a card makes of a texture

using Sides = std::array<double, 4>;

struct Drawing {
    std::string name; // its path in the folder, without extension
    std::unique_ptr<pugi::xml_document> file;
    int width = 0, height = 0;
    Sides border{}, outset{};
    int x = 0, y = 0; // of its upper left corner

    pugi::xml_node Root() const { return file->document_element(); }
};

void ReplaceAll(std::string& text, const std::string& from, const std::string& to) {
    for (size_t at = text.find(from); at != text.npos; at = text.find(from, at + to.size()))
        text.replace(at, from.size(), to);
}

Sides ReadSides(const pugi::xml_node& node, const char* name) {
    std::istringstream text(node.attribute(name).value());
    Sides sides{};
    int count = 0;
    while (count < 4 && text >> sides[count]) ++count;
    if (count == 1)
        sides.fill(sides[0]);
    else if (count != 0 && count != 4)
        throw std::runtime_error(std::string(name) + " takes one number or four");
    return sides;
}

class Atlas {
public:
    Atlas(const fs::path& styles, int pixelsPerUnit)
        : _content(styles.parent_path().parent_path()), _pixelsPerUnit(pixelsPerUnit) {
        pugi::xml_document file;
        if (!file.load_file(styles.c_str())) throw std::runtime_error(styles.string() + " can't be read");
        for (pugi::xml_node color : file.document_element().children("Color"))
            _colors[color.attribute("name").value()] = color.attribute("value").value();
    }

    void Add(const fs::path& path, std::string name) {
        Drawing drawing{std::move(name), std::make_unique<pugi::xml_document>()};
        try {
            Load(*drawing.file, path);
            pugi::xml_node root = drawing.Root();
            drawing.width = root.attribute("width").as_int();
            drawing.height = root.attribute("height").as_int();
            if (drawing.width < 1 || drawing.height < 1)
                throw std::runtime_error("width and height must be whole units");
            drawing.border = ReadSides(root, "data-border");
            drawing.outset = ReadSides(root, "data-outset");
            Adapt(root, "d" + std::to_string(_drawings.size()) + "-");
        } catch (const std::exception& error) {
            throw std::runtime_error(path.string() + ": " + error.what());
        }
        _drawings.push_back(std::move(drawing));
    }

    // Row by row, the highest first, in the width that wastes the least.
    void Arrange() {
        std::ranges::sort(_drawings, [](const Drawing& a, const Drawing& b) {
            return std::tie(b.height, b.width, a.name) < std::tie(a.height, a.width, b.name);
        });
        double area = 0;
        int widest = 0;
        for (const Drawing& drawing : _drawings) {
            area += (drawing.width + Gap) * (drawing.height + Gap);
            widest = std::max(widest, drawing.width + 2 * Gap);
        }
        int least = Aligned(std::max(widest, static_cast<int>(std::sqrt(area)))), best = least;
        auto waste = [&](int width) { return static_cast<double>(width) * Place(width); };
        for (int width = least; width < least * 3 / 2 && width * _pixelsPerUnit <= Widest; width += 4 * Gap)
            if (waste(width) < waste(best)) best = width;
        _width = best;
        _height = Place(best);
    }

    std::string Picture() const {
        pugi::xml_document all;
        pugi::xml_node root = all.append_child("svg");
        root.append_attribute("xmlns") = "http://www.w3.org/2000/svg";
        root.append_attribute("width") = _width;
        root.append_attribute("height") = _height;
        for (const Drawing& drawing : _drawings) {
            pugi::xml_node part = root.append_copy(drawing.Root());
            part.append_attribute("x") = drawing.x;
            part.append_attribute("y") = drawing.y;
        }
        std::ostringstream text;
        all.save(text, "", pugi::format_raw);
        return text.str();
    }

    std::string Table() const {
        std::ostringstream text;
        text << "<SpriteAtlas>\n    <sprites>\n";
        for (const Drawing& drawing : _drawings) {
            std::ostringstream values;
            values << "\" rect=\"" << drawing.x * _pixelsPerUnit << ' '
                   << (_height - drawing.y - drawing.height) * _pixelsPerUnit << ' ' << drawing.width * _pixelsPerUnit
                   << ' ' << drawing.height * _pixelsPerUnit << '"';
            Write(values, "border", drawing.border);
            Write(values, "outset", drawing.outset);
            for (const std::string& name : NamesOf(drawing.name))
                text << "        <Item key=\"" << name << values.str() << " pixelsPerUnit=\"" << 100 * _pixelsPerUnit
                     << "\"/>\n";
        }
        text << "    </sprites>\n</SpriteAtlas>\n";
        return text.str();
    }

private:
    int Place(int width) { // the height that it takes
        int x = Gap, y = Gap, rowHeight = 0;
        for (Drawing& drawing : _drawings) {
            if (x + drawing.width + Gap > width) {
                x = Gap;
                y = Aligned(y + rowHeight + Gap);
                rowHeight = 0;
            }
            drawing.x = x;
            drawing.y = y;
            x = Aligned(x + drawing.width + Gap);
            rowHeight = std::max(rowHeight, drawing.height);
        }
        return Aligned(y + rowHeight + Gap);
    }

    static int Aligned(int value) { return (value + Gap - 1) / Gap * Gap; }

    void Write(std::ostream& text, const char* name, const Sides& sides) const {
        if (sides == Sides{}) return;
        text << ' ' << name << "=\"";
        for (int i = 0; i < 4; ++i) text << (i ? " " : "") << sides[i] * _pixelsPerUnit;
        text << '"';
    }

    // "A+B/c" stands for "A/c" and "B/c".
    static std::vector<std::string> NamesOf(const std::string& name) {
        size_t plus = name.find('+');
        if (plus == name.npos) return {name};
        size_t start = name.rfind('/', plus) + 1, end = name.find('/', plus);
        std::string first = name, rest = name;
        first.erase(plus, end - plus);
        rest.erase(start, plus + 1 - start);
        std::vector<std::string> names = NamesOf(rest);
        names.insert(names.begin(), first);
        return names;
    }

    void Load(pugi::xml_document& file, const fs::path& path) {
        if (auto result = file.load_file(path.c_str()); !result) throw std::runtime_error(result.description());
        Include(file.document_element());
    }

    // Puts other drawings in the place of what uses them.
    void Include(pugi::xml_node node) {
        std::string used = node.attribute("href").value();
        for (pugi::xml_node child : node.children()) Include(child);
        if (!used.ends_with(".svg")) return;
        pugi::xml_document file;
        Load(file, _content / used.substr(1));
        pugi::xml_node root = file.document_element();
        Adapt(root, "u" + std::to_string(++_useCount) + "-");
        double width = root.attribute("width").as_double();
        double scale = node.attribute("width").as_double(width) / width;
        std::ostringstream place;
        place << node.attribute("transform").value() << " translate(" << node.attribute("x").as_double() << ' '
              << node.attribute("y").as_double() << ") scale(" << scale << ')';
        for (const char* name : {"href", "x", "y", "width", "transform"}) node.remove_attribute(name);
        node.set_name("g");
        node.append_attribute("transform") = place.str().c_str();
        pugi::xml_node whole = node.append_child("g"); // with what the other one says of all its parts
        for (pugi::xml_attribute attribute : root.attributes())
            if (std::string name = attribute.name(); name != "xmlns" && name != "width" && name != "height")
                whole.append_copy(attribute);
        for (pugi::xml_node part : root.children()) whole.append_copy(part);
    }

    // Files that are put together must not share the names of their parts.
    void Adapt(pugi::xml_node node, const std::string& prefix) {
        for (pugi::xml_attribute attribute : node.attributes()) {
            std::string value = attribute.value(), name = attribute.name();
            if (name == "id") value = prefix + value;
            if (name.ends_with("href") && value.starts_with('#')) value = "#" + prefix + value.substr(1);
            ReplaceAll(value, "url(#", "url(#" + prefix);
            ReplaceColors(value);
            if (value != attribute.value()) attribute = value.c_str();
        }
        for (pugi::xml_node child : node.children()) Adapt(child, prefix);
    }

    void ReplaceColors(std::string& value) const {
        for (size_t at = value.find("var(--"); at != value.npos; at = value.find("var(--", at)) {
            size_t end = std::min(value.find(')', at), value.size());
            std::string name = value.substr(at + 6, end - at - 6);
            auto color = _colors.find(name);
            if (color == _colors.end()) throw std::runtime_error("the styles have no colour \"" + name + "\"");
            value.replace(at, end + 1 - at, color->second);
        }
    }

    fs::path _content;
    int _useCount = 0;
    std::map<std::string, std::string> _colors;
    std::vector<Drawing> _drawings;
    int _pixelsPerUnit, _width = 0, _height = 0;
};

// A file that stays as it was keeps its time, and what is made of it isn't made again.
void Write(const std::string& path, const std::string& text) {
    std::ifstream old(path, std::ios::binary);
    if (old && text == std::string(std::istreambuf_iterator(old), {})) return;
    if (!(std::ofstream(path, std::ios::binary) << text).flush()) throw std::runtime_error("can't write " + path);
}

// Without those of a folder in it that is an atlas itself.
std::vector<fs::path> FindDrawings(const fs::path& folder) {
    std::vector<fs::path> files;
    for (fs::recursive_directory_iterator entry(folder), end; entry != end; ++entry) {
        const fs::path& path = entry->path();
        if (fs::exists(path / "Atlas.txt")) entry.disable_recursion_pending();
        if (path.extension() == ".svg" && !path.filename().string().starts_with('_')) files.push_back(path);
    }
    std::ranges::sort(files);
    return files;
}

} // namespace

int main(int count, char** arguments) try {
    if (count != 6) throw std::runtime_error("usage: kivendo-atlas FOLDER STYLES PIXELS PICTURE.svg ATLAS.spriteatlas");
    fs::path folder = arguments[1];
    std::vector<fs::path> files = FindDrawings(folder);
    Atlas atlas(arguments[2], std::stoi(arguments[3]));
    for (const fs::path& file : files)
        atlas.Add(file, file.lexically_relative(folder).replace_extension().generic_string());
    atlas.Arrange();
    Write(arguments[4], atlas.Picture());
    Write(arguments[5], atlas.Table());
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
