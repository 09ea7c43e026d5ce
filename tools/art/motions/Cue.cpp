/*
 * Flattens a recipe into cues timed in beats of the clip. List reads the lines in order: a plain
 * line becomes one cue, "do" lists another recipe by recursion, and "again" copies cues that the
 * same list already holds. Both pass their cues through Moved, which shifts, paces and mirrors
 * them, and Between cuts out a stretch first where one is asked for. Styles are handed down from
 * the outer line to the heading of the phrase and on to its lines, the innermost winning.
 */
#include "tools/art/motions/Cue.h"

#include <algorithm>

namespace {

constexpr int DeepestPhrase = 16;
constexpr float Hair = 1e-3f; // of a beat

constexpr std::pair<const char*, Style::Feel> Feels[] = {{"hit", Style::Feel::Hit},
                                                         {"sharp", Style::Feel::Sharp},
                                                         {"soft", Style::Feel::Soft},
                                                         {"flow", Style::Feel::Flow},
                                                         {"steady", Style::Feel::Steady}};

class CueLister {
public:
    CueLister(const RecipeBook& book, std::optional<Figure> figure) : _book(book), _figure(figure) {}

    std::vector<Cue> List(const Recipe& recipe, float beats, Style around, int depth) const {
        std::vector<Cue> cues;
        for (const RecipeLine& line : recipe.lines) {
            if (!Counts(line)) continue;
            Cue cue = Read(line, beats);
            cue.style = around.With(recipe.head).With(line);
            std::vector<Cue> more = line.Has("do")      ? Phrase(cue, depth)
                                    : line.Has("again") ? Repeat(cue, cues)
                                                        : std::vector{cue};
            cues.insert(cues.end(), more.begin(), more.end());
        }
        return cues;
    }

private:
    bool Counts(const RecipeLine& line) const {
        // Without a figure both comparisons are false, so a clip for both drops every line that
        // names one.
        return (!line.Has("girl") || _figure == Figure::Girl) && (!line.Has("boy") || _figure == Figure::Boy);
    }

    // "3", "2..4", "end-.5", "0..end".
    static Cue Read(const RecipeLine& line, float beats) {
        auto beatOf = [&](std::string_view text) {
            // "end" counts from the length of the recipe being read: in 8 beats "end-.5" is 7.5.
            if (!text.starts_with("end")) return line.Parse(text);
            return text == "end" ? beats : beats + line.Parse(text.substr(3));
        };
        std::string_view when = line.Word(0, "the beat");
        size_t dots = when.find("..");
        float beat = beatOf(when.substr(0, dots));
        return {.line = line, .beat = beat, .until = dots == when.npos ? beat : beatOf(when.substr(dots + 2))};
    }

    static std::vector<Cue> Moved(std::vector<Cue> cues, const RecipeLine& by, float from, float to) {
        float pace = by.Number("pace", 1);
        for (Cue& cue : cues) {
            // With from 2, to 8 and pace 0.5, a cue on beat 3 lands on 8.5. Paces of nested
            // phrases multiply, and mirroring twice gives the first side back.
            cue.beat = to + (cue.beat - from) * pace;
            cue.until = to + (cue.until - from) * pace;
            cue.pace *= pace;
            cue.isMirrored ^= by.Has("mirrored");
        }
        return cues;
    }

    // A cue on from itself is dropped and one on to is kept, so stretches laid end to end don't
    // both yield the beat between them. A span that only touches an edge goes; one that crosses it
    // stays whole.
    static std::vector<Cue> Between(std::vector<Cue> cues, float from, float to) {
        std::erase_if(cues, [=](const Cue& cue) {
            return cue.until < from + Hair || (cue.IsSpan() ? cue.beat > to - Hair : cue.beat > to + Hair);
        });
        return cues;
    }

    std::vector<Cue> Phrase(const Cue& cue, int depth) const {
        const RecipeLine& line = cue.line;
        std::string name = line.Text("do");
        if (!_book.Has(name)) line.Fail("there is no phrase \"" + name + "\"");
        // A phrase that leads back to itself would never end; the depth stops it.
        if (depth > DeepestPhrase) line.Fail("this phrase does itself");
        Recipe phrase = _book.Get(name);
        std::vector<Cue> cues = List(phrase, phrase.head.Number("beats"), cue.style, depth + 1);
        if (!line.Has("part")) return Moved(std::move(cues), line, 0, cue.beat);
        Vector3 part = line.Vector("part");
        return Moved(Between(std::move(cues), part.x, part.y), line, part.x, cue.beat);
    }

    // "again 4" on beat 8 takes what lies after beat 4 up to beat 8 and moves it on by 4, so beat
    // 6 comes again on 10. The copies keep their own styles.
    static std::vector<Cue> Repeat(const Cue& cue, const std::vector<Cue>& earlier) {
        float since = cue.beat - cue.line.Number("again");
        return Moved(Between(earlier, since, cue.beat), cue.line, since, cue.beat);
    }

    const RecipeBook& _book;
    std::optional<Figure> _figure;
};

} // namespace

Style Style::With(const RecipeLine& line) const {
    Style style = *this;
    // A new feel clears the travel that came with the old one, so "in" must be read after it. Of
    // several feels on a line the last in the table wins.
    for (auto [word, named] : Feels)
        if (std::find(line.words.begin(), line.words.end(), word) != line.words.end()) style = {named, std::nullopt};
    if (line.Has("in")) style.travel = line.Number("in");
    return style;
}

std::vector<Cue> ListCues(const RecipeBook& book, const Recipe& recipe, float beats, std::optional<Figure> figure) {
    return CueLister(book, figure).List(recipe, beats, {}, 0);
}
