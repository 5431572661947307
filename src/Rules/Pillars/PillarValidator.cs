/*
 * Checks that the pillar configuration allows exact payment and has usable levels and stones,
 * reporting each mistake as text.
 */
using Game.Characters;
using Infrastructure.Content;

namespace Game.Pillars;

sealed class PillarValidator(PillarsOfPowerConfigObject pillars) : IContentValidator
{
    const string Place = "pillars/pillars.json";

    public IEnumerable<string> Mistakes()
    {
        int[] worth = [.. pillars.Worth.OrderBy(medal => medal.Key).Select(medal => medal.Value)];
        // Needs exactly three values: 1, 5, 25 passes, but 1, 5, 12 fails because 12 isn't a
        // multiple of 5.
        if (worth is not [1, _, _] || worth.Zip(worth.Skip(1)).Any(pair => pair.Second % pair.First != 0))
        {
            yield return $"{Place}: a bronze medal is worth 1, and each other a whole number of the one before";
            // The price check below relies on these values, so it can't run without them.
            yield break;
        }
        if (pillars.MaxLevel < 1 || pillars.BonusPerLevel <= 0) yield return $"{Place}: there is nothing to raise";
        // The last level has no next one and so no price. PillarsOfPowerManager accepts only exact
        // payment, so with gold worth 25, a price of 50 can be paid in gold alone, but 60 can't.
        foreach (var (level, step) in pillars.Levels.SkipLast(1).Index())
            if (step.costToUpgrade < 1 || step.costToUpgrade * pillars.Worth[step.currencyType] % worth[^1] != 0)
                yield return $"{Place}: level {level} must cost as much as some gold medals: no change is given";
        foreach (var (characterClass, stones) in pillars.Classes)
            if (stones is not [_, ..] || stones.Any(stat => stat.ToStatType() is null))
                yield return $"{Place}: {characterClass} needs stones, each with a stat";
    }
}
