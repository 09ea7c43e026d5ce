/*
 * Fills one speech bubble from a message and shows the parts that its type needs. Show finds the
 * type by casting: an emoticon replaces the text, while an invitation keeps the text and adds the
 * details of the dance below it. Whether an emoticon has been shown before is noted in the
 * message, not in the bubble, so it outlasts the reuse of a bubble.
 */
#include "client/social/chatroom/ChattingSpeech.h"

#include "client/app/language/LanguageUtility.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/social/chat/ChatUserMessageInfo.h"
#include "client/social/emoticons/EmoticonView.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ChattingSpeech, _messageObject, _messageText, _messageTimeText, _emoticon, _promotionGroupObject,
         _promotionGameModeImage, _promotionTeamSettingText, _promotionRuleText, _promotionKeyText, _promotionBPMText)

void ChattingSpeech::Show(ChatUserMessageInfo& message) {
    auto* emoticon = dynamic_cast<ChatMessageInfo_Emoticon*>(&message);
    auto* invitation = dynamic_cast<ChatMessageInfo_GameRoomInvite*>(&message);
    _messageObject->SetActive(!emoticon);
    _messageText->SetText(message.TapMessage());
    const std::string day = message.MessageDay();
    // The day stands on a line of its own above the time, and is left out together with its line
    // break when empty.
    _messageTimeText->SetText(day.empty() ? message.MessageTime() : day + "\n" + message.MessageTime());
    _emoticon->GetObject().SetActive(emoticon);
    _promotionGroupObject->SetActive(invitation);
    if (invitation) ShowInvitation(*invitation);
    // If the emoticon can't be shown, the message isn't marked as played.
    if (!emoticon || !_emoticon->Show(emoticon->EmoticonId())) return;
    // Read before the mark is set below. It is found set only when the message is shown again
    // without ChattingScrollItem::DisableContent in between, which clears it.
    if (message.IsMe() && emoticon->IsPlayAnim()) _emoticon->Play(/*from=*/1);
    emoticon->SetPlayAnim(/*isPlayed=*/true);
}

void ChattingSpeech::PlayEmoticon() {
    if (_emoticon->GetObject().IsActiveSelf()) _emoticon->Play();
}

static std::string Line(const char* key, const std::string& value) {
    return LanguageUtility::GetDescription(key) + " " + value;
}

void ChattingSpeech::ShowInvitation(const ChatMessageInfo_GameRoomInvite& invitation) {
    const Messages::ChatGameRoomInviteData& dance = invitation.InviteData();
    const GameCategory category = dance.Category;
    const Gamemode mode = dance.GameMode;
    _promotionGameModeImage->SetSprite(GameModeResourceUtility::GetGameCategoryDefaultIcon(category));
    _promotionRuleText->SetText(Line("pitch_pop_rule", GameModeResourceUtility::GetGameModeGroupName(category, mode)));
    _promotionKeyText->SetText(
        Line("pitch_pop_key", GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(category, mode)));
    const char* team = dance.TeamSetting == TeamSetting::Private ? "battletype_single" : "battletype_team";
    _promotionTeamSettingText->SetText(Line("pitch_pop_team", LanguageUtility::GetDescription(team)));
    std::string speed;
    // The chosen range of speed goes first, then the speed of the music. If there is neither, the
    // label stays empty, without even its heading.
    if (dance.BpmType != BpmType::None)
        speed = GameModeUtility::GetBPMTypeDescription(dance.BpmType);
    else if (TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(dance.MusicIndex))
        speed = music->BPMString();
    _promotionBPMText->SetText(speed.empty() ? "" : Line("pitch_pop_bpm", speed));
}
