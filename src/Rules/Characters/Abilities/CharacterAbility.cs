using System.Runtime.CompilerServices;

namespace Game.Characters.Abilities;

/// An ability of a character, with its state in the current battle.
public class CharacterAbility(CharacterAbilityBaseData data, ICharacter character) : CharacterAbilityBase(data), IEquatable<CharacterAbility>
{
    const int LOCKED_ABILITY_REQUIRED_ASCENSION_LEVEL = 3;

    public CharacterAbilityBaseData AbilityFixedData { get; } = data;
    public ICharacter Character { get; } = character;

    public override int Cooldown => AbilityFixedData.Cooldown;
    public override int MaxUsesPerTeamTurn => AbilityFixedData.MaxUsesPerTeamTurn;
    public override CharacterAbilityRangeType RangeType => AbilityFixedData.RangeType;
    public override CharacterAbilityTargetType TargetType => AbilityFixedData.TargetType;
    public AbilityCategory Category => AbilityFixedData.Category;
    public int UpgradeLevel => Character.GetAbilityLevel(this);
    public int UpgradeMaxLevel => AbilityFixedData.Upgrades.Count;

    public int MaxCooldown =>
        Cooldown - (int)MathF.Floor(AbilityUpgradeUtils.GetSumUpgradeValue(Character.Data, AbilityFixedData, UpgradeComponentId.AbilityCooldown, 0));

    /// The number of the team's turns until the ability can be used again.
    public int CurrentCooldown { get; internal set; }
    public bool IsDisabled { get; internal set; }
    public int Uses { get; internal set; }
    public int UsesThisTurn { get; internal set; }

    public bool IsUsedUpThisTurn => IsLimitedPerTeamTurn && UsesThisTurn >= MaxUsesPerTeamTurn;

    /// True if the ability is used by choice, not by a trigger.
    public bool IsActiveAbility => Trigger == null;

    public bool IsLocked => AbilityFixedData.IsAscendedAbility && Character.AscensionLevel < LockedAscensionLevel
        || AbilityFixedData.IsRankLockedAbility && Character.Rank < AbilityFixedData.UnlockAtRank;

    /// Whether the ability can be used without choosing a target.
    public bool AllowDirectActivation => AbilityFixedData.CanBeActivatedDirectly;

    public virtual int LockedAscensionLevel => LOCKED_ABILITY_REQUIRED_ASCENSION_LEVEL;

    /// Whether the icon's frame may mark the ability as passive.
    public virtual bool ShouldAllowPassiveIndication => true;

    /// Two abilities are equal if they have the same definition, whoever has them.
    public bool Equals(CharacterAbility? other) => ReferenceEquals(AbilityFixedData, other?.AbilityFixedData);

    public override bool Equals(object? obj) => obj?.GetType() == GetType() && Equals((CharacterAbility)obj);
    public override int GetHashCode() => RuntimeHelpers.GetHashCode(AbilityFixedData);
    public override string ToString() => $"Skill: {DisplayName}";
}
