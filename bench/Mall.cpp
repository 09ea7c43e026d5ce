// The costume mall with 5,000 costumes and 500 badges: changing the tab, the order and the search. Each has to be done
// within a frame.
#include "bench/Bench.h"
#include "client/data/CSVDataManager.h"
#include "client/mall/store/ShoppingMallStorePanel.h"
#include "client/mall/store/ShoppingMallStoreScrollController.h"
#include "client/ui/widgets/CommonDropDown.h"
#include "engine/app/Engine.h"
#include "engine/render/Camera.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/InputField.h"
#include "tests/data/LoadTable.h"

using namespace ShoppingMallStoreUtility;

// The first 500 of the costumes, 1000 to 1499, get a badge.
static constexpr int64_t FirstCostume = 1000, Costumes = 5000, Badges = 500;

// Writes four tables as text, each with a line of column names and a line of types, and loads them
// in place of the real ones.
static void FillMall() {
    constexpr const char* Thumbs[] = {"ponytail", "bob_plum", "waves_gold"};
    constexpr const char* Folders[] = {"Street", "Club", "Club"};
    constexpr const char* Shops[] = {"Normal", "Department", "Luxury"};
    constexpr const char* BadgeNames[] = {"new1", "new2", "hot", "best"};
    std::string costumes =
        "Index,languageKeyName,IsDefaultResource,CostumeFileFolder,Gender,CostumeSlotType,CostumeShopType,StoreView,"
        "PriceType,Price,CostumeFileName\nlong,string,bool,string,GenderType,string[],CostumeShopType,int,MonetaryType,"
        "int,string\n";
    std::string texts = "Key,Korean,English,Thai\nstring,string,string,string\n";
    std::string badges = "Index,Badge\nlong,BadgeType\n";
    std::string sales = "StoreEventSaleType,CostumeShopType,EventCostumeSaleTargetType,SaleValue\n"
                        "EventSaleType,CostumeShopType,EventCostumeSaleTargetType,int\n";
    // Remainders spread the shops, prices and badges evenly. For i = 100 the costume is 1100, from
    // Club and the Department shop, at 100 % 97 * 10 = 30 Den, with the badge new1.
    for (int64_t i = 0; i < Costumes; ++i) {
        const std::string index = std::to_string(FirstCostume + i), key = "hair_" + index;
        costumes += index + "," + key + ",TRUE," + Folders[i % 3] + ",F,Hair," + Shops[i % 3] + ",1," +
                    (i % 2 ? "Ruby," : "Den,") + std::to_string(i % 97 * 10) + "," + Thumbs[i % 3] + "\n";
        texts += key + ",금빛 웨이브,Long golden waves " + index + ",ผมลอนทอง\n";
        if (i < Badges) badges += index + "," + BadgeNames[i % 4] + "\n";
    }
    // Three shops times ten targets give 30 sales, so each shop has one for every target listed.
    for (const char* shop : Shops)
        for (const char* target : {"New1", "New2", "Hot", "Best", "Hair", "Jacket", "Pants", "Shoes", "Face", "Bag"})
            sales += std::string("Common,") + shop + "," + target + ",10\n";
    LoadTable("Costume.csv", costumes);
    LoadTable("Language.csv", texts);
    LoadTable("CostumeBadgeMaster.csv", badges);
    LoadTable("CostumeStoreSale.csv", sales);
    // Comes after the tables, since it has to work with the badges just loaded.
    CSVDataManager::COSTUMESTORE_BADGE.UpdateData();
}

// Opens the tabs before sorting and searching, because these two work on the list that the last
// tab has left in the panel.
int main() {
    Engine::Start({.title = "bench", .hasWindow = false, .hasGraphics = false});
    SceneObject::Create("Camera").AddComponent<Camera>();
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.AddComponent<Canvas>();
    FillMall();
    auto panel = Instantiate<ShoppingMallStorePanel>(*ObjectTemplate::Load("ShoppingMall/StorePanel"), &canvas);
    const EquipAvatarInfo outfit(GenderType::F);
    // Times a change together with the frame after it, so that work put off until the next step is
    // included. The best of 50 runs is held against 16 ms.
    auto measure = [](const char* what, auto change) {
        Bench::PrintTime(what,
                         Bench::Measure(
                             [&] {
                                 change();
                                 Engine::Step(1 / 60.0);
                             },
                             50),
                         0.016);
    };
    // Picks the costumes anew each time, so choosing them counts as part of opening a tab.
    auto open = [&](CostumeTabType tab) {
        panel->SetStorePanel(
            GetStoreCostumeList(CategoryTabType::All, tab, {.Gender = GenderType::F, .Outfit = outfit}),
            CategoryTabType::All, tab, /*isMyGender=*/true, /*resetScrollPosition=*/true, /*appearAction=*/true);
    };
    measure("a tab of 500 badges", [&] { open(CostumeTabType::New); });
    measure("a tab of 5,000 costumes", [&] { open(CostumeTabType::Hair); });
    // Makes sure that the tab really was full; with fewer than 1,666 rows the times would say
    // nothing about 5,000 costumes.
    const size_t rows = panel->GetComponentInChildren<ShoppingMallStoreScrollController>()->TableData().size();
    if (rows < Costumes / 3) throw std::runtime_error("the tab has only " + std::to_string(rows) + " rows");
    int sort = 0;
    // Goes through 1, 2, 3, 4, 0 and around again, so a run never sets the order that the run
    // before has set.
    measure("sorting it", [&] { panel->GetComponentInChildren<CommonDropDown>()->SetValue(++sort % 5); });
    // Fits the English names of costumes 5900 to 5999, a hundred of them.
    measure("searching it", [&] { panel->GetComponentInChildren<InputField>()->onEndEdit("waves 59"); });
    Engine::Shutdown();
}
