using Game.Characters;
using Game.Rewards;

namespace Game.Stickers.Opening;

public enum StickerPackOpenError { None = 0, NoPacks = 1, AlbumClosed = 2, Busy = 3, Cancelled = 4, ServerFailed = 5 }

/// The stickers of each opened pack, and the sets and albums that they have completed, with the rewards that the player has already received for that.
public sealed record StickerPackOpenResult(StickerPackOpenError Error, IReadOnlyList<OpenedStickerPack> Packs, IReadOnlyList<PaidStickerCompletion> Completions)
{
    public bool IsSuccess => Error == StickerPackOpenError.None;

    public static StickerPackOpenResult Failed(StickerPackOpenError error) => new(error, [], []);
    public static StickerPackOpenResult Success(IReadOnlyList<OpenedStickerPack> packs, IReadOnlyList<PaidStickerCompletion> completions) =>
        new(StickerPackOpenError.None, packs, completions);
}

public sealed record OpenedStickerPack(ObjectRarity Rarity, IReadOnlyList<StickerGrant> Stickers);

/// A completed sticker set or album, with the rewards that the player has received for it.
public sealed record PaidStickerCompletion(StickerCompletion Completion, IReadOnlyList<PlayerReward> PaidRewards);

public sealed record StickerJokerUse(bool IsSuccess, int StickerId, IReadOnlyList<PaidStickerCompletion> Completions)
{
    public static StickerJokerUse Failed { get; } = new(false, 0, []);
}

public readonly record struct StickerPacksOpenedSignal(int AlbumId);
