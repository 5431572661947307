using Game.Players;

namespace Game.PlayModes;

/// Provides the entries of all play modes except the campaign, sorted by type.
public sealed class PlayModesListItemViewModelProvider(IReadOnlyList<IPlayModesListItemViewModel> modes)
{
    readonly SortedList<PlayModeType, IPlayModesListItemViewModel> byType = new(modes.ToDictionary(mode => mode.ItemType));

    public IEnumerable<IPlayModesListItemViewModel> All => byType.Values;
    public bool IsAnyNew => All.Any(mode => mode is { ShouldPlayModeAppear: true, IsLocked: false, IsNew: true });

    public IPlayModesListItemViewModel? GetViewModel(PlayModeType type) => byType.GetValueOrDefault(type);
}
