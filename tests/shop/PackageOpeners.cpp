/*
 * Registers by name how a test's script opens each of the shop's purchase popups, with the words
 * after the name saying what is to be bought.
 */
#include "client/shop/buy/PopStoreGiftBuy.h"
#include "client/shop/buy/PopStoreItemBuy.h"
#include "client/shop/buy/PopStorePackageBuy.h"
#include "client/shop/buy/PopStoreRelayBuy.h"
#include "client/shop/buy/PopStoreStarCoinBuy.h"
#include "tests/playing/Opener.h"

static int Number(Words& words) { return static_cast<int>(words.TakeNumber()); }

static const Opener item("PopStoreItemBuy", [](Player&, Words& words) {
    PopStoreItemBuy::CreatePopup()->Open(Number(words)); // of the row
});
static const Opener starCoinItem("PopStoreStarCoinBuy", [](Player&, Words& words) {
    PopStoreStarCoinBuy::CreatePopup()->Open(Number(words));
});
// Looks for the package by its table's index, not by its place among the recommended ones. Without
// a match nothing opens.
static const Opener package("PopStorePackageBuy", [](Player&, Words& words) {
    const int index = Number(words);
    for (const auto& offer : EventPackageInfo::RecommendedList())
        if (offer->tableData->Index == index) return PopStorePackageBuy::CreatePopup()->Open(offer);
});
// Here the number is a place in the selling list, counted from 0, and at() throws beyond its end.
static const Opener relay("PopStoreRelayBuy", [](Player&, Words& words) {
    PopStoreRelayBuy::CreatePopup()->Open(RelayPackageInfo::SellingList().at(Number(words)));
});
static const Opener gift("PopStoreGiftBuy",
                         [](Player&, Words& words) { PopStoreGiftBuy::CreatePopup()->Open(Number(words)); });
