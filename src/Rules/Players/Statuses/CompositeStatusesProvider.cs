using Game.Arena;
using Game.Characters;

namespace Game.Players.Statuses;

/// Combines all sources of bonuses for a player's heroes.
sealed class CompositeStatusesProvider : IStatusesProvider
{
    readonly List<(GlobalStatusType type, IStatusesProvider provider)> providers = [];

    public CompositeStatusesProvider() { }

    /// Copies the list of bonus sources from the original, so that sources added to the copy later don't affect the original.
    public CompositeStatusesProvider(CompositeStatusesProvider original) => providers.AddRange(original.providers);

    public void Add(GlobalStatusType type, IStatusesProvider provider) => providers.Add((type, provider));

    public void AddValidStatuses(ICharacter character, List<CharacterModifier> modifiedStatuses, GlobalStatusType? type = null)
    {
        foreach (var (statusType, provider) in providers)
            if ((type ?? statusType) == statusType)
                provider.AddValidStatuses(character, modifiedStatuses);
    }

    public void AddStatusesForSerialization(List<PotentialStatus> modifiedStatuses, GlobalStatusType? type = null)
    {
        foreach (var (statusType, provider) in providers)
            if ((type ?? statusType) == statusType)
                provider.AddStatusesForSerialization(modifiedStatuses);
    }

    public void AdjustPowerByStatuses(ICharacter character, ref float power)
    {
        foreach (var (_, provider) in providers) provider.AdjustPowerByStatuses(character, ref power);
    }
}
