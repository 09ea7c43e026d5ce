// Dressing an avatar in a whole other outfit, whose parts are loaded, until its meshes fit each other and can be drawn.
#include "bench/Bench.h"
#include "client/avatar/AvatarController.h"
#include "client/data/CSVDataManager.h"
#include "client/items/ObtainTableUtility.h"
#include "engine/app/Engine.h"
#include "engine/content/Files.h"
#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/render/Camera.h"
#include "engine/scene/ObjectTemplate.h"

static ObtainTableUtility::ItemRow FindCostume(int64_t index) { return CSVDataManager::COSTUME.Find(index); }

// Puts the costumes on one after the other, in the order given.
static EquipAvatarInfo Outfit(std::initializer_list<int64_t> costumes) {
    EquipAvatarInfo outfit(GenderType::F);
    for (int64_t costume : costumes) outfit.EquipCostume(costume);
    return outfit;
}

int main() {
    Engine::Start({.hasWindow = false});
    CSVDataManager::COSTUME = CSVDictionary<int64_t, CostumeCSVData>(
        Files::Read(Files::ContentFolder() + "/packages/TableData/Thai/Costume.csv").value());
    // Equipping looks costumes up by their number, so the table and its lookup are in place before
    // the first outfit is built.
    ObtainTableUtility::AddObtainTable(ObtainType::Costume, &FindCostume);
    Ref<AvatarController> avatar = Instantiate<AvatarController>(*ObjectTemplate::Load("Avatar/DancerF"));
    avatar->Initialized();

    // The two have no costume in common, so changing from one to the other replaces every part.
    const EquipAvatarInfo outfits[] = {Outfit({101, 115, 102, 103, 104, 301, 305, 307, 309, 311, 313}),
                                       Outfit({107, 116, 113, 118, 304, 302, 308, 310, 312, 314})};
    Ref<Camera> camera = SceneObject::Create("Camera").AddComponent<Camera>();
    int next = 0;
    size_t parts = 0, triangles = 0;
    // Takes the other outfit each time and then fits every mesh, which belongs to the time
    // measured.
    auto dress = [&] {
        avatar->SetAvatarEquipInfo(outfits[next++ % 2]);
        // Starts the counts anew, so that they describe one outfit and not the sum of the runs.
        parts = triangles = 0;
        for (const auto& part : avatar->GetObject().GetComponentsInChildren<SkinnedMeshRenderer>()) {
            triangles += part->Fit(*camera).triangles.size();
            ++parts;
        }
        Engine::Step(0); // frees what it wore
    };
    Bench::PrintTime("a whole other outfit", Bench::Measure(dress, 100), 0.008);
    // The counts come from the last of the 100 runs, number 99 from zero, and so from the second
    // outfit.
    std::printf("%zu meshes with %zu triangles\n", parts, triangles);
    Engine::Shutdown();
}
