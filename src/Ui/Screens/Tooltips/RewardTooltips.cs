/*
 * Turns a reward into the properties of a tooltip. Explain passes artifacts on to
 * ArtifactTooltips, refuses heroes without supported base data, and otherwise joins the title and
 * description with the count from Owned and, for chance rewards, the rows from Content. A null
 * from Owned leaves the footer empty, and a chest that cannot be converted gives an empty list.
 */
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

/// Creates the tooltips for rewards, including the amount that the player owns.
public sealed class RewardTooltips(
    ILocalPlayerProvider players, IPlayerShardsManager shards, ArtifactTooltips artifacts, IChanceRewardDataManager chests, ILiveEventValueProvider eventValues)
{
    /// Creates the tooltip for a reward. Null if there is nothing to explain.
    public InfoTooltipProperties? Explain(PlayerReward reward, StaticSprite? picture, bool showsAmount)
    {
        if (reward.IsArtifactReward) return artifacts.ForReward(reward);
        var isHero = reward.rewardType == RewardType.hero;
        // The negated pattern also matches null, so missing base data and unsupported heroes are
        // both refused.
        if (isHero && reward.AsCharacterBaseData is not { IsSupported: true })
            return SwitchCaseUtils.LogErrorAndReturn<InfoTooltipProperties?>(
                $"Trying to show tooltip for a hero reward without base data! HeroId = {reward.itemId}", null);

        // The amount joins the title only if the caller asks for it and it is above 1: an amount
        // of 5 goes through RewardNames.Times, an amount of 1 leaves the plain title. Heroes show
        // no amount.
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

    /// The possible contents of a chest. Artifacts have no amount, since that number is their rank.
    IEnumerable<InfoTooltipProperties.InfoTooltipListItem> Content(PlayerReward chest) =>
        from possible in (chests.ConvertToChanceReward(chest)?.PossibleRewards ?? []).SelectMany(part => part.Rewards)
        select new InfoTooltipProperties.InfoTooltipListItem(
            RewardUtils.RewardToSprite(possible.reward), InfoTooltips.NameOf(possible.reward),
            possible.reward.ShowsRankForAmount ? "" : possible.ToRangeText());

    /// <summary>
    /// The first matching case wins. A count of 0 differs from null: it is shown in the footer,
    /// while null means that there is no count to show.
    /// </summary>
    int? Owned(PlayerReward reward)
        => players.LocalPlayer is not { } player ? null
            : reward.IsShardReward ? shards.GetShardCount(reward.itemId)
            : reward.IsItemOf(DeckCurrency) ? eventValues.Amount                             // the event stores this currency, not the inventory
            : IsCounted(reward) ? player.itemAmount(reward.itemType, reward.itemId)
            : null;

    /// <summary>
    /// Without item data the type is null and matches nothing in the list. An item type that should
    /// show its count must be added here, otherwise its footer stays empty.
    /// </summary>
    static bool IsCounted(PlayerReward reward) => reward.IsSummonCurrency || reward.IsDragonSummonCurrency || reward.itemData?.type
        is EnergyRefill or HeroSoul or Potion or PillarsCurrency or XpTome or SkillScroll or MegaHeroSoul or MegaXpTome or RewardsBooster or TalentItem
        or MultiBattleCurrency or DragonShopCurrency or DragonFood or DragonSkillCurrency or DragonSoul or ConstructionMaterial or ConstructionSpeedup;
}
