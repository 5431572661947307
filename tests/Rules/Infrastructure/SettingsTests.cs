/*
 * Checks that SettingsStore carries values over through its file, starts without them if the file
 * is damaged, and stays empty after a final deletion.
 */
using Infrastructure.Device;
using Xunit;

namespace Tests.Infrastructure;

public sealed class SettingsTests : IDisposable
{
    readonly string path = Path.Combine(Directory.CreateTempSubdirectory("settings").FullName, "settings.json");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);

    [Fact]
    public void Settings_outlive_the_program_but_not_a_broken_file()
    {
        var settings = new SettingsStore(path);
        settings.SetInt("count", -3);
        settings.SetString("name", "Ærø");
        settings.SaveNow();
        // A new store knows only what was written to the file.
        settings = new(path);
        // The name holds a text, so asking for it as a number gives the default, 7.
        Assert.Equal((-3, "Ærø", 7), (settings.GetInt("count"), settings.GetString("name"), settings.GetInt("name", 7)));
        File.WriteAllText(path, "{ \"count");
        Assert.False(new SettingsStore(path).Has("count"));
    }

    /// Reminders are still scheduled while the game closes.
    [Fact]
    public void Nothing_is_kept_once_all_was_deleted()
    {
        var settings = new SettingsStore(path);
        settings.SetString("name", "Ansa");
        settings.DeleteForGood();
        // Set after the deletion, this value must not reach the file even though SaveNow is
        // called.
        settings.SetInt("count", 3);
        settings.SaveNow();
        Assert.Equal("{}", File.ReadAllText(path));
    }
}
