using Game.Rewards;
using Game.Rewards.Probabilities;

namespace Game.Stages.Earnings;

/// The chances of what a stage draws, then its gold and its experience, which are sure.
public sealed class StageRewardsProbabilitiesViewModel : RewardProbabilitiesViewModel
{
    /// In a dungeon gold and experience always have their cells, even where it gives none.
    public StageRewardsProbabilitiesViewModel(
        IEnumerable<IEnumerable<RewardProbability>> weightedLists, StageRewardsConfiguration prizes, string title, bool isDungeon = false)
        : base(weightedLists, prizes.CharacterRewardMutationData, prizes.ArtifactRewardMutationData)
    {
        Title = title;
        if (isDungeon || prizes.GoldReward > 0) Cells.Add(GoldRewardItem(prizes.GoldReward));
        if (isDungeon || prizes.XpReward > 0) Cells.Add(XpRewardItem(prizes.XpReward));
    }
}
