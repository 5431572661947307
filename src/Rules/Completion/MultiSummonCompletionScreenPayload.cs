using Game.Characters;
using Game.Rewards;
using Game.StaticData;

namespace Game.Completion;

/// The button that calls as many again, as the tavern shows it now. Whether the player can pay may change while it is seen.
public sealed record MultiSummonButtonConfig(string TopTitle, string CostAmount, string ButtonIcon, string? TooltipText, Func<bool>? CanPay = null);

/// All who came at once. The rarest come with more ado, and those who were never met wear a badge.
public sealed record MultiSummonCompletionScreenPayload(
    IReadOnlyList<ObjectRarity> PremiumRarities, IReadOnlyList<int> NewCharacters, bool IsDragonSummon, MultiSummonButtonConfig? SummonAgainButtonConfig)
    : CompletionScreenPayload(CompletionScreenViewState.CollectMultiSummon)
{
    /// Of a dragon's shards only as many as make a whole dragon.
    public override bool IsPremiumReward(PlayerReward reward) =>
        reward.AsCharacterBaseData is { IsSupported: true } character && PremiumRarities.Contains(character.Rarity)
        && (reward.IsCharacterReward
            || character.IsDragon && reward.amount == DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(character.Rarity).GetCostPerRank(1).shardsCost);

    public override bool IsNewCharacterReward(PlayerReward reward) => reward.rewardType == RewardType.hero && NewCharacters.Contains(reward.itemId);
}
