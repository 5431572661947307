/*
 * Adds or subtracts four kinds of sticker rewards in the saved albums of the main local player.
 * Give and TakeBack both call Change, with the amount or its negative, on the entry that Album
 * finds or creates. For other players nothing is booked, yet Give returns true.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;

namespace Game.Stickers;

/// Books them in their album. Only the player at this device has albums.
sealed class StickerGrant() : RewardGrant(RewardType.StickerPack, RewardType.StickerJoker, RewardType.StickerCard, RewardType.StickerStarDust)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (player.isMainLocalPlayer) Change(Album(player, reward), reward, reward.amount);
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        if (player.isMainLocalPlayer) Change(Album(player, reward), reward, -reward.amount);
    }

    /// <summary>
    /// Counts stop at 0: taking back 5 of 3 jokers leaves 0. Pending packs are a list with one
    /// entry per pack, so 2 packs add the same id twice and taking them back removes one entry per
    /// step.
    /// </summary>
    static void Change(StickerAlbumSaveData album, PlayerReward reward, int amount)
    {
        if (reward.rewardType == RewardType.StickerJoker) album.jokers = Math.Max(0, album.jokers + amount);
        else if (reward.rewardType == RewardType.StickerStarDust) album.starDust = Math.Max(0, album.starDust + amount);
        else if (reward.rewardType == RewardType.StickerCard)
            album.ownedCounts[reward.StickerId] = Math.Max(0, album.ownedCounts.GetValueOrDefault(reward.StickerId) + amount);
        else if (amount > 0) album.pendingPacks.AddRange(Enumerable.Repeat(reward.itemId, amount));
        else
            for (; amount < 0; amount++) album.pendingPacks.Remove(reward.itemId);
    }

    /// <summary>
    /// Creates and stores a missing album, even when a reward is taken back.
    /// </summary>
    static StickerAlbumSaveData Album(IPlayer player, PlayerReward reward)
    {
        var albums = player.data.StickerAlbums;
        if (!albums.TryGetValue(reward.StickerAlbumId, out var album)) albums[reward.StickerAlbumId] = album = new() { albumId = reward.StickerAlbumId };
        return album;
    }
}
