using Game.Wording;
using Infrastructure.Content;

namespace Game.Workshops.TrainingGrounds;

/// What a place in the training grounds costs, and how fast heroes learn there.
[Table(File)]
public sealed class TrainingGroundsSlotEconomy
{
    internal const string File = "workshops/training-grounds.json";

    public IReadOnlyList<PerLevelData> perLevelData { get; init; } = [];

    /// The price of the step to this level, and the experience an hour for each rank.
    public sealed record PerLevelData(int upgradeCost, IReadOnlyList<int> xpHourPerRank);

    public int GetMaxLevel() => perLevelData.Count;
    public int GetUpgradeCost(int level) => perLevelData[level - 1].upgradeCost;

    /// A level that a later version has taken away is worth as much as the highest.
    public int GetXpHourPerRank(int level, int rank) => perLevelData[Math.Min(level, GetMaxLevel()) - 1].xpHourPerRank[rank - 1];
}

sealed class TrainingGroundsValidator(TrainingGroundsSlotEconomy economy) : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        foreach (var (place, (price, rates)) in economy.perLevelData.Index())
        {
            var where = $"{TrainingGroundsSlotEconomy.File}: level {place + 1}";
            if (price < 1) yield return $"{where} has no price";
            if (rates.Count != GameConsts.Characters.MAX_RANK) yield return $"{where} needs a rate for each of the {GameConsts.Characters.MAX_RANK} ranks";
            if (rates.Any(rate => rate < 1)) yield return $"{where} teaches some rank nothing";
            if (rates.Zip(rates.Skip(1)).Any(pair => pair.First > pair.Second)) yield return $"{where} teaches a higher rank less";
            if (place > 0 && economy.perLevelData[place - 1].xpHourPerRank.Zip(rates).Any(pair => pair.First > pair.Second))
                yield return $"{where} teaches less than the one before";
        }
    }
}
