/*
 * Opens each save in the folder Released with the current game and checks that it continues with
 * the same contents. A file is placed on an in-memory disk under the name the game reads, then a
 * Household starts on it, so loading and migrations run as for a player.
 */
using Game.Characters;
using Game.Players;
using Game.Rewards.Items;
using Game.Saves.Files;
using Game.Shell;
using Infrastructure.Device;
using Tests.Players;
using Xunit;

namespace Tests.Saves;

/// Each released version adds a save of the same small game to the folder Released. These files never change.
public sealed class ReleasedSaveTests
{
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "Saves", "Released");

    /// <summary>
    /// Each file becomes a test case of its own, so a new release needs a new file but no new code.
    /// </summary>
    public static TheoryData<string> Versions => [.. Directory.GetFiles(folder).Select(file => Path.GetFileName(file))];

    [Theory, MemberData(nameof(Versions))]
    public void A_save_of_an_earlier_version_is_played_on(string file)
    {
        var disk = new FakeDisk();
        // The save arrives alone, without checksums or backups, and must open nevertheless.
        disk.Write(Path.Combine(VududuzAndroidUtils.FilesDirPath, SaveFileStore.PLAYER_DATA_FILE_NAME), File.ReadAllBytes(Path.Combine(folder, file)));
        using var home = new Household(disk);
        Assert.Equal(SaveLoadResult.Continued, home.Start);

        var player = home.Player;
        Assert.Equal(("Änne", 2500, 40), (player.name, player.gold, player.diamonds));
        // Heroes come before dragons here, and the serial ids must survive too, not just the
        // kinds.
        Assert.Equal([(Household.ANSA, 1), (Household.BRAM, 2), (Household.EMBER, 3)], player.AllCharacters.Concat(player.AllDragons).Select(one => (one.BaseId, one.SerialId)));
        Assert.Equal(3, player.itemAmount(PurchaseableItemTypes.Potion, ConsumableItemSystem.ITEM_ID_LESSER_WISDOM_POTION));
        Assert.Equal(4, player.data.artifacts.Values.Single().rank);
        Assert.True(player.data.GetSagaProgressData(default).DidCompleteStage("1-1"));
        Assert.Equal(9, player.data.msgCache.Single(message => message.key == "gift").Rewards.Single().amount);
    }
}
