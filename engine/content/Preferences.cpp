/*
 * Keeps typed values in a map in memory and mirrors them in a text file in the data folder. The
 * first access reads the file through All; from then on getters and setters work on the map, and a
 * change only sets a mark. SaveWhenSettled turns that mark into a write once a frame has passed
 * without another change. Map and mark are shared by all functions and have no lock, so calls must
 * not overlap on several threads.
 */
#include "engine/content/Preferences.h"

#include "engine/content/Files.h"
#include "engine/core/Errors.h"
#include "engine/core/TypeOf.h"

#include <cstdio>

namespace {

using Value = std::variant<int, float, std::string>;
using Values = std::map<std::string, Value, std::less<>>;

std::optional<Values> values; // none until they are read
// Set and DeleteKey put it to ThisFrame, the end of that frame moves it to Earlier, and the end of
// the next one saves, unless a new change has put it back.
enum class Change { None, ThisFrame, Earlier } change = Change::None;

std::string FilePath() { return Files::Join(Files::DataFolder(), "Preferences.txt"); }

// Tabs and line breaks divide the file, so they can't stand in a key or text as they are. The
// backslash is doubled so that a text that really holds a backslash and an n comes back unchanged.
std::string Escape(std::string_view text) {
    std::string result;
    for (char c : text) {
        if (c == '\n')
            result += "\\n";
        else if (c == '\t')
            result += "\\t";
        else if (c == '\\')
            result += "\\\\";
        else
            result += c;
    }
    return result;
}

// Undoes Escape. Before any other character the backslash is just dropped, and a single one at the
// very end stays.
std::string Unescape(std::string_view text) {
    std::string result;
    for (size_t i = 0; i < text.size(); ++i) {
        bool isEscaped = text[i] == '\\' && i + 1 < text.size();
        char c = isEscaped ? text[++i] : text[i];
        result += isEscaped && c == 'n' ? '\n' : isEscaped && c == 't' ? '\t' : c;
    }
    return result;
}

// A line for each value: its kind, its key and the value, divided by tabs.
std::string Write(const Values& values) {
    std::string text;
    for (const auto& [key, value] : values) {
        auto add = [&](const char* kind, const std::string& written) {
            // The brackets matter: without them kind + '\t' would add a number to a pointer
            // instead of joining text.
            text += kind + ('\t' + Escape(key)) + '\t' + written + '\n';
        };
        if (auto* number = std::get_if<int>(&value))
            add("int", FormatText(TypeOf<int>(), number));
        else if (auto* fraction = std::get_if<float>(&value))
            add("float", FormatText(TypeOf<float>(), fraction));
        else
            add("text", Escape(std::get<std::string>(value)));
    }
    return text;
}

// None for an unknown kind or a number that doesn't parse, which makes Parse reject the file.
std::optional<Value> ParseValue(std::string_view kind, std::string_view text) {
    int number;
    float fraction;
    if (kind == "int" && ParseText(TypeOf<int>(), text, &number)) return number;
    if (kind == "float" && ParseText(TypeOf<float>(), text, &fraction)) return fraction;
    if (kind == "text") return Unescape(text);
    return std::nullopt;
}

Values Parse(std::string_view text) {
    Values result;
    for (int line = 1; !text.empty(); ++line) {
        // A tab that isn't found gives npos + 1, which is 0, so 0 means missing. For
        // "int\tvolume\t7\n" key is 4, value 11 and end 12: the kind is the first 3 characters,
        // the key the 6 from 4 on, and the value the one at 11.
        size_t key = text.find('\t') + 1, value = text.find('\t', key) + 1, end = text.find('\n');
        std::optional<Value> parsed;
        // With value <= end both tabs belong to this line; when they are equal the value is empty.
        // A last line without its line break counts as cut off and is refused.
        if (key && value && end != text.npos && value <= end)
            parsed = ParseValue(text.substr(0, key - 1), text.substr(value, end - value));
        if (!parsed) throw std::runtime_error("line " + std::to_string(line) + " can't be read");
        // Of two lines with the same key the later one counts.
        result[Unescape(text.substr(key, value - key - 1))] = std::move(*parsed);
        text.remove_prefix(end + 1);
    }
    return result;
}

// A damaged file must not stop the game, and the next save must not destroy what can still be read in it.
Values ReadFile() {
    std::string path = FilePath();
    Values result;
    Errors::Guard("the preferences", [&] {
        std::optional<std::string> text = Files::Read(path);
        if (!text) return;
        try {
            // Assigned only when every line was read, so a damaged file gives no values rather
            // than some of them.
            result = Parse(*text);
        } catch (const std::exception& error) {
            std::rename(path.c_str(), (path + ".damaged").c_str());
            throw std::runtime_error(path + " is damaged: " + error.what() +
                                     ". It was kept as Preferences.txt.damaged, and all options have their defaults.");
        }
    });
    return result;
}

Values& All() {
    if (!values) values = ReadFile();
    return *values;
}

// Kinds are not converted: a stored float asked for as an int gives the default.
template <class T> T Get(std::string_view key, T otherwise) {
    auto found = All().find(key);
    const T* value = found == All().end() ? nullptr : std::get_if<T>(&found->second);
    return value ? *value : otherwise;
}

void Set(std::string_view key, Value value) {
    // A new entry starts as the int 0. Without isNew, setting a new key to 0 would look like no
    // change and never be saved.
    auto [stored, isNew] = All().try_emplace(std::string(key));
    if (!isNew && stored->second == value) return;
    stored->second = std::move(value);
    change = Change::ThisFrame;
}

} // namespace

int Preferences::GetInt(std::string_view key, int otherwise) { return Get(key, otherwise); }
float Preferences::GetFloat(std::string_view key, float otherwise) { return Get(key, otherwise); }
std::string Preferences::GetText(std::string_view key, std::string_view otherwise) {
    return Get(key, std::string(otherwise));
}
void Preferences::SetInt(std::string_view key, int value) { Set(key, value); }
void Preferences::SetFloat(std::string_view key, float value) { Set(key, value); }
void Preferences::SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

bool Preferences::HasKey(std::string_view key) { return All().contains(key); }

void Preferences::DeleteKey(std::string_view key) {
    auto found = All().find(key);
    if (found == All().end()) return;
    All().erase(found);
    change = Change::ThisFrame;
}

void Preferences::Save() {
    change = Change::None; // also when writing fails: a full disk is reported once, not in every frame
    // All reads the file first if that hasn't happened yet, so an early Save doesn't replace it
    // with an empty one.
    Errors::Guard("the preferences", [] { Files::Write(FilePath(), Write(All())); });
}

// Changes that were not saved are lost; the next access reads the file again.
void Preferences::Reload() {
    values.reset();
    change = Change::None;
}

// After a change in frame 1 the file is written at the end of frame 2; with another change in
// frame 2, at the end of frame 3.
void Preferences::SaveWhenSettled() {
    if (change == Change::Earlier)
        Save();
    else if (change == Change::ThisFrame)
        change = Change::Earlier;
}
