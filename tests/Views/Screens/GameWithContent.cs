using Game.Players;

namespace Tests.Screens;

/// Base class for tests with the game's own heroes, abilities and items.
public abstract class GameWithContent : IDisposable
{
    readonly StartedGame started = new();

    protected PlayedGame game => started.Game;
    protected IPlayer Player => started.Player;

    public void Dispose() => started.Dispose();
}
