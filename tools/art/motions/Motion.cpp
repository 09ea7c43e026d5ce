/*
 * Builds a clip from its recipe and that of its kind, and gives its pose and moods at any beat.
 * HeadingOf joins the two headings; Compose lists the cues of both, lays a loop out three times
 * and has the choreography made from them. Body and arms are built over that choreography, and At
 * asks the body first, since the arms bend in the pose it returns.
 */
#include "tools/art/motions/Motion.h"

#include "tools/art/motions/Choreographer.h"

#include <algorithm>

namespace {

RecipeLine HeadingOf(const RecipeBook& book, const std::string& name) {
    RecipeLine heading = book.Get(name).head;
    const std::string& kindName = heading.words[0];
    if (!book.Has(kindName) || book.Get(kindName).Kind() != "kind")
        heading.Fail("there is no kind \"" + kindName + "\"");
    RecipeLine kind = book.Get(kindName).head;
    // merge leaves settings that are already there, so the clip's own win over its kind's. The
    // kind's further words go to the end, as words 0 and 1 must remain the kind and the name that
    // Compose and Path read.
    heading.settings.merge(kind.settings);
    heading.words.insert(heading.words.end(), kind.words.begin() + 2, kind.words.end());
    if (heading.Number("beats") <= 0) heading.Fail("a clip needs its beats");
    return heading;
}

// A loop is the middle one of three rounds, so its end leads into its beginning like any move into the next.
std::vector<Cue> ThreeRounds(const std::vector<Cue>& cues, float beats) {
    std::vector<Cue> rounds;
    for (float start : {-beats, 0.0f, beats})
        for (Cue cue : cues) {
            // In a loop of 8 beats a cue on 2 comes at -6, 2 and 10. One that lasts from 0 to 8 is
            // taken once and widened to -8..16, as three copies would start anew at each seam.
            bool lastsAllRound = cue.until - cue.beat >= beats;
            if (lastsAllRound && start != 0) continue;
            cue.beat += lastsAllRound ? -beats : start;
            cue.until += lastsAllRound ? beats : start;
            rounds.push_back(std::move(cue));
        }
    return rounds;
}

void Replace(std::string& text, std::string_view mark, const char* by) {
    // Searches from the start each time, so the replacement must not contain the mark.
    for (size_t at = text.find(mark); at != text.npos; at = text.find(mark)) text.replace(at, mark.size(), by);
}

} // namespace

std::vector<std::optional<Figure>> Motion::FiguresOf(const RecipeBook& book, const std::string& name) {
    RecipeLine heading = HeadingOf(book, name);
    std::string who = heading.Text("for", "both");
    if (who == "girl") return {Figure::Girl};
    if (who == "boy") return {Figure::Boy};
    if (who == "each" || who == "couple") return {Figure::Girl, Figure::Boy};
    if (who != "both") heading.Fail("a clip is for girl, boy, each, couple or both");
    return {std::nullopt};
}

// The members' order counts: Compose needs the heading and the figure, and the arms need the
// skeleton, choreography and body. A clip for both is built on the girl's skeleton.
Motion::Motion(const RecipeBook& book, const std::string& name, std::optional<Figure> figure)
    : _heading(HeadingOf(book, name)),
      _figure(figure),
      _skeleton(figure.value_or(Figure::Girl)),
      _choreography(Compose(book, name)),
      _body(_choreography, _skeleton),
      _arms{MakeArm(Side::Left), MakeArm(Side::Right)} {}

Choreography Motion::Compose(const RecipeBook& book, const std::string& name) const {
    // The kind's cues come before the clip's own, and "end" in them means the end of this clip.
    std::vector<Cue> cues = ListCues(book, book.Get(_heading.words[0]), Beats(), _figure);
    std::ranges::move(ListCues(book, book.Get(name), Beats(), _figure), std::back_inserter(cues));
    if (IsLooping()) cues = ThreeRounds(cues, Beats());

    Choreography choreography = Choreographer::Compose(book, cues);
    for (Side side : BothSides)
        if (choreography.arms[side].Count() == 0 || choreography.feet[side].Count() == 0)
            _heading.Fail("a clip must place both arms and both feet");
    return choreography;
}

// Hands that are meant for both figures reach from between their shoulders, and miss by a finger's width on either.
Arm Motion::MakeArm(Side side) const {
    Vector3 shoulder = _skeleton.Place(Bone::Arm);
    // Without a figure _skeleton is the girl's, so this is halfway between her shoulder and the
    // boy's.
    if (!_figure) shoulder = Lerp(shoulder, Skeleton(Figure::Boy).Place(Bone::Arm), 0.5f);
    return Arm(_choreography, _body, _skeleton, shoulder, _skeleton.Scale(), side);
}

std::string Motion::Path() const {
    std::string path = _heading.Text("folder") + "/" + _heading.Text("file", _heading.words[1]);
    // A file "{G}_Wave" becomes "F_Wave" for the girl, "M_Wave" for the boy and "P_Wave" for both.
    Replace(path, "{G}", !_figure ? "P" : _figure == Figure::Girl ? "F" : "M");
    Replace(path, "{g}", !_figure ? "p" : _figure == Figure::Girl ? "f" : "m");
    return _heading.Has("builtin") ? path : "packages/" + path;
}

Pose Motion::At(float beat) const {
    Pose pose = _body.At(beat);
    for (Side side : BothSides) _arms[side].Bend(beat, pose);
    return pose;
}

std::vector<Motion::Mood> Motion::Moods() const {
    std::vector<Mood> moods = {{0, "calm"}};
    const Track<std::string>& track = _choreography.mood;
    for (int key = 0; key < track.Count() && track.BeatOf(key) < Beats(); ++key) {
        // Keys at or before 0 set the mood that the clip starts with; in a loop they come from the
        // round before. With calm on 2 and happy on 6 of 8 beats, it starts happy, is calm from 2
        // and happy again from 6. A mood that repeats the last one is left out.
        if (track.BeatOf(key) <= 0)
            moods[0].name = track[key];
        else if (track[key] != moods.back().name)
            moods.push_back({track.BeatOf(key), track[key]});
    }
    return moods;
}
