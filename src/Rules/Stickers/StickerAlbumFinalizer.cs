using Game.Analytics;
using Game.Characters;
using Game.Inbox;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// What the player receives when a sticker album ends: Gold for the unopened packs (PacksConverted) and the remaining star dust, and the rewards of completed
/// sets. Remaining jokers replace missing stickers (JokersApplied) or are converted to diamonds.
public sealed record StickerAlbumPayout(int PacksConverted, int StarDustConverted, int Gold,
    IReadOnlyList<PlayerReward> CompletionRewards, int JokersApplied, int JokerDiamonds)
{
    public bool IsEmpty => Gold <= 0 && JokerDiamonds <= 0 && CompletionRewards.Count == 0;
}

/// Ends the albums of past seasons. Remaining jokers are used for missing stickers, everything else is converted to gold and diamonds, and the result is sent
/// as an inbox message.
public sealed class StickerAlbumFinalizer(
    ISeasonManager seasons, ILocalPlayerProvider players, ISaveGameService saves,
    ITimeProvider clock, IStickerAlbumManager albums, IStickerAlbumCatalog catalog,
    IAnalyticsManager analytics) : IInitializable, IDisposable
{
    const string MESSAGE_ID_PREFIX = "stickerAlbum.finalized.";

    public void Initialize()
    {
        seasons.OnSeasonEnded += Follow;
        seasons.OnSeasonUpdated += Follow;                        // a season can become active again if the system clock was wrong
        Follow();
    }

    public void Dispose()
    {
        seasons.OnSeasonEnded -= Follow;
        seasons.OnSeasonUpdated -= Follow;
    }

    void Follow() => players.RunWhenLocalPlayerReady(FinalizeEndedAlbums);

    public void FinalizeEndedAlbums(IPlayer player)
    {
        if (player.data.StickerAlbums.Count == 0) return;
        seasons.Refresh();
        // Reopens an album that was ended too early because the clock was ahead. What was converted stays converted.
        foreach (var (albumId, save) in player.data.StickerAlbums)
            if (save is { isFinalized: true } && !IsOver(albumId)) save.isFinalized = false;
        List<int> ended = [.. from entry in player.data.StickerAlbums where entry.Value is { isFinalized: false } && IsOver(entry.Key) select entry.Key];
        if (ended.Count == 0) return;
        using var _ = saves.BeginTransaction();
        foreach (var albumId in ended) FinalizeAlbum(player, albumId);
    }

    /// True if the album's season has ended. While the exact time is unknown, only includes albums that had already ended when it was last known, since packs
    /// that are still usable would be lost.
    bool IsOver(int albumId) => catalog.GetSeason(albumId) is not { } season || season.EndDate <= (clock.GuessedSince ?? clock.Now).toTimestamp();

    public StickerAlbumPayout FinalizeAlbum(IPlayer player, int albumId)
    {
        var save = albums.GetSave(albumId);
        var payout = CalculatePayout(albumId, save);
        (save.starDust, save.jokers, save.isFinalized) = (0, 0, true);
        save.pendingPacks.Clear();
        if (payout.IsEmpty) return payout;

        List<PlayerReward> rewards = [];
        if (payout.Gold > 0) rewards.Add(new(RewardType.gold, payout.Gold));
        if (payout.JokerDiamonds > 0) rewards.Add(new(RewardType.diamond, payout.JokerDiamonds));
        player.AddMessageToCache(new(player.NextMessageKey($"{MESSAGE_ID_PREFIX}{albumId}"))
        {
            type = ArenaMessage.Types.Announcement,
            time = clock.Now.toRoundedTimestamp(),
            rewards = [.. rewards, .. payout.CompletionRewards],
            displayText = "Stickers.AlbumClosedTitle".Translate(),
            infoPath = "Stickers.AlbumClosedDescription".Translate(),
        }, increaseActionCounter: true);
        return payout;
    }

    StickerAlbumPayout CalculatePayout(int albumId, StickerAlbumSaveData save)
    {
        var album = albums.GetAlbumConfig(albumId);
        var packGold = save.pendingPacks.Sum(rarity => catalog.GetPackGoldValue(albumId, (ObjectRarity)rarity, 1));
        var dustGold = Math.Max(0, save.starDust) * (album?.GoldPerStarDust ?? 0);
        var applied = album is null ? 0 : ApplyUnusedJokers(album, save);
        var diamonds = Math.Max(0, save.jokers - applied) * (album?.JokerDiamondValue ?? 0);
        var completions = albums.ClaimNewCompletions(albumId);                        // includes stickers that were just created with jokers
        return new(save.pendingPacks.Count, save.starDust, dustGold + packGold,
            [.. completions.SelectMany(completion => completion.Rewards)], applied, diamonds);
    }

    /// Uses the jokers left over at the end of the season, each of which replaces a missing sticker. The most valuable sets are completed first, then the
    /// sets with the fewest missing stickers are filled. Returns the number of jokers used.
    int ApplyUnusedJokers(StickerAlbumConfigObject album, StickerAlbumSaveData save)
    {
        var left = save.jokers;
        if (left < 1) return 0;
        var incompleteSets = album.Sets
            .Select((set, index) => (Set: set, Place: index, Stars: set.Stickers.Sum(sticker => sticker.Stars),
                Missing: set.Stickers.Where(sticker => !save.Owns(sticker.Id)).OrderByDescending(sticker => sticker.Stars).ToList()))
            .Where(incompleteSet => incompleteSet.Missing.Count > 0)
            .OrderByDescending(incompleteSet => incompleteSet.Stars).ThenByDescending(incompleteSet => incompleteSet.Place).ToList();
        foreach (var incompleteSet in incompleteSets)
            if (incompleteSet.Missing.Count <= left) Fill(incompleteSet.Set, incompleteSet.Missing, incompleteSet.Missing.Count);
        foreach (var incompleteSet in incompleteSets.OrderBy(incompleteSet => incompleteSet.Missing.Count))
            Fill(incompleteSet.Set, incompleteSet.Missing, Math.Min(left, incompleteSet.Missing.Count));
        return save.jokers - left;

        void Fill(StickerSetData set, List<StickerData> missing, int count)
        {
            foreach (var sticker in missing.Take(count))
            {
                save.ownedCounts[sticker.Id] = 1;
                analytics.ReportJokerUsed(album, sticker, set, isAuto: true);
            }
            missing.RemoveRange(0, count);
            left -= count;
        }
    }
}
