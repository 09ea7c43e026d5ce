/*
 * Cuts a recipe into meshes for each figure of a costume, at the coarse tolerance and then at the
 * fine one, with one set of swatches shared by all the cuts. The constructor does the whole work,
 * and its order matters: each cut takes its swatches first, then they are packed into the pixels
 * that the slots allow, and the sheets are made last. Each cut grows on its own workbench, shape
 * by shape in recipe order, before enclosed triangles are dropped and the rest is marked.
 */
#include "tools/art/wardrobe/Part.h"

#include "tools/art/wardrobe/Fittings.h"
#include "tools/art/wardrobe/LoftTailor.h"
#include "tools/art/wardrobe/SweepTailor.h"
#include "tools/art/wardrobe/Zones.h"

namespace {

constexpr float FineTolerance = 0.07f, StageTolerance = 0.26f; // centimetres

// With the face's seven moods and the smaller levels of each texture, a dancer in all slots stays below 8 MB.
const std::map<std::string, int> PixelsOfSlot = {{"Hair", 190'000},    {"Face", 96'000},    {"Jacket", 250'000},
                                                 {"Pants", 150'000},   {"Shoes", 80'000},   {"Hand", 15'000},
                                                 {"Bag", 45'000},      {"HairAcc", 35'000}, {"FaceAcc", 20'000},
                                                 {"Necklace", 10'000}, {"Earring", 5'000}};
constexpr int PixelsOfBody = 20'000;

std::string Definitions(const RecipeBook& book) {
    std::string svg;
    for (const std::string& line : book.Get("shared").head.paint) svg += line;
    return svg;
}

// The mark is taken before anything is made, so that mirroring covers all that this line adds,
// with every copy of a loft. A "section" makes nothing here, while an unknown word fails.
void AddShape(Workbench& bench, const RecipeLine& line) {
    Cut::Mark before = bench.cut.GetMark();
    ++bench.shape;
    const std::string& kind = line.words[0];
    if (kind == "sweep") {
        SweepTailor(bench, line).Make();
    } else if (kind == "loft" || kind == "shell") {
        for (const RecipeLine& copy : line.Copies()) LoftTailor(bench, copy).Make();
    } else if (kind != "section") {
        line.Fail("there is no shape \"" + kind + "\"");
    }
    // Without new vertices, back() would speak of an earlier shape or of an empty list.
    if (bench.cut.vertices.size() == before.vertices) return;
    // The last vertex decides for the whole line. On a limb, mirroring is the rule and "single"
    // prevents it; elsewhere it takes "pair".
    if (line.Has("pair") || (IsOnLimb(bench.cut.vertices.back().place) && !line.Has("single")))
        bench.cut.Mirror(before);
}

void AddFringeShadow(Workbench& bench, const RecipeBook& book) {
    for (const RecipeLine& line : book.Get("fringe_shadow", {{"locks", bench.fringe}}).lines) AddShape(bench, line);
}

// What lies within another shape of the same part is never seen.
void DropEnclosed(Workbench& bench) {
    std::vector<bool> isEnclosed;
    for (const CutVertex& vertex : bench.cut.vertices)
        isEnclosed.push_back(std::ranges::any_of(bench.layers, [&](const Layer& layer) {
            // A layer on the torso also hides the tops of legs, but not the other way round.
            bool isThere = layer.place == vertex.place || (layer.place == Place::Torso && vertex.place == Place::Leg);
            return isThere && layer.shape != vertex.shape && layer.Encloses(vertex.local);
        }));
    // One corner outside keeps the whole triangle, so no gap opens where shapes meet. The vertices
    // stay in the list, which keeps the corners' indices valid.
    std::erase_if(bench.cut.triangles, [&](const CutTriangle& triangle) {
        return std::ranges::all_of(triangle.corners, [&](int corner) { return isEnclosed[corner]; });
    });
}

Fittings::Yielding YieldingOf(const Costume& costume) {
    if (costume.Fills("Hair")) return Fittings::Yielding::Hair;
    return costume.Fills("Pants") ? Fittings::Yielding::Legwear : Fittings::Yielding::Nothing;
}

} // namespace

Part::Part(const RecipeBook& book, const Costume& costume)
    : _costume(costume), _recipe(book.Get(costume.name)), _swatches(Definitions(book)) {
    for (Figure figure : costume.figures) {
        Body body(figure, book);
        for (bool isFine : {false, true}) {
            _cuts.push_back(MakeCut(book, body, isFine));
            if (!costume.Fills("Hair")) continue;
            if (std::optional<Cut> held = Fittings::UnderPack(_cuts.back())) _cuts.push_back(std::move(*held));
        }
    }
    _swatches.Pack(MostPixels());
    _sheets = _swatches.Pictures();
}

Cut Part::MakeCut(const RecipeBook& book, const Body& body, bool isFine) {
    _swatches.BeginCut();
    Workbench bench{body, _swatches, isFine ? FineTolerance : StageTolerance, {body.GetFigure(), isFine}};
    for (const RecipeLine& line : _recipe.lines) AddShape(bench, line);
    if (!bench.fringe.empty()) AddFringeShadow(bench, book);
    if (!_costume.slots.empty()) {
        DropEnclosed(bench);
        bench.cut.covers = Zones::CoveredBy(bench.layers, body);
    }
    Zones::MarkHidden(bench.cut);
    Fittings::AddVariants(YieldingOf(_costume), body, bench.cut);
    // A member of a local isn't moved by itself on return, so without std::move the cut would be
    // copied.
    return std::move(bench.cut);
}

const Cut& Part::FineCut(Figure figure) const {
    // The first match counts: hair's ordinary cut lies before the one for under a pack.
    auto found = std::ranges::find_if(_cuts, [&](const Cut& cut) { return cut.figure == figure && cut.isFine; });
    if (found == _cuts.end()) _recipe.head.Fail("this isn't made for both figures");
    return *found;
}

Tags Part::Covers() const {
    Tags tags = _cuts.front().covers;
    // A tag stays only if every cut has it: {a, b} and {a} leave {a}. The heading's tags come
    // afterwards and needn't pass this.
    for (const Cut& cut : _cuts) std::erase_if(tags, [&](const std::string& tag) { return !cut.covers.contains(tag); });
    tags.merge(Fittings::TagsOfPressing(_recipe.head));
    for (const std::string& tag : _recipe.head.List("covers")) tags.insert(tag);
    return tags;
}

// Slots add up: a costume with "Jacket" and "Pants" may use 400'000.
int Part::MostPixels() const {
    int pixels = _costume.slots.empty() ? PixelsOfBody : 0;
    for (const std::string& slot : _costume.slots) {
        if (!PixelsOfSlot.contains(slot))
            _recipe.head.Fail("the table gives it the slot " + slot + ", which has no parts");
        pixels += PixelsOfSlot.at(slot);
    }
    return pixels;
}
