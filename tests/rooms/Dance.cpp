// A player who can read the rows of arrows.
#include "client/app/scenes/SceneBase.h"
#include "client/rhythm/ArrowGameSystem.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/notes/KeyInputController.h"
#include "engine/input/Input.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Canvas.h"
#include "tests/playing/Command.h"

namespace {

Ref<ArrowGameSystem> Game() {
    Ref<InGameScene> scene = SceneBase::Current().As<InGameScene>();
    return scene ? scene->GameSystemBase().As<ArrowGameSystem>() : nullptr;
}

double Place(const ArrowGameSystem& game) { return game.CurrentMadi() + game.CurrentBeat(); }

const char* NameOf(NoteKey key) {
    switch (key) {
    case NoteKey::Key_4: return "Left";
    case NoteKey::Key_6: return "Right";
    case NoteKey::Key_8: return "Up";
    default: return "Down";
    }
}

void Press(Player& player, const std::string& name) {
    for (const Ref<KeyInputController>& key : Game()->GetObject().GetComponentsInChildren<KeyInputController>()) {
        if (key->Name() != name) continue;
        const RectTransform& rect = key->GetRect();
        Vector2 position = Canvas::WorldToScreen(rect, rect.ToWorld(rect.GetRectangle().Center()));
        for (auto kind : {Input::Event::Kind::TouchDown, Input::Event::Kind::TouchUp}) {
            Input::Feed({.kind = kind, .finger = 0, .position = position});
            player.Frame();
        }
        return;
    }
    throw std::runtime_error("there is no key " + name);
}

// "dance": the whole song. "dance 12": until the beginning of that bar. A second number is the share of a bar by which
// the judge key comes late, in hundredths.
const Command dance("dance", [](Player& player, Words& words) {
    const int end = words.IsEmpty() ? 1'000'000 : static_cast<int>(words.TakeNumber());
    const double late = words.IsEmpty() ? 0 : words.TakeNumber() / 100;
    player.WaitUntil([] { return Game() && Game()->GetMusicState() == BGMState::State_Play; }, "no song begins", 90);
    auto isDancing = [&] { return Game() && Game()->GetMusicState() == BGMState::State_Play && Place(*Game()) < end; };
    int danced = -1;
    while (isDancing()) {
        player.Frame();
        if (!isDancing()) return;
        const int madi = Game()->CurrentMadi();
        auto skill = std::static_pointer_cast<const ArrowSkillInfo>(Game()->GetSkillInfo(madi));
        if (!skill || madi == danced || !player.Sees("Row")) continue;
        danced = madi;
        for (const A_DanceBattleNoteInfo& note : skill->NoteInfoList) Press(player, NameOf(note.Key));
        while (isDancing() && Place(*Game()) < madi + 1 + late - 0.01) player.Frame();
        if (isDancing()) Press(player, "Judge");
    }
});

} // namespace
