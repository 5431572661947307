/*
 * Fills two labels from an ability and its character, and empties both if there is no ability.
 */
using Engine;
using Engine.Typography;
using Game.Characters.Abilities;
using Game.Wording.Abilities;

namespace Game.Battles.Preview;

/// An ability's name, power and description.
public sealed class PreviewAbilityDescription : Component
{
    public required Label abilityName { get; init; }
    public required Label descriptionText { get; init; }

    public void Init(CharacterAbility? ability)
    {
        var data = ability?.AbilityFixedData;
        // Data can only be present if the ability is, which is why the null-forgiving operator
        // holds here.
        abilityName.Text = data is null ? "" : $"{data.LocalizedName} : {data.GetAbilityPower(ability!.Character.Data)}";
        descriptionText.RichText = data?.CreateDescription(ability!.Character, formatForTooltip: false) ?? "";
    }
}
