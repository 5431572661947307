using Game.Battles.Conditions;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Characters.Talents;

/// What a character always has: it protects, strengthens, or acts by itself.
[Rows("characters/traits", NameMember = "id")]
public class CharacterTraitBaseData : CharacterAbilityBaseData
{
    public IReadOnlyList<CharacterStatusBaseData> StatusImmunities { get; init; } = [];
    public IReadOnlyList<CharacterModifier> Modifiers { get; init; } = [];

    /// The trait works only while all of these hold.
    public IReadOnlyList<TalentCondition> Conditions { get; init; } = [];
}
