/*
 * Sets up note boards with different pads and patterns, takes pictures of them and checks that no
 * key covers the row of notes. Show puts a fresh board into the scene, the test hands it notes
 * through SetNoteInfo, and TakePictures enters keys, moves the beat and runs the script for the
 * pictures. The check for overlaps comes last and finds the board by its path in the scene, so
 * only one board may be there at a time.
 */
#include "client/app/scenes/FadeInOut.h"
#include "client/rhythm/notes/E_DanceBattleNoteController.h"
#include "client/rooms/modes/freestyle/A_FreeStyleNoteController.h"
#include "client/rooms/modes/freestyle/FreeStyleGaugeUI.h"
#include "engine/core/Format.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

// Every board with every pad, on a phone of 16:9 and on a wide one: build/pictures/Board….png.
class BoardsTest : public testing::Test {
protected:
    void SetUp() override {
        Scenes::Load("Boards");
        player.Frame();
        FadeInOut::Instance()->FadeIn();
    }
    template <class Controller> Ref<Controller> Show(const std::string& name, KeyNoteType keys) {
        Ref<SceneObject> place = Scenes::Find("Boards/Safe");
        // Clears away the board before, and a gauge if there was one, at once; otherwise the paths
        // in ExpectRoomForThumbs could lead to the old board.
        for (SceneObject* old : place->Children()) DestroyNow(*old);
        Ref<Controller> board = Instantiate<Controller>(*ObjectTemplate::Load("Dance/" + name + "Board"), place.Get());
        board->Initialize(keys);
        board->SetEnableUI(true);
        return board;
    }
    static std::vector<A_DanceBattleNoteInfo> Notes(std::string_view digits, NoteType type = NoteType::Default) {
        std::vector<A_DanceBattleNoteInfo> notes;
        // The digit is the key's number: '4' - '0' = 4 becomes the NoteKey with the value 4.
        for (char digit : digits) notes.push_back({type, static_cast<NoteKey>(digit - '0'), 1});
        return notes;
    }
    // Half entered, and half a bar later.
    void TakePictures(ArrowNoteController& board, const std::string& name, std::string_view entered) {
        // The notes must be set before this, as the keys are entered into the pattern that the
        // board shows.
        for (char digit : entered) board.InputNote(static_cast<NoteKey>(digit - '0'));
        board.UpdateBeat(0.8f, 0.2f);
        player.Do("wait 0.3\npicture Board" + name + " now\nscreen 2340 1080 110\nwait 0.1\npicture Board" + name +
                  "Wide now\nscreen 1280 720");
        // By now the script has set the screen back to 1280 x 720, so the overlap is checked in
        // that layout and not in the wide one.
        ExpectRoomForThumbs(name);
    }
    // No key lies over the row.
    static void ExpectRoomForThumbs(const std::string& name) {
        auto isOver = [](const SceneObject& a, const SceneObject& b) {
            auto first = a.GetRect().WorldCorners(), second = b.GetRect().WorldCorners();
            // Corners 0 and 2 are taken as the lowest and the highest, which holds for rectangles
            // that aren't turned. Edges that only touch don't count: for 0 to 10 and 10 to 20, 10
            // < 10 is false.
            return first[0].x < second[2].x && second[0].x < first[2].x && first[0].y < second[2].y &&
                   second[0].y < first[2].y;
        };
        const SceneObject& row = *Scenes::Find("Boards/Safe/Board/UI/Row");
        for (SceneObject* pad : Scenes::Find("Boards/Safe/Board/UI/Pads")->Children()) {
            // A board may hold pads that aren't in use; their keys mustn't count.
            if (!pad->IsActive()) continue;
            // The Judge is a key itself, while the other pads only hold their keys as children.
            std::vector<SceneObject*> keys = pad->Name() == "Judge" ? std::vector{pad} : pad->Children();
            for (SceneObject* key : keys) EXPECT_FALSE(isOver(row, *key)) << name << ' ' << key->Name();
        }
    }
    Player player;
};

TEST_F(BoardsTest, LeaveRoomForTheThumbs) {
    auto open = [&](const char* board, KeyNoteType keys, const char* digits, const char* entered, bool isFinish) {
        auto controller = Show<A_DanceBattleNoteController>(board, keys);
        // A finish is told twice, by the type of every note and by the flag of the skill, and the
        // two must agree.
        auto notes = Notes(digits, isFinish ? NoteType::Finish : NoteType::Default);
        controller->SetNoteInfo(1, std::make_shared<A_DanceBattleSkillInfo>(0, notes, isFinish, 0), false, 2, 2);
        TakePictures(*controller, Format("{0}{1}", board, static_cast<int>(keys)), entered);
    };
    // The fourth note is 6 but the fourth key entered is 4, so this board also gets a key that
    // doesn't match.
    open("Battle", KeyNoteType::Key_2, "446644664", "4464", /*isFinish=*/false);
    open("Battle", KeyNoteType::Key_4, "426648864", "4266", /*isFinish=*/true);
    open("OneSide", KeyNoteType::Key_2, "464664", "464", /*isFinish=*/false);
    open("OneSide", KeyNoteType::Key_3, "448644", "448", /*isFinish=*/false);
    // Here the third key differs: 3 is entered where the pattern has 1.
    open("OneSide", KeyNoteType::Key_4, "731199739", "7331", /*isFinish=*/false);

    auto extreme = [&](KeyNoteType keys, const char* digits, const char* entered, bool isFinish) {
        auto controller = Show<E_DanceBattleNoteController>("Extreme", keys);
        // Unlike above, the notes keep their default type even for a finish; only the skill's flag
        // tells it.
        auto skill = std::make_shared<E_DanceBattleSkillInfo>(0, Notes(digits), false, 0, isFinish, true);
        controller->SetNoteInfo(1, skill, false, 2, 2, /*isExtreme=*/true);
        TakePictures(*controller, Format("Extreme{0}", static_cast<int>(keys)), entered);
    };
    extreme(KeyNoteType::Key_2, "444666446", "44466", /*isFinish=*/false);
    extreme(KeyNoteType::Key_4, "44466628882", "444666", /*isFinish=*/true);
}

TEST_F(BoardsTest, ShowPatternsThatFit) {
    auto open = [&](KeyNoteType keys, std::vector<const char*> digits, const char* entered, NoteLevel level) {
        auto controller = Show<A_FreeStyleNoteController>("FreeStyle", keys);
        // The gauge must come after Show, which would destroy it along with the old board.
        Ref<FreeStyleGaugeUI> gauge = Instantiate<FreeStyleGaugeUI>(*ObjectTemplate::Load("Dance/FreeStyleGauge"),
                                                                    Scenes::Find("Boards/Safe").Get());
        gauge->SetEnableUI(true);
        gauge->SetGauge(0.6f);
        gauge->SetGaugeUIType(level);
        A_FreeStyleNoteController::Patterns patterns;
        // Each pattern is numbered by how many came before it, so the rows get 0, 1, 2 and so on.
        for (const char* row : digits)
            patterns.push_back(std::make_shared<A_FreeStyleSkillInfo>(
                static_cast<int>(patterns.size()), 1, level,
                Notes(row, level >= NoteLevel::Level_Finish ? NoteType::Finish : NoteType::Default), 0));
        // The comparisons rely on the order of NoteLevel: levels from Level_Finish on get finish
        // notes, and those below it set the last argument.
        controller->SetNoteInfo(1, level, patterns, 2, 2, level < NoteLevel::Level_Finish);
        // The keys entered are part of the name, or the second picture for Key_2 would overwrite
        // the first.
        TakePictures(*controller, Format("FreeStyle{0}{1}", static_cast<int>(keys), entered), entered);
    };
    open(KeyNoteType::Key_2, {"4466", "4646", "4464", "6646"}, "", NoteLevel::Level_4);
    // After 44 only "4466" and "4464" still fit; the other two rows differ by the second key at
    // the latest.
    open(KeyNoteType::Key_2, {"4466", "4646", "4464", "6646"}, "44", NoteLevel::Level_4);
    open(KeyNoteType::Key_4, {"442266884", "622446688", "448866224"}, "44", NoteLevel::Level_Finish);
}

} // namespace
