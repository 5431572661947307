using Game.Art.Landscapes;
using Game.Battles.Map;
using Infrastructure.Content;

namespace Game.Battles.Board;

/// How a map is dressed: a row of sceneries.json. The obstacles are props that stand where nobody can.
[Rows("battles/sceneries", IsReadAlone = true)]
public sealed record Scenery(string Terrain, string[] Obstacles)
{
    static readonly IReadOnlyDictionary<string, Scenery> all = ContentFile.Rows<Scenery>();

    public static Scenery Of(BattleScenery scenery) => all[scenery.ToString()];

    public Landscape Landscape => new($"battle-{Terrain}") { IsBare = true };

    /// Read once, so that the battles in one scenery share its pictures.
    internal Layer[] Layers => field ??= Landscape.ReadLayers();

    /// The same place always has the same one.
    public string ObstacleAt(GridPosition tile) => Obstacles[(tile.X + tile.Y * 2) % Obstacles.Length];
}
