/*
 * A command line tool that makes a template with its model and thumbnail, shows a recipe as a
 * picture, or gathers thumbnails into an atlas. The first two build a Workshop, which reads the
 * recipes, makes the scenery and bakes it; what they write is then taken from that. Errors travel
 * as exceptions up to main().
 */
#include "tools/art/stages/Baker.h"
#include "tools/art/stages/ModelWriter.h"
#include "tools/art/stages/SceneryReader.h"
#include "tools/art/stages/TemplateWriter.h"
#include "tools/art/stages/Thumbnails.h"

#include <cstdio>
#include <span>

namespace {

constexpr const char* Usage = R"(kivendo-stages make FOLDER PATH THUMBNAIL.png COLOURS RECIPE…
    makes the template PATH below the folder, of the recipe that is called like its last name
kivendo-stages look PICTURE.png NAME COLOURS RECIPE… [eye=0,2,-7 aim=0,1,0 view=40]
    shows a recipe, also that of a prop, without the engine
kivendo-stages gather ATLAS THUMBNAIL.png…
)";

using Arguments = std::span<const std::string>;

// With all that its scenery points to.
struct Workshop {
    Workshop(const std::string& name, const std::string& colors, Arguments recipes) : palette(colors) {
        Variables view;
        for (const std::string& recipe : recipes) {
            // "eye=0,2,-7" becomes the setting "eye", unless there is a file of that name, which
            // is read as a recipe.
            if (size_t equals = recipe.find('='); equals != recipe.npos && !std::filesystem::exists(recipe))
                view[recipe.substr(0, equals)] = recipe.substr(equals + 1);
            else
                book.Read(recipe);
        }
        scenery = SceneryReader(book, palette, paints).Read(name);
        // Merging leaves alone what `view` already has, so the command line wins over the recipe's
        // heading.
        view.merge(scenery.head.settings);
        scenery.head.settings = view;
        Bake(scenery);
    }

    RecipeBook book;
    Palette palette;
    // Members are made in the order they are declared, so the book and the palette have to stand
    // before this.
    Paints paints{book, palette};
    Scenery scenery;
};

void Make(Arguments arguments) {
    // With the folder "out" and the path "Stage/Hall", the recipe is "Hall", the model
    // "out/Stage/Hall/Model.glb" and the root "out/Stage/Hall.xml".
    std::filesystem::path path = arguments[1], place = arguments[0] / path;
    Workshop workshop(path.filename(), arguments[3], arguments.subspan(4));
    // Comes after the workshop, so that a recipe that can't be read leaves the old files in place.
    // Emptying the folder drops files that are no longer made.
    std::filesystem::remove_all(place);
    WriteFile(place / "Model.glb", Gltf::Encode(ToModel(workshop.scenery)));
    TemplateWriter writer(workshop.scenery, path);
    for (const auto& [ending, text] : writer.Files()) WriteFile(place.string() + ending, text);
    WriteFile(arguments[2], Thumbnails::Take(workshop.scenery).EncodePng());
}

void Look(Arguments arguments) {
    Workshop workshop(arguments[1], arguments[2], arguments.subspan(3));
    const Scenery& scenery = workshop.scenery;
    // A bare file name has no parent folder, and WriteFile() would fail on making an empty one; an
    // absolute path has it.
    WriteFile(std::filesystem::absolute(arguments[0]), Thumbnails::Take(scenery, 2).EncodePng());
    size_t triangles = 0;
    for (const Surface& surface : scenery.surfaces) triangles += surface.triangles.size();
    std::printf("%zu triangles in %zu parts, %zu lamps, a light map of %d x %d\n", triangles, scenery.parts.size(),
                scenery.lamps.size(), scenery.lightMap.width, scenery.lightMap.height);
}

} // namespace

int main(int count, char** texts) try {
    std::vector<std::string> all(texts, texts + count);
    std::string command = count > 1 ? all[1] : "";
    // Skips the program's name and the command, but no more than there are.
    Arguments arguments = Arguments(all).subspan(std::min(count, 2));
    // Four fixed arguments and at least one recipe.
    if (command == "make" && arguments.size() > 4) {
        Make(arguments);
    } else if (command == "look" && arguments.size() > 3) {
        Look(arguments);
    } else if (command == "gather" && arguments.size() > 1) {
        Thumbnails::Gather({arguments.begin() + 1, arguments.end()}, arguments[0]);
    } else {
        // Wrong usage ends with 2, a failure with 1, and success with 0 by reaching the end of
        // main().
        std::fputs(Usage, stderr);
        return 2;
    }
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
