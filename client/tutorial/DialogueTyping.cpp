/*
 * Fetches a line of dialogue, puts in the player's name, and types it out over several frames
 * without showing half a colour tag.
 */
#include "client/tutorial/DialogueTyping.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Text.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/TextLabel.h"

static constexpr const char* KEYWORD_HIGHLIGHT_ST = "<color=";
static constexpr const char* KEYWORD_HIGHLIGHT_ED = "</color>";
static constexpr const char* KEYWORD_USERNICKNAME = "|SELF|";

std::string DialogueTyping::TextOf(const std::string& languageKey) {
    // Mark-up in a name would otherwise act as tags within the line.
    std::string nickName = TextSetting::WithoutMarkup(NetDataManager::PlayerData().NickName);
    return Text::Replace(LanguageUtility::GetDescription(languageKey), KEYWORD_USERNICKNAME, nickName);
}

Task<> DialogueTyping::Type(Ref<TextLabel> label, std::string talk) {
    constexpr int Step = 3;
    const int length = Text::Length(talk);
    for (int shown = 0; shown <= length; shown += Step) {
        int highlight = Text::IndexOf(talk, KEYWORD_HIGHLIGHT_ST, shown);
        int end = highlight >= 0 ? Text::IndexOf(talk, KEYWORD_HIGHLIGHT_ED, highlight) : -1;
        // With a tag at 10, steps 0, 3 and 6 pass, and 9 jumps behind the closing tag. An unclosed
        // tag is typed like other text.
        if (end >= 0 && shown >= std::max(0, highlight - Step)) shown = end + Text::Length(KEYWORD_HIGHLIGHT_ED);
        label->SetText(Text::Substring(talk, 0, shown));
        co_await Wait::NextFrame();
    }
    // A length of 7 stops at 6, so the rest comes here.
    label->SetText(talk);
}
