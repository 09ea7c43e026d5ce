#pragma once

#include "engine/core/Asset.h"

#include <string>
#include <vector>

// A typeface with what stands in for the characters that it lacks. "Font/<name>.xml" in the content lists the files of
// its weights and the fonts to fall back on.
class Font : public Asset {
public:
    // The font of the game, for labels that name none.
    static const Shared<Font>& Default();

    struct Faces; // how characters are found and drawn: known to the layout and the glyph pages alone
    const Shared<Faces>& GetFaces() const { return _faces; }
    explicit Font(Shared<Faces> faces) : _faces(std::move(faces)) {}

private:
    Shared<Faces> _faces;
};
