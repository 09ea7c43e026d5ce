/*
 * Plays a dance by itself, through the same touches that a person would make. Frame is the heart
 * of it: it looks at the board, enters the next open key, and when the row is full it waits for
 * the turn of the bar and presses the judge key. It reads the keys from the pictures of the notes,
 * so it knows no more than the screen shows.
 */
#include "tests/rooms/modes/Dancer.h"

#include "client/app/GameManager.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/notes/A_DanceBattleNote.h"
#include "client/rhythm/notes/ArrowNoteController.h"
#include "engine/input/Input.h"
#include "engine/render/Sprite.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "tests/playing/Command.h"

static const Command dance("dance", [](Player& player, Words&) { Dancer(player).DanceToTheEnd(); });

// Gives null outside a dance. The scene is looked up at each call because it can go away while the
// dancer is still asking.
static Ref<GameSystemBase> Game() {
    Ref<InGameScene> scene = GameManager::SceneCtr().GetScene<InGameScene>();
    return scene ? scene->GameSystemBase() : nullptr;
}

void Dancer::DanceToTheEnd() {
    auto isPlaying = [] { return Game() && Game()->GetMusicState() == BGMState::State_Play; };
    // Waiting for the beginning comes first; otherwise the dance would count as over before the
    // music starts.
    _player.WaitUntil(isPlaying, "the dance doesn't begin", 60);
    DanceUntil([&] { return !isPlaying(); });
}

void Dancer::DanceUntil(const std::function<bool()>& isOver) {
    while (!isOver()) Frame();
}

void Dancer::Frame() {
    Ref<ArrowNoteController> board = Scenes::FindAny<ArrowNoteController>();
    if (!board || !board->IsIng()) {
        // Without a running board nothing is entered, and the next row has to see the middle of
        // its own bar again.
        _isHalfOver = false;
        return _player.Frame();
    }
    if (std::string key = NextKey(*board); !key.empty()) return Press(*board, key);
    float beat = Game()->CurrentBeat(), frame = Player::FrameTime / Game()->OnceBeatTime;
    // The beat runs from 0 to 1 within a bar. A row entered early in the bar must not be judged at
    // once, though the beat is below 0.5, so the middle has to be passed first.
    if (beat > 0.5f) _isHalfOver = true;
    // Presses in the frame nearest to the turn. If a frame is 0.02 of a bar, 0.992 is pressed at
    // once, as 0.992 + 0.01 exceeds 1; at 0.985 he waits, for the next frame at 0.005 lies closer.
    if (_isHalfOver && (beat < 0.5f || beat + frame / 2 >= 1)) return Press(*board, "Judge");
    _player.Frame();
}

// "Dance/Note/up-left-finish" is the key UpLeft.
static std::string KeyOf(const A_DanceBattleNote& note) {
    // Takes the file name after the last slash, word by word: up and left become UpLeft, and
    // finish is left out. A note that shows hit or miss has been entered already and gives an
    // empty key.
    std::string path = note.GetComponentInChildren<Image>()->GetSprite()->Path();
    std::string word, key;
    for (std::istringstream words(path.substr(path.rfind('/') + 1)); std::getline(words, word, '-');) {
        if (word == "hit" || word == "miss") return "";
        if (word == "finish" || word == "chance") continue;
        word[0] = static_cast<char>(std::toupper(word[0]));
        key += word;
    }
    return key;
}

std::string Dancer::NextKey(const ArrowNoteController& board) const {
    const SceneObject* row = nullptr;
    for (const Ref<A_DanceBattleNote>& note : board.GetObject().GetComponentsInChildren<A_DanceBattleNote>()) {
        const SceneObject* parent = note->GetObject().Parent();
        // Notes with another parent belong to the next row. Going on would enter keys of a row
        // whose turn hasn't come.
        if (row && parent != row) break;
        row = parent;
        if (std::string key = KeyOf(*note); !key.empty()) return key;
    }
    return row ? "" : "Left"; // an empty board takes any key
}

void Dancer::Press(const ArrowNoteController& board, const std::string& key) {
    // A key right under the pads is taken first. Otherwise the pads that are active are searched,
    // and the first one that has the key wins.
    Ref<SceneObject> pads = board.GetObject().Find("UI/Pads"), found = pads->Find(key);
    for (const SceneObject* pad : pads->Children())
        if (!found && pad->IsActive()) found = pad->Find(key);
    if (!found) throw std::runtime_error("there is no key " + key);
    const RectTransform& rect = found->GetRect();
    Vector2 place = Canvas::WorldToScreen(rect, rect.ToWorld(rect.GetRectangle().Center()));
    // Down and up each get a frame of their own, so that the game sees them one after the other.
    // One press therefore takes two frames.
    Input::Feed({.kind = Input::Event::Kind::TouchDown, .position = place});
    _player.Frame();
    Input::Feed({.kind = Input::Event::Kind::TouchUp, .position = place});
    _player.Frame();
}
