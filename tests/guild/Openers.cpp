/*
 * Names two popups of the guild's client code so that tests can open them directly.
 */
#include "client/guild/FamJoinNetData.h"
#include "client/guild/members/PopFamMemberPositionSetting.h"
#include "client/guild/scene/PopFamCoinTimeLine.h"
#include "client/net/NetDataManager.h"
#include "tests/playing/Opener.h"

static const Opener history("PopFamCoinTimeLine", [](Player&, Words&) { PopFamCoinTimeLine::CreatePopup()->Open(); });
static const Opener position("PopFamMemberPositionSetting", [](Player&, Words&) {
    // Takes the second member, so the list needs at least two or this throws.
    PopFamMemberPositionSetting::CreatePopup()->Open(NetDataManager::FamJoinNetData().MemberList.at(1));
});
