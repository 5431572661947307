using Game.Characters;
using Game.Rewards;
using Game.StaticData;

namespace Game.Completion;

/// The button that repeats the summon, as the tavern shows it now. Whether the player can pay is asked again while it is shown.
public sealed record MultiSummonButtonConfig(string TopTitle, string CostAmount, string ButtonIcon, string? TooltipText, Func<bool>? CanPay = null);

/// The characters of one summon. The rarest are shown with more effects, and new ones have a badge.
public sealed record MultiSummonCompletionScreenPayload(
    IReadOnlyList<ObjectRarity> PremiumRarities, IReadOnlyList<int> NewCharacters, bool IsDragonSummon, MultiSummonButtonConfig? SummonAgainButtonConfig)
    : CompletionScreenPayload(CompletionScreenViewState.CollectMultiSummon)
{
    /// Shards of a dragon count only if they are as many as a whole dragon needs.
    public override bool IsPremiumReward(PlayerReward reward) =>
        reward.AsCharacterBaseData is { IsSupported: true } character && PremiumRarities.Contains(character.Rarity)
        && (reward.IsCharacterReward
            || character.IsDragon && reward.amount == DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(character.Rarity).GetCostPerRank(1).shardsCost);

    public override bool IsNewCharacterReward(PlayerReward reward) => reward.rewardType == RewardType.hero && NewCharacters.Contains(reward.itemId);
}
