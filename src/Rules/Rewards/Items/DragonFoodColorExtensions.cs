/*
 * Translates food colours to character classes and back. The two switches mirror each other, so a
 * changed or added pair must be entered in both, or a round trip gives a different value. Values
 * without a case go to UnhandledEnumValue, with Force or Red as the fallback.
 */
using Game.Characters;
using Infrastructure.Enums;

namespace Game.Rewards.Items;

/// Each class of dragons eats food of one colour.
public static class DragonFoodColorExtensions
{
    public static CharacterClasses ToCharacterClass(this DragonFoodColor color) => color switch
    {
        DragonFoodColor.Red => CharacterClasses.Force,
        DragonFoodColor.Green => CharacterClasses.Faith,
        DragonFoodColor.Blue => CharacterClasses.Wisdom,
        DragonFoodColor.Purple => CharacterClasses.Valor,
        _ => SwitchCaseUtils.UnhandledEnumValue(color, CharacterClasses.Force),
    };

    /// <summary>
    /// Reverses ToCharacterClass: Blue becomes Wisdom there, and Wisdom becomes Blue here.
    /// </summary>
    public static DragonFoodColor ToDragonFoodColor(this CharacterClasses characterClass) => characterClass switch
    {
        CharacterClasses.Force => DragonFoodColor.Red,
        CharacterClasses.Faith => DragonFoodColor.Green,
        CharacterClasses.Wisdom => DragonFoodColor.Blue,
        CharacterClasses.Valor => DragonFoodColor.Purple,
        _ => SwitchCaseUtils.UnhandledEnumValue(characterClass, DragonFoodColor.Red),
    };
}
