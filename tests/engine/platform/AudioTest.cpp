#include "engine/platform/Application.h"
#include "engine/platform/Folders.h"
#include "engine/platform/MainLoop.h"
#include "engine/platform/MixerAudio.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <fstream>

namespace
{
/// A tenth of a second of silence.
std::filesystem::path writeSound()
{
    std::filesystem::path file = engine::dataFolder() / "short.wav";
    std::string samples(8820, '\0');
    std::ofstream(file, std::ios::binary)
        << std::string(
               "RIFF\x98\x22\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x44\xAC\0\0\x88\x58\1\0\2\0\x10\0data\x74\x22\0\0",
               44)
        << samples;
    return file;
}
} // namespace

TEST(Audio, playsOnceOrForEver)
{
    engine::MixerAudio audio;
    const auto once = audio.play(writeSound(), 1, 1);
    const auto forEver = audio.play(writeSound(), 0, 0.5F);
    ASSERT_TRUE(once && forEver);
    EXPECT_TRUE(once->isPlaying());
    EXPECT_TRUE(
        engine::MainLoop::ins().turnUntil([&] { return !once->isPlaying() && Mix_Playing(-1) == 1; }));
    EXPECT_TRUE(forEver->isPlaying());
    audio.stopAll();
    EXPECT_FALSE(forEver->isPlaying());
    EXPECT_EQ(Mix_Playing(-1), 1) << "it fades";
    EXPECT_TRUE(engine::MainLoop::ins().turnUntil([] { return Mix_Playing(-1) == 0; }));
}

TEST(Audio, isHeardAgainInTheNextWindow)
{
    for (int window = 1; window <= 2; ++window)
    {
        SCOPED_TRACE(window);
        const engine::Application application({.verticalSync = false});
        const auto sound = engine::Audio::ins().play(writeSound(), 1, 1);
        EXPECT_TRUE(engine::MainLoop::ins().turnUntil([&] { return !sound->isPlaying(); }));
    }
}

TEST(Audio, staysSilentWithoutFileOrDevice)
{
    setenv("SDL_AUDIODRIVER", "none of these", 1);
    engine::MixerAudio audio;
    EXPECT_EQ(audio.play("no such file", 1, 1), nullptr);
    EXPECT_EQ(audio.play(writeSound(), 1, 1), nullptr);
}
