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

        public bool HasUncollectedRewards => player.data.uncollectedRewards is { Length: > 0 };

        /// Keeps what a battle gave until the player has taken it, even over a restart.
        public void SaveEarnedRewards(PlayerReward[]? rewards, List<int>? rewardedCharactersSerialIds)
        {
            (player.data.uncollectedRewards, player.data.lastBattleSurvivorsSerialIds) = (rewards, rewardedCharactersSerialIds);
            player.data.actionsCounter += rewards?.Length ?? 1;
        }

        public void ClearEarnedRewards() => (player.data.uncollectedRewards, player.data.lastBattleSurvivorsSerialIds) = (null, null);

        public PlayerRewardsPackData? GetRewardPack(string packId) => player.data.rewardPacks.Find(pack => pack.id == packId);
        public PlayerRewardsPackData? GetRewardPack(int serialId) => player.data.rewardPacks.Find(pack => pack.serialId == serialId);
        public PlayerRewardsPackData? GetDiamondsRewardPack()
            => player.data.rewardPacks.Find(pack => GameConsts.DailyDiamonds.ORDERED_PACK_IDS.Contains(pack.id));

        public void RemoveRewardsPack(string packId) => player.data.rewardPacks.RemoveAll(pack => pack.id == packId);

        public PlayerRewardsPackData? GetAvailableToCollectRewardPack() =>
            player.data.rewardPacks.Find(pack => pack.nextUnlock.isInPast() && pack.GetNextRewardTier().tier != null
                && !GameConsts.DailyDiamonds.ORDERED_PACK_IDS.Contains(pack.id));
    }
}
