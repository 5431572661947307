using Game.Players;
using Game.Rewards;
using Game.Saves;

namespace Game.Stickers;

/// The shop in which the player pays with star dust, which he gets for duplicate stickers.
public interface IStickerVault
{
    StickerVaultStatus GetStatus(int albumId, int offerId);
    StickerVaultPurchase Buy(int albumId, int offerId);
}

/// The result of a purchase with star dust, which players get for duplicate stickers: the reason why it failed, or the rewards.
public readonly record struct StickerVaultPurchase(StickerVaultStatus Status, IReadOnlyList<PlayerReward> PaidRewards)
{
    public bool IsSuccess => Status == StickerVaultStatus.Available;
}

public sealed class StickerVault(IStickerAlbumManager albums, ISaveGameService saves, ILocalPlayerProvider players, IRewardsMutator mutator) : IStickerVault
{
    const string VAULT_SOURCE = "StickerVault";

    public StickerVaultStatus GetStatus(int albumId, int offerId) => albums.GetVaultStatus(albumId, offerId);

    public StickerVaultPurchase Buy(int albumId, int offerId)
    {
        using var _ = saves.BeginTransaction();
        if (albums.GetAlbumConfig(albumId) is not { } album || !albums.TryBuyVaultOffer(albumId, offerId, out var goods))
            return new(GetStatus(albumId, offerId), []);
        var grantedRewards = mutator.MutateRewards(goods, allowArtifactsToExceedLimit: true);
        if (grantedRewards.Count > 0) players.LocalPlayer?.CollectRewards(grantedRewards, new(VAULT_SOURCE), $"{album.AnalyticsName}_Vault{offerId}");
        return new(StickerVaultStatus.Available, grantedRewards);
    }
}
