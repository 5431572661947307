using Game.Characters;
using Game.Rewards;
using Game.StaticData;

namespace Game.Completion;

/// The button that repeats a summon. Whether the player can afford it is checked regularly while it is shown.
public sealed record MultiSummonButtonConfig(string TopTitle, string CostAmount, string ButtonIcon, string? TooltipText, Func<bool>? CanPay = null);

/// The characters of a multiple summon. Those with a premium rarity get additional effects, and new ones a badge.
public sealed record MultiSummonCompletionScreenPayload(
    IReadOnlyList<ObjectRarity> PremiumRarities, IReadOnlyList<int> NewCharacters, bool IsDragonSummon, MultiSummonButtonConfig? SummonAgainButtonConfig)
    : CompletionScreenPayload(CompletionScreenViewState.CollectMultiSummon)
{
    /// True for rewards that appear with a special animation and sound: characters of certain rarities. Shards of a dragon only count if there are exactly
    /// enough of them for the whole dragon.
    public override bool IsPremiumReward(PlayerReward reward) =>
        reward.AsCharacterBaseData is { IsSupported: true } character && PremiumRarities.Contains(character.Rarity)
        && (reward.IsCharacterReward
            || character.IsDragon && reward.amount == DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(character.Rarity)
                .GetCostPerRank(1).shardsCost);

    public override bool IsNewCharacterReward(PlayerReward reward) => reward.rewardType == RewardType.hero && NewCharacters.Contains(reward.itemId);
}
