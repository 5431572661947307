using Game.Characters.Abilities;

namespace Game.Characters.Statuses;

/// A status on a character, with the reasons why it has it.
public sealed class CharacterStatus(CharacterStatusBaseData data) : CharacterAbilityBase(data)
{
    public CharacterStatusBaseData BaseData { get; } = data;
    public List<StatusSource> Sources { get; } = new(capacity: 1);

    public override int Cooldown => 0;
    public override int MaxUsesPerTeamTurn => 0;
    public override CharacterAbilityRangeType RangeType => CharacterAbilityRangeType.Self;
    public override CharacterAbilityTargetType TargetType => CharacterAbilityTargetType.Ally;
    public override bool CanTriggerWhileDisabled => true;

    /// Turns left, if it ends by itself.
    public int? DurationLeft
    {
        get
        {
            int? longest = null;
            foreach (var source in Sources) if (source.IsRemovable) longest = Math.Max(longest ?? source.duration, source.duration);
            return longest;
        }
    }

    /// True if the status depends on the place where its bearer stands.
    public bool IsLocationBased => Sources.TrueForAll(source => source.IsLocationBased);

    public bool IsShownAs(CharacterStatusBaseData.StatusEffectType type) => BaseData.EffectType == type && !BaseData.IsTechnicalStatus;

    /// A status whose sources all last for ever can't be removed.
    public bool IsRemovableAs(CharacterStatusBaseData.StatusEffectType type) =>
        BaseData.EffectType == type && !BaseData.IsNonRemovable && Sources.Exists(static source => source.IsRemovable);

    /// True if a source has run out.
    public bool DecreaseDuration()
    {
        var before = Sources.Count;
        for (var i = before - 1; i >= 0; i--)
            if (Sources[i].duration > 0 && --Sources[i].duration == 0 && Sources[i].IsRemovable) Sources.RemoveAt(i);
        return Sources.Count < before;
    }

    /// Lengthens only sources that haven't run out.
    public void IncreaseDuration()
    {
        foreach (var source in Sources)
            if (source.duration > 0 && (BaseData.MaxDuration == 0 || source.duration < BaseData.MaxDuration)) source.duration++;
    }

    public override string ToString() => $"Status: {DisplayName}";
}
