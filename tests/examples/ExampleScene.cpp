/*
 * Registers a scene by the name "Examples" and opens one of three pop-ups for each click: shop,
 * mail or settings. The pop-ups get made-up data from here, so they can be tried without a server.
 */
#include "tests/examples/ExampleScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "tests/examples/mail/PopExampleMail.h"
#include "tests/examples/settings/PopExampleSettings.h"
#include "tests/examples/shop/PopExampleShop.h"

DESCRIBE(ExampleScene, OnClickShop, OnClickMail, OnClickSettings)

static const bool isRegistered = SceneControllManager::Register(SceneType::Max, "Examples");

void ExampleScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->FadeIn();
}

// Builds new mails at each call, so what is done to them in one pop-up does not carry over to the
// next opening. They are chosen to differ: long and short, with and without money, in Thai, and
// one with an empty text.
static std::vector<Shared<ExampleMail>> MakeMails() {
    std::vector<Shared<ExampleMail>> mails;
    auto add = [&](const ExampleMail& mail) { mails.push_back(std::make_shared<ExampleMail>(mail)); };
    add({"Kivendo", "Welcome to the club! Here is something for your first night out",
         "Hello and welcome!\n\nThe lights are on, the music plays, and there is room on the floor for you. We put a "
         "little money into this letter, so that you can buy yourself something nice to wear.\n\nSee you there!",
         5000});
    add({"Mina_dance", "Are you coming tonight?", "We meet at nine. Bring the gold shoes!"});
    add({"ปลาทอง", "ขอบคุณสำหรับของขวัญนะ", "ชุดสวยมากเลย คืนนี้จะใส่ไปเต้น แล้วเจอกันที่ห้องเดิมนะ"});
    add({"DJ Somchai", "New song", "", 300});
    // Sixty more of one kind, with 100 to 6000 as their amounts, make the list long.
    for (int i = 1; i <= 60; ++i) add({"Weekly prize", "Week " + std::to_string(i), "You danced well.", i * 100, true});
    return mails;
}

void ExampleScene::OnClickShop() { PopExampleShop::CreatePopup()->Open(12800); }
void ExampleScene::OnClickMail() { PopExampleMail::CreatePopup()->Open(MakeMails()); }
void ExampleScene::OnClickSettings() { PopExampleSettings::CreatePopup()->Open(); }
