using Game.Rewards;
using Game.Rewards.Probabilities;

namespace Game.Stages.Earnings;

/// The drop chances of a stage's rewards, followed by its guaranteed gold and experience.
public sealed class StageRewardsProbabilitiesViewModel : RewardProbabilitiesViewModel
{
    /// Lists the drop chances of a stage's rewards. Gold and experience are only listed if the stage gives any; with isDungeon, they are always listed.
    public StageRewardsProbabilitiesViewModel(
        IEnumerable<IEnumerable<RewardProbability>> weightedLists, StageRewardsConfiguration prizes, string title, bool isDungeon = false)
        : base(weightedLists, prizes.CharacterRewardMutationData, prizes.ArtifactRewardMutationData)
    {
        Title = title;
        if (isDungeon || prizes.GoldReward > 0) Cells.Add(GoldRewardItem(prizes.GoldReward));
        if (isDungeon || prizes.XpReward > 0) Cells.Add(XpRewardItem(prizes.XpReward));
    }
}
