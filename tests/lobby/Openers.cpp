/*
 * Gives player scripts names for lobby windows, so that a line such as open OptionPopUp brings one
 * up. Some popups are created anew, BGMPlayer and the guide are asked for as the one instance, and
 * others come from a template or from the scene at hand. For two of them an extra word chooses the
 * mode or the help page.
 */
#include "client/app/language/SupportLanguageInfo.h"
#include "client/app/options/OptionDataManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/lobby/GuideController.h"
#include "client/lobby/MainCommunity.h"
#include "client/lobby/MainDancingHall.h"
#include "client/lobby/options/GameTimingTestPopUp.h"
#include "client/lobby/options/LanguageSettingPopUp.h"
#include "client/lobby/options/OptionPopUp.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/scene/ObjectTemplate.h"
#include "tests/playing/Opener.h"

static const Opener options("OptionPopUp", [] { OptionPopUp::CreatePopup()->Open(); });
static const Opener timing("GameTimingTestPopUp", [](Player&,
                                                     Words& words) { // of a mode: open GameTimingTestPopUp OneSide
    // The word must name a GameType, since value() takes the parse for granted.
    GameTimingTestPopUp::CreatePopup()->Open(ParseEnum<GameTimingTestPopUp::GameType>(words.Take()).value(), {});
});
static const Opener music("BGMPlayer", [] { BGMPlayer::Instance()->Open(); });
static const Opener guide("Guide", [](Player&, Words& words) { // the help of a screen: open Guide vip_guide_btn
    GuideController::Instance()->Show(ParseEnum<GuideType>(words.Take()).value());
});
static const Opener community("MainCommunity", [] { // no screen of the game opens it
    Instantiate<MainCommunity>(*ObjectTemplate::Load("Lobby/Community"))->Open();
});
// Searches the running scene, so the hall has to be loaded there already.
static const Opener hall("MainDancingHall", [] { FindInScene<MainDancingHall>()->Open(); });
static const Opener language("LanguageSettingPopUp", [] {
    // The language in use goes along with the list to choose from.
    LanguageSettingPopUp::CreatePopup()->Open(SupportLanguageInfo::SupportLanguageTypeList(),
                                              OptionDataManager::Instance().LanguageType());
});
static const Opener question("MessageBox", [] {
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("app_exit_confirm"), {});
});
