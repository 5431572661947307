/*
 * Draws the rewards of a dungeon level many times and compares how often each kind turns up with
 * the chance that players are shown. Print counts the drawn kinds, Told sums the displayed
 * chances, and both name kinds through KindOf, so a change there regroups both sides alike. Only
 * the largest difference per dungeon is printed, and judging it is left to the reader.
 */
using Game.Battles;
using Game.Campaign;
using Game.Dungeons;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Probabilities;
using Game.Stages;
using Game.Stages.Earnings;
using Tests.Players;

/// Compares the rewards of dungeon levels with the odds shown in their dialog.
static class DungeonOdds
{
    /// <summary>
    /// Luck alone still moves a result: a kind with a chance of 50 % has a standard deviation of
    /// about 0.16 points over this many draws. Level counts from 1.
    /// </summary>
    const int Draws = 100_000, Level = 10;

    /// One dungeon of each category whose dialog shows odds.
    static readonly RovuvodeType[] dungeons = [RovuvodeType.Wisdom, RovuvodeType.Artifacts1, RovuvodeType.Ironbound, RovuvodeType.RedDragonFood];

    [Benchmark("dungeons odds", "compares 100,000 rewards of one level of each category with its displayed odds")]
    public static void Print()
    {
        using var home = GrownPlayer.AtHome(day: 30);
        var rewards = home.Get<IBattleStageRewardsCalculator<RovuvodeStageData>>();
        foreach (var type in dungeons)
        {
            var stage = home.Get<IRovuvodeDefinitionProvider>().GetByType(type).Stages[Level - 1];
            // Nobody fights here, so the side of the enemies stays empty.
            var battle = new BattleInfo([.. home.Player.AllCharacters.Take(5)], []) { StageData = stage, localPlayer = home.Player };
            // Distinct counts a kind once per victory, however many of it drop, so the count
            // divided by Draws is the chance of finding at least one.
            var drawn = Enumerable.Range(0, Draws)
                .SelectMany(_ => rewards.CalculateRewards(battle, isFirstTime: false, victorious: true, isFirstBlitzVictory: false).CompletionRewards.Select(KindOf).Distinct())
                .CountBy(kind => kind).ToDictionary();
            var told = Told(rewards, stage);
            // The union keeps kinds that only one side knows, with 0 for the other. For example,
            // 25,300 draws against a displayed 0.25 are 0.3 points off.
            var errors = drawn.Keys.Union(told.Keys).Where(kind => kind != "gold")
                .Select(kind => (Kind: kind, Error: 100 * Math.Abs(drawn.GetValueOrDefault(kind) / (double)Draws - told.GetValueOrDefault(kind)))).ToList();
            var (farthest, error) = errors.MaxBy(one => one.Error);
            Console.WriteLine($"{type,-14} {errors.Count,3} finds, the farthest off by {error:0.00} points: {farthest}");
        }
    }

    static Dictionary<string, float> Told(IBattleStageRewardsCalculator<RovuvodeStageData> rewards, RovuvodeStageData stage) =>
        new RewardProbabilitiesViewModel(rewards.GetRewardProbabilities(stage, SagaDifficulty.Normal), artifacts: stage.PerDifficultyRewardsConfiguration[SagaDifficulty.Normal].ArtifactRewardMutationData)
            .ItemViewModels.SelectMany(list => list).GroupBy(cell => KindOf(cell.Reward!)).ToDictionary(alike => alike.Key, alike => alike.Sum(cell => cell.Chance));

    /// The group of a reward in the displayed odds. Random scrolls and glyphs have already become specific ones, and are grouped again.
    internal static string KindOf(PlayerReward reward) => reward switch
    {
        { IsArtifactReward: true } => $"{reward.ArtifactType} of set {reward.ArtifactSetId}, rank {reward.ArtifactRank}",
        { rewardType: RewardType.Glyph } => $"glyph, rank {reward.GlyphRank}",
        _ when reward.IsItemOf(PurchaseableItemTypes.XpTome) || reward.IsItemOf(PurchaseableItemTypes.InstantItem) => "book",
        { IsItem: true } => $"item {reward.itemId}",
        _ => $"{reward.rewardType}",
    };
}
