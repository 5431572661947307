/*
 * Supplies the building blocks from which ability descriptions are assembled: who is meant, which
 * kind, where and how many. Small phrases are nested into larger ones, so a target from All or One
 * can be narrowed with Only or Except and then placed with At. Results may still contain all their
 * inflected forms in braces, because the right one is known only to the text that finally
 * surrounds them; TranslatePhrase and Inflected of PhraseGrammar resolve them. Many keys are built
 * from enum names, so renaming such a member also changes the key that is looked up.
 */
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording.Abilities;

/// Nouns, places and amounts that are used in the generated descriptions of abilities.
static class NounPhrases
{
    /// <summary>
    /// These are properties and not stored fields, so each access translates anew and follows the
    /// language set at that time.
    /// </summary>
    public static string Self => Who(ConditionCharacterTeam.Self);
    public static string Ally => Who(ConditionCharacterTeam.Ally);
    public static string Enemy => Who(ConditionCharacterTeam.Enemy);
    public static string Anybody => Who(ConditionCharacterTeam.Any);
    public static string Shield => "Phrases.Thing.Shield".TranslatePhrase();
    public static string Nearby => "Phrases.Place.Adjacent".TranslatePhrase();
    public static string InRange => "Phrases.Place.InRange".TranslatePhrase();
    public static string OnField => "Phrases.Place.Field".TranslatePhrase();

    /// The noun for the characters to whom a condition or trigger in an ability's description refers, such as "an ally".
    public static string Who(ConditionCharacterTeam team) => $"Phrases.Who.{team}".TranslatePhrase();

    public static string All(CharacterAbilityTargetType side) => Of(side, "All");
    public static string One(CharacterAbilityTargetType side) => Of(side, "One");
    public static string Some(CharacterAbilityTargetType side, int amount) => Of(side, "Some", amount);

    /// <summary>
    /// Self has no side of its own and falls under Ally.
    /// </summary>
    public static CharacterAbilityTargetType Side(this ConditionCharacterTeam team) => team switch
    {
        ConditionCharacterTeam.Enemy => CharacterAbilityTargetType.Enemy,
        ConditionCharacterTeam.Any => CharacterAbilityTargetType.AnyCharacter,
        _ => CharacterAbilityTargetType.Ally,
    };

    public static string At(this string whom, string place) => "Phrases.At".TranslatePhrase(("whom", whom), ("place", place));
    /// <summary>
    /// A null kind means no restriction, which is what the Kind overloads return for Any or an
    /// empty list. The kind is reduced to its first form here, since Forms() can't match braces
    /// within braces; whom keeps its forms for the outer text to choose from.
    /// </summary>
    public static string Only(this string whom, string? kind)
        => kind is null ? whom : "Phrases.Only".TranslatePhrase(("whom", whom), ("kind", kind.Inflected(1)));
    public static string Except(this string whom, string kind) => "Phrases.Except".TranslatePhrase(("whom", whom), ("kind", kind.Inflected(1)));
    public static string With(string thing) => "Phrases.Kind.With".TranslatePhrase(("thing", thing));

    /// A phrase for any character of a class, faction or role, such as "a Valor fighter".
    public static string Group(string name) => "Phrases.Kind.Group".TranslatePhrase(("name", name));

    /// <summary>
    /// Dragons are worded by their role, through Group. Types without an arm are called objects.
    /// </summary>
    public static string Kind(this CharacterTypes type) => type switch
    {
        CharacterTypes.CharacterTypeHero => "Phrases.Kind.Hero".TranslatePhrase(),
        CharacterTypes.CharacterTypeEnemy => "Phrases.Kind.Enemy".TranslatePhrase(),
        CharacterTypes.CharacterTypeBoss => "Phrases.Kind.Boss".TranslatePhrase(),
        CharacterTypes.CharacterTypeMinion => "Phrases.Kind.Minion".TranslatePhrase(),
        CharacterTypes.CharacterTypeDragon => Group(CharacterRole.Dragon.Translate()),
        _ => "Phrases.Kind.Object".TranslatePhrase(),
    };

    /// <summary>
    /// Three types are joined as a comma list of the first two, followed by the Or phrase with the
    /// third.
    /// </summary>
    public static string? Kind(this IReadOnlyList<CharacterTypes> types) => types.Count == 0 ? null : PhraseGrammar.Or(types.Select(type => type.Kind()));
    public static string? Kind(this ConditionCharacterType type) => type == ConditionCharacterType.Any ? null : $"Phrases.Kind.{type}".TranslatePhrase();
    public static string? Kind(this ConditionCharacterClass @class) => @class == ConditionCharacterClass.Any ? null
        : Group($"Class.{@class}".TranslatePhrase());

    public static string Thing(this CharacterStatusBaseData status, TagsHolder tags) => "Phrases.Thing.Status".TranslatePhrase(("status", tags.Status(status)));
    public static string Thing(this StatusEffectType type) => $"Phrases.Thing.{type}".TranslatePhrase();
    public static string Health(int percent) => "Phrases.Thing.Health".TranslatePhrase(("percent", percent));
    public static string Tiles(int amount) => "Phrases.Thing.Tiles".TranslatePhrase(("amount", amount));

    /// Formats a comparison, for example "at least 2 tiles".
    public static string Of(this ConditionComparison comparison, string amount) => $"Phrases.{comparison}".TranslatePhrase(("amount", amount));

    /// <summary>
    /// One tile can be called adjacent unless the comparison is "at least", which also includes
    /// tiles further away. So GreaterOrEqual with 1 is spelled out as a distance, like larger
    /// numbers.
    /// </summary>
    public static string Distance(this ConditionComparison comparison, int tiles) =>
        tiles == 1 && comparison != ConditionComparison.GreaterOrEqual ? Nearby : "Phrases.Place.Away".TranslatePhrase(("tiles", comparison.Of(Tiles(tiles))));

    /// <summary>
    /// Builds keys such as "Phrases.All.Enemy". A free tile has one text for all three number
    /// words, so there only the amount, 1 unless Some passes another, tells them apart.
    /// </summary>
    static string Of(CharacterAbilityTargetType side, string number, int amount = 1) =>
        (side == CharacterAbilityTargetType.EmptyTile ? "Phrases.Target.FreeTile" : $"Phrases.{number}.{side}").TranslatePhrase(("amount", amount));
}
