/*
 * Opens pending sticker packs and pays out completed sets and albums, also when a joker supplies
 * the last sticker. OpenPendingPacks lets SummonRunner drive a StickerSummonRoller and adds the
 * stickers only if that run neither failed nor was cancelled. Stickers, counters, pack removal and
 * rewards then share one save transaction, and the signal is fired after it. While IsOpening is
 * set, a second opening, claims and jokers are turned away. Payouts go through Pay, which expects
 * a completion that the album manager has just handed out.
 */
using Game.Analytics;
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Summons.Running;
using Infrastructure.Chance;
using Infrastructure.Signals;

namespace Game.Stickers.Opening;

public interface IStickerPackOpener
{
    bool IsOpening { get; }

    /// Opens the player's oldest sticker packs for this album, at most MAX_PACKS_PER_OPEN at once. If anything fails, the packs stay unopened.
    Task<StickerPackOpenResult> OpenPendingPacks(int albumId, CancellationToken token);

    PaidStickerCompletion? ClaimSetRewards(int albumId, int setId);
    PaidStickerCompletion? ClaimAlbumCompletion(int albumId);
    IReadOnlyList<PaidStickerCompletion> ClaimPendingCompletions(int albumId);
    StickerJokerUse UseJoker(int albumId, int stickerId);
}

/// Opens sticker packs. As with hero summons, the results are reported to the server before the player gets them. The rewards of completed sets are given
/// immediately.
public sealed class StickerPackOpener(
    IStickerAlbumManager albums, SummonRunner runner, ISaveGameService saves, IProjectContextSignalBus signals, ILocalPlayerProvider players,
    IRewardsMutator mutator, IAnalyticsManager analytics) : IStickerPackOpener
{
    public const int MAX_PACKS_PER_OPEN = 10;
    const string SET_COMPLETE_SOURCE = "StickerSetComplete", ALBUM_COMPLETE_SOURCE = "StickerAlbumComplete";

    public bool IsOpening { get; private set; }

    public async Task<StickerPackOpenResult> OpenPendingPacks(int albumId, CancellationToken token)
    {
        if (IsOpening) return StickerPackOpenResult.Failed(StickerPackOpenError.Busy);
        IsOpening = true;
        // Awaited inside the try, so the finally block resets the flag only when the run has
        // ended, and also when it throws.
        try { return await runner.RunExclusive(token, () => Open(albumId, token), StickerPackOpenResult.Failed(StickerPackOpenError.Cancelled)); }
        finally { IsOpening = false; }
    }

    async Task<StickerPackOpenResult> Open(int albumId, CancellationToken token)
    {
        if (albums.GetAlbumConfig(albumId) is not { } album || !albums.IsActive(albumId)) return StickerPackOpenResult.Failed(StickerPackOpenError.AlbumClosed);
        var save = albums.GetSave(albumId);
        if (save.pendingPacks.Count == 0) return StickerPackOpenResult.Failed(StickerPackOpenError.NoPacks);

        // Copied before the await, since later steps need the same packs in the same order. With
        // 13 pending packs, the first 10 are taken and 3 remain.
        List<ObjectRarity> rarities = [.. save.pendingPacks.Take(MAX_PACKS_PER_OPEN).Select(rarity => (ObjectRarity)rarity)];
        var roller = new StickerSummonRoller(album, save, rarities, GameRandom.Active);
        var outcome = await runner.Run(token, roller, roller.TotalStickers);
        if (outcome is SummonRunOutcome.Cancelled or SummonRunOutcome.CancelledAfterReport) return StickerPackOpenResult.Failed(StickerPackOpenError.Cancelled);
        if (outcome is SummonRunOutcome.Failed) return StickerPackOpenResult.Failed(StickerPackOpenError.ServerFailed);
        // The album may have closed during the await. This method has removed nothing from
        // pendingPacks yet, so the packs stay pending.
        if (!albums.IsActive(albumId)) return StickerPackOpenResult.Failed(StickerPackOpenError.AlbumClosed);

        List<OpenedStickerPack> packs = [];
        IReadOnlyList<PaidStickerCompletion> completions;
        using (saves.BeginTransaction())
        {
            var grants = albums.AddStickers(albumId, roller.RolledStickerIds);
            var next = 0;
            // Cuts the flat list of grants into packs, which relies on one grant per rolled id in
            // the same order. With pack sizes 2 and 3, the first pack gets grants 0 and 1, then
            // next becomes 2 and the second pack gets grants 2 to 4. PackSize receives the index
            // of the finished pack, because pack++ yields the old value.
            for (var pack = 0; pack < rarities.Count; next += roller.PackSize(pack++))
                packs.Add(new(rarities[pack], [.. grants.Skip(next).Take(roller.PackSize(pack))]));
            save.packsOpened += rarities.Count;
            save.legendaryPacksSinceNewFrost = roller.LegendaryPacksSinceNewFrost;
            // Uses the copied count, not the current length of pendingPacks, which may have grown
            // during the await.
            albums.RemoveOldestPendingPacks(albumId, rarities.Count);
            // Must follow AddStickers, otherwise the sets that these packs fill could not be
            // claimed yet.
            completions = PayAllCompletions(album);
        }
        signals.TryFire(new StickerPacksOpenedSignal(albumId));
        return StickerPackOpenResult.Success(packs, completions);
    }

    public PaidStickerCompletion? ClaimSetRewards(int albumId, int setId)
    {
        if (IsOpening || albums.GetAlbumConfig(albumId) is not { } album) return null;
        using var _ = saves.BeginTransaction();
        return albums.TryClaimSet(albumId, setId, out var completion) ? Pay(album, completion) : null;
    }

    public PaidStickerCompletion? ClaimAlbumCompletion(int albumId)
    {
        if (IsOpening || albums.GetAlbumConfig(albumId) is not { } album || !albums.IsActive(albumId)) return null;
        using var _ = saves.BeginTransaction();
        return albums.TryClaimAlbumCompletion(albumId, out var completion) ? Pay(album, completion) : null;
    }

    public IReadOnlyList<PaidStickerCompletion> ClaimPendingCompletions(int albumId)
    {
        if (IsOpening || albums.GetAlbumConfig(albumId) is not { } album || !albums.IsActive(albumId)) return [];
        using var _ = saves.BeginTransaction();
        return PayAllCompletions(album);
    }

    public StickerJokerUse UseJoker(int albumId, int stickerId)
    {
        // The analytics report below needs the sticker and its set. Looking them up first also
        // makes an unknown id fail before a joker is spent.
        if (IsOpening || albums.GetAlbumConfig(albumId) is not { } album || !album.TryGetSticker(stickerId, out var sticker, out var set))
            return StickerJokerUse.Failed;
        IReadOnlyList<PaidStickerCompletion> completions;
        using (saves.BeginTransaction())
        {
            if (!albums.TryUseJoker(albumId, stickerId)) return StickerJokerUse.Failed;
            completions = PayAllCompletions(album);
        }
        analytics.ReportJokerUsed(album, sticker, set, isAuto: false);
        // The same signal as for opened packs, although only a joker was used, so its receivers
        // can't assume that a pack was opened.
        signals.TryFire(new StickerPacksOpenedSignal(albumId));
        return new(true, stickerId, completions);
    }

    IReadOnlyList<PaidStickerCompletion> PayAllCompletions(StickerAlbumConfigObject album)
    {
        List<PaidStickerCompletion> paid = [];
        foreach (var set in album.Sets)
            if (albums.TryClaimSet(album.AlbumId, set.Id, out var page)) paid.Add(Pay(album, page));
        // Tried after the sets, so the set that completes the album comes before the album in the
        // list.
        if (albums.TryClaimAlbumCompletion(album.AlbumId, out var all)) paid.Add(Pay(album, all));
        return paid;
    }

    PaidStickerCompletion Pay(StickerAlbumConfigObject album, StickerCompletion completion)
    {
        // The mutator's result is what gets collected and returned, not completion.Rewards. If it
        // is empty, nothing is collected, but the caller still gets the completion.
        var grantedRewards = mutator.MutateRewards(completion.Rewards, allowArtifactsToExceedLimit: true);
        if (grantedRewards.Count > 0)
            players.LocalPlayer?.CollectRewards(grantedRewards, new(completion.IsAlbum ? ALBUM_COMPLETE_SOURCE : SET_COMPLETE_SOURCE),
                completion.IsAlbum ? album.AnalyticsName : $"{album.AnalyticsName}_Set{completion.SetId}");
        return new(completion, grantedRewards);
    }
}
