/*
 * Condenses a save into a few numbers and its version, and converts them to and from the text
 * metadata of a cloud save. One Of reads a loaded save, the other reads metadata, and ToMetaData
 * writes what the latter reads. A key or number format must therefore change on both sides
 * together, or the value is read as 0.
 */
using System.Globalization;
using Game.Saves;
using Game.Summons;
using Infrastructure.Cloud;

namespace Game.CloudSaves;

/// The key figures of a save at one moment. They are uploaded as metadata, so that saves can be compared without downloading them.
public readonly record struct SaveSummary(
    long diamonds, long gold, long diamondsSpent, long goldSpent, long characters, string version, long purchases, long inappPurchases, long freePurchases,
    long playerXp, long summons, long daysPlaying, long sacrifices, long brews, long savesCounter, long eggs)
{
    /// <summary>
    /// ToMetaData writes all of these keys except ForcedBySupport, so the metadata it builds never
    /// carries the support's mark.
    /// </summary>
    public const string Version = "version", Device = "device", DeviceGuid = "device_guid",
        SavesCounter = "saves_counter", ForcedBySupport = "shouldForceLoadSupport";

    public static SaveSummary Of(PlayerSaveData save)
    {
        var data = save.playerData;
        long summons = 0, brews = 0, eggs = 0;
        // Each currency adds to summons, but its tokens go to either eggs or brews. With 10
        // summons and 30 tokens, a dragon currency adds 10 to summons and 30 to eggs; any other
        // adds the 30 to brews.
        foreach (var (currency, counter) in data.summonCounters)
        {
            summons += counter.lifetimeSummonsCount;
            if (currency.IsDragonSummonCurrency()) eggs += counter.lifetimeTokensCount;
            else brews += counter.lifetimeTokensCount;
        }
        return new(
            data.diamonds, data.gold, data.diamondsSpent, data.goldSpent, data.characters.Count, save.version ?? "",
            data.purchasesCounter.fiat, data.purchasesCounter.inapp, data.purchasesCounter.free, data.playerXp, summons, data.numOfDaysPlaying,
            data.baseIdToCountSacrificed.Values.Sum(), brews, save.savesCounter, eggs);
    }

    /// Reads the summary of a cloud save, such as its gold and its number of characters, from its metadata. Missing and invalid numbers count as 0.
    public static SaveSummary Of(IReadOnlyDictionary<string, string>? metaData)
    {
        return new(
            Number("diamonds"), Number("gold"), Number("diamonds_spent"), Number("gold_spent"),
            Number("characters"), metaData?.GetValueOrDefault(Version) ?? "",
            Number("purchases_count"), Number("purchases_inapp_count"), Number("purchases_free_count"), Number("player_xp"), Number("summons"),
            Number(ObjectMetadata.DaysPlayed), Number("sacrifices_count"), Number("brews_count"), Number(SavesCounter), Number("eggs_count"));

        // A null dictionary, a missing key and text such as "12.5" all fail to parse and give 0,
        // so an absent value can't be told from a real zero.
        long Number(string key) => long.TryParse(metaData?.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// The metadata with which this device uploads the save.
    public Dictionary<string, string> ToMetaData()
    {
        // The device name and GUID come from this computer, not from the summary, and the summary
        // read back from metadata leaves them out.
        return new()
        {
            ["diamonds"] = Text(diamonds),
            ["gold"] = Text(gold),
            ["diamonds_spent"] = Text(diamondsSpent),
            ["gold_spent"] = Text(goldSpent),
            ["characters"] = Text(characters),
            [Device] = Environment.MachineName,
            [Version] = version,
            [DeviceGuid] = PlayerPrefsHelper.DeviceGuid,
            ["purchases_count"] = Text(purchases),
            ["purchases_inapp_count"] = Text(inappPurchases),
            ["purchases_free_count"] = Text(freePurchases),
            ["player_xp"] = Text(playerXp),
            ["summons"] = Text(summons),
            [ObjectMetadata.DaysPlayed] = Text(daysPlaying),
            ["sacrifices_count"] = Text(sacrifices),
            ["brews_count"] = Text(brews),
            [SavesCounter] = Text(savesCounter),
            ["eggs_count"] = Text(eggs),
        };

        // The invariant culture matches the parsing in Number, so devices with different regional
        // settings read the same values.
        static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
    }
}
