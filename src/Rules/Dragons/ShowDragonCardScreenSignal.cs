using Game.Characters;

namespace Game.Dragons;

/// Asks for the card of a dragon, and gives the list in which the player can turn to others.
public sealed record ShowDragonCardScreenSignal(
    IReadOnlyList<ICharacter> Dragons, ICharacter Dragon, DragonCardViewModel.ViewMode ViewMode = DragonCardViewModel.ViewMode.Normal);
