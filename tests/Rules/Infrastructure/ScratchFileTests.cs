/*
 * Checks the key-value file MixPanelScratchFile with a clock that the test moves. Loaded reads the
 * saved file into a second instance, with an age limit of one week for keys starting with People
 * or Event.
 */
using Infrastructure.Device;
using Xunit;

namespace Tests.Infrastructure;

public sealed class ScratchFileTests : IDisposable
{
    static readonly TimeSpan week = TimeSpan.FromDays(7);
    readonly FixedClock clock = new() { Now = new(2030, 1, 1) };
    readonly string path = Path.GetTempFileName();
    readonly MixPanelScratchFile file;

    public ScratchFileTests() => file = new(clock);

    public void Dispose() => File.Delete(path);

    [Fact]
    public void What_is_old_is_left_out_if_its_name_says_so()
    {
        file.SetString("Event1", "Ærø 龍");
        file.SetInt("Device", 7);
        clock.Now += TimeSpan.FromHours(1);
        file.SetInt("Event2", 2);
        file.Save(path);
        // Event1 is now exactly seven days old and still loaded. A second later it is left out,
        // while Event2 is an hour younger and Device has no such prefix.
        clock.Now = new DateTime(2030, 1, 8);
        Assert.Equal(("Ærø 龍", 7, 2), Loaded());
        clock.Now += TimeSpan.FromSeconds(1);
        Assert.Equal(("", 7, 2), Loaded());
    }

    [Fact]
    public void A_key_has_one_value_of_one_kind()
    {
        file.SetInt("key", 1);
        // The text replaces the number under this key, so GetInt falls back to 0.
        file.SetString("key", "text");
        Assert.Equal((0, "text"), (file.GetInt("key"), file.GetString("key")));
        file.DeleteKey("key");
        Assert.False(file.HasKey("key"));
    }

    [Fact]
    public void A_broken_file_is_removed_and_a_failed_save_harms_nobody()
    {
        File.WriteAllText(path, "no such thing");
        file.SetInt("kept", 1);
        file.Load(week, [], path);
        Assert.False(File.Exists(path));
        File.WriteAllText(path, "no folder");
        // The path is a file, so nothing can be saved inside it. Save must not throw, and the
        // value in memory stays.
        file.Save(Path.Combine(path, "inside"));
        Assert.True(file.HasKey("kept"));
    }

    (string, int, int) Loaded()
    {
        var loaded = new MixPanelScratchFile(clock);
        loaded.Load(week, ["People", "Event"], path);
        return (loaded.GetString("Event1"), loaded.GetInt("Device"), loaded.GetInt("Event2"));
    }
}
