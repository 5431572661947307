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
    public static bool IsRevivable(this CharacterTypes type) =>
        type is not (>= CharacterTypes.CharacterTypeMinion and <= CharacterTypes.CharacterTypeDragon);

    /// The noun in descriptions of abilities, which are made of English clauses.
    public static string DescriptionClause(this CharacterTypes type, bool isPlural) => type switch
    {
        CharacterTypes.CharacterTypeHero => isPlural ? "heroes" : "hero",
        CharacterTypes.CharacterTypeEnemy => isPlural ? "enemies" : "enemy",
        CharacterTypes.CharacterTypeBoss => isPlural ? "bosses" : "boss",
        CharacterTypes.CharacterTypeNPC => isPlural ? "NPCs" : "NPC",
        CharacterTypes.CharacterTypeMinion => isPlural ? "minions" : "minion",
        CharacterTypes.CharacterTypeDynamicBattleObject => isPlural ? "objects" : "object",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// The article before that noun.
    public static string PreDescriptionClause(this CharacterTypes type) => type switch
    {
        CharacterTypes.CharacterTypeEnemy or CharacterTypes.CharacterTypeDynamicBattleObject => "an",
        >= CharacterTypes.CharacterTypeHero and <= CharacterTypes.CharacterTypeMinion => "a",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
