/*
 * Ties the names of the windows around the costume machines to functions that open them, as
 * scripts ask for them. Some are popups that are created on the spot; others are part of the scene
 * and have to be found there first. Those that show a single machine or store take its number from
 * the words of the command, and the rest need no words.
 */
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/CostumeGachaSeasonUI.h"
#include "client/mall/gacha/MainCostumeGacha.h"
#include "client/mall/gacha/PopCostumeGachaObtainItem.h"
#include "client/mall/gacha/PopPresentGachaInfo.h"
#include "client/mall/gacha/PresentGachaUI.h"
#include "client/mall/gacha/book/CostumeGachaBookUI.h"
#include "client/mall/gacha/book/PopCostumeGachaReOpen.h"
#include "client/mall/gacha/book/PopCostumeGachaReOpenList.h"
#include "client/mall/gacha/machine/PopCostumeGachaDetailInfo.h"
#include "client/mall/gacha/machine/PopCostumeGachaPointStore.h"
#include "client/mall/gacha/machine/PopCostumeGachaPreview.h"
#include "client/mall/gacha/machine/PopCostumeGachaProbability.h"
#include "client/net/NetDataManager.h"
#include "tests/playing/Opener.h"

static const Opener pointStore("PopCostumeGachaPointStore", [](Player&, Words& words) {
    PopCostumeGachaPointStore::CreatePopup()->Open(static_cast<int64_t>(words.TakeNumber()));
});
// What a draw from the arcade gives: a thing, a costume and a rare one.
static const Opener doors("PopCostumeGachaObtainItem", [] {
    // The draw is noted in the store before the popup opens, since the popup itself is handed
    // nothing but the things obtained, not the machine or the kind of draw.
    NetDataManager::CostumeGachaNetData().SetCostumeGachaMasterTableIndex(
        2, CostumeGachaUtility::CostumeGachaBuyType::Buy2);
    PopCostumeGachaObtainItem::CreatePopup()->Open(
        {{ObtainType::Monetary_Money, 2, 500}, {ObtainType::Costume, 601, 1}, {ObtainType::Costume, 621, 1}});
});
// In the lobby: the doors, and what lies behind each of them.
static const Opener hub("MainCostumeGacha", [] { FindInScene<MainCostumeGacha>()->Open(); });
// What is found is used at once, so a scene that holds the window has to be loaded before this
// name is asked for. The same goes for the other windows found in the scene.
static const Opener season("CostumeGachaSeasonUI", [] { FindInScene<CostumeGachaSeasonUI>()->Open(); });
static const Opener book("CostumeGachaBookUI", [] { FindInScene<CostumeGachaBookUI>()->Open(); });
static const Opener present("PresentGachaUI", [] { FindInScene<PresentGachaUI>()->Open(); });
static const Opener presents("PopPresentGachaInfo", [] { PopPresentGachaInfo::CreatePopup()->Open(); });

// Of a machine, by its number.
template <class T> static void OpenMachine(Player&, Words& words) {
    // T needs a CreatePopup and an Open that takes the number as int64_t. A popup that fits can be
    // added with one line like those below.
    T::CreatePopup()->Open(static_cast<int64_t>(words.TakeNumber()));
}
// Naming the type makes a function of its own for each popup, with the signature of an opener that
// reads words.
static const Opener costumes("PopCostumeGachaDetailInfo", &OpenMachine<PopCostumeGachaDetailInfo>);
static const Opener preview("PopCostumeGachaPreview", &OpenMachine<PopCostumeGachaPreview>);
static const Opener odds("PopCostumeGachaProbability", &OpenMachine<PopCostumeGachaProbability>);
static const Opener page("PopCostumeGachaReOpen", &OpenMachine<PopCostumeGachaReOpen>);
static const Opener reopened("PopCostumeGachaReOpenList", [] { PopCostumeGachaReOpenList::CreatePopup()->Open(); });
