/*
 * Moves artifacts between the player's storage and Data.soldArtifacts, which remembers the price
 * and time of each sale. Selling deletes an artifact from storage and appends it to the list, and
 * buying back does the reverse. The list stays in order of sale, which the cap relies on to drop
 * the oldest entries first. Expired entries are purged before sales are recorded and before the
 * list is shown. Batches are announced with one signal and saved once.
 */
using Game.Players;
using Infrastructure.Clocks;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts;

/// The part that keeps sold artifacts, which can be bought back for a week.
public sealed partial class PlayerArtifactsManager
{
    public bool SellArtifact(ArtifactInstanceData artifact, out int sellValue) => SellArtifacts([artifact], out sellValue) == 1;

    public int SellArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts, out int totalSellValue)
    {
        totalSellValue = 0;
        PurgeExpiredSoldArtifacts();
        ArtifactInstanceData? last = null;
        var count = 0;
        foreach (var artifact in artifacts)
        {
            var value = ArtifactUtils.ArtifactSellValue(artifact);
            // An artifact that can't be deleted is neither recorded nor counted, and its value
            // isn't added. The signal is held back here because one for the whole batch follows
            // the loop.
            if (!DeletePlayerArtifact(artifact, shouldFireSignal: false)) continue;
            RecordSoldArtifact(artifact, value);
            (totalSellValue, count, last) = (totalSellValue + value, count + 1, artifact);
        }
        if (last == null) return 0;
        // Carries only the last artifact sold, so listeners can't learn the whole batch from it.
        Announce(new ArtifactListChangedSignal(isAdded: false, last));
        saves.Save();
        return count;
    }

    public void RecordSoldArtifactFromConversion(ArtifactInstanceData? artifact, int sellValue)
    {
        if (artifact == null) return;
        // The artifact then gets a fresh id and no wearer, since buying it back stores it under
        // that id as an unequipped one.
        PurgeExpiredSoldArtifacts();
        (artifact.serialId, artifact.characterSerialId) = (GetNextArtifactSerialId(), 0);
        artifact.WasGiven = true;
        RecordSoldArtifact(artifact, sellValue);
        saves.Save();
    }

    public IReadOnlyList<SoldArtifactData> GetBuyBackableArtifacts()
    {
        // Counted before the clean-up, so that the game is saved only if entries were removed.
        var before = Data.soldArtifacts?.Count ?? 0;
        PurgeExpiredSoldArtifacts();
        EnforceSoldArtifactsCap();
        if (Data.soldArtifacts is not { } sold) return [];
        if (sold.Count != before) saves.Save();
        // This is the stored list itself, not a copy, so later sales and purchases show up in it.
        return sold;
    }

    /// <summary>
    /// Artifacts not in the sold list add nothing. Prices are rounded per entry before summing, as
    /// in BuyBackArtifacts, so both give the same total.
    /// </summary>
    public int GetBuyBackCost(params IEnumerable<ArtifactInstanceData> artifacts) => FindSoldArtifactEntries(artifacts).Sum(BuyBackPrice);

    public bool BuyBackArtifact(ArtifactInstanceData artifact) => BuyBackArtifacts([artifact], out _) > 0;

    public int BuyBackArtifacts(IReadOnlyList<ArtifactInstanceData> artifacts, out int totalCost)
    {
        totalCost = 0;
        var back = FindSoldArtifactEntries(artifacts);
        if (back.Count == 0) return 0;

        // Read before the loop fills the storage, so that the returned artifacts can't be counted
        // twice when they are added below.
        var count = UnequippedArtifactsCount;
        foreach (var entry in back)
        {
            totalCost += BuyBackPrice(entry);
            Data.artifacts[entry.artifact!.serialId] = entry.artifact;
        }
        // The set keeps this to one pass over the list, even for large batches.
        Data.soldArtifacts!.RemoveAll(new HashSet<SoldArtifactData>(back).Contains);
        ChangeCount(count + back.Count);
        Announce(new ArtifactListChangedSignal(isAdded: true, back[0].artifact!, new GameSource(BuyBack.GOLD_SINK), isBuyBack: true));
        saves.Save();
        return back.Count;
    }

    void RecordSoldArtifact(ArtifactInstanceData artifact, int sellValue)
    {
        (Data.soldArtifacts ??= []).Add(new() { artifact = artifact, sellValue = sellValue, soldAtTimestamp = clock.Now.toRoundedTimestamp() });
        EnforceSoldArtifactsCap();
    }

    void PurgeExpiredSoldArtifacts()
    {
        var now = clock.Now;
        // Age is measured in fractional days, and an entry goes as soon as it reaches the limit.
        // Entries without an artifact go too.
        Data.soldArtifacts?.RemoveAll(
            entry => entry.artifact == null || (now - entry.soldAtTimestamp.localTimeFromTimestamp()).TotalDays >= BuyBack.RETENTION_DAYS);
    }

    /// Removes the oldest sold artifacts if there are more than the player may buy back.
    void EnforceSoldArtifactsCap()
    {
        // New entries are appended, so the oldest are at the front: with three too many, the first
        // three go.
        if (Data.soldArtifacts is { Count: > BuyBack.MAX_ENTRIES } sold) sold.RemoveRange(0, sold.Count - BuyBack.MAX_ENTRIES);
    }

    /// Finds several artifacts in the list of sold ones in a single pass, since there may be thousands of both.
    List<SoldArtifactData> FindSoldArtifactEntries(IEnumerable<ArtifactInstanceData> artifacts)
    {
        var wanted = artifacts.Select(artifact => artifact.serialId).ToHashSet();
        // Remove succeeds once per id, so an id yields at most one entry even if it was requested
        // twice. The result follows the order of sale, not of the request.
        return Data.soldArtifacts?.FindAll(entry => entry.artifact is { } artifact && wanted.Remove(artifact.serialId)) ?? [];
    }

    /// Calculated with double precision, so that the price is rounded as expected: 15 gold become 17.
    static int BuyBackPrice(SoldArtifactData entry) => (int)Math.Round(entry.sellValue * (double)BuyBack.PRICE_MULTIPLIER);
}
