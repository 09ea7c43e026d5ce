#pragma once

#include "tools/art/stages/Scenery.h"

// Follows a recipe through all the props that it names.
class SceneryReader {
public:
    SceneryReader(const RecipeBook& book, const Palette& palette, Paints& paints)
        : _book(book), _palette(palette), _paints(paints) {}

    Scenery Read(const std::string& name);

private:
    // What a line hands on to those of its prop.
    struct Context {
        Matrix4 place;
        bool isMirrored = false;
        unsigned seed = 0;
        int depth = 0;
        Part part;
    };

    void AddLine(RecipeLine line, const Context& outer);
    void AddCopy(const RecipeLine& line, int copy, Context context);
    void AddShape(const RecipeLine& line, Context context);
    void Dress(Surface& surface, const RecipeLine& line, bool isMirrored);
    void AddLamp(const RecipeLine& line, const Context& context);
    int FindPart(const Part& part);

    const RecipeBook& _book;
    const Palette& _palette;
    Paints& _paints;
    Scenery _scenery;
};
