/*
 * Checks the avatars' animation clips, first that they are there and then how they move. The first
 * three tests expand name patterns and read game tables, so a clip that is asked for by name but
 * can't be loaded fails here. The others play clips through ClipFixture, record them as takes and
 * measure jerks, sliding feet, gaps between end and beginning, likeness of dances and the distance
 * between partners. The figure set with Become stays for the recordings after it, so a test that
 * needs a certain one calls it first.
 */
#include "tests/art/ClipFixture.h"

#include <regex>
#include <sstream>

namespace {

const std::string Dances = "Avatar/Animation/Dance", Contents = "Avatar/ContentAnimation";
constexpr float Beat = 0.5f, Bar = 4 * Beat, Fade = CommonAnimation::DEFAULT_BLEND_TIME;

// A hand that hits a pose stays below this. One that jumps by 6 cm from a frame to the next doesn't.
constexpr float Jerk = 200;
// In metres, so a foot on the floor may creep by less than 1 cm. Walks have a range of their own
// in ExpectSound.
constexpr float Slide = 0.01f;

// "@" takes the letter as it is given and "%" takes it in lower case:
// "DefaultMotion/@/animation_%_walk" for 'F' becomes "DefaultMotion/F/animation_f_walk".
std::string ForGender(std::string path, char gender) {
    path = std::regex_replace(path, std::regex("@"), std::string(1, gender));
    return std::regex_replace(path, std::regex("%"), std::string(1, static_cast<char>(std::tolower(gender))));
}

class Clips : public ClipFixture {
protected:
    // Only uses EXPECT, so a bad clip reports all that is wrong with it and the loops over folders
    // go on to the next one.
    void ExpectSound(const std::string& path, const Take& take) const {
        EXPECT_LT(HardestJerk(take), Jerk) << path;
        if (path.ends_with("_walk"))
            EXPECT_NEAR(LongestSlide(take), 0.6f, 0.1f) << path << ": the floor goes by under a walk";
        else
            EXPECT_LT(LongestSlide(take), Slide) << path;
        // Starting at 0 means that feet which stay above the floor give 0 and pass. Only what goes
        // below it counts, and 5 mm of that are allowed.
        float lowest = 0;
        for (const Frame& frame : take) lowest = std::min({lowest, frame.feet[0].Height(), frame.feet[1].Height()});
        EXPECT_GT(lowest, -0.005f) << path << " has a foot in the floor";
        EXPECT_LT(take.front().DistanceTo(take.back()), 0.01f) << path << " doesn't end as it began";
    }

    void ExpectSoundIn(const std::string& folder) const {
        for (const std::string& path : ClipsIn(folder)) ExpectSound(path, Record(path));
    }
};

TEST_F(Clips, ThatTheGameAsksForByNameAreThere) {
    // One pattern stands for several clips with the same demands. With `first` and `last` both
    // left at 0 the number loop still runs once, and a name without "#" stays as it is.
    struct Family {
        const char* name; // "@" and "%" are the gender's letter, "#" is a number from `first` to `last`
        int first = 0, last = 0;
        bool isLoop = false, isBuiltIn = false;
        float length = 0; // 0: any
    };
    // Parentheses hold alternatives, one group to a name at most.
    // "Chance_(0|Ingame_0|Ingame_S_0)#" with 1 to 3 asks for nine clips, from Chance_01 to
    // Chance_Ingame_S_03.
    const Family families[] = {
        {.name = "DefaultMotion/@/animation_%_idle01", .isLoop = true, .isBuiltIn = true},
        {.name = "DefaultMotion/@/animation_%_idle0#", .first = 2, .last = 6, .isBuiltIn = true},
        {.name = "DefaultMotion/@/animation_%_walk", .isLoop = true, .isBuiltIn = true},
        {.name = "DefaultMotion/@/CreateAvatar_Preview_@_#", .first = 1, .last = 3, .isBuiltIn = true},
        {.name = "DefaultMotion/@/animation_%_dance_idle01", .isLoop = true},
        {.name = "DefaultMotion/@/Ingame_@_Up_Miss1", .length = Bar},
        {"DefaultMotion/@/Ingame_@_Up_Win#", 1, 5},
        {"DefaultMotion/@/Ingame_@_Up_Lose#", 1, 3},
        {.name = "DefaultMotion/@/animation_%_reaction0#", .first = 1, .last = 9, .length = 4 * Bar},
        {"DefaultMotion/@/PopPreviewAvatar_@_0#", 1, 3},
        {.name = "CoupleMotion/@/couple_@_0001", .isLoop = true},
        {"CoupleMotion/@/couple_@_000#", 2, 4},
        {.name = "CoupleMotion/@/Couple_Dance_Result_@_000#", .first = 1, .last = 3, .isLoop = true},
        {.name = "CoupleMotion/@/Solo_@_0001", .isLoop = true},
        {.name = "ShowPuzzle/@/Showpuzzle_broadcast_idle", .isLoop = true},
        {"ShowPuzzle/@/Showpuzzle_broadcast_special_0#", 1, 3},
        {.name = "SponsorChance/Chance_(idle|Ingame_Idle|Ingame_S_Idle)", .isLoop = true},
        {"SponsorChance/Chance_(0|Ingame_0|Ingame_S_0)#", 1, 3},
        {.name = "WeddingPhoto/@/animation_wedding_photo_03_@", .isLoop = true},
        {.name = "WeddingPhoto/P/animation_wedding_guest_photo_(01|02|03|04|05|06|07|08|09|10)", .isLoop = true},
        {.name = "MagazineMotion/@/animation_magazine_fam_#", .first = 1, .last = 6, .isLoop = true},
        {.name = "MagazineMotion/@/animation_magazine_(couple_%|costume|move|show|seat|condition|fan)", .isLoop = true},
        {.name = "MagazineMotion/@/animation_magazineshowpuzzle_seat", .isLoop = true},
    };
    // ASSERT leaves only this lambda, so a missing clip isn't dereferenced and the names after it
    // are still checked.
    auto expect = [](const Family& family, const std::string& path) {
        Shared<AnimationClip> clip = family.isBuiltIn ? BuiltIn(path) : Downloaded(Contents, path);
        ASSERT_TRUE(clip) << path;
        EXPECT_EQ(clip->isLooping, family.isLoop) << path;
        if (family.length > 0) EXPECT_FLOAT_EQ(clip->length, family.length) << path;
    };
    for (const Family& family : families) {
        std::cmatch pieces;
        // Splits a name into what stands before, inside and after the parentheses. Without any,
        // the first piece is the whole name and the other two are empty.
        std::regex_match(family.name, pieces, std::regex(R"(([^(]*)\(?([^)]*)\)?(.*))"));
        // The added bar makes getline give a choice even when the group is empty: "|" yields one
        // empty string, while an empty stream would yield nothing and the family would go
        // unchecked.
        std::istringstream choices(pieces.str(2) + "|");
        for (std::string choice; std::getline(choices, choice, '|');)
            for (int number = family.first; number <= family.last; ++number)
                for (char gender : {'F', 'M'}) {
                    std::string name = ForGender(pieces.str(1) + choice + pieces.str(3), gender);
                    expect(family, Contents + "/" + std::regex_replace(name, std::regex("#"), std::to_string(number)));
                }
    }
}

TEST_F(Clips, OfTheDanceTableHaveTheirBarsAndABeatToRest) {
    std::map<std::string, std::string> types;
    std::map<std::string, int> counts;
    for (Row row : Rows("Thai/DanceMotion")) {
        std::string type = row["DanceMotion_Type"], path = Dances + "/" + type + "/" + row["DanceMotionFileName"];
        Shared<AnimationClip> clip = row["IsDefaultResource"] == "TRUE" ? BuiltIn(path) : Downloaded(Dances, path);
        ASSERT_TRUE(clip) << path;
        // Two bars of 2 s and a beat of 0.5 s make 4.5 s; a finish has four bars and so 8.5 s. In
        // the last beat the next dance fades in, as OfAnyDanceCanFollowAnyOther plays it.
        EXPECT_FLOAT_EQ(clip->length, (type == "Finish" ? 4 : 2) * Bar + Beat) << path;
        EXPECT_FALSE(clip->isLooping) << path;
        types[row["Index"]] = type;
        ++counts[type];
    }
    // These minimums also keep the test from passing on an empty table, for which the loop above
    // would check nothing.
    EXPECT_GE(counts["Normal"], 16);
    EXPECT_GE(counts["Finish"], 4);
    // An index that no dance has reads as an empty type here. That equals neither word, so a note
    // that points nowhere fails too.
    for (Row row : Rows("Common/FreeStyleNote"))
        EXPECT_EQ(types[row["DanceMotionIndex"]], row["IsFinish"] == "TRUE" ? "Finish" : "Normal") << row["Index"];
}

TEST_F(Clips, ThatOtherTablesNameAreThere) {
    for (Row row : Rows("Thai/Costume")) {
        if (row["CostumeSlotType"] != "Motion") continue;
        std::string folder = "Avatar/Animation/Motion/" + row["CostumeFileFolder"];
        std::string path = folder + "/" + row["CostumeFileName"];
        EXPECT_TRUE(row["IsDefaultResource"] == "TRUE" ? BuiltIn(path) : Downloaded(folder, path)) << path;
    }
    for (Row row : Rows("Common/Supporter"))
        EXPECT_TRUE(Downloaded(Contents, Contents + "/DefaultMotion/" + row["Gender"] + "/" + row["Motion"]))
            << row["Motion"];
    for (Row row : Rows("Common/Couple_PoseMotion"))
        for (const std::string& name : {row["Couple_Motion_F"], row["Couple_Motion_M"]})
            EXPECT_TRUE(Downloaded("Couple/PoseMotion", "Couple/PoseMotion/" + name)) << name;
    for (Row row : Rows("Common/SponsorChanceSpeechBubble"))
        EXPECT_TRUE(Downloaded(Contents, Contents + "/SponsorChance/" + row["CharacterAnimation"]))
            << row["CharacterAnimation"];
}

TEST_F(Clips, OfDancesAreSoundOnBothFigures) {
    for (Figure figure : {Figure::Girl, Figure::Boy}) {
        Become(figure);
        ExpectSoundIn(Dances);
    }
}

TEST_F(Clips, OfGirlsAreSound) { ExpectSoundIn(Contents + "/DefaultMotion/F"); }

TEST_F(Clips, OfBoysAreSound) {
    Become(Figure::Boy);
    ExpectSoundIn(Contents + "/DefaultMotion/M");
}

TEST_F(Clips, OfOtherScenesAreSound) {
    for (const std::string& path : ClipsIn(Contents))
        if (path.find("/DefaultMotion/") == path.npos) ExpectSound(path, Record(path));
    ExpectSoundIn("Avatar/Animation/Motion");
    ExpectSoundIn("Couple/PoseMotion");
}

TEST_F(Clips, OfDancesDifferFromEachOther) {
    std::map<std::string, Take> takes;
    // That is 4 frames a second, one for each half beat, so the same index means the same moment
    // of the music in both takes.
    for (const std::string& path : ClipsIn(Dances)) takes[path] = Record(path, 2 / Beat);
    for (const auto& [one, take] : takes)
        for (const auto& [other, otherTake] : takes) {
            if (one >= other) continue;
            // These are 4 s, the two bars that even the shorter dances fill. The sum starts at
            // frame 1 because dances begin in the same stance, and frame 0 would only lower the
            // mean.
            constexpr int HalfBeats = 16;
            float apart = 0;
            for (int frame = 1; frame <= HalfBeats; ++frame) apart += take[frame].DistanceTo(otherTake[frame]);
            EXPECT_GT(apart / HalfBeats, 0.25f) << one << " is like " << other;
        }
}

// Goes through all ordered pairs, a dance after itself included, since leaving a dance and
// entering it are different joins. The fade begins one beat before the end, so at 4 s in a clip of
// 4.5 s.
TEST_F(Clips, OfAnyDanceCanFollowAnyOther) {
    std::vector<std::string> dances = ClipsIn(Dances);
    for (const std::string& first : dances)
        for (const std::string& next : dances)
            EXPECT_LT(HardestJerk(RecordFade(first, Clip(first)->length - Beat, next)), Jerk) << first << ", " << next;
}

TEST_F(Clips, OfDancesMayComeLate) {
    std::vector<std::string> dances = ClipsIn(Dances);
    Frame beginning = Record(dances[0]).front();
    for (const std::string& path : dances) EXPECT_LT(Record(path, 1).front().DistanceTo(beginning), 0.005f) << path;

    Shared<AnimationClip> idle = Clip(Contents + "/DefaultMotion/F/animation_f_dance_idle01");
    // In a clip of 4.5 s the next dance is due at 4 s. If it is 0.2 s late, the clip still runs;
    // if it is Beat + Fade late, the clip ended one fade ago.
    for (float late : {0.2f, Beat + Fade}) {
        Become(Figure::Girl);
        Take take;
        animation->Play(idle);
        Pass(1, take);
        for (const std::string& path : dances) {
            // The last two frames stay, so that the change of speed at the join to the next dance
            // is measured while older frames aren't measured again. The take must have two frames
            // by now, which the second of idling before the loop provides.
            take.erase(take.begin(), take.end() - 2);
            animation->CrossFade(Clip(path), Fade);
            animation->CrossFadeQueued(idle, Fade);
            Pass(Clip(path)->length - Beat + late, take);
            EXPECT_LT(HardestJerk(take), Jerk) << path << ", late by " << late;
            for (int side = 0; side < 2; ++side)
                EXPECT_LT((take.back().feet[side].ball - beginning.feet[side].ball).Length(), 0.015f) << path;
        }
    }
}

TEST_F(Clips, OfTheDanceIdleSwayWithoutMarkingTheBeat) {
    for (char gender : {'F', 'M'}) {
        Take take = Record(ForGender(Contents + "/DefaultMotion/@/animation_%_dance_idle01", gender));
        // The last frame of a loop repeats the first and would count that moment twice.
        take.pop_back();
        auto strength = [&](float seconds) {
            Vector3 sines, cosines;
            for (size_t frame = 0; frame < take.size(); ++frame) {
                float angle = 2 * Pi * frame / FramesPerSecond / seconds;
                sines += take[frame].hips * std::sin(angle);
                cosines += take[frame].hips * std::cos(angle);
            }
            // This is the amplitude in metres of the part of the movement that has this period. A
            // sway of A * sin(angle) adds up to A * size / 2 over whole periods, and 2 / size
            // turns that back into A. The constant place of the hips cancels out.
            return 2 * std::hypot(sines.Length(), cosines.Length()) / take.size();
        };
        EXPECT_LT(std::max(strength(Beat), strength(2 * Beat)), 0.003f);
        auto [leftmost, rightmost] = std::ranges::minmax(take, {}, [](const Frame& frame) { return frame.hips.x; });
        EXPECT_GT(rightmost.hips.x - leftmost.hips.x, 0.06f);
    }
}

// Records her and him one after the other and compares frames of the same index. No offset is
// added, so the clips themselves must place the partners next to each other.
TEST_F(Clips, OfACoupleMatch) {
    enum class Hands { Free, Held };
    struct Pair {
        std::string path;
        Hands hands = Hands::Free;
    };
    const std::string couples = Contents + "/CoupleMotion/@/";
    const Pair pairs[] = {{couples + "couple_@_0001", Hands::Held},
                          {couples + "couple_@_0002"},
                          {couples + "couple_@_0003"},
                          {couples + "couple_@_0004"},
                          {couples + "Couple_Dance_Result_@_0001", Hands::Held},
                          {couples + "Couple_Dance_Result_@_0002", Hands::Held},
                          {couples + "Couple_Dance_Result_@_0003"},
                          {Contents + "/WeddingPhoto/@/animation_wedding_photo_03_@"},
                          {Contents + "/MagazineMotion/@/animation_magazine_couple_%"},
                          {"Couple/PoseMotion/hands_%", Hands::Held},
                          {"Couple/PoseMotion/back_hug_%"},
                          {"Couple/PoseMotion/dance_%", Hands::Held}};
    for (const Pair& pair : pairs) {
        Become(Figure::Girl);
        Take hers = Record(ForGender(pair.path, 'F'), 10);
        Become(Figure::Boy);
        Take his = Record(ForGender(pair.path, 'M'), 10);
        ASSERT_EQ(hers.size(), his.size()) << pair.path;
        float heads = 1, hips = 1, hands = 0;
        for (size_t i = 0; i < hers.size(); ++i) {
            heads = std::min(heads, (hers[i].head - his[i].head).Length());
            hips = std::min(hips, (hers[i].hips - his[i].hips).Length());
            // Her left hand with his right or her right with his left, whichever pair is closer in
            // this frame. The maximum over the frames then means that they may never let go.
            hands = std::max(hands, std::min((hers[i].hands[0] - his[i].hands[1]).Length(),
                                             (hers[i].hands[1] - his[i].hands[0]).Length()));
        }
        EXPECT_GT(heads, 0.27f) << pair.path;
        EXPECT_GT(hips, 0.2f) << pair.path;
        if (pair.hands == Hands::Held) EXPECT_LT(hands, 0.1f) << pair.path;
    }
}

// Drives the animator by state names and parameters and keeps one take for all of it, so the jerk
// check covers the changes between states as well.
TEST_F(Clips, OfTheAnimatorComeBackToTheIdleWalkAndServeAProp) {
    for (Figure figure : {Figure::Girl, Figure::Boy}) {
        Become(figure);
        Animator& animator = *animation->BaseAnimator();
        Take take;
        for (const char* state : {"Idle_02", "Idle_03", "Idle_04", "Idle_05"}) {
            animator.CrossFade(state, 0.2f);
            // A second is longer than the fade of 0.2 s, so the state is reached by then. A whole
            // further length leads past its end and back to Idle.
            Pass(1, take);
            EXPECT_TRUE(animator.IsIn(state));
            Pass(animator.Length(), take);
            EXPECT_TRUE(animator.IsIn("Idle")) << state;
        }
        for (auto [speed, state] : {std::pair{1.0f, "Walk"}, {0.0f, "Idle"}}) {
            animator.SetFloat("Speed", speed);
            Pass(1, take);
            EXPECT_TRUE(animator.IsIn(state)) << speed;
        }
        // Stands before the props on purpose of order: their frames join the same take afterwards
        // and aren't measured.
        EXPECT_LT(HardestJerk(take), Jerk);

        for (const char* state : {"DefaultState", "NextState"})
            animator.OverrideClip(state, Clip("Avatar/Animation/Motion/Street/wave"));
        for (auto [action, state] : {std::pair{1, "DefaultState"}, {0, "Idle"}, {2, "NextState"}, {0, "Idle"}}) {
            animator.SetInt("Action", action);
            Pass(4, take);
            EXPECT_TRUE(animator.IsIn(state)) << action;
        }
    }
}

} // namespace
