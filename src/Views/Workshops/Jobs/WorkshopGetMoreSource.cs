/*
 * Suggests a workshop as the place to get a wanted item. Find picks the building for the source
 * type, asks LevelFor which job level suits the wish, and yields a row that leads to that level.
 */
using Game.Artifacts;
using Game.Empire;
using Game.Empire.Buildings;
using Game.GetMore;
using Game.QuickGo;

namespace Game.Workshops.Jobs;

/// The workshop whose jobs may bring what is wanted, and its likeliest level.
sealed class WorkshopGetMoreSource(WorkshopHouses workshops, IEmpireManager kingdom, Destinations destinations) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Forge, GetMoreSourceType.Barracks, GetMoreSourceType.DragonPit];

    public IEnumerable<GetMoreRow?> Find(GetMoreSourceType type, GetMoreWish wish)
    {
        IStructureManager house = type switch
        {
            GetMoreSourceType.Forge => kingdom.ForgeManager,
            GetMoreSourceType.Barracks => kingdom.RecruitmentCenterManager,
            _ => kingdom.DragonPitManager,
        };
        var workshop = workshops.Of(house.StructureType);
        // Yields nothing if the building's level is 0 or no job level suits the wish, so the
        // result has one row at most.
        if (house.Level > 0 && LevelFor(workshop, wish.Subject) is { } level) yield return new(
            type, house.LocalizedName, StructurePicture.Of(house.Instance, house.Level), destinations.Structure(house.Instance, WorkshopWords.Of(house.StructureType).Guidance, level));
    }

    /// <summary>
    /// The workshop decides what a number means: a set id for the forge, a character id for a
    /// summon workshop. Other pairs give null.
    /// </summary>
    static int? LevelFor(Workshop workshop, object? wanted) => (workshop, wanted) switch
    {
        (Forge.ForgeManager forge, int setId) => forge.FindBestCraftingLevelForSet(setId),
        (Forge.ForgeManager, ArtifactType type) when type.IsOfSetType(ArtifactSetType.Artifacts) => workshop.RecommendedDisplayLevel,
        (SummonWorkshop summons, int characterId) => summons.FindBestLevelFor(characterId),
        _ => null,
    };
}
