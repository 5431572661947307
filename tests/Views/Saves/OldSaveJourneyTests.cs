/*
 * Opens a very old save and expects the kingdom to appear without errors, with the letter about
 * the replaced brew among the player's messages.
 */
using Tests.Migrations;
using Xunit;

namespace Tests.Saves;

public class OldSaveJourneyTests
{
    [Fact]
    public void Whoever_comes_back_after_all_these_versions_finds_the_kingdom_and_letters()
    {
        using var started = new StartedGame(disk: OldSave.Disk());
        _ = started.Game.Kingdom;
        started.Game.See("Battle");
        Assert.Empty(started.Game.Host.Errors);
        Assert.Contains(started.Player.data.msgCache, message => message is { key: "migration.replace_faulty_arena_brew", displayText: "King's Brew" });
    }
}
