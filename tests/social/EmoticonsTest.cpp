/*
 * Tests the emoticons in two ways. Some tests put real bubbles on a showcase screen and check when
 * they appear, what they say and when they go, with pictures for the eye. The others give the
 * player a set of emoticons and check the order of the lists that EmoticonUtility makes of them.
 * The fixture signs in before each test and lets time pass through its Player, so all durations
 * are those of the scripts.
 */
#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/emoticons/AvatarChatController.h"
#include "client/social/emoticons/AvatarEmoticonController.h"
#include "client/social/emoticons/EmoticonUtility.h"
#include "client/social/emoticons/IngameEmoticonData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/TextLabel.h"
#include "tests/Player.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

// After the login, since some emoticons are downloaded.
class Emoticons : public testing::Test {
protected:
    void SetUp() override {
        _player.Do("signed in");
        SceneObject& screen = Instantiate(*ObjectTemplate::Load("Showcase/Emoticons"));
        _grid = screen.Find("Grid");
    }
    // Puts a copy of the template into the grid. The template must carry a T at its root, as the
    // result is used directly.
    template <class T> T& Add(const char* path) {
        return *Instantiate(*ObjectTemplate::Load(path), _grid.Get()).GetComponent<T>();
    }
    void Pass(float seconds) { _player.Wait(seconds); }
    void TakePicture(const std::string& name) { _player.Do("picture " + name + " now"); }

private:
    Player _player;
    Ref<SceneObject> _grid;
};

TEST_F(Emoticons, AllHaveTheirArt) {
    for (TableRow<EmoticonCSVData> emoticon : CSVDataManager::EMOTICON) {
        EXPECT_TRUE(EmoticonUtility::GetEmoticonThumb(*emoticon)) << emoticon->CostumeIndex();
        AvatarEmoticonController& bubble = Add<AvatarEmoticonController>("UI/AvatarEmoticonBubble");
        bubble.Show(emoticon->CostumeIndex(), /*isActionEmoticonLoop=*/true);
        // A bubble that has nothing to show stays inactive, so this finds missing art.
        EXPECT_TRUE(bubble.GetObject().IsActive()) << emoticon->CostumeIndex();
    }
    Pass(0.5f);
    TakePicture("Emoticons");
    // A second picture 0.6 seconds later shows the moving ones in another position.
    Pass(0.6f);
    TakePicture("EmoticonsLater");
}

TEST_F(Emoticons, TheNewestBubbleCounts) {
    AvatarChatController& bubble = Add<AvatarChatController>("UI/AvatarChatBubble");
    const std::string shortText = "See you at the club tonight!", // in two lines
        longText = "I could go on and on about this song, which is the best one that they have ever "
                   "played here, and that all night long until the sun comes up again.";
    auto shown = [&] { return bubble.GetObject().Find("Bubble/Message/Text")->GetComponent<TextLabel>(); };
    // Starts 5 seconds before the text, whose own time must not be cut short by it.
    bubble.Show(404);
    Pass(5);
    bubble.Show(shortText);
    EXPECT_EQ(shown()->Text(), shortText);
    Pass(1);
    TakePicture("ChatBubble");
    // Now 8 seconds after the text and 13 after the emoticon. The next step comes to 9.5 after the
    // text, past its nine seconds.
    Pass(7);
    EXPECT_TRUE(bubble.GetObject().IsActive()) << "nine seconds from the newest on";
    Pass(1.5f);
    EXPECT_FALSE(bubble.GetObject().IsActive());

    bubble.Show(longText);
    EXPECT_EQ(shown()->Text(), longText.substr(0, 26) + "...");
    bubble.Show(1); // a hairstyle
    // An item that is no emoticon also closes the bubble that was open.
    EXPECT_FALSE(bubble.GetObject().IsActive());
}

TEST_F(Emoticons, OneThatMovesIsTriedOnForAsLongAsItMoves) {
    AvatarEmoticonController& bubble = Add<AvatarEmoticonController>("UI/AvatarEmoticonBubble");
    bubble.Show(413, /*isActionEmoticonLoop=*/true); // 2.4 seconds
    // Stops just before the end at 2.4 seconds; the next step comes to 2.6.
    Pass(2.2f);
    EXPECT_TRUE(bubble.GetObject().IsActive());
    Pass(0.4f);
    EXPECT_FALSE(bubble.GetObject().IsActive());
}

// The player owns these, for ever or for so many days.
void Own(std::initializer_list<std::pair<int64_t, int>> emoticons) {
    InventoryUtility::MyInventory().CostumeInfo.Clear();
    for (auto [costumeIndex, days] : emoticons)
        InventoryUtility::UpdateCostume({.CostumeSimple = {.CostumeId = costumeIndex},
                                         .isInfinity = days == 0,
                                         .toDt = NetDataManager::ServerTime().AddDays(days).ticks});
}

// An empty place in the list becomes 0.
std::vector<int64_t> Seqs(const std::vector<Shared<OwnCostumeInfo>>& emoticons) {
    std::vector<int64_t> seqs;
    for (const Shared<OwnCostumeInfo>& emoticon : emoticons) seqs.push_back(emoticon ? emoticon->itemId : 0);
    return seqs;
}

TEST_F(Emoticons, TheBestAndTheNewestFavouritesComeFirst) {
    Own({{401, 0}, {402, 3}, {403, 0}, {404, 9}, {409, 0}, {414, 1}, {405, -1}});
    // 414 leads although it is owned for one day only. Then come those owned for ever, from the
    // highest number down, and after them the limited ones. 405 ended yesterday and is left out.
    EXPECT_THAT(Seqs(EmoticonUtility::GetHaveEmoticonList()), ElementsAre(414, 409, 403, 401, 404, 402));

    ChatNetData& chat = NetDataManager::ChatNetData();
    for (auto [id, time] : {std::pair(401, 10), {402, 30}, {403, 10}, {405, 99}, {414, 0}})
        chat.SetFavoriteEmoticon({.EmoticonId = id, .FavoriteTime = time});
    // The latest time comes first; 403 and 401 have the same time, and the higher number wins. 414
    // with the time 0 is no favourite.
    EXPECT_THAT(Seqs(EmoticonUtility::GetFavoriteEmoticonList()), ElementsAre(402, 403, 401)) << "405 has expired";
}

TEST_F(Emoticons, FourPlacesAreWithinReach) {
    Own({{401, 0}, {402, 0}});
    IngameEmoticonData& places = OffLineDataManager::IngameEmoticonData;
    // Places run from 0 to 3, so 4 and -1 are ignored, and nothing is put in place 0.
    for (auto [place, costumeIndex] : {std::pair(1, 401), {2, 403}, {3, 402}, {4, 401}, {-1, 401}})
        places.SetIngameEmoticonList(place, costumeIndex);
    EXPECT_EQ(places.IngameEmoticonArr(), (std::array<int64_t, 4>{0, 401, 403, 402}));
    // The stored places keep 403, but the list leaves its place empty.
    EXPECT_THAT(Seqs(EmoticonUtility::GetIngameEmoticonList()), ElementsAre(0, 401, 0, 402)) << "403 isn't owned";
}

} // namespace
