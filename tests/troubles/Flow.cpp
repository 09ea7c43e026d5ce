/*
 * Reads a flow file line by line: the first word decides whether a line is for the whole file,
 * describes the next flow or is one of its steps.
 */
#include "tests/troubles/Flow.h"

#include "client/app/scenes/SceneControllManager.h"
#include "engine/content/Files.h"
#include "engine/core/Text.h"
#include "tests/playing/Words.h"

FlowFile::FlowFile(const std::string& file) {
    const std::string text = Files::Read(file).value();
    Flow next;
    // The added line break leaves an empty line at the end, which closes the last flow, too.
    for (const std::string& line : Text::Split(text + "\n", "\n")) {
        Words words(line);
        if (words.IsEmpty()) {
            if (!next.lines.empty()) flows.push_back(next);
            // Scene, mark and way stay for the next flow, until another `at` replaces them.
            next.lines.clear();
        } else if (words.Skip("given")) {
            account = words.TakeRest();
        } else if (words.Skip("knows")) {
            known = Text::Split(words.TakeRest(), " ");
        } else if (words.Skip("tries")) {
            for (const std::string& change : Text::Split(words.TakeRest(), " ")) changes.insert(change);
        } else if (words.Skip("#")) {
            next.title = words.TakeRest();
        } else if (words.Skip("at")) {
            next.scene = SceneControllManager::GetSceneType(words.Take());
            next.mark = words.TakeRest();
            // A `by` must come after its `at`, which drops the earlier way.
            next.way.clear();
        } else if (words.Skip("by")) {
            next.way.push_back(words.TakeRest());
        } else {
            next.lines.push_back(line);
        }
    }
}
