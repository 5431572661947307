/*
 * Turns the enum values of ability targets and conditions into English words for the phrases that
 * explain abilities. The words are fixed in the code and aren't localized. Values without a case
 * get a general wording instead of an error, so a new enum member silently shares that wording
 * until it gets its own case.
 */
using Game.Battles.Conditions;
using Game.Characters.Abilities;

namespace Game.Wording;

/// The nouns of the phrases that explain abilities.
static class PhraseWords
{
    /// <summary>
    /// The fallback covers both sides and is plural whatever isPlural says.
    /// </summary>
    public static string DescriptionClause(this CharacterAbilityTargetType type, bool isPlural) => type switch
    {
        CharacterAbilityTargetType.Enemy => isPlural ? "enemies" : "enemy",
        CharacterAbilityTargetType.Ally => isPlural ? "allies" : "ally",
        CharacterAbilityTargetType.Object => isPlural ? "objects" : "object",
        CharacterAbilityTargetType.EmptyTile => isPlural ? "empty tiles" : "empty tile",
        _ => "enemies and allies",
    };

    /// <summary>
    /// The fallback "self" has no plural, so isPlural is ignored there.
    /// </summary>
    public static string ToDescription(this ConditionCharacterTeam team, bool isPlural) => team switch
    {
        ConditionCharacterTeam.Ally => isPlural ? "allies" : "ally",
        ConditionCharacterTeam.Enemy => isPlural ? "enemies" : "enemy",
        ConditionCharacterTeam.Any => isPlural ? "characters" : "character",
        _ => "self",
    };

    /// <summary>
    /// Any has no article, and the remaining values give an empty text, so the caller's phrase must
    /// still read well without the word.
    /// </summary>
    public static string ToDescriptionWithArticle(this ConditionCharacterTeam team) => team switch
    {
        ConditionCharacterTeam.Ally => "an ally",
        ConditionCharacterTeam.Enemy => "an enemy",
        ConditionCharacterTeam.Any => "any",
        _ => "",
    };

    public static string ToDescription(this ConditionCharacterType type, bool isPlural) => type switch
    {
        ConditionCharacterType.Hero => isPlural ? "heroes" : "hero",
        ConditionCharacterType.Minion => isPlural ? "minions" : "minion",
        _ => isPlural ? "characters" : "character",
    };

    /// <summary>
    /// Starts with a capital, unlike the nouns above, so it suits the beginning of a phrase.
    /// </summary>
    public static string ToDescription(this ConditionTeamTurn turn) => turn switch
    {
        ConditionTeamTurn.Ally => "Allied team turn",
        ConditionTeamTurn.Enemy => "Enemy team turn",
        _ => "Any team turn",
    };

    /// "exactly 3", "3 or more".
    public static string Count(this ConditionComparison comparison, int amount) => comparison switch
    {
        ConditionComparison.GreaterOrEqual => $"{amount} or more",
        ConditionComparison.LessThanOrEqual => $"{amount} or less",
        _ => $"exactly {amount}",
    };

    /// <summary>
    /// The order of the cases matters. A range of 1 reads "adjacent" both for "at most" and for
    /// "exactly", so it is checked before LessThanOrEqual. GreaterOrEqual comes first because 1 or
    /// more also includes distant tiles. LessThanOrEqual with 3 gives "within 3 tiles".
    /// </summary>
    public static string Range(this ConditionComparison comparison, int range) => comparison switch
    {
        ConditionComparison.GreaterOrEqual => $"{range} tiles or more away",
        _ when range == 1 => "adjacent",
        ConditionComparison.LessThanOrEqual => $"within {range} tiles",
        _ => $"exactly {range} tiles away",
    };

    /// <summary>
    /// Only 1 takes the singular, so 0 gives "0 tiles".
    /// </summary>
    public static string Tiles(int amount) => $"{amount} {(amount == 1 ? "tile" : "tiles")}";
}
