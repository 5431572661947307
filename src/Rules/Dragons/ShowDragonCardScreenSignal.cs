using Game.Characters;

namespace Game.Dragons;

/// Requests the details screen of a dragon. The list contains the dragons between which the player can switch there.
public sealed record ShowDragonCardScreenSignal(
    IReadOnlyList<ICharacter> Dragons, ICharacter Dragon, DragonCardViewModel.ViewMode ViewMode = DragonCardViewModel.ViewMode.Normal);
