using Engine;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// Leads from the start of the program into the kingdom.
public sealed class GameInitBehavior : Component
{
    IGameSceneManager gameSceneManager = null!;

    [Inject]
    public void Construct(IGameSceneManager gameSceneManager) => this.gameSceneManager = gameSceneManager;

    protected override async void OnStart() => await gameSceneManager.LoadKingdomScene();
}
