using Game.Characters;

namespace Game.Dragons;

/// Asks for the card of a dragon, with those among which one can turn.
public sealed record ShowDragonCardScreenSignal(
    IReadOnlyList<ICharacter> Dragons, ICharacter Dragon, DragonCardViewModel.ViewMode ViewMode = DragonCardViewModel.ViewMode.Normal);
