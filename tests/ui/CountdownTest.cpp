/*
 * Checks countdowns on a text label. The tests hand Countdown::Show an end on the server's clock,
 * let frames pass or move that clock, and then read the label, the number of end calls and whether
 * the countdown still runs. Where ends are counted, CountSeconds starts the countdown: it shows
 * the whole seconds left and adds to endCount. TimedCell and TimedList put a countdown into a
 * list, where a cell can be filled again with another item.
 */
#include "client/ui/widgets/Countdown.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/ui/lists/TableViewController.h"
#include "tests/MakeObject.h"
#include "tests/app/FrameFixture.h"

using LanguageUtility::GetDescription;

// Its item is how many seconds it counts; with 0 it shows a plain text and knows nothing of countdowns.
class TimedCell : public TableViewCell<int> {
    COMPONENT(TimedCell, TableViewCell<int>)
public:
    // The end is worked out from the server's clock at each call, so filling a cell again with the
    // same seconds starts the count anew.
    void UpdateContent(int seconds) override {
        TextLabel& label = *GetComponent<TextLabel>();
        if (seconds == 0) return label.SetText("for ever");
        Countdown::Show(label, {.end = NetDataManager::ServerTime().AddSeconds(seconds), .keys = {"msg_btn_confirm"}});
    }
};
DESCRIBE(TimedCell)

class TimedList : public TableViewController<int> {
    COMPONENT(TimedList, TableViewController<int>)
};
DESCRIBE(TimedList)

class CountdownTest : public FrameFixture {
protected:
    void SetUp() override {
        FrameFixture::SetUp();
        label = MakeObject("<Rect><TextLabel/></Rect>").GetComponent<TextLabel>();
    }
    static DateTime In(double seconds) { return NetDataManager::ServerTime().AddSeconds(seconds); }
    // Gives back what Show does: true for an end that is still ahead, false for one already past.
    // The end action holds a bare pointer to the fixture, so it must not be called after the test.
    bool CountSeconds(double seconds) {
        return Countdown::Show(*label, {.end = In(seconds),
                                        .format = [](TimeSpan left) { return std::to_string(left.Seconds()); },
                                        .endKey = "msg_btn_confirm",
                                        .onEnd = Action<void()>::WithoutOwner([this] { ++endCount; })});
    }

    Ref<TextLabel> label;
    int endCount = 0;
};

TEST_F(CountdownTest, ChoosesItsTextByTheTimeLeft) {
    const std::vector<std::string> all = {"msg_btn_confirm", "msg_btn_change", "app_exit_confirm", "error_msg_tcpip"};
    struct Case {
        int keyCount;
        double seconds;
        int expected; // of the keys; -1: the text stays
    };
    // With four keys, 86399 seconds, just under a day, take the second key, and 3599, just under
    // an hour, the third. Half a second leaves the text alone with four keys, but takes the last
    // one of two.
    for (Case one : {Case{4, 86400.5, 0},
                     {4, 86399, 1},
                     {4, 3599, 2},
                     {4, 30, 3},
                     {4, 0.5, -1},
                     {2, 86401, 0},
                     {2, 0.5, 1},
                     {1, 30, 0}}) {
        // Without a known text first, a case that leaves the label alone would find the text of
        // the case before it.
        label->SetText("before");
        Countdown::Show(*label, {.end = In(one.seconds), .keys = {all.begin(), all.begin() + one.keyCount}});
        EXPECT_EQ(label->Text(), one.expected < 0 ? "before" : GetDescription(all[one.expected])) << one.seconds;
    }
}

TEST_F(CountdownTest, FollowsTheServersClockAndEndsOnce) {
    // The half second keeps the checks away from the moment a second changes: 20.5 shows 20, and
    // 19.5 shows 19 a second later.
    EXPECT_TRUE(CountSeconds(20.5));
    EXPECT_EQ(label->Text(), "20");
    Pass(1);
    EXPECT_EQ(label->Text(), "19");
    // The server's clock jumps 18 seconds ahead, so 1.5 of the 19.5 seconds are left.
    NetDataManager::SetServerTime(In(18));
    Frames(1);
    EXPECT_EQ(label->Text(), "1");
    // Far past the end, so that a repeated end call would show in endCount.
    Pass(5);
    EXPECT_EQ(label->Text(), GetDescription("msg_btn_confirm"));
    EXPECT_EQ(endCount, 1);
    EXPECT_FALSE(Countdown::IsRunning(*label));
}

// Or a cell that fills itself again at the end would do so for ever.
TEST_F(CountdownTest, TellsNobodyOfAnEndThatWasBeforeItsBeginning) {
    NetDataManager::SetServerTime(In(100));
    CountSeconds(1);
    // Takes the place of the countdown above, which had a second to go. The wait below outlasts
    // that second and shows that neither of them calls the end action.
    EXPECT_FALSE(CountSeconds(-1));
    EXPECT_EQ(label->Text(), GetDescription("msg_btn_confirm"));
    Pass(2);
    EXPECT_EQ(endCount, 0);
}

TEST_F(CountdownTest, CanLeaveTheLabelEmpty) {
    Countdown::Show(*label, {.end = In(1), .keys = {"msg_btn_confirm"}, .endKey = ""});
    // Shows that the label was filled while time was left, or the check after the end would prove
    // nothing.
    EXPECT_NE(label->Text(), "");
    Pass(2);
    EXPECT_EQ(label->Text(), "");
}

TEST_F(CountdownTest, CatchesUpWhenItIsShown) {
    label->GetObject().SetActive(false);
    CountSeconds(1);
    Pass(2);
    // The end is past, but a countdown on a label that is switched off has not told of it. The
    // first frame after switching it on makes up for that.
    EXPECT_EQ(endCount, 0);
    label->GetObject().SetActive(true);
    Frames(1);
    EXPECT_EQ(endCount, 1);
}

TEST_F(CountdownTest, StopsWhenItsCellGetsAnotherItem) {
    Ref<TimedList> list = MakeObject("<Rect size='400 400'><ScrollView content='content'/><TimedList/>"
                                     "<Rect name='content' anchor='wide top'>"
                                     "<Rect anchor='wide top' size='0 100'><TextLabel/><TimedCell/></Rect>"
                                     "</Rect></Rect>")
                              .GetComponent<TimedList>();
    list->LoadData({5});
    label = list->GetComponentInChildren<TextLabel>();
    EXPECT_TRUE(Countdown::IsRunning(*label));
    // The same label gets its new text by a plain SetText. The old countdown has seconds to go and
    // could write over it during the wait if it still ran.
    list->LoadData({0});
    Pass(2);
    EXPECT_EQ(label->Text(), "for ever");
}
