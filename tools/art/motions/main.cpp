// Makes clips of the recipes in recipes/.
//
//     kivendo-motions CONTENT LIST RECIPES SHARED…    makes the clips of RECIPES in the folder CONTENT, and their list
//     kivendo-motions --sheet FOLDER DEGREES NAME…    prints strips and curves of recipes in FOLDER as SVG
#include "tools/Results.h"
#include "tools/art/motions/ClipFile.h"
#include "tools/art/motions/MotionSheet.h"

#include <iostream>
#include <list>
#include <span>

namespace {

// Headings of these four kinds make no clip of their own; whatever else a heading begins with
// counts as a clip.
bool IsClip(const RecipeLine& heading) {
    const std::string& kind = heading.words[0];
    return kind != "hand" && kind != "arm" && kind != "phrase" && kind != "kind";
}

void MakeClips(const std::string& content, const std::string& list, const std::string& recipes,
               std::span<const std::string> shared) {
    RecipeBook book;
    for (const std::string& file : shared) book.Read(file);
    // Just the headings of this last file are walked below, so the shared files fill the same book
    // without getting clips written for them.
    std::vector<RecipeLine> headings = book.Read(recipes);
    Results results(content, list);
    for (const RecipeLine& heading : headings) {
        if (!IsClip(heading)) continue;
        for (std::optional<Figure> figure : Motion::FiguresOf(book, heading.words[1])) {
            Motion motion(book, heading.words[1], figure);
            results.Write(motion.Path() + ".glb", Gltf::Encode(MakeClipFile(motion)));
        }
    }
    results.Finish();
}

void PrintSheet(const std::string& folder, float viewDegrees, std::span<const std::string> names) {
    RecipeBook book;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) book.Read(entry.path());
    MotionSheet sheet(viewDegrees);
    for (const std::string& name : names) {
        // A list, because `all` points into it: a vector could move its elements as it grows. The
        // motions end with each name, so the sheet must have taken what it needs by then.
        std::list<Motion> motions;
        std::vector<const Motion*> all;
        for (std::optional<Figure> figure : Motion::FiguresOf(book, name))
            all.push_back(&motions.emplace_back(book, name, figure));
        if (all.front()->IsTogether())
            sheet.Add(all);
        else
            for (const Motion* motion : all) sheet.Add({motion});
    }
    // Printed after the last name, so a recipe that throws leaves no half sheet on the output.
    std::cout << sheet.Svg();
}

} // namespace

int main(int count, char** words) try {
    std::vector<std::string> arguments(words + 1, words + count);
    // Both forms need four: the flag, a folder, the degrees and one name, or the content folder,
    // list, recipes and one shared file.
    if (arguments.size() < 4) throw std::runtime_error("too few arguments; see tools/art/motions/main.cpp");
    // A view into `arguments`, which must outlive it.
    std::span<const std::string> rest = std::span(arguments).subspan(3);
    if (arguments[0] == "--sheet")
        PrintSheet(arguments[1], std::stof(arguments[2]), rest);
    else
        MakeClips(arguments[0], arguments[1], arguments[2], rest);
    return 0;
} catch (const std::exception& error) {
    // Also reached when std::stof finds no number in the degrees.
    std::cerr << error.what() << "\n";
    return 1;
}
