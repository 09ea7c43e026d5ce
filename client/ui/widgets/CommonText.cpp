/*
 * Fills a label from a language key or a given text and, on request, shortens it at the end to fit
 * its box. SetText keeps the text as given and hands the base a version prepared for wrapping;
 * TextFor derives the shown one from that for a box and stores it for Text.
 */
#include "client/ui/widgets/CommonText.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/core/Text.h"
#include "engine/text/Markup.h"

DESCRIBE(CommonText, _useCurrentFont, _language, _wrapMode, _ellipsisMode)

void CommonText::Wake() {
    Base::Wake();
    if (!_useCurrentFont) SetFont(nullptr);
    FollowLanguage();
    if (_originalText) return; // of a screen that was filled before it was shown
    _language.empty() ? SetText(Base::Text()) : ChangeLanguageCallback();
}

void CommonText::SetLanguage(std::string key) {
    _language = std::move(key);
    FollowLanguage();
    if (!_language.empty()) ChangeLanguageCallback();
}

void CommonText::FollowLanguage() {
    Event<>& event = LanguageUtility::ChangeLanguageCallback();
    // Removed first, so that a second key doesn't register the label twice, and an empty one
    // leaves it unregistered.
    event.Remove(this, &CommonText::ChangeLanguageCallback);
    if (!_language.empty()) event.Add(this, &CommonText::ChangeLanguageCallback);
}

void CommonText::ChangeLanguageCallback() { SetText(LanguageUtility::GetDescription(_language)); }

void CommonText::SetText(std::string text) {
    _originalText = text;
    bool wraps = _wrapMode && (!_ellipsisMode || EndsWithEllipsis(text));
    // No-break spaces take away the places where a line would prefer to end. _originalText keeps
    // the plain ones.
    Base::SetText(wraps ? Text::Replace(text, " ", "\u00A0") : std::move(text));
}

const std::string& CommonText::Text() const {
    if (!_ellipsisMode) return Base::Text();
    // Brings _shownText up to date before it is returned.
    Layout();
    return _shownText;
}

std::string CommonText::TextFor(Vector2 box) const {
    const std::string& text = Base::Text();
    return _shownText = _ellipsisMode && EndsWithEllipsis(text) ? WordEllipsis(text, box) : text;
}

// Only what has lines that can be cut.
bool CommonText::EndsWithEllipsis(std::string_view text) const {
    return Style().wraps && Style().cutsLines && !Text::IsEmptyOrBlank(text);
}

// The longest beginning that fits together with the ellipsis. Tags of mark-up stay where they are.
std::string CommonText::WordEllipsis(const std::string& text, Vector2 box) const {
    auto fits = [&](const std::string& shown) { return !TextSetting::LayOut(shown, Style(), box).isCut; };
    if (fits(text)) return text;
    std::u16string units = Text::ToUtf16(text);
    // With mark-up, all units count as tags until the pieces read from the text clear theirs.
    std::vector<bool> isTag(units.size(), Style().hasMarkup);
    if (Style().hasMarkup)
        for (const Markup::Piece& piece : Markup::Read(units))
            std::fill(isTag.begin() + piece.start, isTag.begin() + piece.end, false);
    auto cutAt = [&](int place) {
        std::u16string shown = units.substr(0, place) + u"...";
        // Tags behind the cut are kept, so what was opened is still closed: "<b>Hello</b>" cut
        // after "He" gives "<b>He...</b>".
        for (int i = place; i < static_cast<int>(units.size()); ++i)
            if (isTag[i]) shown += units[i];
        return Text::FromUtf16(shown);
    };
    std::vector<int> places = Text::Boundaries(units);
    // A cut behind a unit of a tag could split the tag, or would show no more than a cut before
    // it.
    std::erase_if(places, [&](int place) { return place > 0 && isTag[place - 1]; });
    // A binary search: if cuts at 1 and 2 fit and 3 doesn't, it finds 3 and the text is cut at 2.
    // The first place isn't tested, so it is the result when nothing fits.
    auto tooFar = std::partition_point(places.begin() + 1, places.end(), [&](int place) { return fits(cutAt(place)); });
    return cutAt(*(tooFar - 1));
}
