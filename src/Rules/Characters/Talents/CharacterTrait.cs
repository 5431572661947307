using Game.Battles.Flow;
using Game.Characters.Abilities;

namespace Game.Characters.Talents;

/// A passive property of a character. Active while its conditions are met.
public class CharacterTrait(CharacterTraitBaseData data, ICharacter character) : CharacterAbility(data, character)
{
    const int LOCKED_TRAIT_REQUIRED_ASCENSION_LEVEL = 2;

    bool isActive;

    public CharacterTraitBaseData BaseData { get; } = data;

    /// True if the trait has an effect now. A trait without conditions is always active.
    public bool IsActive => isActive || IsAlwaysActive;

    /// Checks the conditions again. True if the trait has started or stopped working.
    public bool UpdateActivity(BattleEngineUtils utils)
    {
        var wasActive = IsActive;
        isActive = Character.ContextData.IsAbilityAvailable(this) && DoConditionsHold(utils);
        return IsActive != wasActive;
    }

    public bool IsAlwaysActive { get; } = data is { Cooldown: 0, MaxUsesPerTeamTurn: <= 0, MaxUses: 0, Conditions.Count: 0 };

    public override int LockedAscensionLevel => LOCKED_TRAIT_REQUIRED_ASCENSION_LEVEL;
    public override bool ShouldAllowPassiveIndication => false;

    bool DoConditionsHold(BattleEngineUtils utils)
    {
        for (var i = 0; i < BaseData.Conditions.Count; i++) if (!BaseData.Conditions[i].CheckCondition(Character, utils)) return false;
        utils.UsageCounter?.Count([.. BaseData.Conditions]);
        return true;
    }
}
