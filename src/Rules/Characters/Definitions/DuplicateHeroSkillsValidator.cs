using Game.Battles.Actions;
using Game.Characters.Abilities;
using Game.Characters.Talents;
using Infrastructure.Content;

namespace Game.Characters.Definitions;

/// Checks that no two heroes have skills that differ only in their numbers.
sealed class DuplicateHeroSkillsValidator(ContentReader reader, Rows<CharacterBaseData> characters) : IContentValidator
{
    public IEnumerable<string> Mistakes() =>
        from alike in characters.Values.Where(character => character.type == CharacterTypes.CharacterTypeHero).GroupBy(SkillSignature)
        where alike.Count() > 1
        select $"{string.Join(", ", alike.Select(reader.PlaceOf))}: their skills and traits differ only in numbers";

    static string SkillSignature(CharacterBaseData hero) =>
        string.Join('\n', (hero.characterAbilities ?? []).Concat(hero.characterTraits ?? [])
            .Select(skill => string.Join(' ', Parts(skill))).Order(StringComparer.Ordinal));

    /// The parts of a skill in which heroes must differ: when it is used, what it does, and to whom. Numbers are left out.
    static IEnumerable<object?> Parts(CharacterAbilityBaseData skill) =>
    [
        skill.RangeType, skill.TargetType, skill.Trigger,
        .. skill.Steps.SelectMany(step => step.Conditions.Concat(step.Actions.SelectMany(Parts))),
        .. skill is CharacterTraitBaseData trait
            ? trait.Conditions.Concat(trait.Modifiers.Select(modifier => (object)modifier.ModifierType))
                .Concat(trait.StatusImmunities.Select(status => status.DisplayName))
            : [],
    ];

    static IEnumerable<object?> Parts(BattleAtomicAction action)
    {
        var strategy = (action as ITargetSelectionStrategyHolder)?.TargetSelectionStrategy;
        return [action, strategy, strategy?.AffectedTargetType, strategy?.targetSelectionFilter,
            .. action.AppliedStatuses.Select(status => status.DisplayName)];
    }
}
