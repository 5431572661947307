using Game.Battles.Costs;
using Game.Rewards;

namespace Game.MultiBattles;

/// The summary of a series of battles. Uses copies, so that the original rewards aren't changed.
public sealed class SummaryData
{
    public List<PlayerReward> completionRewards { get; } = [];
    public List<PlayerReward> firstTimeOnlyRewards { get; } = [];
    public List<LabeledRewardsGroup> labeledRewards { get; } = [];

    /// The experience that each hero had when he joined the series of battles, by serial id.
    public Dictionary<int, int> HeroesXpData { get; } = [];

    public bool isXpRelevant { get; init; } = true;
    public BattleCurrencyType battleCurrencyType { get; init; } = BattleCurrencyType.Energy;
    public int startingPlayerLevel { get; init; }

    /// The reason from StopReasons, if the series of repeated battles has ended before its last battle.
    public string? stopReason { get; set; }

    public int battles { get; set; }
    public int victories { get; set; }
    public int xpEarned { get; set; }
    public int battleCurrencySpent { get; set; }
    public int artifactsSold { get; set; }
    public int goldFromArtifactsSold { get; set; }

    /// Adds rewards to the sum. Artifacts aren't copied, since they are unique objects with their own selling price.
    internal static void AddTo(List<PlayerReward> total, IEnumerable<PlayerReward> rewards)
    {
        foreach (var reward in rewards) total.AddOrIncreaseAmount(reward, copyOnNew: !reward.IsArtifactReward);
    }

    public void AddLabeled(string? label, bool shouldShowFirst, IEnumerable<PlayerReward> rewards)
    {
        var index = labeledRewards.FindIndex(group => group.Label == label);
        List<PlayerReward> total = index < 0 ? [] : [.. labeledRewards[index].Rewards];
        AddTo(total, rewards);
        if (index < 0) labeledRewards.Add(new(total, shouldShowFirst, ILabeledData.LabelType.FloatingBadge, null, label));
        else labeledRewards[index] = labeledRewards[index] with { Rewards = total };
    }
}
