using Infrastructure.Content;

namespace Game.Characters.Abilities;

[Rows("characters/abilities", NameMember = "id")]
public class CharacterAbilityBaseData : CharacterAttributesBaseData
{
    /// The ability's id. The upgrades that a character has bought are saved under it.
    public string Id { get; init; } = "";

    public AbilityCategory Category { get; init; }
    public CharacterAbilityTargetType TargetType { get; init; }
    public CharacterAbilityRangeType RangeType { get; init; }
    public CharacterAbilityDirectActivationTypes AllowDirectActivation { get; init; }

    /// The turns of the character's team until the ability can be used again.
    [AllowedRange(0, 20)] public int Cooldown { get; init; }

    /// True if other characters can't change the cooldown.
    public bool HardCooldown { get; init; }
    public bool StartWithCooldown { get; init; }

    /// The number of times that the ability can be used per battle. 0 means any number.
    [AllowedRange(0, 99)] public int MaxUses { get; init; }
    [AllowedRange(0, 99)] public int MaxUsesPerTeamTurn { get; init; }

    public bool IsAscendedAbility { get; init; }
    [AllowedRange(0, 6)] public int UnlockAtRank { get; init; }
    public float additionalCalcPower { get; init; }
    public IReadOnlyList<AbilityUpgradeData> Upgrades { get => field ??= DefaultAbilityUpgrades.Of(this); init; }

    public bool IsPassiveAbility => Trigger != null;
    public bool IsDefaultAbility => Cooldown == 0 && !IsPassiveAbility;
    public bool IsSpecialAbility => Cooldown >= 1 && !IsPassiveAbility;
    public bool IsRankLockedAbility => UnlockAtRank > 1;

    public bool CanBeActivatedDirectly => AllowDirectActivation switch
    {
        CharacterAbilityDirectActivationTypes.Allow or CharacterAbilityDirectActivationTypes.OnlyDirect => true,
        CharacterAbilityDirectActivationTypes.Disable => false,
        _ => RangeType is CharacterAbilityRangeType.Self or CharacterAbilityRangeType.Unlimited or CharacterAbilityRangeType.UnlimitedMelee,
    };
}
