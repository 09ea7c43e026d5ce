// Pictures of figures, clips and stages, drawn by the engine without the game; see docs/art.md.

#include "engine/app/Engine.h"
#include "engine/content/Files.h"
#include "tools/art/preview/Studio.h"

#include <iostream>

// What lies in packages is taken from the folders that they are made of.
static void AddPackageFolders() {
    std::vector<std::string> folders = Files::ContentFolders();
    for (const std::string& folder : Files::ContentFolders()) folders.push_back(folder + "/packages");
    Files::SetContentFolder(folders.front(), {folders.begin() + 1, folders.end()});
}

static void Run(std::span<char*> words) {
    Studio studio;
    Shot shot;
    for (std::string word : words) {
        if (size_t sign = word.find('='); sign != word.npos)
            shot.Set(word.substr(0, sign), word.substr(sign + 1));
        else if (word.ends_with(".png"))
            studio.Save(word, shot.columns);
        else
            studio.Take(word, shot);
    }
}

int main(int count, char** words) {
    if (!std::string_view(words[count - 1]).ends_with(".png")) {
        std::cerr << "usage: kivendo-preview [SETTING=VALUE | TEMPLATE[+PART…]]… PICTURE.png\n"
                     "The settings are in tools/art/preview/Shot.h.\n";
        return 2;
    }
    int result = 0;
    try {
        AddPackageFolders();
        Engine::Start({.hasWindow = false});
        Run({words + 1, words + count});
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        result = 1;
    }
    Engine::Shutdown();
    return result;
}
