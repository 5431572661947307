/*
 * Runs the whole program three times on one temporary home and checks that the player outlives the
 * loss of the local save and then of the backend's folder. Visit plays, closes the game and
 * compares the saved file with the backend's copy before it returns the player.
 */
using Backend.Store;
using Game.Saves;
using Game.Saves.Files;
using Xunit;

namespace Tests.CloudSaves;

public sealed class WholeGameCloudTests : IDisposable
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-home-");

    string Folder => Path.Combine(home.FullName, "Thornvale");

    public void Dispose() => home.Delete(recursive: true);

    [Fact]
    public async Task The_kingdom_outlives_the_loss_of_its_save_and_that_of_the_backend()
    {
        var first = await Visit($"tap I agree\ntap New game\n{WholeGame.Prologue}tap Skip\n");
        // The asterisk also takes the files whose names only begin like the save's.
        foreach (var file in Directory.GetFiles(Folder, $"{SaveFileStore.PLAYER_DATA_FILE_NAME}*")) File.Delete(file);
        var second = await Visit();
        Directory.Delete(Path.Combine(Folder, "online"), recursive: true);
        var third = await Visit();

        Assert.All([second, third], later => Assert.Equal((first.name, first.playingStartTime), (later.name, later.playingStartTime)));
        // The count goes on through both losses: one session for each visit.
        Assert.Equal(3, third.sessionsCount);
    }

    /// The save written on closing is uploaded, too.
    async Task<PlayerData> Visit(string taps = "")
    {
        using var game = new WholeGame(home);
        game.Tell($"{taps}await Party");
        Assert.Equal((0, ""), await game.Close());

        var bytes = await File.ReadAllBytesAsync(Path.Combine(Folder, SaveFileStore.PLAYER_DATA_FILE_NAME));
        var player = SaveCodec.Decode(bytes).playerData;
        using var store = BackendStoreFactory.Open(Path.Combine(Folder, "online", "world.db"));
        // Single throws unless the history holds exactly one ID, so a restored player can't have
        // got a second.
        Assert.Equal(bytes, store.ReadObject($"UserSaveFiles/{player.userIDsHistory.Single()}/data.sdm"));
        return player;
    }
}
