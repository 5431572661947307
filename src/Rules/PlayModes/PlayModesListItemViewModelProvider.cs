using Game.Players;

namespace Game.PlayModes;

/// The modes beside the campaign, in the order of their types.
public sealed class PlayModesListItemViewModelProvider(IReadOnlyList<IPlayModesListItemViewModel> modes)
{
    readonly SortedList<PlayModeType, IPlayModesListItemViewModel> byType = new(modes.ToDictionary(mode => mode.ItemType));

    public IEnumerable<IPlayModesListItemViewModel> All => byType.Values;
    public bool IsAnyNew => All.Any(mode => mode is { ShouldPlayModeAppear: true, IsLocked: false, IsNew: true });

    public IPlayModesListItemViewModel? GetViewModel(PlayModeType type) => byType.GetValueOrDefault(type);
}
