using System.Diagnostics.CodeAnalysis;
using Game.Characters;
using Game.Rewards;

namespace Game.Stickers;

/// Manages the contents of the player's sticker albums. Doesn't give rewards and doesn't open packs.
public interface IStickerAlbumManager
{
    /// Raised with the album's id when the content of a sticker album has changed.
    event Action<int>? AlbumChanged;

    /// True if there is a sticker pack to open or the reward of a completed sticker set to collect.
    bool HasAlbumGift();

    /// The sticker album of the current season. Null between seasons, and while seasons are still locked for the player.
    StickerAlbumConfigObject? ActiveAlbum { get; }

    /// True if this sticker album currently accepts packs, star dust from duplicates, and jokers, which replace missing stickers.
    bool IsActive(int albumId);
    StickerAlbumConfigObject? OpenAlbum => ActiveAlbum is { } album && IsActive(album.AlbumId) ? album : null;

    StickerAlbumConfigObject? GetAlbumConfig(int albumId);
    StickerAlbumSaveData GetSave(int albumId);
    bool TryGetSave(int albumId, [MaybeNullWhen(false)] out StickerAlbumSaveData save);

    int GetPendingPackCount(int albumId);
    bool TryAddPendingPacks(int albumId, ObjectRarity rarity, int amount);
    bool TryRemovePendingPacks(int albumId, ObjectRarity rarity, int amount);
    void RemoveOldestPendingPacks(int albumId, int count);
    int GetGoldForExpiredPacks(int albumId, ObjectRarity rarity, int amount);

    IReadOnlyList<StickerGrant> AddStickers(int albumId, IReadOnlyList<int>? stickerIds);
    bool TryRemoveSticker(int albumId, int stickerId, int amount);
    int GetGoldForExpiredSticker(int albumId, int stickerId, int amount);
    int GetOwnedInSet(int albumId, int setId);
    bool IsSetComplete(int albumId, int setId);
    bool IsAlbumComplete(int albumId);

    IReadOnlyList<StickerCompletion> ClaimNewCompletions(int albumId);
    bool TryClaimAlbumCompletion(int albumId, [MaybeNullWhen(false)] out StickerCompletion completion);
    bool IsSetClaimable(int albumId, int setId);
    int GetClaimableSetCount(int albumId);
    bool TryClaimSet(int albumId, int setId, [MaybeNullWhen(false)] out StickerCompletion completion);

    StickerVaultStatus GetVaultStatus(int albumId, int offerId);
    bool TryBuyVaultOffer(int albumId, int offerId, out IReadOnlyList<PlayerReward> rewards);

    bool TryAddStarDust(int albumId, int amount);
    bool TryRemoveStarDust(int albumId, int amount);
    int GetGoldForExpiredStarDust(int albumId, int amount);

    int GetJokerCount(int albumId);
    bool ShouldBadgeJokers(int albumId);
    void MarkJokersSeen(int albumId);

    bool ShouldBadgeNewStickers(int albumId);
    void MarkNewStickersSeen(int albumId);
    bool IsStickerUnseen(int albumId, int stickerId);
    bool SetHasUnseen(int albumId, int setId);
    void MarkStickerSeen(int albumId, int stickerId);
    bool ShouldBadgeVault(int albumId);
    void MarkVaultSeen(int albumId);

    int GetMissingStickerCount(int albumId);

    /// The number of jokers that can still be added to the sticker album. Each replaces a missing sticker, so no more are accepted than the player can still
    /// use.
    int GetJokerRoom(int albumId);

    /// Adds jokers to a sticker album, each of which can replace a missing sticker. Returns the number of those that exceeded the limit and weren't added.
    int AddJokers(int albumId, int amount);
    bool TryRemoveJokers(int albumId, int amount);
    bool TryUseJoker(int albumId, int stickerId);
}

/// A sticker that was added to an album. A duplicate is converted to star dust.
public readonly record struct StickerGrant(int StickerId, bool IsNew, int StarDust);

/// A completed set of stickers, or the completed album.
public sealed record StickerCompletion(int SetId, string TitleLocKey, IReadOnlyList<PlayerReward> Rewards)
{
    public const int ALBUM = 0;

    public bool IsAlbum => SetId == ALBUM;
}

public enum StickerVaultStatus { Available = 0, NotEnoughStarDust = 1, SoldOut = 2, AlbumNotActive = 3, UnknownOffer = 4 }
