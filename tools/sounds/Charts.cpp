#include "tools/sounds/Charts.h"

#include <algorithm>
#include <cmath>
#include <ranges>
#include <sstream>

namespace {

constexpr int Beat = 480, Bar = 4 * Beat; // in the ticks of charts
constexpr double FallTime = 2;            // seconds of a falling note, in whose parts its length is written
constexpr double FinishTime = 2.2;        // … before the great move: its note comes, and the buttons are leaving
constexpr int FinishBars = 6;             // … after it: the buttons come back, and the stage is dark again

struct Level {
    const char* name;
    int grid;        // the ticks on which notes may begin
    float gap;       // seconds between them
    bool hasFigures; // slides, and holds that move
    bool hasPairs;   // two notes at once
};
constexpr Level Levels[] = {{.name = "Easy", .grid = Beat, .gap = 0.5f},
                            {.name = "Normal", .grid = Beat / 2, .gap = 0.32f, .hasFigures = true},
                            {.name = "Hard", .grid = 1, .gap = 0.19f, .hasFigures = true, .hasPairs = true}};

struct Touch {
    int tick = 0, length = 0;
    int pitch = 0;
    bool endsPhrase = false; // a rest follows
};

class Charts {
public:
    Charts(const Tune& tune, const RecipeLine& line) : _tickLength(tune.BarLength() / Bar) {
        std::vector<int> parts = tune.PartStarts();
        if (parts.size() < 2) line.Fail("charts come after \"play\" with two parts or more");
        _first = parts[1];
        _end = parts.back();
        // What is touched in a bar is told at the next even one, counted from the first; none follows a song's last
        // note.
        int next = _end + 2 - (_end - _first) % 2;
        bool isTold = next * tune.BarLength() < tune.Length();
        _finishes = {(isTold ? _end : _end - 1) * Bar};
        for (const auto& [name, value] : line.settings)
            if (name == "finish")
                _finishes.push_back(tune.FirstBar(line, value) * Bar);
            else
                line.Fail("only finish= can stand here");
        Listen(tune, line);
    }

    std::string MaxBeat(const Level& level, int keyCount) const;
    std::string PopStar(const Level& level) const;

private:
    void Listen(const Tune& tune, const RecipeLine& line);
    std::vector<Touch> Choose(const Level& level, bool hasFinishes) const;
    int Place(const Touch& touch, int count) const;
    double PlaceOnField(const Touch& touch, int lastTick, double lastPlace) const;
    bool IsFree(int tick) const; // of the great moves
    int Ticks(double seconds) const { return static_cast<int>(std::lround(seconds / _tickLength)); }

    double _tickLength; // in seconds
    int _first = 0, _end = 0;
    std::vector<int> _finishes;
    std::vector<Touch> _heard;
};

void Charts::Listen(const Tune& tune, const RecipeLine& line) {
    std::vector<std::vector<Tune::Onset>> tracks;
    for (size_t i = 1; i < line.words.size(); ++i) tracks.push_back(tune.Onsets(line, line.words[i]));
    for (int bar = _first; bar < _end; ++bar)
        for (const std::vector<Tune::Onset>& track : tracks) {
            size_t before = _heard.size();
            for (const Tune::Onset& onset : track)
                if (int tick = Ticks(onset.start); tick / Bar == bar)
                    _heard.push_back({.tick = tick, .length = Ticks(onset.length), .pitch = onset.pitch});
            if (_heard.size() > before) break;
        }
    if (_heard.empty()) line.Fail("nothing sounds on these tracks");
    for (size_t i = 0; i + 1 < _heard.size(); ++i)
        _heard[i].endsPhrase = _heard[i + 1].tick - _heard[i].tick - _heard[i].length > Beat / 2;
}

bool Charts::IsFree(int tick) const {
    return std::ranges::none_of(
        _finishes, [&](int finish) { return tick > finish - Ticks(FinishTime) && tick < finish + FinishBars * Bar; });
}

std::vector<Touch> Charts::Choose(const Level& level, bool hasFinishes) const {
    std::vector<Touch> chosen;
    for (const Touch& touch : _heard) {
        if (touch.tick % level.grid != 0 || (hasFinishes && !IsFree(touch.tick))) continue;
        if (chosen.empty() || touch.tick - chosen.back().tick >= Ticks(level.gap)) chosen.push_back(touch);
    }
    for (size_t i = 0; i < chosen.size(); ++i) {
        int next = i + 1 < chosen.size() ? chosen[i + 1].tick : _end * Bar;
        for (int finish : _finishes)
            if (hasFinishes && finish > chosen[i].tick) next = std::min(next, finish - Ticks(FinishTime));
        int rest = next - chosen[i].tick;
        chosen[i].length = std::min(chosen[i].length, rest - Beat / 2) / (Beat / 4) * (Beat / 4);
        if (chosen[i].length < Beat) chosen[i].length = 0; // only touched
    }
    return chosen;
}

// Low notes to the left, high ones to the right, as they are among their neighbours.
int Charts::Place(const Touch& touch, int count) const {
    auto isNear = [&](const Touch& other) { return other.tick / (2 * Bar) == touch.tick / (2 * Bar); };
    auto near = _heard | std::views::filter(isNear);
    auto [low, high] = std::ranges::minmax(near, {}, &Touch::pitch);
    if (low.pitch == high.pitch) return touch.tick / Beat % count; // drums
    return (touch.pitch - low.pitch) * count / (high.pitch - low.pitch + 1);
}

std::string Charts::MaxBeat(const Level& level, int keyCount) const {
    const std::vector<std::string> keys = keyCount == 2 ? std::vector<std::string>{"Key_X", "Key_N"}
                                                        : std::vector<std::string>{"Key_Z", "Key_X", "Key_N", "Key_M"};
    struct Row {
        int tick;
        std::string cells;
    };
    std::vector<Row> rows;
    for (int finish : _finishes) rows.push_back({finish, "0,Key_Space,ShortNote,Finish,None,"});
    int lane = -1, end = 0, holds = 0;
    for (const Touch& touch : Choose(level, /*hasFinishes=*/true)) {
        int place = Place(touch, keyCount), step = place < lane || place == keyCount - 1 ? -1 : 1;
        if (place == lane && touch.tick - end < Ticks(0.35)) place += step; // the finger is still there
        lane = place;
        end = touch.tick + touch.length;
        std::ostringstream cells;
        cells << std::lround(touch.length * _tickLength / FallTime * Bar) << ',' << keys[lane]
              << (touch.length ? ",LongNote," : ",ShortNote,");
        bool isSlide = level.hasFigures && touch.endsPhrase;
        cells << (isSlide ? "Slide," : "Normal,") << (!isSlide ? "None," : step > 0 ? "Up," : "Down,");
        if (level.hasFigures && keyCount > 2 && touch.length && ++holds % 3 == 0) {
            int target = lane ^ 1; // under the same thumb
            cells << '"' << keys[lane] << ',' << keys[target] << '"';
            lane = target;
        } else if (level.hasPairs && keyCount > 2 && !touch.length && touch.tick % (2 * Bar) == 0) {
            rows.push_back({touch.tick, "0," + keys[keyCount - 1 - lane] + ",ShortNote,Normal,None,"});
        }
        rows.push_back({touch.tick, cells.str()});
    }
    std::ranges::stable_sort(rows, {}, &Row::tick);
    std::ostringstream text;
    text << "Index,StartMidiPosition,Length,NoteKey,NoteKeyType,NoteType,SlideNoteType,MoveLongNotePath\n"
            "int,int,int,MaxBeatInputKeyType,MaxBeatMajorNoteType,MaxBeatNoteType,MaxBeatSlideType,MaxBeatInputKeyType["
            "]\n";
    for (size_t i = 0; i < rows.size(); ++i) text << i + 1 << ',' << rows[i].tick << ',' << rows[i].cells << '\n';
    return text.str();
}

// On the way that the hand has come, or with the line that sweeps over the field: down on even pages.
static const char* SlideOf(double way, int tick) {
    constexpr double Step = 0.18; // of the width
    if (std::abs(way) < Step) return tick / Bar % 2 == 0 ? "Down" : "Up";
    return way > 0 ? "Right" : "Left";
}

// Over the upper right of the field lie the talk of the room and the buttons for it.
static double RightEdge(int tick) {
    double part = tick % Bar / static_cast<double>(Bar), fromTop = tick / Bar % 2 == 0 ? part : 1 - part;
    return fromTop < 0.26 ? 0.72 : fromTop < 0.46 ? 0.84 : 0.92;
}

static double Inside(double x, int tick) { return std::round(std::clamp(x, 0.08, RightEdge(tick)) * 100) / 100; }

// By its pitch, as far as a thumb comes in that time, and not upon the last one.
double Charts::PlaceOnField(const Touch& touch, int lastTick, double lastPlace) const {
    auto [low, high] = std::ranges::minmax(_heard, {}, &Touch::pitch);
    double wanted = 0.1 + 0.8 * (touch.pitch - low.pitch) / std::max(1, high.pitch - low.pitch);
    double reach = 0.15 + 0.6 * (touch.tick - lastTick) * _tickLength;
    double place = Inside(std::clamp(wanted, lastPlace - reach, lastPlace + reach), touch.tick);
    if (std::abs(place - lastPlace) >= 0.12) return place;
    return Inside(lastPlace + (lastPlace < 0.5 ? 0.14 : -0.14), touch.tick);
}

// A page for each bar. What is held ends on its page, and every two pages end with a slide.
std::string Charts::PopStar(const Level& level) const {
    std::vector<Touch> touches = Choose(level, /*hasFinishes=*/false);
    std::ostringstream text;
    text << "Index,NoteType,SlideType,XPos,StartMidiPosition,Length,TrackingPosition,TrackingMidiPosition,"
            "HorizontalDivisors\n"
            "int,PopStarNoteType,PopStarSlideType,float,int,int,float[],int[],int\n";
    int index = 0, last = 0, holds = 0;
    double x = 0.5;
    auto write = [&](const char* type, const char* slide, double place, int length, const std::string& way) {
        text << ++index << ',' << type << ',' << slide << ',' << place << ',' << last << ',' << length << ',' << way
             << ",32\n";
    };
    for (size_t i = 0; i < touches.size(); ++i) {
        const Touch& touch = touches[i];
        double before = x;
        x = PlaceOnField(touch, last, x);
        last = touch.tick;
        int length = std::min(touch.length, Bar - touch.tick % Bar - Beat / 4);
        bool endsPages = i + 1 == touches.size() || touches[i + 1].tick / (2 * Bar) > touch.tick / (2 * Bar);
        if (length >= Beat && level.hasFigures && ++holds % 2 == 0) {
            double side = x < 0.5 ? 1 : -1, middle = Inside(x + 0.2 * side, last), end = Inside(x + 0.1 * side, last);
            std::ostringstream way;
            way << '"' << middle << ',' << end << "\",\"" << last + length / 2 << ',' << last + length << '"';
            write("Tracking", "None", x, length, way.str());
            x = end;
        } else if (length >= Beat) {
            write("Hold", "None", x, length, ",");
        } else if (level.hasFigures && (touch.endsPhrase || endsPages)) {
            write("Slide", SlideOf(x - before, last), x, 0, ",");
        } else {
            write("Normal", "None", x, 0, ",");
            double other = Inside(1 - x, last); // for the other thumb
            if (level.hasPairs && last % Bar == 0 && std::abs(other - x) > 0.2) write("Normal", "None", other, 0, ",");
        }
    }
    return text.str();
}

} // namespace

void MakeCharts(const Tune& tune, const std::string& name, const RecipeLine& line, const WriteChart& write) {
    Charts charts(tune, line);
    for (const Level& level : Levels) {
        for (int keys : {2, 4})
            write("Chart/Maxbeat/" + name + "/" + name + "_Key_" + std::to_string(keys) + "_" + level.name + ".csv",
                  charts.MaxBeat(level, keys));
        write("Chart/Popstar/" + name + "/" + name + "_" + level.name + ".csv", charts.PopStar(level));
    }
}
