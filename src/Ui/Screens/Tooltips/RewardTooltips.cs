using Engine.Drawing;
using Game.Characters;
using Game.Currencies;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Looks;
using Game.Widgets.Pictures;
using Infrastructure.Enums;
using static Game.Rewards.Items.PurchaseableItemTypes;
using static Game.Wording.GameConsts;

namespace Game.Screens.Tooltips;

/// What a reward is, and how much of it the player has.
public sealed class RewardTooltips(
    ILocalPlayerProvider players, IPlayerShardsManager shards, ArtifactTooltips artifacts, IChanceRewardDataManager chests, ILiveEventValueProvider deck)
{
    /// None where there is nothing to tell.
    public InfoTooltipProperties? Explain(PlayerReward reward, StaticSprite? picture, bool showsAmount)
    {
        if (reward.IsArtifactReward) return artifacts.ForReward(reward);
        var isHero = reward.rewardType == RewardType.hero;
        if (isHero && reward.AsCharacterBaseData is not { IsSupported: true })
            return SwitchCaseUtils.LogErrorAndReturn<InfoTooltipProperties?>(
                $"Trying to show tooltip for a hero reward without base data! HeroId = {reward.itemId}", null);

        var (title, description) = InfoTooltips.TitleAndDescriptionForReward(reward);
        return new()
        {
            Title = showsAmount && !isHero && reward.amount > 1 ? RewardNames.Times(reward.amount, title) : title,
            Description = description,
            FooterCenterText = Owned(reward) is { } count ? $"{InfoTooltips.YouHave} {count}" : "",
            TitleImage = reward.IsStickerCardReward ? null : picture,
            ListItems = reward.IsChanceReward ? [.. Content(reward)] : null,
        };
    }

    /// What a chest may hold. The number of an artifact is its rank, and tells nothing of how many there are.
    IEnumerable<InfoTooltipProperties.InfoTooltipListItem> Content(PlayerReward chest) =>
        from possible in (chests.ConvertToChanceReward(chest)?.PossibleRewards ?? []).SelectMany(part => part.Rewards)
        select new InfoTooltipProperties.InfoTooltipListItem(
            RewardUtils.RewardToSprite(possible.reward), InfoTooltips.NameOf(possible.reward),
            possible.reward.ShowsRankForAmount ? "" : possible.ToRangeText());

    int? Owned(PlayerReward reward)
        => players.LocalPlayer is not { } player ? null
            : reward.IsShardReward ? shards.GetShardCount(reward.itemId)
            : reward.IsItemOf(DeckCurrency) ? deck.Amount                             // the event keeps them, not the bag
            : IsCounted(reward) ? player.itemAmount(reward.itemType, reward.itemId)
            : null;

    static bool IsCounted(PlayerReward reward) => reward.IsSummonCurrency || reward.IsDragonSummonCurrency || reward.itemData?.type
        is EnergyRefill or HeroSoul or Potion or PillarsCurrency or XpTome or SkillScroll or MegaHeroSoul or MegaXpTome or RewardsBooster or TalentItem
        or MultiBattleCurrency or DragonShopCurrency or DragonFood or DragonSkillCurrency or DragonSoul or ConstructionMaterial or ConstructionSpeedup;
}
