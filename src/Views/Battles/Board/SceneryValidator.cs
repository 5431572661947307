/*
 * Reports references between sceneries, terrains and campaign stages that lead nowhere, because
 * the lookups in Scenery.Of and Terrain.All have no fallback for a missing name.
 */
using Game.Art.Board;
using Game.Battles.Map;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Battles.Board;

sealed class SceneryValidator(ContentReader reader, Rows<Scenery> sceneries, Rows<Terrain> terrains, IGameStaticDataContainer content) : IContentValidator
{
    /// <summary>
    /// Stages without a scenery name are skipped, and Except removes duplicates, so a name missing
    /// for several stages is reported once.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. Enum.GetNames<BattleScenery>().Except(sceneries.Keys).Select(name => $"battles/sceneries.json: there is no {name}"),
        .. from scenery in sceneries.Values
           where !terrains.ContainsKey(scenery.Terrain)
           select $"{reader.PlaceOf(scenery)}: there is no terrain \"{scenery.Terrain}\"",
        .. from name in content.Campaign.Stages.Values.Select(stage => stage.SceneryName).OfType<string>().Except(sceneries.Keys)
           select $"campaign/campaign.json: there is no scenery \"{name}\"",
    ];
}
