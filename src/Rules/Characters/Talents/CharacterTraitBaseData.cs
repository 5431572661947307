using Game.Battles.Conditions;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Characters.Talents;

/// The definition of a trait: a passive property that protects or strengthens a character, or reacts to events.
[Rows("characters/traits", NameMember = "id")]
public class CharacterTraitBaseData : CharacterAbilityBaseData
{
    public IReadOnlyList<CharacterStatusBaseData> StatusImmunities { get; init; } = [];
    public IReadOnlyList<CharacterModifier> Modifiers { get; init; } = [];

    /// The trait is active only while all conditions are met.
    public IReadOnlyList<TalentCondition> Conditions { get; init; } = [];
}
