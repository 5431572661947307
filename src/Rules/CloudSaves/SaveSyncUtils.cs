using Infrastructure.Versions;

namespace Game.CloudSaves;

public static class SaveSyncUtils
{
    /// The first value that differs decides; gold only between saves with the same counter.
    public static MetadataEquality CompareSaveDatas(ValuesDump localData, ValuesDump newData)
    {
        ReadOnlySpan<long> local = Ranked(localData), other = Ranked(newData);
        var first = local.CommonPrefixLength(other);
        if (first == local.Length) return MetadataEquality.Equal;
        if (other[first] < local[first]) return MetadataEquality.Older;
        return Version.TryParse(newData.version, out var version) && version > Version.Parse(AppVersion.Text) ? MetadataEquality.Block : MetadataEquality.Newer;
    }

    static long[] Ranked(ValuesDump values) =>
    [
        values.purchasesAmount, values.inappPurchaseAmount, values.playerXp, values.charactersAmount, values.summonsTotal,
        values.diamondsTotal, values.freePurchaseAmount, values.savesCounter, values.goldTotal,
    ];
}
