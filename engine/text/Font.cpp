/*
 * Turns an XML description into a Font. LoadFont looks up the named files among the installed
 * ones, keeps the families whose regular file exists, in their order, and takes the line's
 * measures from the first. Content calls it for Font assets, and Font::Default goes through
 * Content as well.
 */
#include "engine/text/Font.h"

#include "engine/content/Content.h"
#include "engine/text/FontFaces.h"

#include <hb.h>
#include <pugixml.hpp>

#include <filesystem>

namespace {

// The full name of an installed font file; empty when it isn't there.
std::string FindFile(const std::string& name) {
    // A missing attribute arrives as an empty name, and a folder joined with that is the folder
    // itself, which exists and would pass for a font file.
    if (name.empty()) return {};
    for (std::filesystem::path folder : {"/usr/share/fonts/truetype/noto", "/usr/share/fonts/opentype/noto"})
        if (std::filesystem::exists(folder / name)) return folder / name;
    return {};
}

Shared<Asset> LoadFont(const std::string& bytes, const std::string& path) {
    pugi::xml_document document;
    pugi::xml_parse_result result = document.load_buffer(bytes.data(), bytes.size());
    if (!result) throw std::runtime_error(path + ": " + result.description());

    auto faces = std::make_shared<Font::Faces>();
    std::string missing;
    for (pugi::xml_node node : document.child("Font").children("Family")) {
        Font::Faces::Family family;
        const char* styles[] = {"regular", "bold", "italic", "boldItalic"};
        // The order must match the style number in Find, bold + 2 * italic: 3 is boldItalic.
        for (int i = 0; i < 4; ++i) family.files[i] = FindFile(node.attribute(styles[i]).as_string());
        family.index = node.attribute("index").as_int();
        if (!family.files[0].empty())
            faces->families.push_back(std::move(family));
        else if (missing.empty())
            missing = node.attribute("regular").as_string();
    }
    if (faces->families.empty())
        throw std::runtime_error(path + ": none of its fonts is installed, such as " + missing +
                                 ". The packages in packages.txt bring them.");
    hb_font_extents_t extents;
    StyledFace first = faces->Find(0, /*isBold=*/false, /*isItalic=*/false);
    hb_font_get_h_extents(first.face->Shaper(), &extents);
    // HarfBuzz measures in font units here, with the descender below zero. With 1000 units per em,
    // 1069 and -293 become 1.069 and 0.293.
    faces->ascent = extents.ascender / first.face->UnitsPerEm();
    faces->descent = -extents.descender / first.face->UnitsPerEm();
    return std::make_shared<Font>(std::move(faces));
}

[[maybe_unused]] const bool isRegistered = Content::RegisterLoader(typeid(Font), {".xml"}, LoadFont);

} // namespace

// Loaded at the first call; if that throws, the next call tries again.
const Shared<Font>& Font::Default() {
    static const Shared<Font> font = [] {
        auto loaded = Content::Load<Font>("Font/NotoSansDefault");
        if (!loaded) throw std::runtime_error("Font/NotoSansDefault.xml is missing from the content folder");
        return loaded;
    }();
    return font;
}
