/*
 * Lets the player type a line about the room and send it out, then makes him wait before the next.
 * OnEndEdit keeps a line only if the filter accepts it, and that line together with the end of the
 * wait decides whether the buttons work. A click starts the wait at once; the server's answer then
 * starts it afresh or cancels it, and shows or hides the countdown. Times are compared on the
 * server's clock, not the device's.
 */
#include "client/rooms/room/GameRoomPromotionPop.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/room/GameRoomInvitePop.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(GameRoomPromotionPop, _gameRoomInvitePop, _gameModeImage, _teamSettingText, _gameRuleText, _keySettingText,
         _bpmText, _descInputField, _promotionButton, _inviteButton, _promotionSendDelayObject, _promotionSendDelayText,
         OnEndEdit, OnClickPromotion, OnClickInvite)

using LanguageUtility::GetDescription;
static constexpr auto Filter = StringFilterUtility::FilterType::BoardMessage;

bool GameRoomPromotionPop::IsValidPromotionDelayTime() const {
    return _sendPromotionDelayTime <= NetDataManager::ServerTime();
}

bool GameRoomPromotionPop::IsValidPromotionBtn() const {
    // Cheapest test first: an empty line never reaches the filter.
    return !_sendPromotionMsg.empty() && StringFilterUtility::IsValidString(Filter, _sendPromotionMsg) &&
           IsValidPromotionDelayTime();
}

void GameRoomPromotionPop::OpenPop(const Messages::RoomSimpleOptions& roomSimpleOptions) {
    PopUpBase::OpenPop();
    // The old line must go before SetActive_TimerUI, which sets the buttons by it. The end of the
    // wait is kept on purpose, so closing and opening again doesn't shorten it.
    _sendPromotionMsg.clear();
    _descInputField->SetCharacterLimit(Limits::ChatLine);
    _descInputField->SetTextWithoutNotify("");
    SetActive_TimerUI();
    ShowRoom(roomSimpleOptions);
}

void GameRoomPromotionPop::ShowRoom(const Messages::RoomSimpleOptions& options) {
    const auto show = [](const Ref<TextLabel>& label, std::string_view key, const std::string& value) {
        label->SetText(GetDescription(key) + " " + value);
    };
    // The room is drawn once, from the options given at opening; later changes to the room don't
    // reach an open popup.
    const bool isSingle = options.TeamSetting == TeamSetting::Private;
    const Gamemode mode = options.GameMode;
    _gameModeImage->SetSprite(GameModeResourceUtility::GetGameCategoryDefaultIcon(options.Category));
    show(_teamSettingText, "pitch_pop_team", GetDescription(isSingle ? "battletype_single" : "battletype_team"));
    show(_gameRuleText, "pitch_pop_rule", GameModeResourceUtility::GetGameModeGroupName(options.Category, mode));
    show(_keySettingText, "pitch_pop_key",
         GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(options.Category, mode));
    show(_bpmText, "pitch_pop_bpm", GameRoomUtility::GetTempo(options.BpmType, options.MusicIndex));
}

void GameRoomPromotionPop::OnEndEdit(const std::string& text) {
    std::string accepted;
    const bool isValid = StringFilterUtility::IsValidString(Filter, text, accepted, {.useErrorMsg = true});
    // The filter's version is stored and shown, and it may differ from what was typed. A refused
    // text stays in the field for correction, but the stored line becomes empty, which disables
    // both buttons.
    _sendPromotionMsg = isValid ? accepted : "";
    if (isValid) _descInputField->SetTextWithoutNotify(accepted);
    UpdateUI_Btn();
}

void GameRoomPromotionPop::UpdateUI_Btn() {
    // The invitation carries the same line, so both buttons follow one condition and both rest
    // during the wait.
    _promotionButton->SetInteractable(IsValidPromotionBtn());
    _inviteButton->SetInteractable(IsValidPromotionBtn());
}

static std::string TimeToWait(TimeSpan left) {
    // Rounded up, so 9.2 seconds left reads 10 and 0.3 reads 1: the text doesn't show 0 while
    // there is still time to wait.
    return LanguageUtility::GetDescriptionFormat("pitch_button_wait", static_cast<int>(std::ceil(left.TotalSeconds())));
}

void GameRoomPromotionPop::SetActive_TimerUI() {
    // At its end the countdown calls this method again. The wait is then over, so that second pass
    // hides the timer and lets the buttons work again.
    const bool isRunning =
        Countdown::Show(*_promotionSendDelayText, {.end = _sendPromotionDelayTime,
                                                   .format = &TimeToWait,
                                                   .onEnd = {this, &GameRoomPromotionPop::SetActive_TimerUI}});
    _promotionSendDelayObject->SetActive(isRunning);
    UpdateUI_Btn();
}

void GameRoomPromotionPop::OnClickPromotion() {
    if (!IsValidPromotionBtn()) return;
    PacketManager::GetPacketProc<GameRoomPacket>().RequestSendGameRoomPromotion(_sendPromotionMsg);
    // Set before the answer comes, so a second click in the meantime fails the check above. The
    // countdown itself only appears with the answer.
    _sendPromotionDelayTime = NetDataManager::ServerTime() + TimeSpan::FromSeconds(SEND_PROMOTION_DELAY_SEC);
    UpdateUI_Btn();
}

void GameRoomPromotionPop::PacketResultCallback(PacketHeader, int result) {
    // A success counts the ten seconds anew from the answer: sent at 100 and answered at 101, the
    // wait ends at 111, not 110. A failure sets a time long past, so the player can try again at
    // once.
    _sendPromotionDelayTime =
        Succeeded(result) ? NetDataManager::ServerTime() + TimeSpan::FromSeconds(SEND_PROMOTION_DELAY_SEC) : DateTime();
    SetActive_TimerUI();
}

void GameRoomPromotionPop::PacketErrorCallback(PacketHeader header, const std::string& errorMsg) {
    NetworkUtility::RecvPacketError(header, errorMsg);
    // Nothing was sent out, so the wait begun by the click is dropped.
    _sendPromotionDelayTime = {};
    SetActive_TimerUI();
}

void GameRoomPromotionPop::OnClickInvite() {
    if (!_gameRoomInvitePop->IsOpen()) _gameRoomInvitePop->OpenPop(_sendPromotionMsg);
}
