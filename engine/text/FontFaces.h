#pragma once

#include "engine/text/Font.h"

#include <array>
#include <cstdint>
#include <unordered_map>

struct hb_font_t;
struct FT_FaceRec_;

// One typeface file, open for shaping and for drawing.
class FontFace {
public:
    FontFace(const std::string& file, int index);
    ~FontFace();
    FontFace(const FontFace&) = delete;
    FontFace& operator=(const FontFace&) = delete;

    uint16_t Id() const { return _id; } // never used again for another face
    hb_font_t* Shaper() const { return _shaper; }
    FT_FaceRec_* Drawer() const { return _drawer; }
    bool HasGlyph(char32_t c) const;
    float UnitsPerEm() const;

private:
    uint16_t _id;
    hb_font_t* _shaper = nullptr;
    FT_FaceRec_* _drawer = nullptr;
};

// A face as a run of text uses it. Where a family has no file for a style, its nearest one is thickened or slanted.
struct StyledFace {
    const FontFace* face = nullptr;
    bool isThickened = false, isSlanted = false;

    friend bool operator==(const StyledFace&, const StyledFace&) = default;
};

struct Font::Faces {
    // The files of one design. Only the first must be there.
    struct Family {
        std::array<std::string, 4> files;               // regular, bold, italic, bold and italic
        int index = 0;                                  // of the face, in files that hold several
        std::array<std::unique_ptr<FontFace>, 4> faces; // opened when they are needed first
    };
    std::vector<Family> families;  // in the order in which a character is looked for
    float ascent = 0, descent = 0; // of a line, for a size of 1; both positive

    bool Has(int family, char32_t c);
    // The family that draws a character; 0 when none has it. Marks and joiners go with the character before.
    int FamilyOf(char32_t c, int previous);
    StyledFace Find(int family, bool isBold, bool isItalic);

private:
    const FontFace* Open(int family, int style);
    std::unordered_map<char32_t, int> _familyOf;
};
