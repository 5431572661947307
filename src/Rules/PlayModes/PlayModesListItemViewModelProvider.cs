using Game.Players;

namespace Game.PlayModes;

/// Provides the entries in the list of game modes, sorted by type. The campaign isn't one of them.
public sealed class PlayModesListItemViewModelProvider(IReadOnlyList<IPlayModesListItemViewModel> modes)
{
    readonly SortedList<PlayModeType, IPlayModesListItemViewModel> byType = new(modes.ToDictionary(mode => mode.ItemType));

    public IEnumerable<IPlayModesListItemViewModel> All => byType.Values;
    public bool IsAnyNew => All.Any(mode => mode is { ShouldPlayModeAppear: true, IsLocked: false, IsNew: true });

    public IPlayModesListItemViewModel? GetViewModel(PlayModeType type) => byType.GetValueOrDefault(type);
}
