using Game.Battles.Map;
using Game.Campaign;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.HexIsland;

/// A tile of the island to look at, and the difficulty on which it is wanted.
public sealed record SpecificStageInput(GridPosition? TilePos = null, SagaDifficulty? Difficulty = null);

public sealed class VazovidiUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<VazovidiView, SpecificStageInput>(deps), IRoute<ShowVazovidiSignal>, IRoute<SpecificStageInput>
{
    SpecificStageInput latest = new();

    public override string SceneName => VazovidiScene.Name;
    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.Force;

    /// With an island go its tiles.
    public override void Initialize()
    {
        base.Initialize();
        Listen<VazovidiCycleEndedSignal>(() => latest = new());
    }

    /// The tile that was last asked for stays in sight.
    public Task Open(ShowVazovidiSignal signal) => Show(latest with { Difficulty = null });
    public Task Open(SpecificStageInput signal) => Show(latest = signal);
}
