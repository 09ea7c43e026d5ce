#pragma once

#include "tools/art/common/Recipe.h"
#include "tools/art/common/Skeleton.h"

#include <optional>

// How the moves of a line go, as far as it says so; the rest is left to the lines and headings around it.
struct Style {
    enum class Feel { Hit, Sharp, Soft, Flow, Steady };

    std::optional<Feel> feel;
    std::optional<float> travel;

    Style With(const RecipeLine& line) const;
};

// A line of a recipe at its place in the clip, after all phrases and repeats are written out.
struct Cue {
    RecipeLine line;
    float beat = 0, until = 0; // the latter of a swing or a jump
    float pace = 1;            // beats of the clip to one of the line
    bool isMirrored = false;
    Style style;

    bool IsSpan() const { return until > beat; }
};

// Lines that name a figure count for that one alone; none is a clip for both.
std::vector<Cue> ListCues(const RecipeBook& book, const Recipe& recipe, float beats, std::optional<Figure> figure);
