#pragma once

#include "tools/art/stages/Scenery.h"

// The XML files that put a scenery's model to work. One with an index is a stage, which has the lights and answers the
// directions; any other only moves.
class TemplateWriter {
public:
    // `path` is that of the template. The model is "<path>/Model".
    TemplateWriter(const Scenery& scenery, std::string path);

    // By what follows the path in their names.
    const std::map<std::string, std::string>& Files() const { return _files; }

private:
    void AddPart(size_t index);
    std::string AddChanges(const Part& part, const std::string& name);
    void AddEffect(size_t index);
    void AddCue(const std::string& target, const std::vector<std::string>& when);
    std::string CueStates() const;
    std::string Show() const;
    std::string Root() const;

    const Scenery& _scenery;
    std::string _path;
    std::string _place, _decorations;                // their objects
    std::string _mapped, _screens, _bursts, _tracks; // lists in the making
    std::map<std::string, std::string> _cues;        // the tracks of each direction
    std::map<std::string, std::string> _files;
};
