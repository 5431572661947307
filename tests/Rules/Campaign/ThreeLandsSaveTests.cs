/*
 * Loads stored saves with today's content and checks that progress, heroes and dragon arrive as
 * expected. Each file is put on a fake disk before the household starts, because the start reads
 * it. One battle is then won to show that the loaded game can go on.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Saves.Files;
using Game.Shell;
using Infrastructure.Device;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Campaign;

/// Saves of an old version with three lands and no kingdom, in which heroes and dragons ranked up automatically.
public sealed class ThreeLandsSaveTests
{
    [Theory]
    [InlineData("second-land", "2-11", 45, "11/2 6/1 8/1 5/1 8/1 8/1 6/1 7/1", "9/3")]
    [InlineData("hard", "4-1", 72, "16/2 7/1 11/2 5/1 14/2 14/2 7/1 11/2 8/1 13/2 13/2 11/2", "14/6")]
    public void It_goes_on_at_the_first_stage_that_is_not_won(string file, string next, int stars, string heroes, string dragon)
    {
        var disk = new FakeDisk();
        disk.Write(Path.Combine(VududuzAndroidUtils.FilesDirPath, SaveFileStore.PLAYER_DATA_FILE_NAME),
            File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Campaign", "ThreeLands", $"{file}.sdm")));
        using var home = new Household(disk, content: RealContent.Tables);
        var progress = home.Get<IGameProgressManager>();
        var stage = home.Get<IEpisodeMapLookupService>().GetDescriptorByStageId(progress.GetCurrentPartyLocationStageID(EpisodeType.Story))!;

        // Both saves must report Normal as the hardest open difficulty, even the one that stands
        // at the start of the fourth land.
        Assert.Equal((SaveLoadResult.Continued, next, SagaDifficulty.Normal), (home.Start, stage.DisplayName, home.Get<ISagaProgressManager>().GetMaxUnlockedDifficulty()));
        Assert.Equal((heroes, dragon), (Growth(home.Player.AllCharacters), Growth(home.Player.AllDragons)));

        home.Settle(home.Ended(new(stage.stageObject!, SagaDifficulty.Normal)));
        // The battle ends without fallen heroes on a stage not won before, so it adds the full 3
        // stars.
        Assert.Equal(stars + 3, progress.GetStarsCollectionData(SagaDifficulty.Normal).starsCollected);

        // Writes level before rank, so 11/2 is level 11 at rank 2.
        static string Growth(IEnumerable<ICharacter> all) => string.Join(' ', all.Select(one => $"{one.Level}/{one.Rank}"));
    }
}
