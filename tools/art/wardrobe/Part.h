#pragma once

#include "tools/art/wardrobe/Costume.h"
#include "tools/art/wardrobe/Workbench.h"

// One recipe, cut for each figure that wears it in both levels of detail, and painted. A body is a part without slots.
class Part {
public:
    Part(const RecipeBook& book, const Costume& costume);

    const Costume& GetCostume() const { return _costume; }
    const RecipeLine& Heading() const { return _recipe.head; }
    const std::vector<Cut>& Cuts() const { return _cuts; }
    const Cut& FineCut(Figure figure) const;
    Tags Covers() const; // on every figure
    // One, or for a face one for each of the moods.
    const std::vector<Picture>& Sheets() const { return _sheets; }
    Vector2 PlaceOnSheet(const CutVertex& vertex) const { return _swatches.Place(vertex.cell, vertex.paint); }

private:
    Cut MakeCut(const RecipeBook& book, const Body& body, bool isFine);
    int MostPixels() const;

    Costume _costume;
    Recipe _recipe;
    Swatches _swatches;
    std::vector<Cut> _cuts;
    std::vector<Picture> _sheets;
};
