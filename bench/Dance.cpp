// A whole practice dance in real time, with a player who hits every beat, pauses and gets phone calls: how far the
// song's clock and what is heard drift apart, and what a frame costs. Then, in a process of its own, as the game would
// be, a battle of six on the richest stage. It needs a window; without a display:
//
//     xvfb-run -a -s '-screen 0 1280x720x24' bench/run dance
//
// Started by itself it takes the seconds of the practice dance, or "battle".
#include "bench/Battle.h"
#include "bench/OwnTime.h"
#include "client/app/GameManager.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/sound/SoundManager.h"
#include "client/base/CommonBehaviour.h"
#include "client/data/CSVDataManager.h"
#include "client/login/title/TitleRehearsal.h"
#include "client/rhythm/notes/A_RehearsalNoteController.h"
#include "client/rhythm/notes/RehearsalUtility.h"
#include "engine/app/Engine.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Button.h"

#include <SDL.h>
#include <cstdlib>

// SDL copies the event into its queue, so the local one may go. Pushing is allowed from other
// threads too, which the timer in GetPhoneCall needs.
static void PushWindowEvent(Uint8 what) {
    SDL_Event event{.type = SDL_WINDOWEVENT};
    event.window.event = what;
    SDL_PushEvent(&event);
}

// Returns at once. The window counts as minimized from now on, and a timer brings it back later
// while the main loop keeps running.
static void GetPhoneCall(int milliseconds) {
    auto end = [](Uint32, void*) -> Uint32 {
        PushWindowEvent(SDL_WINDOWEVENT_RESTORED);
        // A timer callback that returns 0 isn't called again, so the call ends once.
        return 0;
    };
    PushWindowEvent(SDL_WINDOWEVENT_MINIMIZED);
    SDL_AddTimer(milliseconds, end, nullptr);
}

// The judge key, from another thread at the exact moment.
static Uint32 TouchJudgeKey(Uint32, void*) {
    // Down and up follow each other directly, which makes a complete tap.
    for (Uint32 kind : {SDL_FINGERDOWN, SDL_FINGERUP}) {
        SDL_Event event{.type = kind};
        // SDL gives finger positions as fractions of the window, so the pixel 1140, 584 of a 1280
        // × 720 picture is divided by its size.
        event.tfinger.x = 1140 / 1280.0f;
        event.tfinger.y = 584 / 720.0f;
        SDL_PushEvent(&event);
    }
    return 0;
}

// Plays the rehearsal and measures it at the same time. LateUpdate takes the samples and then acts
// as the player, while the task Disturb interrupts the song at intervals. Run reads the collected
// values after the engine's loop has ended.
class Dancer : public CommonBehaviour {
    COMPONENT(Dancer, CommonBehaviour)
public:
    Ref<TitleRehearsal> game;
    double seconds = 0; // of the song, after which it ends

    Values frames, ownTime, allTime, distance;
    Presses presses;
    std::map<int, Values> distanceByPart; // of the song, ten seconds each

protected:
    void Start() override {
        CommonBehaviour::Start();
        FadeInOut::Instance()->FadeIn();
        game->OpenRehearsal();
        game->GameStartProcess(0, 0);
        StartTask(Disturb());
    }

    // The processor clocks only ever rise, so what a frame costs is the difference between this
    // reading and the one taken here a frame earlier.
    void LateUpdate() override {
        double own = OwnTime(), all = SecondsOf(CLOCK_PROCESS_CPUTIME_ID);
        if (game->GetMusicState() == BGMState::State_Play) {
            _hasBegun = true;
            Ref<AudioSource> music = SoundManager::Instance().DancingHallBGM();
            // Leaves out frames without an earlier reading, the first half second of the song, and
            // frames in which the music or the game's time stands still.
            if (_ownTime > 0 && game->CurrentTime() > 0.5f && music->IsPlaying() && Clock::DeltaTime() > 0) {
                // Positive when the game's clock is ahead of the playback, negative when it is
                // behind.
                double distance = game->CurrentTime() - music->PlaybackTime();
                this->distance.all.push_back(distance);
                // Second 37.2 falls into part 3, which Run prints as "from second 30".
                distanceByPart[static_cast<int>(game->CurrentTime() / 10)].all.push_back(distance);
                frames.all.push_back(Clock::UnscaledDeltaTime());
                ownTime.all.push_back(own - _ownTime);
                allTime.all.push_back(all - _allTime);
            }
            Play();
            CloseDialogue();
        }
        // Kept even when the frame wasn't counted. Otherwise the next counted frame would be
        // charged for the skipped ones as well.
        _ownTime = own;
        _allTime = all;
        // Before the music has played for the first time its state isn't State_Play either, so
        // without _hasBegun the run would end in the first frame.
        if (_hasBegun && (game->GetMusicState() != BGMState::State_Play || game->CurrentTime() > seconds))
            Engine::Quit();
    }

private:
    // Alternates pauses and phone calls for as long as the dance lasts. The interruptions are
    // timed in real seconds, the stretches between them in game seconds. The presses are told
    // around each one that the song stands still.
    Task<> Disturb() {
        for (;;) {
            co_await Wait::Seconds(7);
            presses.SetSongStopped(true);
            GameManager::Instance().Pause(/*tutorialPause=*/false);
            co_await Wait::RealSeconds(0.5f);
            GameManager::Instance().UnPause();
            presses.SetSongStopped(false);
            co_await Wait::Seconds(7);
            presses.SetSongStopped(true);
            GetPhoneCall(700);
            // A tenth of a second longer than the call, so that the window's return is already
            // queued when the presses count the song as running again.
            co_await Wait::RealSeconds(0.8f);
            presses.SetSongStopped(false);
        }
    }

    // Works through a row in two steps over several frames: its keys are entered after beat 0.2,
    // and from beat 0.7 a timer is set for the judge key. _madi and _pressedMadi make sure that
    // each step happens once per row.
    void Play() {
        auto notes = Scenes::FindAny<A_RehearsalNoteController>();
        if (!notes || !notes->IsIng()) return;
        auto skill = std::static_pointer_cast<const ArrowSkillInfo>(game->GetSkillInfo(game->CurrentMadi()));
        if (skill && _madi != game->CurrentMadi() && game->CurrentBeat() > 0.2f) {
            _madi = game->CurrentMadi();
            for (const A_DanceBattleNoteInfo& note : skill->NoteInfoList) notes->InputNote(note.Key);
        }
        // Goes on only if the current row has been entered, hasn't been pressed for yet, and is
        // far enough along.
        if (_madi < 0 || _pressedMadi == _madi || game->CurrentMadi() != _madi || game->CurrentBeat() < 0.7f) return;
        _pressedMadi = _madi;
        // _notes is still empty at the first press only, so the callback is added once and a press
        // isn't counted twice.
        if (!_notes) notes->JudgeMentCallback.Add(this, &Dancer::NotePress);
        _notes = notes;
        presses.Send();
        // Waits for the rest of the beat, in milliseconds. At beat 0.75 with a OnceBeatTime of
        // 0.48 that is 0.25 * 0.48 * 1000 = 120. The timer's thread doesn't wait for a frame, so
        // the tap can fall between two of them.
        SDL_AddTimer(static_cast<Uint32>((1 - game->CurrentBeat()) * game->OnceBeatTime * 1000), TouchJudgeKey,
                     nullptr);
    }

    void NotePress(const EnteredRow& row) {
        float beat = game->CurrentBeat();
        bool isTimeOut = row.ValidNoteCount == 0; // he enters only right keys
        // A beat in the upper half belongs to a press that came early: 0.97 becomes -0.03, while
        // 0.02 stays a late one. Times OnceBeatTime this is in seconds. Presses up to madi 6
        // aren't counted.
        if (!isTimeOut && _pressedMadi > 6) presses.Arrive((beat > 0.5f ? beat - 1 : beat) * game->OnceBeatTime);
    }

    // Clicks the dialogue away whenever it is showing, as a player would.
    void CloseDialogue() {
        if (Ref<SceneObject> text = Scenes::Find("Rehearsal/UI/Dialogue"); text && text->IsActive())
            if (Ref<Button> dialogue = text->GetComponent<Button>()) dialogue->onClick();
    }

    bool _hasBegun = false;
    Ref<A_RehearsalNoteController> _notes;
    int _madi = -1, _pressedMadi = -1; // of the last row that was entered, and judged
    // Readings at the last LateUpdate; 0 means that there has been none.
    double _ownTime = 0, _allTime = 0;
};
DESCRIBE(Dancer)

static void LoadTables() {
    static const std::set<std::string_view> needed = {"Language.csv", "Music.csv", "NormalNote.csv", "FinishNote.csv"};
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles())
        if (needed.contains(file.name)) file.load(Content::ReadBytes("packages/" + file.Path()));
}

// Ends after so many seconds of the song.
static void Run(double seconds) {
    // The scene is written before its folder is mounted, and the engine runs before the scene is
    // loaded. The dancer looks for the rehearsal in that scene, so it is made last.
    std::string folder = "/tmp/kivendo-bench-dance";
    Files::SetDataFolder(folder + "/data");
    Files::Write(folder + "/content/Scene/Dance.xml",
                 "<Scene><Include template=\"App/Boot\"/><Include template=\"Title/Rehearsal\"/></Scene>");
    Content::Mount(ContentPackage::FromFolder(folder + "/content"));
    Engine::Start({.title = "Dance"});
    Scenes::Load("Dance");
    LoadTables();
    Ref<Dancer> dancer = SceneObject::Create("Dancer").AddComponent<Dancer>();
    dancer->game = Scenes::FindAny<TitleRehearsal>();
    dancer->seconds = seconds;
    // Returns once the dancer calls Engine::Quit. Its values are printed before Shutdown, while
    // the object still exists.
    Engine::Run();
    dancer->frames.Print("a frame lasts");
    dancer->ownTime.Print("processor time of a frame, main thread");
    dancer->allTime.Print("processor time of a frame, all threads");
    dancer->presses.Print("a press on the beat is taken for one that is late by");
    dancer->distance.Print("the song's clock is ahead of what is heard by");
    for (auto& [part, values] : dancer->distanceByPart)
        values.Print(("  from second " + std::to_string(part * 10)).c_str());
    Engine::Shutdown();
    Files::Delete(folder);
}

int main(int count, char** arguments) {
    const std::string part = count > 1 ? arguments[1] : "1000";
    try {
        if (part == "battle") {
            MeasureBattle();
            return 0;
        }
        // Anything but a number makes std::stod throw, which ends below with the message and exit
        // code 1.
        Run(std::stod(part));
        // The child process writes to the same output. What is still buffered here would otherwise
        // appear after the battle's lines.
        std::fflush(stdout);
        // A battle that fails makes the whole bench fail.
        return std::system((std::string(arguments[0]) + " battle").c_str()) == 0 ? 0 : 1;
    } catch (const std::exception& error) {
        std::printf("the dance can't be measured: %s\n", error.what());
        return 1;
    }
}
