using System.Runtime.CompilerServices;
using Game.Art;
using Game.Art.Landscapes;
using Game.Battles.Map;
using Game.Stages;
using Infrastructure.Content;

namespace Game.Battles.Board;

/// The appearance of a battle map, from sceneries.json. Obstacles are props for tiles that can't be entered, in the colours of Tones. Some sceneries have
/// weather.
[Rows("battles/sceneries", IsReadAlone = true)]
public sealed record Scenery(string Terrain, string[] Obstacles, Dictionary<string, RgbColor>? Tones = null, EnvironmentEffectsConfig? Weather = null)
{
    static readonly IReadOnlyDictionary<string, Scenery> all = ContentFileReader.Rows<Scenery>();

    public static Scenery Of(BattleScenery scenery) => all[scenery.ToString()];
    public static Scenery Of(IBattleStageData? stage) => stage?.SceneryName is { } name ? all[name] : Of(stage?.BattleScenery ?? BattleScenery.Woods);

    public LandscapePicture Landscape => new($"battle-{Terrain}") { IsBare = true };

    /// The layers of the scenery's landscape. Read only once, so that all battles with this scenery share their pictures.
    internal Layer[] Layers => field ??= Landscape.ReadLayers();

    /// Compared by reference, since each scenery exists only once and is used as a key for cached pictures.
    public bool Equals(Scenery? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    /// The name of the drawing for an obstacle on this tile. Always the same for the same tile.
    public string ObstacleAt(GridPosition tile) => Obstacles[(tile.X + tile.Y * 2) % Obstacles.Length];
}
