/*
 * Decides whether a tutorial is still open, starts its steps, reports its completion, and looks up
 * its rows, texts and pictures. NetDataManager::Tutorial() says what is complete, while
 * TutorialManager hands out the scenario that plays the steps; starting needs both. Completion
 * runs through a global task that sends the packet and then checks the record again.
 */
#include "client/tutorial/TutorialUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TranslationAsset.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialPacket.h"
#include "engine/core/Text.h"
#include "engine/task/TaskRunner.h"
#include "engine/text/TextLayout.h"

static constexpr const char* RESOURCE_PATH = "Tutorial"; // the folder and the package

static bool IsDone(TutorialType tutorial) { return NetDataManager::Tutorial().IsComplete(tutorial); }

// A tutorial that isn't complete counts whatever checkPlay says. A complete one counts only with
// checkPlay and while its scenario plays, so steps asked for after the completion was recorded can
// still start.
bool TutorialUtility::HasTutorial(TutorialType tutorial, bool checkPlay) {
    if (!IsDone(tutorial)) return true;
    std::shared_ptr<TutorialSenario> senario = TutorialManager::GetTutorial(tutorial);
    return checkPlay && senario && senario->IsPlay();
}

bool TutorialUtility::CheckTutorialStart(TutorialType tutorial) {
    std::shared_ptr<TutorialSenario> senario = TutorialManager::GetTutorial(tutorial);
    if (!senario || !HasTutorial(tutorial, /*checkPlay=*/true)) return false;
    senario->PlayTutorialStartPhase();
    return true;
}

// The template in the header narrows each phase to uint8_t before it comes here, so phase values
// must lie within 0 to 255; 256 would arrive as 0.
bool TutorialUtility::CheckTutorialStart(TutorialType tutorial, const std::vector<uint8_t>& phases) {
    std::shared_ptr<TutorialSenario> senario = TutorialManager::GetTutorial(tutorial);
    if (!senario || !HasTutorial(tutorial, /*checkPlay=*/true)) return false;
    senario->PlayTutorialPhase(phases);
    return true;
}

bool TutorialUtility::PlayTutorialType(TutorialType tutorial) {
    std::shared_ptr<TutorialSenario> senario = TutorialManager::GetTutorial(tutorial);
    // Asks IsDone and not HasTutorial, so a complete tutorial isn't started again even if its
    // scenario still plays.
    if (!senario || IsDone(tutorial)) return false;
    senario->PlayTutorialStartPhase();
    return true;
}

bool TutorialUtility::PlayTutorialScene(SceneType scene) {
    if (scene != SceneType::Main || NetDataManager::Tutorial().IsComplete_NewPlayer()) return false;
    // any_of stops at the first tutorial that starts, so one call starts at most one. If the first
    // in the list is done and the second is open, the second starts and the third isn't asked.
    return std::ranges::any_of(GetNewPlayerTutorialList(), PlayTutorialType);
}

static Task<> Report(TutorialType tutorial) {
    auto& packet = PacketManager::GetPacketProc<TutorialPacket>();
    if (tutorial == TutorialType::ShoppingMall)
        co_await packet.RequestTutorialBuyCostume().Succeeds(); // a refusal may mean that it was done before
    else
        co_await packet.RequestTutorialComplete(tutorial).Succeeds();
    // Looked up only after the answer, because the scenario may have changed during the wait. The
    // record decides, not the result of the request.
    std::shared_ptr<TutorialSenario> senario = TutorialManager::GetTutorial(tutorial);
    if (senario && !IsDone(tutorial)) senario->GiveUp();
}

void TutorialUtility::RequestTutorialComplete(TutorialType tutorial) {
    if (!IsDone(tutorial)) StartGlobalTask(Report(tutorial));
}

void TutorialUtility::AddTargetObject(const TutorialTargetObjectInfo& target) {
    TutorialManager::AddTargetObject(target);
}
void TutorialUtility::ClearTargetObjectLIst() { TutorialManager::ClearTargetObjectList(); }

std::vector<TutorialType> TutorialUtility::GetNewPlayerTutorialList() {
    std::vector<TutorialType> list;
    // Both comparisons are strict, so the two markers stay out: with markers at 10 and 14, the
    // values 11, 12 and 13 get in. The order of the list is the order in which PlayTutorialScene
    // tries them.
    for (const EnumValue& value : TypeOf<TutorialType>().values)
        if (auto type = static_cast<TutorialType>(value.value);
            TutorialType::NewPlayer_Start < type && type < TutorialType::NewPlayer_End)
            list.push_back(type);
    return list;
}

std::vector<TableRow<TutorialCSVData>> TutorialUtility::GetTutorialGroupList(TutorialType tutorial) {
    return CSVDataManager::TUTORIAL.Where([=](const TutorialCSVData& row) { return row.GroupId == tutorial; });
}

TableRow<TutorialCSVData> TutorialUtility::GetTutorialTableData(TutorialType tutorial, int phase) {
    return CSVDataManager::TUTORIAL.First(
        [=](const TutorialCSVData& row) { return row.GroupId == tutorial && row.Phase == phase; });
}

std::string TutorialUtility::GetDialogueText(const std::string& languageKey) {
    // Markup is taken out of the name so that it can't change the look of the dialogue. The name
    // goes in after translation: "Hello, |SELF|!" with the nickname Star gives "Hello, Star!".
    const std::string nickName = TextSetting::WithoutMarkup(NetDataManager::PlayerData().NickName);
    return Text::Replace(LanguageUtility::GetDescription(languageKey), "|SELF|", nickName);
}

// The inner parentheses make a std::string first; without them two char pointers would be added,
// which doesn't compile.
static std::string PathOf(const std::string& fileName) { return RESOURCE_PATH + ("/" + fileName); }

Shared<Sprite> TutorialUtility::GetSprite_Luna() {
    return ResourceLoad::Load<Sprite>(RESOURCE_PATH, PathOf("luna") + ".png");
}

Shared<Sprite> TutorialUtility::GetSprite_NpcImage(const TutorialCSVData& row) {
    return ResourceLoad::Load<Sprite>(RESOURCE_PATH, PathOf(row.NpcFileName) + ".png");
}

Shared<Sprite> TutorialUtility::GetSprite_SampleImage(const TutorialCSVData& row) {
    auto picture =
        ResourceLoad::Load<TranslationSpriteAsset>(RESOURCE_PATH, PathOf(row.SampleImageFileName) + ".asset");
    // The asset only wraps the sprite, so a missing asset has to be caught before it is asked for
    // one.
    return picture ? picture->GetSprite() : nullptr;
}
