/*
 * Reports mistakes in the character content as readable messages, each with the place of the
 * definition. Mistakes runs the checks of single characters first, then searches all rows for
 * duplicate ids and names. Check covers each character by itself, and its last test is only for
 * heroes.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Statuses;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Infrastructure.Content;
using static Game.Characters.ModifierType;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Characters.Definitions;

sealed class CharactersValidator(
    ContentReader reader, Rows<CharacterBaseData> characters, Rows<CharacterAbilityBaseData> abilities, Rows<CharacterStatusBaseData> statuses,
    Rows<CharacterTraitBaseData> traits) : IContentValidator
{
    /// <summary>
    /// Exclusive limit: the ids from here on belong to the copies that CharactersBaseData makes for
    /// other classes.
    /// </summary>
    const int HIGHEST_ID = CharacterBaseData.DUPLICATE_CHARACTER_BASE_ID;

    /// These modifiers are useful only during the enemy's turn.
    static readonly ModifierType[] protection = [ModifyDefense, BlockDebuffs, HpLink, ReflectDamage, NonAdjacentProtection];

    /// <summary>
    /// Abilities can stand in their own rows or within a character. Distinct keeps an ability that
    /// is found in both places from being reported as its own duplicate.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. characters.Values.SelectMany(Check),
        .. reader.FindDuplicates(characters.Values, character => character.id, "id", taken => $"; {NextFree(taken)} is free"),
        .. reader.FindDuplicates(abilities.Values.Concat(characters.Values.SelectMany(character => character.characterAbilities ?? [])).Distinct(),
            ability => ability.Id, "id"),
        .. reader.FindDuplicates(statuses.Values, status => status.DisplayName, "displayName"),
        .. reader.FindDuplicates(traits.Values, trait => trait.DisplayName, "displayName"),
    ];

    /// <summary>
    /// Searches upward from the taken id. If 7 and 8 are taken, the result for 7 is 9. It is 0 if
    /// nothing is free below the limit.
    /// </summary>
    int NextFree(int id) => Enumerable.Range(id, HIGHEST_ID - id).Except(characters.Values.Select(character => character.id)).FirstOrDefault();

    IEnumerable<string> Check(CharacterBaseData character)
    {
        var place = reader.PlaceOf(character);
        if (character.id is <= 0 or >= HIGHEST_ID) yield return $"{place}: the id must lie between 1 and {HIGHEST_ID - 1}";
        // CharactersBaseData drops such a hero without a message, so the same test is used here to
        // report him.
        if (character.type == CharacterTypes.CharacterTypeHero && !CharactersBaseData.ValidHeroCharacter(character))
            yield return $"{place}: a hero needs an automationSchemaData, characterAbilities and characterTraits, even if these are empty";
        // The pattern needs a first element, so a character without abilities passes. The
        // comparison of types relies on the numeric order of the enum.
        if (character is { characterAbilities: [{ IsDefaultAbility: false }, ..], type: <= CharacterTypes.CharacterTypeMinion })
            yield return $"{place}: the first ability must have no cooldown and no trigger";
        foreach (var nameless in (character.characterAbilities ?? []).Concat(character.characterTraits ?? []).Where(skill => skill.DisplayName == ""))
            yield return $"{place}: {nameless.Id} needs a displayName";
        foreach (var group in (character.characterAbilities ?? []).GroupBy(ability => ability.IconRef).Where(group => group.Count() > 1))
            yield return $"{place}: {string.Join(" and ", group.Select(ability => ability.Id))} have the same iconRef, \"{group.Key}\"";
        // Abilities with a trigger are left out, since they may act outside of their owner's turn.
        foreach (var ability in (character.characterAbilities ?? []).Where(ability => ability.newTrigger == null))
            foreach (var action in ability.Steps.SelectMany(step => step.Actions).OfType<BattleAtomicActionApplyStatus>().Where(EndsTooSoon))
                yield return $"{place}: {ability.Id} gives {action.status.DisplayName}, which ends with the turn of whoever gets it: it needs a duration of 2";
        if (character.type != CharacterTypes.CharacterTypeHero) yield break;

        // Actions after the first BattleAtomicActionSetTarget don't count, because the ability has
        // chosen its target by then.
        foreach (var ability in (character.characterAbilities ?? [])
            .Where(ability => ability is { newTrigger: null, CanBeActivatedDirectly: true } && NeedsAim(ability)))
            yield return $"{place}: {ability.Id} must be aimed, so its allowDirectActivation must be Disable";
    }

    /// <summary>
    /// A protective buff gained in one's own turn with a duration of 1 would end with that turn,
    /// before the enemy's turn in which it is useful.
    /// </summary>
    static bool EndsTooSoon(BattleAtomicActionApplyStatus action) =>
        action is { duration: 1, status: { EffectType: StatusEffectType.Buff, DurationDecreaseTime: StatusDurationDecreaseTime.OnActorTurnEnd } }
        && action.status.Modifiers.Any(modifier => protection.Contains(modifier.ModifierType));

    /// False for an ability that chooses its target by itself.
    static bool NeedsAim(CharacterAbilityBaseData ability)
        => ability.Steps.SelectMany(step => step.Actions).TakeWhile(action => action is not BattleAtomicActionSetTarget)
        .Any(action => action is ITargetSelectionStrategyHolder { TargetSelectionStrategy.NeedsAim: true });
}
