/*
 * Provides the shared vocabulary for describing actions, conditions and triggers: characters,
 * kinds, places, things and amounts. Each piece is a localized phrase obtained with Say, and the
 * extension methods wrap one piece in another, for example a target in At to add a place. Several
 * keys contain the name of an enum member, so enum and localization keys have to be changed
 * together.
 */
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Wording.Abilities;

/// Who, what, where and how many: what the phrases of actions, conditions and triggers share.
static class Nouns
{
    /// <summary>
    /// Computed on each access, so no text of a previously set language is held here.
    /// </summary>
    public static string Self => Who(ConditionCharacterTeam.Self);
    public static string Ally => Who(ConditionCharacterTeam.Ally);
    public static string Enemy => Who(ConditionCharacterTeam.Enemy);
    public static string Anybody => Who(ConditionCharacterTeam.Any);
    public static string Shield => "Phrases.Thing.Shield".Say();
    public static string Nearby => "Phrases.Place.Adjacent".Say();
    public static string InRange => "Phrases.Place.InRange".Say();
    public static string OnField => "Phrases.Place.Field".Say();

    /// The subject of a condition or a trigger.
    public static string Who(ConditionCharacterTeam team) => $"Phrases.Who.{team}".Say();

    /// <summary>
    /// All, One and Some differ only in the word they put into the key and in the amount, which is
    /// 1 for the first two.
    /// </summary>
    public static string All(CharacterAbilityTargetType side) => Of(side, "All");
    public static string One(CharacterAbilityTargetType side) => Of(side, "One");
    public static string Some(CharacterAbilityTargetType side, int amount) => Of(side, "Some", amount);

    /// <summary>
    /// Maps the team of a condition to the side of a target, so that both can share the target
    /// phrases. Self is treated as Ally.
    /// </summary>
    public static CharacterAbilityTargetType Side(this ConditionCharacterTeam team) => team switch
    {
        ConditionCharacterTeam.Enemy => CharacterAbilityTargetType.Enemy,
        ConditionCharacterTeam.Any => CharacterAbilityTargetType.AnyCharacter,
        _ => CharacterAbilityTargetType.Ally,
    };

    public static string At(this string whom, string place) => "Phrases.At".Say(("whom", whom), ("place", place));
    /// <summary>
    /// Accepts the null that the Kind overloads return for "no restriction" and then leaves whom
    /// unchanged, so callers can chain it without a check. Except has no such case and needs a real
    /// kind.
    /// </summary>
    public static string Only(this string whom, string? kind) => kind is null ? whom : "Phrases.Only".Say(("whom", whom), ("kind", kind.InForm(1)));
    public static string Except(this string whom, string kind) => "Phrases.Except".Say(("whom", whom), ("kind", kind.InForm(1)));
    public static string With(string thing) => "Phrases.Kind.With".Say(("thing", thing));

    /// By the name of a class, a faction or a role.
    public static string Group(string name) => "Phrases.Kind.Group".Say(("name", name));

    /// <summary>
    /// A dragon is described as a member of its role, using the role's translated name in the Group
    /// phrase. The last arm covers the remaining types.
    /// </summary>
    public static string Kind(this CharacterTypes type) => type switch
    {
        CharacterTypes.CharacterTypeHero => "Phrases.Kind.Hero".Say(),
        CharacterTypes.CharacterTypeEnemy => "Phrases.Kind.Enemy".Say(),
        CharacterTypes.CharacterTypeBoss => "Phrases.Kind.Boss".Say(),
        CharacterTypes.CharacterTypeMinion => "Phrases.Kind.Minion".Say(),
        CharacterTypes.CharacterTypeDragon => Group(CharacterRole.Dragon.Translate()),
        _ => "Phrases.Kind.Object".Say(),
    };

    /// <summary>
    /// An empty list means that the type doesn't matter, hence null and not an empty string, which
    /// Only would insert as a kind.
    /// </summary>
    public static string? Kind(this IReadOnlyList<CharacterTypes> types) => types.Count == 0 ? null : Grammar.Or(types.Select(type => type.Kind()));
    public static string? Kind(this ConditionCharacterType type) => type == ConditionCharacterType.Any ? null : $"Phrases.Kind.{type}".Say();
    public static string? Kind(this ConditionCharacterClass @class) => @class == ConditionCharacterClass.Any ? null : Group($"Class.{@class}".Say());

    /// <summary>
    /// The name comes from tags.Status and not directly from the status data, so the caller has to
    /// pass the holder that belongs to its description.
    /// </summary>
    public static string Thing(this CharacterStatusBaseData status, TagsHolder tags) => "Phrases.Thing.Status".Say(("status", tags.Status(status)));
    public static string Thing(this StatusEffectType type) => $"Phrases.Thing.{type}".Say();
    public static string Health(int percent) => "Phrases.Thing.Health".Say(("percent", percent));
    public static string Tiles(int amount) => "Phrases.Thing.Tiles".Say(("amount", amount));

    /// "at least 2 tiles".
    public static string Of(this ConditionComparison comparison, string amount) => $"Phrases.{comparison}".Say(("amount", amount));

    /// <summary>
    /// Nests three phrases: 2 tiles become an amount, the comparison wraps it as "at least 2
    /// tiles", and the Away phrase makes it a place. A distance of 1 is shortened to Nearby, except
    /// for GreaterOrEqual, where farther tiles count too.
    /// </summary>
    public static string Distance(this ConditionComparison comparison, int tiles) =>
        tiles == 1 && comparison != ConditionComparison.GreaterOrEqual ? Nearby : "Phrases.Place.Away".Say(("tiles", comparison.Of(Tiles(tiles))));

    /// <summary>
    /// EmptyTile is tested first because it ignores the number word: Some with 3 free tiles uses
    /// the FreeTile key with amount 3, while 3 enemies use "Phrases.Some.Enemy".
    /// </summary>
    static string Of(CharacterAbilityTargetType side, string number, int amount = 1) =>
        (side == CharacterAbilityTargetType.EmptyTile ? "Phrases.Target.FreeTile" : $"Phrases.{number}.{side}").Say(("amount", amount));
}
