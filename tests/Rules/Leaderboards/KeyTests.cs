/*
 * Checks which pairs of stage and difficulty have a leaderboard, and under which key.
 * StageLeaderboardKey.TryCreate is first given hand-written stage names through PlainStage,
 * including names it must reject, and then the stages of the real content. A null result means
 * that there is no board.
 */
using Game.Campaign;
using Game.Dungeons;
using Game.Leaderboards;
using Game.Stages;
using Tests.Players;
using Xunit;
using static Game.Campaign.SagaDifficulty;

namespace Tests.Leaderboards;

public sealed class KeyTests
{
    /// A stage with its leaderboard, and the difficulties that have one.
    [Theory]
    [InlineData("DungeonStage-Wisdom-12", "DungeonStage-Wisdom-12", new[] { Normal, Hard, Brutal, Nightmare, UltraNightmare })]
    [InlineData("DungeonStage-PhantomPurple-3", "PhantomStage-Purple-3", new[] { Normal, Hard, Brutal, Nightmare, UltraNightmare })]
    [InlineData("PhantomStage-PurplePortal-3", "PhantomStage-Purple-3", new[] { Normal, Hard, Brutal, Nightmare, UltraNightmare })]
    [InlineData("CampaignStage-E01-S03", "CampaignStage-E01-S03", new[] { UltraNightmare })]
    [InlineData("VazovidiStage-C2-Boss-1", "VazovidiStage-C2-Boss-1", new[] { Normal, Hard })]
    [InlineData("VazovidiStage-C2-Tower-4", "VazovidiStage-C2-Tower-4", new[] { Normal, Hard })]
    [InlineData("VazovidiStage-C2-Battle-4", null, new SagaDifficulty[0])]
    [InlineData("DungeonStage-Wisdom_A-12", null, new SagaDifficulty[0])]
    [InlineData("dungeonstage-Wisdom-1", null, new SagaDifficulty[0])]
    public void Some_stages_have_boards(string stage, string? boardKey, SagaDifficulty[] difficulties)
    {
        // Goes through all difficulties, not just the listed ones, so a board too many fails as
        // well. For CampaignStage-E01-S03, Normal to Nightmare must give null and only
        // UltraNightmare a key. boardKey is read only for listed difficulties, so rows with null
        // need none. Two stage names may share a board: PhantomPurple and PurplePortal both lead
        // to PhantomStage-Purple-3.
        foreach (var difficulty in Enum.GetValues<SagaDifficulty>())
            Assert.Equal(difficulties.Contains(difficulty) ? new StageLeaderboardKey(boardKey!, difficulty) : null, StageLeaderboardKey.TryCreate(new PlainStage(stage), difficulty));
    }

    [Fact]
    public void All_dungeons_and_the_hardest_campaign_have_boards()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        // Guards against content whose stage names the key doesn't understand: a new dungeon with
        // an unknown pattern fails here.
        Assert.All(home.Get<IRovuvodeDefinitionProvider>().GetAll().SelectMany(dungeon => dungeon.Stages), stage => Assert.NotNull(StageLeaderboardKey.TryCreate(stage, Brutal)));
        // Campaign stages are asked for UltraNightmare, as lower difficulties have no board there.
        Assert.All(RealContent.Tables.Campaign.Stages.Values, stage => Assert.NotNull(StageLeaderboardKey.TryCreate(stage, UltraNightmare)));
    }

    /// <summary>
    /// Only the StageID differs between rows; the rest is constant, so the key can't depend on it.
    /// </summary>
    sealed record PlainStage(string StageID) : IStageData
    {
        public string TitleLocalized => "";
        public string AnalyticsTitle => "";
        public string DescriptionLocalized => "";
        public StageType StageType => default;
        public IReadOnlyList<string> BackgroundMusicClipReferences => [];
    }
}
