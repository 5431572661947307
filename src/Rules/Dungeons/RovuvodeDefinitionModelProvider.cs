using Game.Missions;
using Game.Stages;
using Infrastructure.Clocks;

namespace Game.Dungeons;

public interface IRovuvodeDefinitionModelProvider
{
    /// Portals and the bosses of the season have ways of their own, and are left out unless asked for.
    IEnumerable<RovuvodeDefinitionModel> GetAll(bool includeSeparatePlayModes);
    IEnumerable<RovuvodeDefinitionModel> GetAllByCategory(RovuvodeCategory category);
    RovuvodeDefinitionModel? GetByType(RovuvodeType type);

    /// Where a tournament is held.
    IEnumerable<RovuvodeType> GetTypesForMission(MissionType missionType);
}

public sealed class RovuvodeDefinitionModelProvider(
    IRovuvodeDefinitionProvider definitions, IRovuvodeProgressManager progress, ITimeProvider clock, PartyLimitationInfoViewModel.Factory limitations)
    : IRovuvodeDefinitionModelProvider
{
    RovuvodeDefinitionModel[] All => field ??= [.. definitions.GetAll().Select(definition => new RovuvodeDefinitionModel(definition, progress, clock, limitations))];

    public IEnumerable<RovuvodeDefinitionModel> GetAll(bool includeSeparatePlayModes) => All.Where(dungeon => includeSeparatePlayModes || !dungeon.Category.HasSeparatePlayMode);
    public IEnumerable<RovuvodeDefinitionModel> GetAllByCategory(RovuvodeCategory category) => All.Where(dungeon => dungeon.Category == category);
    public RovuvodeDefinitionModel? GetByType(RovuvodeType type) => Array.Find(All, dungeon => dungeon.Type == type);
    public IEnumerable<RovuvodeType> GetTypesForMission(MissionType missionType) => All.Where(dungeon => dungeon.LiveEventTypes.Contains(missionType)).Select(dungeon => dungeon.Type);
}
