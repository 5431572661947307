using Game.Characters;
using Game.Missions;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Clocks;

namespace Game.Dungeons;

public interface IRovuvodeDefinitionModelProvider
{
    /// All dungeons. Portals, where enemies arrive in waves, and seasonal bosses are only included on request, since they have screens of their own.
    IEnumerable<RovuvodeDefinitionModel> GetAll(bool includeSeparatePlayModes);
    IEnumerable<RovuvodeDefinitionModel> GetAllByCategory(RovuvodeCategory category);
    RovuvodeDefinitionModel? GetByType(RovuvodeType type);

    /// The dungeon that gives potions of this class. Null if there is none.
    RovuvodeDefinitionModel? GetForPotionClass(PotionClass potionClass) => GetByType(potionClass.ToRovuvodeType());
    RovuvodeDefinitionModel? GetForCharacterClass(CharacterClasses characterClass) => GetByType(characterClass.ToRovuvodeType());
    RovuvodeDefinitionModel? GetForCharacterRoleCategory(CharacterRoleCategory category) => GetByType(category.ToRovuvodeType());

    /// The dungeons that count for each tournament.
    ILookup<MissionType, RovuvodeType> MissionTypeToRovuvodeTypes { get; }
}

public sealed class RovuvodeDefinitionModelProvider(
    IRovuvodeDefinitionProvider definitions, IRovuvodeProgressManager progress, ITimeProvider clock, PartyLimitationInfoViewModel.Factory limitations)
    : IRovuvodeDefinitionModelProvider
{
    RovuvodeDefinitionModel[] All
        => field ??= [.. definitions.GetAll().Select(definition => new RovuvodeDefinitionModel(definition, progress, clock, limitations))];

    public ILookup<MissionType, RovuvodeType> MissionTypeToRovuvodeTypes => field ??=
        All.SelectMany(dungeon => dungeon.LiveEventTypes, (dungeon, mission) => (mission, dungeon.Type)).ToLookup(place => place.mission, place => place.Type);

    public IEnumerable<RovuvodeDefinitionModel> GetAll(bool includeSeparatePlayModes)
        => All.Where(dungeon => includeSeparatePlayModes || !dungeon.Category.HasSeparatePlayMode);
    public IEnumerable<RovuvodeDefinitionModel> GetAllByCategory(RovuvodeCategory category) => All.Where(dungeon => dungeon.Category == category);
    public RovuvodeDefinitionModel? GetByType(RovuvodeType type) => Array.Find(All, dungeon => dungeon.Type == type);
}
