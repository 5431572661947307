using System.Runtime.CompilerServices;
using Game.Art;
using Game.Art.Landscapes;
using Game.Battles.Map;
using Game.Stages;
using Infrastructure.Content;

namespace Game.Battles.Board;

/// How a map is dressed: a row of sceneries.json. The obstacles are props that stand where nobody can, dyed in its tones. Some have their own weather.
[Rows("battles/sceneries", IsReadAlone = true)]
public sealed record Scenery(string Terrain, string[] Obstacles, Dictionary<string, Tone>? Tones = null, EnvironmentEffectsConfig? Weather = null)
{
    static readonly IReadOnlyDictionary<string, Scenery> all = ContentFile.Rows<Scenery>();

    public static Scenery Of(BattleScenery scenery) => all[scenery.ToString()];
    public static Scenery Of(IBattleStageData? stage) => stage?.SceneryName is { } name ? all[name] : Of(stage?.BattleScenery ?? BattleScenery.Woods);

    public Landscape Landscape => new($"battle-{Terrain}") { IsBare = true };

    /// Read once, so that the battles in one scenery share its pictures.
    internal Layer[] Layers => field ??= Landscape.ReadLayers();

    /// Each row is there once. What it has read since must not change it: pictures are kept under it.
    public bool Equals(Scenery? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    /// The same place always has the same one.
    public string ObstacleAt(GridPosition tile) => Obstacles[(tile.X + tile.Y * 2) % Obstacles.Length];
}
