/*
 * Counts, describes and claims guild coins from two sources: gifts in MemberRewards and the daily
 * packs among the player's reward packs. PacksOf brings the packs up to the current time and picks
 * those for today or tomorrow; the counts, the tooltip and ClaimCoins build on it. HandleClaim
 * takes the gifts if there are some, and leaves the packs' coins to a later call.
 */
using System.Text;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Guilds.GuildShop;

/// The part that collects the coins that packs give each day, and gifts from other guild members.
public sealed partial class GuildShopManager
{
    /// <summary>
    /// Also true while a pack exists that has nothing to claim at the moment.
    /// </summary>
    public bool HasGuildCoinRewardsOrPacks => MemberRewards.Count > 0 || Packs.Any();
    public int CountOfGuildCoinsToCollect => Coins(isForTomorrow: false);
    public int CountOfGuildCoinsToCollectTomorrow => Coins(isForTomorrow: true);
    public bool ShouldShowRewardNotification => MemberRewards.Count > 0 || CountOfGuildCoinsToCollect > 0;

    public (int Packs, int Coins) CountOfUnclaimedGuildMemberRewards =>
        (MemberRewards.Count(reward => reward.type == GuildMemberRewardType.GuildPack),
            MemberRewards.Count(reward => reward.type == GuildMemberRewardType.GuildCoins));

    /// <summary>
    /// This is the player's own list, so clearing it changes the saved data. Without a player it is
    /// a new, empty list.
    /// </summary>
    List<UncollectedGuildShopMemberRewardsData> MemberRewards => players.LocalPlayer?.data.UncollectedGuildShopMemberRewardsData ?? [];
    IEnumerable<PlayerRewardsPackData> Packs =>
        players.LocalPlayer?.data.rewardPacks.Where(pack => pack.id is GameConsts.GuildShop.DAILY_PACK_ID or GameConsts.GuildShop.DAILY_MEMBERS_PACK_ID) ?? [];

    public void HandleClaim()
    {
        if (players.LocalPlayer is { } player)
        {
            // Gifts come first, since they can add packs whose coins the following claim then
            // collects.
            if (MemberRewards.Count > 0) ClaimMemberRewards(player);
            else ClaimCoins(player);
        }
        signals.TryFire(new GuildShopMessagesChangedSignal());
    }

    public bool TryBuildGuildCoinsTooltipDescription(bool isForTomorrow, out string description)
    {
        var lines = new StringBuilder();
        foreach (var pack in PacksOf(isForTomorrow))
        {
            // Leaves out packs with no next tier, with a day below 1, or whose first reward isn't
            // a positive number of coins. Coins, in contrast, adds up the coin rewards of the
            // whole tier.
            if (pack.GetNextRewardTier() is not ({ rewards: [var first, ..] }, >= 1 and var day) || !IsCoins(first) || first.amount == 0) continue;
            // If the count without instant tiers is 0, the number of tiers stands in. With 7 such
            // days and day 3 next, the line gets 3 and 7.
            lines.Append("Guilds.Shop.CoinsAmountTooltipSingleLine".Translate(
                ("count", first.amount.ToGameString()), ("currentDay", day),
                ("totalDays", pack.GetTiersCountWithoutInstant() is > 0 and var days ? days : pack.tiers!.Count))).Append('\n');
        }
        description = $"{lines}";
        return lines.Length > 0;
    }

    /// <summary>
    /// Two packs whose next tiers give 50 and 25 coins make 75.
    /// </summary>
    int Coins(bool isForTomorrow) => PacksOf(isForTomorrow)
        .SelectMany(pack => pack.GetNextRewardTier().tier?.rewards ?? []).Where(IsCoins).Sum(reward => reward.amount);

    static bool IsCoins(PlayerReward reward) => reward is { IsItem: true, itemId: ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY };

    IEnumerable<PlayerRewardsPackData> PacksOf(bool isForTomorrow)
    {
        foreach (var pack in Packs)
        {
            // Must come before CanClaim, so that the pack is judged by the current time. This
            // means that even reading a count can update the packs.
            pack.AdjustToClock(clock);
            // A pack that can be claimed now counts for today and not for tomorrow. Another one
            // counts for tomorrow if it unlocks by midnight, and is left out if it unlocks later.
            if (pack.CanClaim(clock) ? !isForTomorrow : isForTomorrow && pack.nextUnlock <= Midnight.toRoundedTimestamp()) yield return pack;
        }
    }

    /// Collects the gifts that the player got because other guild members bought guild coins. Some gifts are packs that give coins every day, beginning with
    /// the next claim.
    void ClaimMemberRewards(IPlayer player)
    {
        List<PlayerReward> rewards;
        using (saves.BeginTransaction())
        {
            // The last gift in the list comes first. The rewards must be gathered before the list
            // is cleared.
            rewards = [.. MemberRewards.AsEnumerable().Reverse().SelectMany(present => present.Rewards)];
            MemberRewards.Clear();
            foreach (var reward in rewards)
            {
                // Added as a separate pack, since each pack counts its own days.
                if (reward.rewardType == RewardType.dailyPack && reward.ConvertToRewardsPack(clock) is { } pack) player.data.rewardPacks.Add(pack);
                else if (reward.rewardType != RewardType.dailyPack) player.CollectReward(reward, new("GuildCoinsSystemMessage"));
            }
        }
        signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(rewards)));
    }

    void ClaimCoins(IPlayer player)
    {
        List<PlayerReward> rewards = [];
        using (saves.BeginTransaction())
        {
            // The list is fixed before collecting, because PacksOf is lazy and collecting a pack
            // can change whether it is claimable.
            foreach (var pack in PacksOf(isForTomorrow: false).Where(pack => pack.GetNextRewardTier().tier != null).ToList())
                rewards.AddRange(player.CollectRewardPack(pack).tier?.rewards ?? []);
            if (rewards.Count == 0) return;
            player.CollectRewards(rewards, new("GuildCoinsPack"));
        }
        // Runs after the transaction, when the coins have been given. The check for an empty list
        // above makes index 0 valid.
        OnAnimateClaimCoins?.Invoke(GoldSystem.GetMergedRewards(rewards)[0]);
    }
}
