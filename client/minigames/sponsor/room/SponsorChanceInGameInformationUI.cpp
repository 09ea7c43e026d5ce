/*
 * Shows the room's closing time, its price and its head counts. OpenUI sets what stays the same
 * for the visit and ends in RefreshUI, which rereads just the counts from the store. Both need
 * InGameData to be set.
 */
#include "client/minigames/sponsor/room/SponsorChanceInGameInformationUI.h"

#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/net/NetDataManager.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorChanceInGameInformationUI, _endTimeText, _enterUserCountText, _waitUserCountText, _sponsorConsumeText,
         _sponsorConsumeIconImage, _denSprite, _rubySprite)

static SponsorChanceNetData& Store() { return NetDataManager::SponsorChanceNetData(); }

// Used as the countdown's format: 59 minutes and 5 seconds read "59:05", and a full hour reads
// "01:00:00".
static std::string TextOf(TimeSpan left) {
    if (left.TotalHours() < 1) return Format("{0:D2}:{1:D2}", left.Minutes(), left.Seconds());
    return Format("{0:D2}:{1:D2}:{2:D2}", left.Hours(), left.Minutes(), left.Seconds());
}

void SponsorChanceInGameInformationUI::OpenUI() {
    const SponsorChanceCSVData& sponsor = Store().InGameData->TableData;
    // An earlier countdown has to end before the text is emptied. If the store has no info on this
    // sponsor, none is started and the text stays empty.
    Countdown::Stop(*_endTimeText);
    _endTimeText->SetText("");
    if (auto info = Store().GetSponsorInfo(Store().InGameData->TableIndex))
        Countdown::Show(*_endTimeText, {.end = info->EndTime, .format = &TextOf});
    _sponsorConsumeIconImage->SetSprite(sponsor.SponsorshipType == MonetaryType::Den ? _denSprite : _rubySprite);
    _sponsorConsumeText->SetText(Format("{0:n0}", sponsor.SponsorshipQty));
    RefreshUI();
}

void SponsorChanceInGameInformationUI::RefreshUI() {
    const SponsorChanceInGameData& room = *Store().InGameData;
    _enterUserCountText->SetText(Format("{0}/{1}", room.UserCount, room.TableData.MaxUserCount));
    _waitUserCountText->SetText(std::to_string(room.ObserverCount));
}
