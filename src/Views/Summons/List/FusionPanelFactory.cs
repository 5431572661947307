using Game.Characters;
using Game.Fusion;
using Infrastructure.Clocks;
using Infrastructure.Signals;

namespace Game.Summons.List;

/// Creates the panels of fusion events, in which the player gives several heroes to get another character. They are listed together with the character
/// summons.
public sealed class FusionPanelFactory(
    IFusionManager fusions, IDragonFusionManager dragonFusions, ICharacterFactory characters, ITimeProvider clock, IProjectContextSignalBus signals)
{
    /// Creates the panel of a fusion event, in which the player gives several heroes to get another hero or a dragon. Null if the event no longer exists in
    /// the game data.
    public CharacterPanelData? Create(FusionEventInstance activeEvent, bool isDragonFusion, Action onExpired)
    {
        IBaseFusionEventConfig? config = isDragonFusion ? dragonFusions.GetFusionEventConfig(activeEvent) : fusions.GetFusionEventConfig(activeEvent);
        if (config is null) return null;
        var isNew = !activeEvent.wasVisited && (config.IsUnlockedEvent || activeEvent.EndTime?.isInFuture(clock) != false);
        return new(characters.CreateWithBaseInitials(config.PrimaryCharacterId, player: null), () => Open(activeEvent, isDragonFusion))
        {
            Badge = isNew ? CharacterPanelData.Sign.New
                : !isDragonFusion && fusions.DoesPlayerHaveAnyRequiredCharacters(activeEvent) ? CharacterPanelData.Sign.Exclamation
                : CharacterPanelData.Sign.None,
            SecondsLeft = activeEvent.EndTime is { } end ? () => end.LocalSecondsUntilTimestamp(clock) : null,
            Expired = onExpired,
        };
    }

    public void Open(FusionEventInstance activeEvent, bool isDragonFusion)
    {
        if (isDragonFusion) signals.Fire(new ShowDragonFusionScreenSignal(activeEvent));
        else signals.Fire(new ShowFusionScreenSignal(activeEvent));
    }
}
