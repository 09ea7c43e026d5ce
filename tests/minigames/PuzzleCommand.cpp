// "puzzle" touches blocks until the play is over, always one of the largest group; "puzzle 5" only so often. "lift"
// touches any block, for an item that waits for one.
#include "client/app/screen/CameraManager.h"
#include "client/minigames/showpuzzle/ShowPuzzleGrid.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "tests/playing/Command.h"

// The press and the release get a frame each, so that the game has taken in the one before the
// other comes.
static void Touch(Player& player, const ShowPuzzleBlockItem& block) {
    const Vector3 place =
        CameraManager::Instance()->UIDefaultUICamera()->WorldToScreen(block.GetTransform().Position());
    Input::Feed({.kind = Input::Event::Kind::TouchDown, .position = place.XY()});
    player.Frame();
    Input::Feed({.kind = Input::Event::Kind::TouchUp, .position = place.XY()});
    player.Frame();
}

// Gives the size MergeCheck finds for the block with this index. The search gets copies, so
// nothing it may write to an item reaches the grid in play.
static int GroupSize(const ShowPuzzleGrid& grid, int index) {
    std::vector<ShowPuzzleUtility::Item> copies;
    ShowPuzzleUtility::Item start;
    for (const ShowPuzzleUtility::Item& item : grid.Items()) {
        copies.push_back(std::make_shared<ShowPuzzleItemData>(*item));
        // The start has to come from the copied list as well, not from the grid.
        if (item->Index == index) start = copies.back();
    }
    return static_cast<int>(ShowPuzzleUtility::MergeCheck(copies, start).size());
}

static const Command puzzle("puzzle", [](Player& player, Words& words) {
    const int touches = words.IsEmpty() ? 100 : static_cast<int>(words.TakeNumber());
    for (int i = 0; i < touches && !player.Sees("Touches/\"0\""); ++i) {
        Ref<ShowPuzzleGrid> grid = Scenes::FindAny<ShowPuzzleGrid>();
        if (!grid) throw std::runtime_error("there is no puzzle");
        // The strict comparison keeps the lowest index among equals: with groups of 4 at 3 and at
        // 9, block 3 is touched.
        int best = 1;
        for (int index = 2; index <= ShowPuzzleUtility::BlockCount; ++index)
            if (GroupSize(*grid, index) > GroupSize(*grid, best)) best = index;
        Touch(player, *grid->GetShowPuzzleBlockItem(best));
        player.Wait(3); // until all likes have landed
    }
});

static const Command lift("lift", [](Player& player, Words&) {
    // The 25 blocks are numbered from 1 row by row, so 13 is the middle one.
    Touch(player, *Scenes::FindAny<ShowPuzzleGrid>()->GetShowPuzzleBlockItem(13));
    player.Wait(1);
});
