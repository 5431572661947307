/*
 * Tells kinds of characters apart and which can be revived.
 */
namespace Game.Characters;

public enum CharacterTypes
{
    CharacterTypeHero,
    CharacterTypeEnemy,
    CharacterTypeBoss,
    CharacterTypeNPC,
    CharacterTypeMinion,
    CharacterTypeDynamicBattleObject,
    CharacterTypeUninteractable,
    CharacterTypeDragon,
}

public static class CharacterTypesExtensions
{
    /// <summary>
    /// Relies on the enum's order: the last four types, from minion to dragon, are excluded.
    /// </summary>
    public static bool IsRevivable(this CharacterTypes type) =>
        type is not (>= CharacterTypes.CharacterTypeMinion and <= CharacterTypes.CharacterTypeDragon);
}
