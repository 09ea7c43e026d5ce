#pragma once

#include "tools/art/common/Picture.h"
#include "tools/art/stages/Palette.h"

struct Paint {
    std::string name;
    Picture picture;
    bool isTiled = false;
    bool hasHoles = false;
    Color mean;

    Color At(Vector2 uv) const; // multiplied by its alpha
};

// The recipes of the kind "picture", each painted when it is first asked for.
class Paints {
public:
    Paints(const RecipeBook& book, const Palette& palette) : _book(book), _palette(palette) {}

    const Paint& Get(const RecipeLine& asking, const std::string& name);

private:
    const RecipeBook& _book;
    const Palette& _palette;
    std::map<std::string, Paint> _paints;
};

// Differs from line to line, and stays when other lines come and go.
unsigned SeedOf(const RecipeLine& line, unsigned outer);
// As many as its "times" says.
std::vector<RecipeLine> CopiesOf(const RecipeLine& line, unsigned seed);
