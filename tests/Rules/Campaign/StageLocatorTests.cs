/*
 * Checks where the locator sends a player who looks for the next stage, an artifact, a set or a
 * hero. The constructor builds a tiny campaign, and the theory wins a given number of stages in
 * order before it asks. Each answer is turned into short words, so that one row of data shows the
 * whole picture at that point of progress.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Campaign.Locating;
using Game.Stages;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Campaign.SagaDifficulty;

namespace Tests.Campaign;

/// Two lands with two stages each. The second land drops set 7, with boots on its first stage, and the hero Bram. Ansa joins after the first victory.
public sealed class StageLocatorTests : IDisposable
{
    const int Set = 7;
    readonly Household home;

    public StageLocatorTests()
    {
        EpisodeData[] lands = [new() { episodeName = "", episodeNumber = 1, stagesAmount = 2 }, new() { episodeName = "", episodeNumber = 2, stagesAmount = 2, episodeArtifactSet = "wind" }];
        lands[0].characterRewardsPerDifficulty.Add(Normal, [new([], [Household.ANSA])]);
        foreach (var difficulty in new[] { Normal, Hard })
        {
            lands[1].artifactDataPerDifficulty.Add(difficulty, [new(ArtifactType.Boots, 1 + (int)difficulty, 3), new(ArtifactType.Weapon, 1, 1)]);
            lands[1].characterRewardsPerDifficulty.Add(difficulty, [new([Household.BRAM], [])]);
        }
        // The land names its set "wind", while the locator is asked for id 7. This table ties the
        // two together.
        home = new(new FakeDisk(), content: RealContent.Tables with
        {
            Campaign = new EpisodeIndices(lands, new Dictionary<string, CampaignStageData>()),
            ArtifactSets = [new() { Id = Set, Name = "wind", Rarity = default, PieceCount = 2, BonusStatus = null!, Sprite = "" }],
        });
    }

    public void Dispose() => home.Dispose();

    /// <summary>
    /// After 4 victories Hard has begun but its second land is locked, so boots and set still point
    /// to Normal, while the hero's list already names Hard as locked. After 6 that land is open and
    /// Hard comes first.
    /// </summary>
    [Theory]
    [InlineData(0, "1-1 Normal", "2-1 Normal locked", "2 Normal locked", "1 Normal", "2 Normal locked")]
    [InlineData(2, "2-1 Normal", "2-1 Normal", "2 Normal", "", "2 Normal")]
    [InlineData(4, "1-1 Hard", "2-1 Normal", "2 Normal", "", "2 Hard locked, 2 Normal")]
    [InlineData(6, "2-1 Hard", "2-1 Hard", "2 Hard", "", "2 Hard, 2 Normal")]
    [InlineData(20, "2-2 UltraNightmare", "2-1 Hard", "2 UltraNightmare", "", "2 Hard, 2 Normal")]
    public void It_leads_to_the_hardest_place_that_is_open(int victories, string next, string boots, string set, string ansa, string bram)
    {
        // All four stages of one difficulty come before the next difficulty, so 4 victories finish
        // Normal and 6 also finish the first land on Hard. Take stops early if the road is
        // shorter.
        var road = from difficulty in SagaDifficultyExtensions.SortedDifficulties from stage in home.AllStages select (stage.stageId, difficulty);
        foreach (var (id, difficulty) in road.Take(victories))
            home.Get<IGameProgressManager>().CompleteCampaignStage(id, null, StageStars.OneStar, EpisodeType.Story, null, difficulty);
        var locator = home.Get<IStageLocator>();

        Assert.Equal(next, Words(locator.GetFirstUnlockedAndUncompletedStageId(shouldReturnSpecificStage: true)!.Value));
        Assert.Equal(boots, Words(locator.GetFirstStageWithArtifactReward(Set, ArtifactType.Boots)!.Value));
        Assert.Equal(set, Words(locator.GetFirstEpisodeWithArtifactSet(Set)!.Value));
        Assert.Equal((ansa, bram), (PlacesOf(Household.ANSA), PlacesOf(Household.BRAM)));
        Assert.Null(locator.GetFirstStageWithArtifactReward(Set, ArtifactType.Helmet));

        string PlacesOf(int hero)
        {
            var places = new List<StageLocatorResult>();
            locator.GetEpisodeListWithCharacterId(hero, places);
            return string.Join(", ", places.Select(Words));
        }
    }

    /// <summary>
    /// A stage number of 0 means that the place is a whole land, so only the episode is written.
    /// </summary>
    static string Words(StageLocatorResult place) =>
        $"{place.episodeNumber}{(place.stageNumber > 0 ? $"-{place.stageNumber}" : "")} {place.difficulty}{(place.isUnlocked ? "" : " locked")}";
}
