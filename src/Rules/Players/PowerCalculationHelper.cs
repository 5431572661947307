using Game.Characters;

namespace Game.Players;

public static class PowerCalculationHelper
{
    public static int CalcPartyStrength(IEnumerable<ICharacter>? characters, ICharacter? dragon) =>
        CalcArmyStrength(characters, dragon == null ? [] : [dragon]);

    public static int CalcArmyStrength(IEnumerable<ICharacter>? characters, IEnumerable<ICharacter>? dragons) =>
        (characters ?? []).Concat(dragons ?? []).Sum(character => character.Power);
}
