using Game.Wording;
using Infrastructure.Content;

namespace Game.Workshops.TrainingGrounds;

/// The prices of slots in the training grounds, and the experience that heroes gain in them.
[Table(File)]
public sealed class TrainingGroundsSlotEconomy
{
    internal const string File = "workshops/training-grounds.json";

    public IReadOnlyList<PerLevelData> perLevelData { get; init; } = [];

    /// A level of a slot in the training grounds: its price, and the experience per hour for each hero rank.
    public sealed record PerLevelData(int upgradeCost, IReadOnlyList<int> xpHourPerRank);

    public int GetMaxLevel() => perLevelData.Count;
    public int GetUpgradeCost(int level) => perLevelData[level - 1].upgradeCost;

    /// The experience per hour for a hero of this rank who trains in a slot of the training grounds with this level. If a saved level no longer exists, uses
    /// the highest one.
    public int GetXpHourPerRank(int level, int rank) => perLevelData[Math.Min(level, GetMaxLevel()) - 1].xpHourPerRank[rank - 1];
}

sealed class TrainingGroundsValidator(TrainingGroundsSlotEconomy economy) : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        foreach (var (index, (price, rates)) in economy.perLevelData.Index())
        {
            var where = $"{TrainingGroundsSlotEconomy.File}: level {index + 1}";
            if (price < 1) yield return $"{where} has no price";
            if (rates.Count != GameConsts.Characters.MAX_RANK) yield return $"{where} needs a rate for each of the {GameConsts.Characters.MAX_RANK} ranks";
            if (rates.Any(rate => rate < 1)) yield return $"{where} teaches some rank nothing";
            if (rates.Zip(rates.Skip(1)).Any(pair => pair.First > pair.Second)) yield return $"{where} teaches a higher rank less";
            if (index > 0 && economy.perLevelData[index - 1].xpHourPerRank.Zip(rates).Any(pair => pair.First > pair.Second))
                yield return $"{where} teaches less than the one before";
        }
    }
}
