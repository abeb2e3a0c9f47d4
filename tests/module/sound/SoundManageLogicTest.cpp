/*
 * Replaces the audio output by a recorder, steers SoundManageLogic through sound events and
 * compares what would be heard. Speaker makes a Channel for each sound that starts and never drops
 * it, so the text that after() builds lists sounds in the order in which they began. A channel
 * that is stopped or at volume 0 is left out.
 */
#include "module/sound/SoundManageLogic.h"

#include "core/notice/Notifier.h"
#include "engine/platform/Audio.h"
#include "module/player/PlayerInfoLogic.h"
#include "net/ServerEventType.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <string>

namespace
{

struct Channel : engine::SoundChannel
{
    Channel(std::string soundName, float soundVolume) : name(std::move(soundName)), volume(soundVolume) {}
    void stop() override { playing = false; }
    void setVolume(float newVolume) override { volume = newVolume; }
    bool isPlaying() const override { return playing; }

    std::string name;
    float volume;
    bool playing = true;
};

/// Remembers what would be heard.
struct Speaker : engine::Audio
{
    std::shared_ptr<engine::SoundChannel> play(const std::filesystem::path& file, int loops,
                                               float volume) override
    {
        // Stands for a file that can't be played: the logic gets a null channel.
        if (file.stem() == "missing")
        {
            return nullptr;
        }
        // Zero loops means without end here and gets the "~". The logic holds the same channel
        // object as the list, so a later stop or volume change shows up in after().
        return channels.emplace_back(
            std::make_shared<Channel>(file.stem().string() + (loops == 0 ? "~" : ""), volume));
    }

    void stopAll() override {}

    std::vector<std::shared_ptr<Channel>> channels;
};

class SoundManageLogicTest : public testing::Test
{
protected:
    SoundManageLogicTest()
    {
        auto audio = std::make_unique<Speaker>();
        // Taken before the move, which hands the ownership to Audio; the pointer holds as long as
        // this Speaker stays in use.
        speaker = audio.get();
        engine::Audio::use(std::move(audio));
        SoundManageLogic::ins().listen();
        // Listening twice must not double a sound: one play event still yields one "fire".
        SoundManageLogic::ins().listen();
    }

    /// Sends "plug_event_sound_…" and tells what is heard now; loops end with "~".
    std::string after(const std::string& event, std::string_view sound = "")
    {
        const std::string type = "plug_event_sound_" + event;
        // An event without a sound, such as stop_all, is sent without an argument and not with an
        // empty name.
        sound.empty() ? Notifier::ins().sendEvent(type) : Notifier::ins().sendEvent(type, sound);
        std::string heard;
        for (const auto& channel : speaker->channels)
        {
            heard += channel->playing && channel->volume > 0 ? channel->name + " " : "";
        }
        return heard;
    }

    Speaker* speaker;
};

} // namespace

TEST_F(SoundManageLogicTest, loopsUntilItIsStopped)
{
    EXPECT_EQ(after("loop", "field"), "field~ ");
    // A loop that is already running isn't started again, whereas effects may overlap, as the two
    // fires show.
    EXPECT_EQ(after("loop", "field"), "field~ ");
    EXPECT_EQ(after("play", "fire"), "field~ fire ");
    EXPECT_EQ(after("play", "fire"), "field~ fire fire ");
    EXPECT_EQ(after("stop", "cg2"), "field~ fire fire ");
    EXPECT_EQ(after("stop", "field"), "fire fire ");
    // Restarted in a new channel, hence now behind the fires.
    EXPECT_EQ(after("loop", "field"), "fire fire field~ ");
    // Stops the loops and lets the effects finish.
    EXPECT_EQ(after("stop_all"), "fire fire ");
}

TEST_F(SoundManageLogicTest, mutesMusicAndEffectsApart)
{
    EXPECT_EQ(after("loop", "field"), "field~ ");
    EXPECT_EQ(after("mute_loop"), "");
    EXPECT_TRUE(SoundManageLogic::ins().muteLoop());
    // A loop started while muted does run, but at volume 0; unmuting makes both loops heard.
    EXPECT_EQ(after("loop", "cg2"), "");
    EXPECT_EQ(after("play", "fire"), "fire ");
    EXPECT_EQ(after("unmute_loop"), "field~ cg2~ fire ");
    EXPECT_EQ(after("mute_acyclic"), "field~ cg2~ fire ");
    EXPECT_EQ(after("play", "horse"), "field~ cg2~ fire ");
    after("unmute_acyclic");
    // One horse, not two: an effect asked for while muted is dropped and not made up for.
    EXPECT_EQ(after("play", "horse"), "field~ cg2~ fire horse ");
}

TEST_F(SoundManageLogicTest, musicGoesOnAsTheNextPlayerWantsIt)
{
    after("loop", "field");
    EXPECT_EQ(after("mute_loop"), "");
    // The mute was the earlier player's choice; signing in as another one brings the music back.
    PlayerInfoLogic::ins().playerInfo.id = 12003;
    Notifier::ins().sendEvent(ServerEventType::SIGN_IN);
    EXPECT_EQ(after("loop", "field"), "field~ ");
}

TEST_F(SoundManageLogicTest, survivesAMissingFile)
{
    EXPECT_EQ(after("play", "missing"), "");
    EXPECT_EQ(after("loop", "missing"), "");
    // Muting goes over the loops, so the null channel from above must not trip it, nor the stop
    // that follows.
    after("mute_loop");
    EXPECT_EQ(after("stop", "missing"), "");
}
