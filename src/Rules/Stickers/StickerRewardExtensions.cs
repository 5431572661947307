using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Stickers;

public static class StickerRewardExtensions
{
    extension(PlayerReward reward)
    {
        /// The sticker that the reward gives. Null if the reward isn't a sticker of a known album.
        public StickerData? StickerCardData
            => reward.IsStickerCardReward && reward.StickerAlbum?.TryGetSticker(reward.StickerId, out var sticker, out _) == true ? sticker : null;

        /// The sticker album to which a reward such as a sticker pack belongs. If the reward doesn't name an album, that of the current or the last season.
        /// Null if there is no such album.
        public StickerAlbumConfigObject? StickerAlbum =>
            ProjectServicesLocator.TryLocate<IStickerAlbumCatalog>() is { } albums
                ? albums.GetAlbumConfig(reward.StickerAlbumId != 0 ? reward.StickerAlbumId : albums.LastAlbumId) : null;

        public bool IsOfAlbum => reward.rewardType is RewardType.StickerPack or RewardType.StickerJoker or RewardType.StickerCard or RewardType.StickerStarDust;

        /// Returns a copy of a sticker reward that belongs to the given sticker album. Needed since the content's rewards don't specify one.
        public PlayerReward InAlbum(int albumId)
        {
            var copy = reward.GetCopy();
            if (copy is { IsOfAlbum: true, var1: 0 }) copy.var1 = albumId;
            return copy;
        }
    }
}

/// Converts sticker rewards whose album has ended to gold and diamonds.
public sealed class ExpiredStickerConverter(Lazy<IStickerAlbumManager> albums, Lazy<IStickerAlbumCatalog> catalog)
{
    /// The id of the sticker album specified by the reward. If none is specified, that of the active album, or of the last one if none is active.
    public int AlbumOf(PlayerReward reward)
        => reward.StickerAlbumId != 0 ? reward.StickerAlbumId : albums.Value.ActiveAlbum?.AlbumId ?? catalog.Value.LastAlbumId;

    /// The reward to give instead of a sticker reward whose album has ended or has no room for further jokers, which replace missing stickers. Null if the
    /// reward can be given as it is.
    public PlayerReward? CompensationFor(PlayerReward reward)
    {
        if (!reward.IsOfAlbum) return null;
        var album = AlbumOf(reward);
        if (reward.IsStickerJokerReward ? albums.Value.GetJokerRoom(album) > 0 : albums.Value.IsActive(album)) return null;
        return reward.rewardType switch
        {
            RewardType.StickerPack => new(RewardType.gold, albums.Value.GetGoldForExpiredPacks(album, reward.StickerPackRarity, reward.amount)),
            RewardType.StickerCard => new(RewardType.gold, albums.Value.GetGoldForExpiredSticker(album, reward.StickerId, reward.amount)),
            RewardType.StickerStarDust => new(RewardType.gold, albums.Value.GetGoldForExpiredStarDust(album, reward.amount)),
            _ => CompensationForJokers(album, reward.amount),
        };
    }

    public PlayerReward CompensationForJokers(int album, int amount) =>
        new(RewardType.diamond, Math.Max(0, amount) * (albums.Value.GetAlbumConfig(album)?.JokerDiamondValue
            ?? StickerAlbumConfigObject.DEFAULT_JOKER_DIAMOND_VALUE));
}

/// Adds sticker rewards to the albums. Does nothing for players other than the local one, who have no albums.
sealed class StickerRewardGranter(Lazy<IStickerAlbumManager> lazyAlbums, ExpiredStickerConverter expiredStickers)
    : RewardGranterBase(RewardType.StickerPack, RewardType.StickerJoker, RewardType.StickerCard, RewardType.StickerStarDust)
{
    IStickerAlbumManager Albums => lazyAlbums.Value;

    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (!player.isMainLocalPlayer) return true;
        var album = expiredStickers.AlbumOf(reward);
        switch (reward.rewardType)
        {
            case RewardType.StickerPack when !Albums.TryAddPendingPacks(album, reward.StickerPackRarity, reward.amount):
                Pay(expiredStickers.CompensationFor(reward), "ExpiredStickerPack");
                break;
            case RewardType.StickerJoker:
                Pay(expiredStickers.CompensationForJokers(album, Albums.AddJokers(album, reward.amount)), "UnusableStickerJoker");
                break;
            case RewardType.StickerCard when reward.amount > 0:
                if (Albums.IsActive(album)) Albums.AddStickers(album, [.. Enumerable.Repeat(reward.StickerId, reward.amount)]);
                else Pay(expiredStickers.CompensationFor(reward), "ExpiredSticker");
                break;
            case RewardType.StickerStarDust when !Albums.TryAddStarDust(album, reward.amount):
                Pay(expiredStickers.CompensationFor(reward), "ExpiredStickerStarDust");
                break;
        }
        return true;

        void Pay(PlayerReward? instead, string details)
        {
            if (instead?.amount >= 1) player.CollectReward(instead, source, shouldSave: false, details);
        }
    }

    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        if (!player.isMainLocalPlayer) return;
        var (album, amount) = (expiredStickers.AlbumOf(reward), reward.amount);
        var missing = reward.rewardType switch
        {
            RewardType.StickerPack when !Albums.TryRemovePendingPacks(album, reward.StickerPackRarity, amount) =>
                $"{amount} pending {reward.StickerPackRarity} sticker packs not found in album {album}.",
            RewardType.StickerJoker when !Albums.TryRemoveJokers(album, amount) => $"{amount} sticker jokers not held in album {album}.",
            RewardType.StickerCard when !Albums.TryRemoveSticker(album, reward.StickerId, amount) =>
                $"{amount} copies of sticker {reward.StickerId} not owned in album {album}.",
            RewardType.StickerStarDust when !Albums.TryRemoveStarDust(album, amount) => $"{amount} Star Dust not held in album {album}.",
            _ => null,
        };
        if (missing != null) VududuzLogger.LogReportedError($"TakeReward: {missing}");
    }
}
