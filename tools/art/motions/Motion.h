#pragma once

#include "tools/art/common/Recipe.h"
#include "tools/art/motions/Arm.h"

// One clip of a recipe: its pose at any time.
class Motion {
public:
    static constexpr float SecondsOfBeat = 0.5f; // clips are made for 120 beats a minute

    struct Mood {
        float beat;
        std::string name;
    };

    // The figures that the recipe makes a clip for; none is one clip that serves both.
    static std::vector<std::optional<Figure>> FiguresOf(const RecipeBook& book, const std::string& name);

    Motion(const RecipeBook& book, const std::string& name, std::optional<Figure> figure);
    Motion(const Motion&) = delete;

    std::string Path() const; // in the generated content, without its extension
    float Beats() const { return _heading.Number("beats"); }
    bool IsLooping() const { return _heading.Has("loop"); }
    bool IsTogether() const { return _heading.Text("for") == "couple"; }
    const Skeleton& GetSkeleton() const { return _skeleton; }
    Pose At(float beat) const;
    std::vector<Mood> Moods() const;

private:
    Choreography Compose(const RecipeBook& book, const std::string& name) const;
    Arm MakeArm(Side side) const;

    RecipeLine _heading; // with what its kind says
    std::optional<Figure> _figure;
    Skeleton _skeleton;
    Choreography _choreography;
    Body _body;
    Sided<Arm> _arms;
};
