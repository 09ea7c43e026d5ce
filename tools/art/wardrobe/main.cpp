/*
 * Turns recipes into the models, templates and thumbnails of figures and costume parts. main reads
 * the costume table and all recipe files into one book first, then walks the headings of the first
 * recipe file alone. For each figure or part among them the workshop builds the model from that
 * book and writes it through the shared results. These are finished only when everything has been
 * made: an exception skips that step and ends the run with code 1.
 */
#include "tools/Results.h"
#include "tools/art/wardrobe/PartModel.h"
#include "tools/art/wardrobe/Thumbnail.h"

#include <cstdio>

namespace {

// The model alone is art for the engine; its template adds what the game asks of a part.
std::string TemplateOf(const Part& part, const std::string& path) {
    std::string anchors;
    // Bone names come from the girl's skeleton, whatever figures the part is for.
    for (const PartModel::Anchor& anchor : PartModel::AnchorsOf(part.GetCostume()))
        anchors += Filled("        <Item ParentBoneName='{}' DirectionType='{}' DecoParentTransform='{}'/>\n",
                          Skeleton(Figure::Girl).Bones()[Skeleton::IndexOf(anchor.bone, anchor.side)].name,
                          anchor.direction, anchor.name);
    return Filled("<Include template='{}.glb'>\n"
                  "    <PartsDataInfo _skinnedMeshRenderer='Mesh' _heightType='{}'><_decoList>\n{}"
                  "    </_decoList></PartsDataInfo>\n</Include>\n",
                  path, part.Heading().Has("heels") ? "A" : "Default", anchors);
}

class Workshop {
public:
    Workshop(const RecipeBook& book, Results& results) : _book(book), _results(results), _thumbnail(book) {}

    void MakeBody(const std::string& name) {
        // Any name but that of the girl's recipe makes the boy.
        Figure figure = name == Body::RecipeOf(Figure::Girl) ? Figure::Girl : Figure::Boy;
        Part body(_book, {.name = name, .figures = {figure}});
        _results.Write("Avatar/Body" + Body::TagOf(figure) + ".glb", Gltf::Encode(PartModel(body).File()));
    }

    void MakePart(const Costume& costume) {
        Part part(_book, costume);
        // Only the place of the output changes for a costume that isn't built in:
        // "packages/Avatar/Parts/F/N.glb" is written, while its template still includes
        // "Avatar/Parts/F/N.glb".
        std::string root = costume.isBuiltIn ? "" : "packages/", path = costume.folder + "/" + costume.name;
        _results.Write(root + "Avatar/Parts/" + path + ".glb", Gltf::Encode(PartModel(part).File()));
        _results.Write(root + "Avatar/Parts/" + path + ".xml", TemplateOf(part, "Avatar/Parts/" + path));
        _results.Write(root + "Thumbnail/Avatar/" + path + ".png", _thumbnail.Of(part).EncodePng());
    }

private:
    const RecipeBook& _book;
    Results& _results;
    Thumbnail _thumbnail;
};

} // namespace

int main(int count, char** arguments) {
    if (count < 5) {
        std::fputs("kivendo-wardrobe FOLDER LIST TABLE RECIPES USED…: makes the figures and parts of RECIPES\n",
                   stderr);
        return 2;
    }
    try {
        std::map<std::string, Costume> costumes = ReadCostumes(arguments[3]);
        RecipeBook book;
        std::vector<RecipeLine> headings = book.Read(arguments[4]);
        // Headings of these files are dropped: their recipes can be used by others, but aren't
        // made here.
        for (int i = 5; i < count; ++i) book.Read(arguments[i]);
        Results results(arguments[1], arguments[2]);
        Workshop workshop(book, results);
        for (const RecipeLine& heading : headings) {
            const std::string &kind = heading.words[0], &name = heading.words[1];
            if (kind == "figure") workshop.MakeBody(name);
            if (kind != "part") continue;
            // Asked before at(), whose own exception would say nothing of the heading.
            if (!costumes.contains(name)) heading.Fail("no row of the costume table has this file name");
            workshop.MakePart(costumes.at(name));
        }
        results.Finish();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
