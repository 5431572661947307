using Game.Battles.Map;
using Game.Campaign;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.HexIsland;

/// The tile of the hex island to scroll to, and the difficulty to select. Null to keep the current ones.
public sealed record SpecificStageInput(GridPosition? TilePos = null, SagaDifficulty? Difficulty = null);

public sealed class VazovidiUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<VazovidiView, SpecificStageInput>(deps, VazovidiScene.Name), IRoute<ShowIslandSignal>, IRoute<SpecificStageInput>
{
    SpecificStageInput latest = new();

    protected override LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.Force;

    /// Forgets which tile the screen was last asked to show, when the Mystery Island's current island is replaced by the next one.
    public override void Initialize()
    {
        base.Initialize();
        Listen<VazovidiCycleEndedSignal>(() => latest = new());
    }

    /// Shows the Mystery Island at the tile that was requested last, without changing the difficulty.
    public Task Open(ShowIslandSignal signal) => Show(latest with { Difficulty = null });
    public Task Open(SpecificStageInput signal) => Show(latest = signal);
}
