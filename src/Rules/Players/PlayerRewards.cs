/*
 * Stores battle rewards until they are collected, and finds or removes reward packs.
 * SaveEarnedRewards fills the rewards and the survivors' serial ids together, and
 * ClearEarnedRewards, which Player.CollectRewards calls, empties both. The pack searches return
 * the first match in list order, or null.
 */
using Game.Rewards;
using Game.Wording;
using Infrastructure.Clocks;

namespace Game.Players;

public static class PlayerRewards
{
    extension(IPlayer player)
    {
        public void RefundRewards(IEnumerable<PlayerReward> rewardsToTake)
        {
            foreach (var reward in rewardsToTake) player.RefundReward(reward);
        }

        // False for both null and an empty array.
        public bool HasUncollectedRewards => player.data.uncollectedRewards is { Length: > 0 };

        /// Saves the rewards of a battle until the player collects them, even if the game is restarted before that.
        public void SaveEarnedRewards(PlayerReward[]? rewards, List<int>? rewardedCharactersSerialIds)
        {
            (player.data.uncollectedRewards, player.data.lastBattleSurvivorsSerialIds) = (rewards, rewardedCharactersSerialIds);
            // Three rewards add 3, null adds 1 and an empty array adds 0.
            player.data.actionsCounter += rewards?.Length ?? 1;
        }

        public void ClearEarnedRewards() => (player.data.uncollectedRewards, player.data.lastBattleSurvivorsSerialIds) = (null, null);

        // Several packs can share an id, since AddRewardsPack keeps an unfinished one and adds the
        // new one behind it. The older one is found first.
        public PlayerRewardsPackData? GetRewardPack(string packId) => player.data.rewardPacks.Find(pack => pack.id == packId);
        public PlayerRewardsPackData? GetRewardPack(int serialId) => player.data.rewardPacks.Find(pack => pack.serialId == serialId);
        public PlayerRewardsPackData? GetDiamondsRewardPack()
            => player.data.rewardPacks.Find(pack => GameConsts.DailyDiamonds.ORDERED_PACK_IDS.Contains(pack.id));

        // Removes all packs with this id, even those with tiers left.
        public void RemoveRewardsPack(string packId) => player.data.rewardPacks.RemoveAll(pack => pack.id == packId);

        // The unlock time must have passed and a tier must be left. Daily diamond packs are
        // skipped, as GetDiamondsRewardPack finds those.
        public PlayerRewardsPackData? GetAvailableToCollectRewardPack() =>
            player.data.rewardPacks.Find(pack => pack.nextUnlock.isInPast() && pack.GetNextRewardTier().tier != null
                && !GameConsts.DailyDiamonds.ORDERED_PACK_IDS.Contains(pack.id));
    }
}
