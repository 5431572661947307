using Game.Characters;

namespace Game.Players;

public static class PowerCalculationHelper
{
    public static int CalcPartyStrength(IEnumerable<ICharacter>? characters, ICharacter? dragon) =>
        CalcArmyStrength(characters, dragon == null ? [] : [dragon]);

    /// So strong is a party that beats them all, one wave after the other, about every second time.
    public static int CalcWavesStrength(IEnumerable<IEnumerable<ICharacter>> waves, ICharacter? dragon) =>
        (int)Math.Sqrt(waves.Sum(wave => Math.Pow(CalcPartyStrength(wave, dragon), 2)));

    public static int CalcArmyStrength(IEnumerable<ICharacter>? characters, IEnumerable<ICharacter>? dragons) =>
        (characters ?? []).Concat(dragons ?? []).Sum(character => character.Power);
}
