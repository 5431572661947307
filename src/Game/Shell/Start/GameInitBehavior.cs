using Engine;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// Leads from the start of the program into the kingdom.
public sealed class GameInitBehavior : Component
{
    Screens screens = null!;

    [Inject]
    public void Construct(Screens screens) => this.screens = screens;

    protected override async void OnStart() => await screens.OpenKingdom();
}
