/*
 * Opens font files on demand and chooses among them. FamilyOf finds the family for a character and
 * remembers it, Find the nearest face for a style; both reach the files through Open, which keeps
 * what it has opened. A FontFace holds its file twice, in FreeType for drawing and in HarfBuzz for
 * shaping.
 */
#include "engine/text/FontFaces.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ot.h>
#include <unicode/uchar.h>

namespace {

FT_Library Library() {
    static FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made) != 0) throw std::runtime_error("the FreeType library could not be started");
        return made;
    }();
    return library;
}

} // namespace

FontFace::FontFace(const std::string& file, int index) {
    static uint16_t lastId = 0;
    _id = ++lastId;
    if (FT_New_Face(Library(), file.c_str(), index, &_drawer) != 0)
        throw std::runtime_error("the font file " + file + " is damaged. Install its package again.");
    hb_blob_t* blob = hb_blob_create_from_file(file.c_str());
    hb_face_t* face = hb_face_create(blob, index);
    _shaper = hb_font_create(face);
    // The font holds its own reference to the face, and the face to the blob, so destroying
    // _shaper later releases all three.
    hb_face_destroy(face);
    hb_blob_destroy(blob);
}

FontFace::~FontFace() {
    hb_font_destroy(_shaper);
    FT_Done_Face(_drawer);
}

bool FontFace::HasGlyph(char32_t c) const {
    hb_codepoint_t glyph;
    return hb_font_get_nominal_glyph(_shaper, c, &glyph);
}

float FontFace::UnitsPerEm() const { return hb_face_get_upem(hb_font_get_face(_shaper)); }

bool Font::Faces::Has(int family, char32_t c) {
    const FontFace* face = Open(family, 0);
    return face && face->HasGlyph(c);
}

int Font::Faces::FamilyOf(char32_t c, int previous) {
    if (u_hasBinaryProperty(c, UCHAR_DEFAULT_IGNORABLE_CODE_POINT)) return previous;
    // An accent after an e stays in the family of the e if that has it, even when an earlier
    // family has it too. This comes before the cache because it depends on the neighbour.
    if (U_GET_GC_MASK(c) & U_GC_M_MASK && Has(previous, c)) return previous;
    auto [known, isNew] = _familyOf.try_emplace(c, 0);
    if (isNew) {
        int family = 0, count = families.size();
        while (family < count && !Has(family, c)) ++family;
        // When no family has the character, the search ends at count, and 3 % 3 gives family 0.
        // There must be at least one family, which LoadFont ensures.
        known->second = family % count;
    }
    return known->second;
}

StyledFace Font::Faces::Find(int family, bool isBold, bool isItalic) {
    // Bold italic tries its own file, then the bold one slanted, then the regular one thickened
    // and slanted.
    if (const FontFace* face = Open(family, isBold + 2 * isItalic)) return {face};
    if (const FontFace* face = isBold ? Open(family, 1) : nullptr) return {.face = face, .isSlanted = isItalic};
    return {Open(family, 0), isBold, isItalic};
}

const FontFace* Font::Faces::Open(int number, int style) {
    Family& family = families[number];
    if (!family.faces[style] && !family.files[style].empty())
        family.faces[style] = std::make_unique<FontFace>(family.files[style], family.index);
    return family.faces[style].get();
}
