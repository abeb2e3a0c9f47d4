// Draws a busy scene through the real display tree for some seconds and tells what a frame costs.

#include "engine/display/Image.h"
#include "engine/display/TextField.h"
#include "engine/platform/Application.h"
#include "engine/platform/Folders.h"

#include <chrono>
#include <cmath>
#include <cstdlib>
#include <ctime>
#include <iostream>
#include <vector>

namespace
{

using namespace engine;
using Clock = std::chrono::steady_clock;

// Must equal the side of the picture made in buildPictures, since the cuts are placed by it.
constexpr float atlasSize = 2048;

// Time the process spent computing, not time that passed, so waiting for the screen hardly counts.
double processorMilliseconds()
{
    return static_cast<double>(std::clock()) * 1000 / CLOCKS_PER_SEC;
}

// Fills a picture with noise that is the same in every run, because the seed is fixed. The
// multiplication may overflow, which for unsigned numbers simply wraps.
Bitmap noisePicture(int width, int height)
{
    Bitmap picture(width, height);
    unsigned int noise = 1;
    for (AlphaColor& pixel : picture.pixels())
    {
        noise = noise * 1664525 + 1013904223;
        // The shift binds before the OR: the upper 24 bits become the colour and the top byte
        // stays FF, so each pixel is opaque. The first noise value, 1015568748, gives FF3C8859.
        pixel = 0xFF000000 | noise >> 8;
    }
    return picture;
}

// Builds its objects once and afterwards only moves them or changes their text. It keeps plain
// pointers to children that live in the stage, so it must not be updated after the stage is gone.
class Scene
{
public:
    explicit Scene(Container& stage)
    {
        buildBackground(stage);
        buildPictures(stage);
        buildLabels(stage);
    }

    void update(float t, int seconds)
    {
        // The four tiles cover 1440 by 1200. The offset runs from 0 to -864 across and from 0 to
        // -240 down, so an area of 576 by 960 is covered at every moment.
        background->setPosition(-(432 + 432 * std::sin(0.3F * t)), -(120 + 120 * std::cos(0.4F * t)));
        for (std::size_t i = 0; i < sprites.size(); ++i)
        {
            const auto n = static_cast<float>(i);
            // The remainders scatter the sprites without random numbers: sprite 10 circles around
            // 154, 550. The phase of 0.37 for each sprite keeps them from moving in step.
            sprites[i]->setPosition(static_cast<float>(i * 73 % 576) + 40 * std::sin(t + 0.37F * n),
                                    static_cast<float>(i * 151 % 960) + 40 * std::cos(0.7F * t + 0.37F * n));
            sprites[i]->setRotation(0.5F * t + 0.37F * n);
        }
        for (std::size_t j = 0; j < icons.size(); ++j)
        {
            icons[j]->setPosition(static_cast<float>(j * 37 % 576),
                                  static_cast<float>(j * 89 % 960) +
                                      4 * std::sin(2 * t + static_cast<float>(j)));
        }
        for (std::size_t k = 0; k < labels.size(); ++k)
        {
            // Set in every frame, though the words change only once a second: label 3 reads "Gold
            // 3014" during second 2.
            labels[k]->setText("Gold " + std::to_string(k * 1000 + 7 * static_cast<std::size_t>(seconds)));
        }
    }

private:
    void buildBackground(Container& stage)
    {
        background = &stage.addChild<Container>();
        for (int tile = 0; tile < 4; ++tile)
        {
            auto& image = background->addChild<Image>(Texture::fromBitmap(noisePicture(720, 600)));
            image.setPosition(static_cast<float>(tile % 2 * 720), static_cast<float>(tile / 2 * 600));
        }
    }

    void buildPictures(Container& stage)
    {
        const TexturePtr atlas = Texture::fromBitmap(noisePicture(2048, 2048));
        const auto cut = [&atlas](std::size_t index, float size)
        {
            // Rounded down, so only whole squares are cut: 20 in a row for size 100 and 64 for
            // size 32.
            const auto perRow = static_cast<std::size_t>(atlasSize / size);
            // The index runs along a row and then down. Icon 70 lies in column 6 of row 1, at 192,
            // 32. The last remainder would start again at the top if the rows ran out; 400 sprites
            // just fill their 20 rows.
            return Texture::region(atlas, {static_cast<float>(index % perRow) * size,
                                           static_cast<float>(index / perRow % perRow) * size, size, size});
        };
        auto& spriteLayer = stage.addChild<Container>();
        for (std::size_t i = 0; i < 400; ++i)
        {
            sprites.push_back(&spriteLayer.addChild<Image>(cut(i, 100)));
            // The middle of a cut of 100, so that a sprite turns about its own centre.
            sprites.back()->setPivot(50, 50);
            sprites.back()->setAlpha(0.9F);
        }
        auto& iconLayer = stage.addChild<Container>();
        for (std::size_t j = 0; j < 1500; ++j)
        {
            icons.push_back(&iconLayer.addChild<Image>(cut(j, 32)));
        }
    }

    void buildLabels(Container& stage)
    {
        auto& layer = stage.addChild<Container>();
        for (std::size_t k = 0; k < 60; ++k)
        {
            auto& label = layer.addChild<TextField>(140.0F, 24.0F, "", TextStyle{.size = 16, .color = white});
            label.setAlign(HorizontalAlign::left, VerticalAlign::top);
            // Four columns and fifteen rows: label 59 stands in column 3 of row 14, at 440, 888.
            label.setPosition(static_cast<float>(k % 4 * 144 + 8), static_cast<float>(k / 4 * 62 + 20));
            labels.push_back(&label);
        }
    }

    Container* background = nullptr;
    std::vector<Image*> sprites;
    std::vector<Image*> icons;
    std::vector<TextField*> labels;
};

} // namespace

int main(int count, char** words)
{
    if (count < 2)
    {
        std::cerr << "usage: draw_benchmark SECONDS [APPLICATION-FOLDER]\n";
        return 2;
    }
    if (count > 2)
    {
        setAppFolder(words[2]);
    }
    const double duration = std::atof(words[1]);
    // Without vertical sync the display's refresh rate does not hold the frames back.
    Application application({.title = "Drawing", .verticalSync = false});
    Scene scene(application.stage());

    const auto start = Clock::now();
    const double startProcessor = processorMilliseconds();
    double seconds = 0;
    double building = 0;
    int frame = 0;
    for (; seconds < duration; ++frame)
    {
        const auto frameStart = Clock::now();
        // The movement follows the number of the frame, not the clock, so frame 60 looks the same
        // on a slow machine and a fast one. Only the labels follow real seconds.
        scene.update(static_cast<float>(frame) / 60, static_cast<int>(seconds));
        application.drawFrame();
        // Taken before presentFrame, so that waiting there is not counted as building. The
        // processor's time printed at the end does include presenting.
        building += std::chrono::duration<double, std::milli>(Clock::now() - frameStart).count();
        application.presentFrame();
        seconds = std::chrono::duration<double>(Clock::now() - start).count();
    }
    std::cout << "fps=" << frame / seconds << " cpu_ms=" << (processorMilliseconds() - startProcessor) / frame
              << " build_submit_ms=" << building / frame << '\n';
    return 0;
}
