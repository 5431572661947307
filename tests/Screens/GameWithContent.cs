using Game.StaticData;
using Infrastructure.Values;

namespace Tests.Screens;

/// A test that plays the game with all its heroes, abilities and items.
public abstract class GameWithContent : IDisposable
{
    static readonly GameStaticDataContainer all = GameContent.Load();

    readonly Scoped<IGameStaticDataContainer>.Scope content = DataLoader.Replace(all);

    protected PlayedGame game { get; } = new();

    public void Dispose() => content.Dispose();
}
