#pragma once

#include "engine/scene/Component.h"

class LocalServer;
class RawImage;
class Slider;

// Tries what lies outside the screen: the phone, the network, files and other threads.
class PhonePage : public Component {
    COMPONENT(PhonePage, Component)
public:
    PhonePage();
    ~PhonePage() override;

private:
    void OnTry();
    Task<> TryAll();
    void Show(size_t row, const std::string& result);

    Task<std::string> SignIn();
    Task<std::string> Photograph();
    Task<std::string> Download();
    Task<std::string> Talk();
    Task<std::string> Compute();
    Task<std::string> Answer(); // to the question that was asked last
    std::string Pack() const;
    std::string Remember() const;
    std::string DescribePhone() const;

    std::vector<Ref<SceneObject>> _rows;
    Ref<Slider> _progress;
    Ref<RawImage> _photo;
    std::string _picture; // its file
    std::optional<std::string> _answer;
    std::unique_ptr<LocalServer> _server;
    TaskHandle _trying;
};
