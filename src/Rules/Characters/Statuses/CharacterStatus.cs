using Game.Characters.Abilities;

namespace Game.Characters.Statuses;

/// A status of a character, with the sources that keep it active.
public sealed class CharacterStatus(CharacterStatusBaseData data) : CharacterAbilityBase(data)
{
    public CharacterStatusBaseData BaseData { get; } = data;
    public List<StatusSource> Sources { get; } = new(capacity: 1);

    public override int Cooldown => 0;
    public override int MaxUsesPerTeamTurn => 0;
    public override CharacterAbilityRangeType RangeType => CharacterAbilityRangeType.Self;
    public override CharacterAbilityTargetType TargetType => CharacterAbilityTargetType.Ally;
    public override bool CanTriggerWhileDisabled => true;

    /// The remaining turns. Null if the status isn't limited by time.
    public int? DurationLeft
    {
        get
        {
            int? longest = null;
            foreach (var source in Sources) if (source.IsRemovable) longest = Math.Max(longest ?? source.duration, source.duration);
            return longest;
        }
    }

    /// True if the status depends on the tile on which the character stands.
    public bool IsLocationBased => Sources.TrueForAll(source => source.IsLocationBased);

    public bool IsShownAs(CharacterStatusBaseData.StatusEffectType type) => BaseData.EffectType == type && !BaseData.IsTechnicalStatus;

    /// True if the status has this type, buff or debuff, and can be removed. Not possible if all its sources are permanent.
    public bool IsRemovableAs(CharacterStatusBaseData.StatusEffectType type) =>
        BaseData.EffectType == type && !BaseData.IsNonRemovable && Sources.Exists(static source => source.IsRemovable);

    /// Reduces the remaining turns of the status. True if one of the effects that keep it active has ended.
    public bool DecreaseDuration()
    {
        var before = Sources.Count;
        for (var i = before - 1; i >= 0; i--)
            if (Sources[i].duration > 0 && --Sources[i].duration == 0 && Sources[i].IsRemovable) Sources.RemoveAt(i);
        return Sources.Count < before;
    }

    /// Adds a turn to each source of the status that is limited by turns.
    public void IncreaseDuration()
    {
        foreach (var source in Sources)
            if (source.duration > 0 && (BaseData.MaxDuration == 0 || source.duration < BaseData.MaxDuration)) source.duration++;
    }

    public override string ToString() => $"Status: {DisplayName}";
}
