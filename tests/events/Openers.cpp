#include "client/events/EventPopUp.h"
#include "client/events/seasonpass/PopSeasonPassBuy.h"
#include "client/events/seasonpass/SeasonPassMain.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/net/NetDataManager.h"
#include "tests/playing/Opener.h"

// The events of a kind, at the first one or at that with a number: open EventPopUp Attendance 14
static const Opener events("EventPopUp", [](Player&, Words& words) {
    const auto openType = ParseEnum<EventUtility::EventPopOpenType>(words.Take()).value();
    EventPopUp::Open(openType, words.IsEmpty() ? 0 : static_cast<int>(words.TakeNumber()));
});

static const Opener seasonPass("PopSeasonPass", [] { SeasonPassMain::CreatePop()->OpenSeasonPass(); });
static const Opener tickets("PopSeasonPassBuy", [] {
    PopSeasonPassBuy::CreatePop()->OpenPop(NetDataManager::SeasonPassNetData().CurrentSeasonIndex);
});
