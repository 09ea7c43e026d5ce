/*
 * Turns the words of a script into a search and runs it on the objects that are active now. The
 * constructor splits off the row after "in" as a Target of its own, and ReadOwn parts the rest
 * into a path and a text or key. Find then collects candidates by path or by label, drops those
 * outside the row, and keeps what can be seen or touched. Only the parsed words are stored, so
 * each search sees the present screen and language.
 */
#include "tests/playing/Target.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/core/Text.h"
#include "engine/device/local/Aim.h"
#include "engine/ui/TextLabel.h"
#include "tests/playing/Sight.h"
#include "tests/playing/Words.h"

namespace {

using namespace Sight;

// A list has no colour of its own, and is seen by its rows.
bool ShowsAnything(const SceneObject& object) {
    return IsVisible(object) || std::ranges::any_of(object.GetComponentsInChildren<Graphic>(),
                                                    [](const auto& part) { return IsVisible(part->GetObject()); });
}

bool IsTouchable(const SceneObject& object) {
    Ref<Graphic> graphic = object.GetComponent<Graphic>();
    // A touchable graphic passes with alpha 1 in place of its own colour, so a fully transparent
    // one counts, but a faded group above it still rules it out.
    return graphic && graphic->IsTouchable() ? IsOnScreen(object, 1) : IsVisible(object);
}

std::vector<Ref<TextLabel>> FindLabels(const std::string& path) {
    std::vector<Ref<TextLabel>> labels;
    for (const Ref<SceneObject>& object : Aim::FindActive(path)) {
        if (path.empty() && object->Parent()) continue; // the roots have them all
        for (const Ref<TextLabel>& label : object->GetComponentsInChildren<TextLabel>()) labels.push_back(label);
    }
    return labels;
}

// A wallet of "51,000" doesn't show "1,000".
size_t FindWithWholeNumbers(std::string_view text, std::string_view piece) {
    auto isDigit = [text](size_t i) { return i < text.size() && text[i] >= '0' && text[i] <= '9'; };
    auto goesOn = [&](size_t edge, int way) {
        // At the start of the text the unsigned index wraps to a huge value, which isDigit turns
        // down. Since isDigit(next + way) comes first, text[next] is read only within the text.
        // For "000" in "51,000" the comma is followed, going left, by the digit 1, so the number
        // goes on.
        const size_t next = edge + way;
        return isDigit(edge) && (isDigit(next) || (isDigit(next + way) && (text[next] == ',' || text[next] == '.')));
    };
    size_t place = text.find(piece);
    while (!piece.empty() && place != text.npos && (goesOn(place, -1) || goesOn(place + piece.size() - 1, 1)))
        place = text.find(piece, place + 1);
    return place;
}

bool ContainsInOrder(std::string_view text, const std::vector<std::string>& pieces) {
    for (const std::string& piece : pieces) {
        size_t place = FindWithWholeNumbers(text, piece);
        if (place == text.npos) return false;
        // The next piece is searched only behind this one, so pieces can't overlap or swap places.
        // An empty piece matches at once and uses up nothing.
        text.remove_prefix(place + piece.size());
    }
    return true;
}

} // namespace

Target::Target(std::string_view words) {
    if (words.empty()) throw std::runtime_error("a target is missing");
    Words parts(words);
    const std::string first = parts.Take();
    // The rest may hold a further "in", which the new Target parses in turn, so rows nest to the
    // right.
    if (parts.Skip("in")) _row = std::make_unique<Target>(parts.TakeRest());
    // KeepThoseInRow looks up the rows by this path; a text alone wouldn't tell where a row begins
    // and ends.
    if (_row && _row->_path.empty()) throw std::runtime_error("say which object shows the text: in Row/\"Mina\"");
    // Without a row all the words are passed on, so a name with blanks stays whole.
    ReadOwn(_row ? first : words);
}

void Target::ReadOwn(std::string_view words) {
    size_t text = words.find_first_of("\"$");
    _path = words.substr(0, text);
    if (text == words.npos) return;
    // The slash only joins path and text: MessageBox/$btn_yes gives the path "MessageBox" and the
    // key "btn_yes".
    if (_path.ends_with('/')) _path.pop_back();
    bool isKey = words[text] == '$';
    words.remove_prefix(text + 1);
    if (!isKey) {
        if (!words.ends_with('"')) throw std::runtime_error("the text doesn't end with a quotation mark");
        _words = words.substr(0, words.size() - 1);
        return;
    }
    size_t values = words.find('(');
    _key = words.substr(0, values);
    if (values == words.npos) return;
    if (!words.ends_with(')')) throw std::runtime_error("the values don't end with a bracket");
    // Takes what lies between the brackets: in mail_days(3) the bracket is at 9 of 12 characters,
    // so 12 - 9 - 2 = 1 character is left, "3".
    _values = Text::Split(words.substr(values + 1, words.size() - values - 2), ", ");
}

bool Target::IsFree() const {
    // One match within reach is enough, even if others are covered.
    return std::ranges::any_of(FindTouchable(), [](const auto& object) { return Aim::At(*object).IsFree(); });
}

void Target::CheckKey() const {
    if (_row) _row->CheckKey();
    // A lookup that gives back the key itself counts as not found; Pieces goes by the same rule.
    if (!_key.empty() && LanguageUtility::GetDescription(_key) == _key)
        throw std::runtime_error("no text has the key " + _key);
}

// The text is looked up anew each time: the language may change, and a login brings the large table.
std::vector<std::string> Target::Pieces() const {
    if (_words) return {*_words};
    const std::string text = LanguageUtility::GetDescription(_key);
    // No pieces means that FindTexts finds nothing, while one empty piece would match every label.
    if (text.empty() || text == _key) return {};
    std::vector<std::string> pieces(1);
    for (size_t i = 0; i < text.size(); ++i) {
        size_t end =
            text[i] == '{' && std::isdigit(static_cast<unsigned char>(text[i + 1])) ? text.find('}', i) : text.npos;
        if (end == text.npos) {
            pieces.back() += text[i];
            continue;
        }
        // A value that was given is joined to the current piece, a missing one starts a new piece.
        // "{0} of {1}" with the value 3 becomes "3 of " and "", so "3 of 7" matches.
        if (size_t value = std::stoul(text.substr(i + 1)); value < _values.size())
            pieces.back() += _values[value];
        else
            pieces.emplace_back();
        i = end;
    }
    return pieces;
}

std::vector<Ref<SceneObject>> Target::FindTexts() const {
    const std::vector<std::string> pieces = Pieces();
    if (pieces.empty()) return {};
    std::vector<Ref<SceneObject>> same, similar;
    for (const Ref<TextLabel>& label : FindLabels(_path))
        if (ContainsInOrder(label->Text(), pieces) && IsVisible(label->GetObject()))
            (label->Text() == pieces.front() ? same : similar).push_back(label->GetObject());
    // The row must be applied before the choice below, or an exact text in another row would hide
    // a similar one in the right row.
    KeepThoseInRow(same);
    return same.empty() ? similar : same;
}

void Target::KeepThoseInRow(std::vector<Ref<SceneObject>>& objects) const {
    if (!_row) return;
    const std::vector<Ref<SceneObject>> marks = _row->Find(Use::Look);
    std::vector<Ref<SceneObject>> rows = Aim::FindActive(_row->_path);
    // A row stays if at least one of the marks found lies in it, so several rows that show the
    // text all stay.
    std::erase_if(rows, [&](const auto& row) {
        return std::ranges::none_of(marks, [&](const auto& mark) { return mark->IsChildOf(*row); });
    });
    std::erase_if(objects, [&](const auto& object) {
        return std::ranges::none_of(rows, [&](const auto& row) { return object->IsChildOf(*row); });
    });
}

std::vector<Ref<SceneObject>> Target::Find(Use use) const {
    // Quoted words count as a text even when they are empty, because _words is then set.
    const bool isText = _words || !_key.empty();
    std::vector<Ref<SceneObject>> found = isText ? FindTexts() : Aim::FindActive(_path);
    // FindTexts has narrowed only the exact matches so far; the similar ones and objects found by
    // path are narrowed here.
    KeepThoseInRow(found);
    std::erase_if(found, [use](const Ref<SceneObject>& object) {
        return !(use == Use::Touch ? IsTouchable(*object) : ShowsAnything(*object));
    });
    std::ranges::reverse(found);
    return found;
}

std::vector<std::string> Target::VisibleTexts() {
    std::vector<std::string> texts;
    for (const Ref<TextLabel>& label : FindLabels(""))
        if (!Text::IsEmptyOrBlank(label->Text()) && IsVisible(label->GetObject())) texts.push_back(label->Text());
    return texts;
}
