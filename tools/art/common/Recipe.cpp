/*
 * Reads recipe files and expands their recipes into lines with words, settings, rows and paint.
 * Read must come first: it stores the raw text of each recipe by name, and Get later fills in the
 * variables and parses it, so one recipe can come out differently each time. Expand and Use call
 * each other to merge recipes into one another. Variation is a separate, later step: Copies
 * resolves the "~" and "?" in a line that is already expanded.
 */
#include "tools/art/common/Recipe.h"

#include <algorithm>
#include <charconv>
#include <fstream>
#include <optional>
#include <stdexcept>

namespace {

constexpr int DeepestUse = 16;

std::optional<float> AsNumber(std::string_view text) {
    float number = 0;
    // The whole text has to be a number, so "12cm" and an empty text are none.
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return number;
}

RecipeLine ParseLine(const RecipeLine& place, std::string_view text) {
    RecipeLine line{.file = place.file, .number = place.number};
    for (const std::string& word : Split(text, ' ')) {
        // Only the first "=" divides, so a value may contain more of them. A name given twice
        // keeps its last value.
        size_t equals = word.find('=');
        if (equals == word.npos)
            line.words.push_back(word);
        else
            line.settings[word.substr(0, equals)] = word.substr(equals + 1);
    }
    return line;
}

std::string WithVariables(const RecipeLine& place, std::string text, const Variables& variables) {
    for (size_t at = text.find('$'); at != text.npos; at = text.find('$', at)) {
        // Names are lowercase letters only: with w=1, "$w2" becomes "12".
        size_t end = std::min(text.find_first_not_of("abcdefghijklmnopqrstuvwxyz", at + 1), text.size());
        std::string name = text.substr(at + 1, end - at - 1);
        auto found = variables.find(name);
        if (found == variables.end()) place.Fail("nobody says what $" + name + " is");
        text.replace(at, end - at, found->second);
        // Steps over the value, so a "$" inside it is not filled in again and can't loop forever.
        at += found->second.size();
    }
    return text;
}

float VariedNumber(const RecipeLine& line, const std::string& text, float share, Luck& luck) {
    size_t mark = text.find('?');
    std::vector<std::string> steps = Split(text.substr(0, mark), '~');
    if (steps.empty()) line.Fail("\"" + text + "\" lacks its number");
    // Spreads the steps evenly over the share: "1~3~2" at 0.25 lies halfway between the first two
    // and gives 2. A share of 1 lands on the last step, which is why next is capped.
    float at = share * static_cast<float>(steps.size() - 1);
    size_t step = static_cast<size_t>(at), next = std::min(step + 1, steps.size() - 1);
    float number = Lerp(line.Parse(steps[step]), line.Parse(steps[next]), at - static_cast<float>(step));
    // "5?2" gives between 3 and 7.
    return mark == text.npos ? number : number + line.Parse(text.substr(mark + 1)) * luck.Next();
}

void VaryText(const RecipeLine& line, std::string& text, float share, Luck& luck) {
    // Plain words must pass untouched, as everything beyond this point has to parse as numbers.
    if (text.find_first_of("~?") == text.npos) return;
    std::string varied;
    for (const std::string& piece : Split(text, ','))
        varied += (varied.empty() ? "" : ",") + std::to_string(VariedNumber(line, piece, share, luck));
    text = varied;
}

// Luck is drawn in this order, so a new "?" changes the numbers of those after it.
void Vary(RecipeLine& line, float share, Luck& luck) {
    for (std::string& word : line.words) VaryText(line, word, share, luck);
    for (auto& [name, value] : line.settings) VaryText(line, value, share, luck);
    for (RecipeLine& row : line.rows) Vary(row, share, luck);
}

// Where rows and paint belong: the newest line, or the head while there is none.
RecipeLine& LastLine(Recipe& recipe) { return recipe.lines.empty() ? recipe.head : recipe.lines.back(); }

} // namespace

std::vector<std::string> Split(std::string_view text, char divider) {
    std::vector<std::string> pieces;
    while (!text.empty()) {
        size_t end = std::min(text.find(divider), text.size());
        // Empty pieces are dropped, so repeated spaces do no harm and "a,,b" gives two pieces.
        if (end > 0) pieces.emplace_back(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return pieces;
}

float Luck::Next() {
    _state = _state * 1664525 + 1013904223;
    unsigned mixed = (_state ^ (_state >> 15)) * 2246822519u;
    // The upper 24 bits fit a float exactly; dividing by 2^23 gives 0 to just under 2, so the
    // result runs from -1 to just under 1.
    return static_cast<float>(mixed >> 8) / (1 << 23) - 1;
}

// Also true for a setting whose value is 0.
bool RecipeLine::Has(std::string_view name) const {
    return settings.contains(name) || std::ranges::find(words, name) != words.end();
}

const std::string& RecipeLine::Word(size_t index, const char* what) const {
    if (index >= words.size()) Fail(std::string(what) + " is missing");
    return words[index];
}

// Skips words that aren't numbers, so "10 4 shut" gives 10 and 4.
std::vector<float> RecipeLine::Numbers() const {
    std::vector<float> numbers;
    for (const std::string& word : words)
        if (std::optional<float> number = AsNumber(word)) numbers.push_back(*number);
    return numbers;
}

std::string RecipeLine::Text(std::string_view name, std::string otherwise) const {
    auto found = settings.find(name);
    return found == settings.end() ? otherwise : found->second;
}

std::vector<std::string> RecipeLine::List(std::string_view name) const { return Split(Text(name), ','); }

float RecipeLine::Number(std::string_view name, float otherwise) const {
    auto found = settings.find(name);
    return found == settings.end() ? otherwise : Parse(found->second);
}

Vector3 RecipeLine::Vector(std::string_view name, Vector3 otherwise) const {
    std::vector<std::string> numbers = List(name);
    if (numbers.empty()) return otherwise;
    if (numbers.size() < 2 || numbers.size() > 3) Fail("\"" + std::string(name) + "\" takes two or three numbers");
    // With two numbers z is 0.
    return {Parse(numbers[0]), Parse(numbers[1]), numbers.size() > 2 ? Parse(numbers[2]) : 0};
}

float RecipeLine::Parse(std::string_view text) const {
    std::optional<float> parsed = AsNumber(text);
    if (!parsed) Fail("\"" + std::string(text) + "\" is not a number");
    return *parsed;
}

std::vector<RecipeLine> RecipeLine::Copies() const {
    int count = static_cast<int>(Number("times", 1));
    auto seed = static_cast<unsigned>(Number("seed", 1));
    std::vector<RecipeLine> copies;
    for (int i = 0; i < count; ++i)
        copies.push_back(CopyAt(count > 1 ? static_cast<float>(i) / static_cast<float>(count - 1) : 0, seed * 101 + i));
    return copies;
}

RecipeLine RecipeLine::CopyAt(float share, unsigned seed) const {
    RecipeLine copy = *this;
    Luck luck(seed);
    Vary(copy, Clamp01(share), luck);
    return copy;
}

void RecipeLine::Fail(const std::string& problem) const {
    throw std::runtime_error(file + ":" + std::to_string(number) + ": " + problem);
}

std::vector<RecipeLine> RecipeBook::Read(const std::string& file) {
    std::ifstream stream(file);
    if (!stream) throw std::runtime_error(file + ": can't be read");
    std::vector<RecipeLine> headings;
    RecipeLine place{.file = file};
    for (std::string text; std::getline(stream, text);) {
        ++place.number;
        // Inside a line a comment needs a space on both sides, so a "//" within a word stays.
        text = text.substr(0, text.starts_with("//") ? 0 : text.find(" // "));
        if (text.find_first_not_of(' ') == text.npos) continue;
        if (text.front() != ' ') {
            headings.push_back(ParseLine(place, text.substr(0, text.find('|'))));
            // Has to be asked before the text is stored below, or each recipe would find itself.
            // Word also makes sure of the name that is used there.
            if (Has(headings.back().Word(1, "the name"))) place.Fail("there is a recipe of this name already");
        }
        if (headings.empty()) place.Fail("an indented line needs a recipe above it");
        // The heading is stored too, as Expand takes the first text for the head.
        _texts[headings.back().words[1]].push_back({place, text});
    }
    return headings;
}

Recipe RecipeBook::Get(std::string_view name, Variables variables) const {
    auto found = _texts.find(name);
    if (found == _texts.end()) throw std::runtime_error("there is no recipe \"" + std::string(name) + "\"");
    return Expand(found->second, std::move(variables), 0);
}

Recipe RecipeBook::Expand(const std::vector<TextLine>& texts, Variables variables, int depth) const {
    Recipe recipe;
    for (const auto& [place, written] : texts) {
        // Variables go in before the line is divided, so a value may bring its own "|" or "<".
        std::string text = WithVariables(place, written, variables);
        if (text.find('<') != text.npos) {
            LastLine(recipe).paint.push_back(text.substr(text.find_first_not_of(' ')));
            continue;
        }
        std::vector<std::string> pieces = Split(text, '|');
        RecipeLine line = ParseLine(place, pieces[0]);
        if (recipe.head.words.empty()) {
            // insert keeps what is there: the head's settings are only defaults for variables that
            // the caller didn't give.
            variables.insert(line.settings.begin(), line.settings.end());
            recipe.head = line;
        } else if (!line.words.empty() && line.words[0] == "use") {
            Use(line, variables, depth, recipe);
        } else if (!line.words.empty()) {
            recipe.lines.push_back(line);
        }
        // A line that begins with "|" has no words of its own and adds its rows to the line
        // before.
        for (size_t i = 1; i < pieces.size(); ++i) LastLine(recipe).rows.push_back(ParseLine(place, pieces[i]));
    }
    return recipe;
}

void RecipeBook::Use(const RecipeLine& line, const Variables& variables, int depth, Recipe& recipe) const {
    auto found = _texts.find(line.Word(1, "what is used"));
    if (found == _texts.end()) line.Fail("there is no recipe \"" + line.words[1] + "\"");
    if (depth > DeepestUse) line.Fail("this recipe uses itself");
    Variables given = line.settings;
    // The settings of the line win over the variables around it, and both win over the defaults in
    // the head of the used recipe.
    given.insert(variables.begin(), variables.end());
    Recipe used = Expand(found->second, std::move(given), depth + 1);
    std::vector<std::string>& paint = LastLine(recipe).paint;
    // Must come before the lines are added: the paint of the used head belongs to the line above
    // the "use", and adding lines may move that one in memory.
    paint.insert(paint.end(), used.head.paint.begin(), used.head.paint.end());
    recipe.lines.insert(recipe.lines.end(), used.lines.begin(), used.lines.end());
}
