using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Characters.Statuses;

/// All statuses that characters can have, accessible by their display names.
public sealed class CharacterStatusesBaseData(IEnumerable<CharacterStatusBaseData> statuses)
{
    public IReadOnlyDictionary<string, CharacterStatusBaseData> StatusesBase { get; } =
        statuses.DistinctBy(status => status.DisplayName).ToDictionary(status => status.DisplayName);

    /// All statuses that are shown to the player, in alphabetical order.
    public ILookup<StatusEffectType, CharacterStatusBaseData> SortedStatusesByType =>
        StatusesBase.Values.Where(status => status.Type == StatusType.Regular)
            .OrderBy(status => status.DisplayName, StringComparer.Ordinal)
            .ToLookup(status => status.EffectType);

    public CharacterStatusBaseData? GetStatus(string name) => StatusesBase.GetValueOrDefault(name);
}
