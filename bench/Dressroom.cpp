// The dressroom of a player with 5,000 hairstyles: opening their tab, and searching it. Each has to be done within a
// frame.
#include "bench/Bench.h"
#include "client/avatar/wardrobe/dressroom/DressroomScene_CostumePanel.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/app/Engine.h"
#include "engine/render/Camera.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/InputField.h"
#include "tests/data/LoadTable.h"

// The costumes are numbered 1000 to 5999.
static constexpr int64_t FirstCostume = 1000, Costumes = 5000;

// Builds both tables as text, with a line of column names and a line of types before the rows,
// then gives the player each costume without an end.
static void FillWardrobe() {
    constexpr const char* Thumbs[] = {"ponytail", "bob_plum", "waves_gold"};
    constexpr const char* Folders[] = {"Street", "Club", "Club"};
    std::string costumes = "Index,languageKeyName,IsDefaultResource,CostumeFileFolder,Gender,CostumeSlotType,"
                           "CostumeFileName\nlong,string,bool,string,GenderType,string[],string\n";
    std::string texts = "Key,Korean,English,Thai\nstring,string,string,string\n";
    // Folder and thumbnail are picked by the same remainder, so they stay a pair: 1000 % 3 is 1,
    // which gives bob_plum from Club.
    for (int64_t i = FirstCostume; i < FirstCostume + Costumes; ++i) {
        std::string key = "hair_" + std::to_string(i);
        costumes += std::to_string(i) + "," + key + ",TRUE," + Folders[i % 3] + ",F,Hair," + Thumbs[i % 3] + "\n";
        texts += key + ",금빛 웨이브,Long golden waves " + std::to_string(i) + ",ผมลอนทอง\n";
    }
    // The tables come first, so that the costumes are known by the time the inventory is filled
    // with their numbers.
    LoadTable("Costume.csv", costumes);
    LoadTable("Language.csv", texts);
    for (int64_t i = FirstCostume; i < FirstCostume + Costumes; ++i)
        NetDataManager::PlayerData().UpdateCostumeInventory(
            Messages::CostumeInfo{.CostumeSimple = {.CostumeId = i}, .isInfinity = true});
}

int main() {
    Engine::Start({.title = "bench", .hasWindow = false, .hasGraphics = false});
    SceneObject::Create("Camera").AddComponent<Camera>();
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.AddComponent<Canvas>();
    FillWardrobe();
    Ref<DressroomScene_CostumePanel> panel =
        Instantiate<DressroomScene_CostumePanel>(*ObjectTemplate::Load("Dressroom/CostumePanel"), &canvas);
    EquipAvatarInfo outfit(GenderType::F);
    outfit.EquipCostume(FirstCostume + 7);

    // Calls the field's handler directly, as if the player had finished typing, and lets a frame
    // pass so that its work is included.
    auto search = [&](const std::string& text) {
        panel->GetComponentInChildren<InputField>()->onEndEdit(text);
        Engine::Step(1 / 60.0);
    };
    // Fills the tab from the top again in each of the 50 runs, with a frame after it.
    double tab = Bench::Measure(
        [&] {
            panel->SetCostumePanel(CostumeSlotType::Hair, outfit, /*resetScrollPosition=*/true, /*appearAction=*/true);
            Engine::Step(1 / 60.0);
        },
        50);
    // A nearly empty tab would be fast for the wrong reason, so fewer than 5000 / 3 = 1,666 rows
    // stop the bench.
    const size_t rows = panel->GetComponentInChildren<OwnCostumeList>()->TableData().size();
    if (rows < Costumes / 3) throw std::runtime_error("the tab has only " + std::to_string(rows) + " rows");
    Bench::PrintTime("a tab of 5,000 costumes", tab, 0.016);
    // The English names with "waves 59" are those of 5900 to 5999, a hundred costumes.
    Bench::PrintTime("searching it", Bench::Measure([&] { search("waves 59"); }, 50), 0.016);
    Engine::Shutdown();
}
