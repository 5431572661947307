/*
 * Goes through the classes of the five strongest heroes and raises each stone of their pillars
 * until its maximum level or until no medal pays for the next one.
 */
using Game.Campaign;
using Game.Characters;
using Game.Pillars;
using Game.Rewards.Items;

namespace Tests.Years;

/// Upgrades pillars with all available medals, using the smallest first.
sealed class PillarsHabit : Habit
{
    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        if (!lord.IsOpen(UnlockItemType.PillarsOfPower)) return;
        var (pillars, plan) = (lord.Get<PillarsOfPowerManager>(), lord.Get<PillarsOfPowerConfigObject>());
        // Heroes can share a class, hence Distinct. Level and price are read anew after each
        // upgrade, and Any stops at the first kind of medal that TryUpgrade accepts, so each round
        // raises the stone at most once.
        foreach (var characterClass in lord.Strongest.Take(5).Select(hero => hero.ClassId).Distinct())
            for (var stone = 0; stone < plan.GetStones(characterClass).Count; stone++)
                while (pillars.GetItemLevel(characterClass, stone) is var level && level < plan.MaxLevel && plan.GetPriceInBronze(level) is var price
                    && plan.Worth.Any(medal => pillars.TryUpgrade(characterClass, stone, new Dictionary<PillarsCurrencyType, int> { [medal.Key] = price / medal.Value }))) { }
    });
}
