#pragma once

#include "tools/art/wardrobe/Workbench.h"

// Makes one "loft" or "shell" of a recipe.
class LoftTailor {
public:
    LoftTailor(Workbench& bench, const RecipeLine& line);
    void Make();

private:
    Loft ReadLoft() const;
    LoftDetail Detail() const;
    float PaintHeight(const Ring& ring) const;
    Swatches::Paint Stripes() const;
    Swatches::Paint Creases(float half) const;
    Swatches::Swatch TakeSwatch() const;
    CutVertex VertexOf(const ShapePoint& point, const Swatches::Swatch& swatch) const;
    void LightAsFace(const ShapePoint& point, CutVertex& vertex) const;
    void AddSkirtSprings();
    void HangOnSkirtSprings(const ShapePoint& point, CutVertex& vertex) const;
    std::vector<std::array<int, 3>> Triangles(const Shape& shape, const std::vector<CutVertex>& vertices) const;

    Workbench& _bench;
    const RecipeLine& _line;
    Place _place;
    Loft _loft;
    bool _isFace, _isFlat; // flat paint is laid on from the front instead of around
    int _firstSkirtJoint = 0;
};
