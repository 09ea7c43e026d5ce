#pragma once

#include "tools/art/common/Skeleton.h"

#include <map>
#include <set>

// What the costume table says about the part with one file name.
struct Costume {
    std::string name, folder; // "Hair/Basic"
    std::vector<std::string> slots;
    std::set<Figure> figures;
    bool isBuiltIn = true;

    bool Fills(const std::string& slot) const;
    std::string Kind() const { return slots.size() > 1 ? "Set" : slots[0]; }
};

std::map<std::string, Costume> ReadCostumes(const std::string& tableFile);
