using Game.Players;

namespace Tests.Screens;

/// A test that plays the game with all its heroes, abilities and items.
public abstract class GameWithContent : IDisposable
{
    readonly StartedGame started = new();

    protected PlayedGame game => started.Game;
    protected IPlayer Player => started.Player;

    public void Dispose() => started.Dispose();
}
