/*
 * Provides bonuses from a list of statuses. Only those with a stat modifier that apply to the
 * character affect its modifiers and power, while serialization receives the whole list.
 */
using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

public class ListStatusesProvider(IEnumerable<PotentialStatus>? statuses = null) : IStatusesProvider
{
    /// <summary>
    /// Copies the given statuses, so later changes to the source sequence have no effect here; null
    /// gives an empty list.
    /// </summary>
    protected List<PotentialStatus> potentialStatuses { get; } = [.. statuses ?? []];

    /// <summary>
    /// Ignores `type`; CompositeStatusesProvider filters by it before calling.
    /// </summary>
    public void AddValidStatuses(ICharacter character, List<CharacterModifier> modifiedStatuses, GlobalStatusType? type = null)
    {
        foreach (var status in potentialStatuses)
            if (status is { statModifier: { } modifier } && status.ShouldApplyStatus(character))
                modifiedStatuses.Add(modifier);
    }

    public void AddStatusesForSerialization(List<PotentialStatus> modifiedStatuses, GlobalStatusType? type = null)
        => modifiedStatuses.AddRange(potentialStatuses);

    public void AdjustPowerByStatuses(ICharacter character, ref float power)
    {
        // Factors multiply: a modifier of 300 gives sqrt(1 + 3) = 2, so two of them quadruple the
        // power.
        foreach (var status in potentialStatuses)
            if (status is { statModifier: { } modifier } && status.ShouldApplyStatus(character))
                power *= MathF.Sqrt(1 + modifier.Value / 100);
    }
}
