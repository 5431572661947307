/*
 * Turns a level definition into the cells of one table row and picks the highlight of that row. At
 * puts the level number first and appends the benefits that suit the kind of building. For a mine
 * at level 5 whose workers only suffice for level 3, StateOf marks row 3 as Mine and row 5 as
 * Missing; without an active level, only row 5 stands out.
 */
using Game.Characters;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Empire.Structures;
using Game.Kit;
using Infrastructure.Formatting;

namespace Game.Empire.Dialog;

/// The table with the benefits of a building at each level.
static class StructureLevelTable
{
    /// <summary>
    /// The header is a localization key, while the cell is finished text.
    /// </summary>
    public readonly record struct Column(string HeaderKey, string Cell);

    public static Column[] At(IStructureManager structure, BaseStructureLevelDefinition level)
        => [new("LevelShort", $"{level.Level}"), .. Gifts(structure, level)];

    /// The highlight of a level's row. A mine only produces at the level for which its workers have enough stars: gold marks that level, and red the mine's
    /// own level if it is higher.
    public static RowState StateOf(IStructureManager structure, int level) =>
        level == (structure is IProducingStructureManager mine ? mine.ActiveLevelDefinition?.Level : structure.Level) ? RowState.Mine
        : level == structure.Level ? RowState.Missing
        : RowState.Open;

    /// <summary>
    /// Castles, houses, mines and towers are recognized by their level definition, workshops by
    /// their manager. The forge must come before the general workshop case, which would also match
    /// it and leave out the artifact column.
    /// </summary>
    static Column[] Gifts(IStructureManager structure, BaseStructureLevelDefinition level) => (level, structure) switch
    {
        (CastleLevelDefinition castle, _) => [new("Empire.Capacity", castle.ArmyCap.ToGameString()), new("Empire.Levels.OtherBuildings", $"{castle.Level}")],
        (HomeStructureLevelDefinition house, _) => [new("Empire.Capacity", house.ArmyCap.ToGameString())],
        (ProducingStructureLevelDefinition mine, _) =>
        [
            new("Empire.Production", $"{mine.QuantityPerTimeUnit}"),
            new("Empire.AssignmentsTab.AssignmentSection.Header.Producing", $"{mine.WorkersCount}"),
            new("Empire.Levels.Ascension", $"{mine.RequiredAscensionStarsForFullProduction}"), new("General.Rank", $"{mine.RequiredStarsForFullProduction}"),
        ],
        (TowerStructureLevelDefinition tower, _) =>
        [
            new("Empire.Tower.WarMachineLevel", $"{CharacterGrowthExtensions.ComputeDisplayLevel(tower.WarMachineLevel, tower.WarMachineRank, false)}"),
            new("Empire.Levels.Ascension", $"{tower.WarMachineAscension}"), new("General.Rank", $"{tower.WarMachineRank}"),
        ],
        (_, ForgeStructureManager forge) =>
        [
            new("Empire.Bonus.ArtifactCap",
                TextIfPositive(forge.GetTotalArtifactCapAtLevel(level.Level) - forge.GetCurrentEffectiveArtifactCap(), before: "+")),
            .. Jobs(forge, level.Level),
        ],
        (_, WorkshopStructureManager workshop) => Jobs(workshop, level.Level),
        _ => [],
    };

    /// <summary>
    /// Both columns exist at every level, even if a cell is blank, so that the rows of a workshop
    /// keep the same headers.
    /// </summary>
    static Column[] Jobs(WorkshopStructureManager workshop, int level) =>
    [
        new("Empire.Structure.RecruitmentCenter.Bonus.Speed", workshop.GetSpeedBenefitTextForLevel(level)),
        new("Empire.Levels.NewJob", TextIfPositive(workshop.GetJobLevelUnlockedForStructureLevel(level))),
    ];

    /// <summary>
    /// Zero and negative amounts give a blank cell. For a forge with a cap of 10 now and 12 at the
    /// row's level the cell reads "+2", and at its current level or below it stays empty.
    /// </summary>
    static string TextIfPositive(int amount, string before = "") => amount > 0 ? before + amount.ToGameString() : "";
}
