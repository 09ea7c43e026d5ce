/*
 * Turns recipes into sound files and charts. The blocks of all the recipes are joined into one
 * list in argument order, and Kitchen walks it once, so a folder or tune set by one block holds
 * for those after it, even across recipes. Effects are made from their own block alone, while a
 * tune gathers its parts block by block until it is played.
 */
#include "tools/Results.h"
#include "tools/sounds/Charts.h"
#include "tools/sounds/Effect.h"
#include "tools/sounds/SoundFile.h"
#include "tools/sounds/Tune.h"

#include <algorithm>
#include <cstdio>

namespace {

class Kitchen {
public:
    explicit Kitchen(Results& results) : _results(results) {}

    void Cook(const std::vector<RecipeBlock>& blocks) {
        // Takes in all blocks before the walk, so an instrument needn't stand before the sounds
        // that use it.
        Instruments instruments = ReadInstruments(blocks);
        std::optional<Tune> tune;
        std::string tuneName;
        for (const RecipeBlock& block : blocks) {
            const std::string& kind = block.head.Word(0, "what this is");
            if (kind == "folder")
                _place = block.head.Word(1, "the folder");
            else if (kind == "sound")
                MakeEffects(instruments, block);
            else if (kind == "tune") {
                // Replaces the tune before it, parts and all.
                tune.emplace(instruments, block);
                tuneName = block.head.Word(1, "the name");
            } else if ((kind == "part" || kind == "play") && tune)
                tune->Read(block);
            else if (kind == "charts" && tune)
                MakeCharts(
                    *tune, std::filesystem::path(tuneName).stem(), block.head,
                    [this](const std::string& path, const std::string& text) { _results.Write(_place / path, text); });
            else if (kind != "instrument")
                block.head.Fail("\"" + kind + "\" can't stand here");
            // Plays what has been read so far, so parts must stand before this block. With no
            // tune, it relies on Fail not returning.
            if (kind == "play") Write(tuneName, tune->Play());
        }
    }

private:
    void MakeEffects(const Instruments& instruments, const RecipeBlock& block) {
        std::string name = block.head.Word(1, "the name");
        size_t mark = name.find('#');
        if (mark == name.npos) return Write(name, MakeEffect(instruments, block, 0));
        // From the first # to the last: step##.ogg gives 2, so its files are step01.ogg,
        // step02.ogg and on; the 100th grows to step100.ogg.
        size_t digits = name.find_last_of('#') - mark + 1;
        int number = 0;
        for (const auto& [setting, value] : block.head.settings)
            for (const std::string& step : setting == "steps" ? Split(value, ':') : std::vector<std::string>()) {
                std::string text = std::to_string(++number);
                std::string numbered = name;
                numbered.replace(mark, digits, std::string(digits - std::min(digits, text.size()), '0') + text);
                Write(numbered, MakeEffect(instruments, block, ParseNumber(block.head, step)));
            }
    }

    void Write(const std::string& name, const Sound& sound) { WriteSound(_results.Add(_place / name), sound); }

    Results& _results;
    std::filesystem::path _place;
};

} // namespace

int main(int count, char** arguments) {
    if (count < 4) {
        std::fputs("kivendo-sounds FOLDER LIST RECIPE…: makes the sounds of the recipes\n", stderr);
        return 2;
    }
    try {
        std::vector<RecipeBlock> blocks;
        for (int i = 3; i < count; ++i)
            for (RecipeBlock& block : ReadRecipe(arguments[i])) blocks.push_back(std::move(block));
        // Made only once every recipe has been read, so one that throws while being read ends the
        // run before this.
        Results results(arguments[1], arguments[2]);
        Kitchen(results).Cook(blocks);
        // Skipped when anything above throws.
        results.Finish();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
