#include "tools/art/wardrobe/PartModel.h"
#include "tools/art/wardrobe/Thumbnail.h"

#include <cstdio>
#include <filesystem>
#include <fstream>

namespace {

namespace fs = std::filesystem;

// The model alone is art for the engine; its template adds what the game asks of a part.
std::string TemplateOf(const Part& part, const std::string& path) {
    std::string anchors;
    for (const PartModel::Anchor& anchor : PartModel::AnchorsOf(part.GetCostume()))
        anchors += Filled("        <Item ParentBoneName='{}' DirectionType='{}' DecoParentTransform='{}'/>\n",
                          Skeleton(Figure::Girl).Bones()[Skeleton::IndexOf(anchor.bone, anchor.side)].name,
                          anchor.direction, anchor.name);
    return Filled("<Include template='{}.glb'>\n"
                  "    <PartsDataInfo _skinnedMeshRenderer='Mesh' _heightType='{}'><_decoList>\n{}"
                  "    </_decoList></PartsDataInfo>\n</Include>\n",
                  path, part.Heading().Has("heels") ? "A" : "Default", anchors);
}

// Writes the results of one file of recipes below a folder, and their list. What the last list has and this one hasn't
// goes.
class Workshop {
public:
    Workshop(fs::path folder, fs::path list, const RecipeBook& book)
        : _folder(std::move(folder)), _list(std::move(list)), _book(book), _thumbnail(book) {}

    void MakeBody(const std::string& name) {
        Figure figure = name == Body::RecipeOf(Figure::Girl) ? Figure::Girl : Figure::Boy;
        Part body(_book, {.name = name, .figures = {figure}});
        Write("Avatar/Body" + Body::TagOf(figure) + ".glb", Gltf::Encode(PartModel(body).File()));
    }

    void MakePart(const Costume& costume) {
        Part part(_book, costume);
        std::string root = costume.isBuiltIn ? "" : "packages/", path = costume.folder + "/" + costume.name;
        Write(root + "Avatar/Parts/" + path + ".glb", Gltf::Encode(PartModel(part).File()));
        Write(root + "Avatar/Parts/" + path + ".xml", TemplateOf(part, "Avatar/Parts/" + path));
        Write(root + "Thumbnail/Avatar/" + path + ".png", _thumbnail.Of(part).EncodePng());
    }

    void Finish() {
        std::ifstream old(_list);
        for (std::string file; std::getline(old, file);)
            if (!_written.contains(file)) fs::remove(_folder / file);
        fs::create_directories(fs::absolute(_list).parent_path());
        std::ofstream list(_list);
        for (const std::string& file : _written) list << file << '\n';
    }

private:
    void Write(const std::string& file, const std::string& bytes) {
        fs::create_directories((_folder / file).parent_path());
        if (!(std::ofstream(_folder / file, std::ios::binary) << bytes << std::flush))
            throw std::runtime_error(file + " can't be written");
        _written.insert(file);
    }

    fs::path _folder, _list;
    const RecipeBook& _book;
    Thumbnail _thumbnail;
    std::set<std::string> _written;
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
        for (int i = 5; i < count; ++i) book.Read(arguments[i]);
        Workshop workshop(arguments[1], arguments[2], book);
        for (const RecipeLine& heading : headings) {
            const std::string &kind = heading.words[0], &name = heading.words[1];
            if (kind == "figure") workshop.MakeBody(name);
            if (kind != "part") continue;
            if (!costumes.contains(name)) heading.Fail("no row of the costume table has this file name");
            workshop.MakePart(costumes.at(name));
        }
        workshop.Finish();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
