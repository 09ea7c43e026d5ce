#pragma once

#include "tools/art/wardrobe/Part.h"

// Shows a part from its best side. Clothes stand alone; what makes no sense without a head is shown on one.
class Thumbnail {
public:
    explicit Thumbnail(const RecipeBook& book) : _book(book) {}
    Picture Of(const Part& part);

private:
    const Part& Model(const std::string& name, const std::string& slot, Figure figure);

    const RecipeBook& _book;
    std::map<std::string, Part> _models;
};
