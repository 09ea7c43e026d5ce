// A player who can read the arrows. Whatever row stands on the board he enters, key by key, and presses the judge key
// when the next bar begins. In freestyle he begins with any key, and follows what that shows.
#include "tests/rooms/Dance.h"

#include "client/app/scenes/SceneBase.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/notes/A_DanceBattleNote.h"
#include "client/rhythm/notes/ArrowNoteController.h"
#include "engine/content/AssetLoads.h"
#include "engine/device/local/Aim.h"
#include "engine/input/Input.h"
#include "engine/render/Sprite.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "tests/playing/Command.h"
#include "tests/playing/Hand.h"
#include "tests/playing/Sight.h"

namespace {

Ref<GameSystemBase> Game() {
    Ref<InGameScene> scene = SceneBase::Current().As<InGameScene>();
    return scene ? scene->GameSystemBase() : nullptr;
}

double Place(const GameSystemBase& game) { return game.CurrentMadi() + game.CurrentBeat(); }

// "Dance/Note/up-left-finish" is the key UpLeft. One that has been entered is none any more, and a partner's never is.
std::string KeyOf(const A_DanceBattleNote& note) {
    std::string path = note.GetComponentInChildren<Image>()->GetSprite()->Path();
    std::string word, key;
    for (std::istringstream words(path.substr(path.rfind('/') + 1)); std::getline(words, word, '-');) {
        if (word == "hit" || word == "miss" || word == "other") return "";
        if (word == "finish" || word == "chance") continue;
        word[0] = static_cast<char>(std::toupper(word[0]));
        key += word;
    }
    return key;
}

// Any key of the pad, each time the next one.
std::string AnyKey(const ArrowNoteController& board) {
    static size_t count = 0;
    for (const SceneObject* pad : board.GetObject().Find("UI/Pads")->Children())
        if (pad->IsActive() && !pad->Children().empty() && pad->Name() != "Judge")
            return pad->Children()[count++ % pad->Children().size()]->Name();
    throw std::runtime_error("there is no pad");
}

// Of the first row that shows; empty when it is full.
std::string NextKey(const ArrowNoteController& board) {
    const SceneObject* row = nullptr;
    for (const Ref<A_DanceBattleNote>& note : board.GetObject().GetComponentsInChildren<A_DanceBattleNote>()) {
        const SceneObject* parent = note->GetObject().Parent();
        if (row && parent != row) break;
        row = parent;
        if (std::string key = KeyOf(*note); !key.empty()) return key;
    }
    return row ? "" : AnyKey(board);
}

// Keys that are still to be pressed.
std::ptrdiff_t CountLeft(const ArrowNoteController& board) {
    return std::ranges::count_if(board.GetObject().GetComponentsInChildren<A_DanceBattleNote>(),
                                 [](const auto& note) { return !KeyOf(*note).empty(); });
}

void Press(Player& player, const ArrowNoteController& board, const std::string& key) {
    Ref<SceneObject> pads = board.GetObject().Find("UI/Pads"), found = pads->Find(key);
    for (const SceneObject* pad : pads->Children())
        if (!found && pad->IsActive()) found = pad->Find(key);
    if (!found) throw std::runtime_error("there is no key " + key);
    const Vector2 position = Aim::At(*found, Hand::Miss()).place; // whatever lies over it
    for (auto kind : {Input::Event::Kind::TouchDown, Input::Event::Kind::TouchUp}) {
        Input::Feed({.kind = kind, .finger = 0, .position = position});
        player.Frame();
    }
}

// Whatever a song needs is there when it begins: a file that is read between two bars makes a frame late.
class LoadWatch {
public:
    LoadWatch() {
        onAssetLoad = [this](const std::string& path) { _loaded += " " + path; };
    }
    ~LoadWatch() { onAssetLoad = nullptr; }
    void Check() const {
        if (!_loaded.empty()) throw std::runtime_error("the dance loads" + _loaded);
    }

private:
    std::string _loaded;
};

Shared<Sprite> PictureOf(const SceneObject& object) {
    if (Ref<Image> image = object.GetComponent<Image>()) return image->GetSprite();
    Ref<SpriteRenderer> renderer = object.GetComponent<SpriteRenderer>();
    return renderer ? renderer->GetSprite() : nullptr;
}

// The word "MISS" on the player's own board, or where his notes are.
bool ShowsMiss() {
    for (const char* path : {"Grades/Shown/Word", "Combo/Grade/Word", "Grades/Shown/Grade"})
        for (const Ref<SceneObject>& word : Aim::FindActive(path))
            if (Shared<Sprite> picture = PictureOf(*word);
                picture && picture->Path() == "Dance/Grade/miss" && Sight::IsVisible(*word))
                return true;
    return false;
}

// In the fever against a legend crew one grade counts, and all others are a Miss.
bool IsOneGradeWanted() {
    return std::ranges::any_of(Aim::FindActive("Sign/Only"), [](const auto& sign) { return Sight::IsVisible(*sign); });
}

// Some are still on a note when the song is over.
void LiftFingers(Player& player) {
    for (const Touch& touch : Input::Touches())
        Input::Feed({.kind = Input::Event::Kind::TouchUp, .finger = touch.finger, .position = touch.position});
    player.Frame();
}

// "dance": the whole song. "dance 12": until the beginning of that bar. A second number is the share of a bar by which
// the judge key comes late, in hundredths.
const Command dance("dance", [](Player& player, Words& words) {
    const double end = words.IsEmpty() ? 1e6 : words.TakeNumber();
    const double late = words.IsEmpty() ? 0 : words.TakeNumber() / 100;
    player.WaitUntil([] { return Game() && Game()->GetMusicState() == BGMState::State_Play; }, "no song begins", 90);
    auto isSongOn = [] { return Game() && Game()->GetMusicState() == BGMState::State_Play; };
    auto isDancing = [&] { return isSongOn() && Place(*Game()) < end; };
    LoadWatch loads;
    static int openedMadi = -1; // of the row that is open, also for the next command
    bool wasMissed = false;
    double checksFrom = std::floor(Place(*Game())) + 2; // a row may have been open before
    int inVain = 0;                                     // how often the same key was pressed
    while (isDancing()) {
        const bool isMissed = ShowsMiss();
        if (IsOneGradeWanted()) checksFrom = Place(*Game()) + 2; // the last row's grade comes when its sign has gone
        const bool isInTheWay = !Aim::FindActive("MessageBox/Box").empty();
        if (isMissed && !wasMissed && !isInTheWay && Place(*Game()) >= checksFrom)
            throw std::runtime_error("what was entered in time comes back as a Miss");
        wasMissed = isMissed;
        if (DanceSkill::PlayFrame(player, *Game(), late * Game()->OnceBeatTime)) continue;
        auto board = Game()->GetObject().GetComponentInChildren<ArrowNoteController>();
        if (!board->IsIng()) {
            openedMadi = -1;
            player.Frame();
            continue;
        }
        if (openedMadi < 0) openedMadi = Game()->CurrentMadi();
        if (std::string key = NextKey(*board); !key.empty()) {
            const auto left = CountLeft(*board);
            Press(player, *board, key);
            inVain = left > 0 && CountLeft(*board) == left && !isInTheWay ? inVain + 1 : 0;
            if (inVain > 3) throw std::runtime_error("the key " + key + " takes no touches");
        } else if (Place(*Game()) >= openedMadi + 1 + late - 0.01) {
            openedMadi = -1; // in an extreme section the next row is there at once
            Press(player, *board, "Judge");
        } else {
            player.Frame();
        }
    }
    loads.Check();
    if (!isSongOn()) LiftFingers(player);
});

} // namespace
