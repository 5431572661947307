/*
 * Maps a stage to its mode of repeated battles, and tells from the mode which features apply: the
 * queue of replacement heroes, energy and tokens.
 */
using Game.Dungeons;
using Game.Stages;

namespace Game.MultiBattles;

public static class MultiBattleConfigTypeExtensions
{
    extension(MultiBattleConfigType type)
    {
        public bool IsHeroQueueRelevant => type is MultiBattleConfigType.Campaign or MultiBattleConfigType.Dungeon or MultiBattleConfigType.AccessoryDungeon;

        /// True if the battles cost energy, which can be refilled with items or diamonds.
        public bool IsEnergyRelevant => type is not (MultiBattleConfigType.PhantomPortal or MultiBattleConfigType.Vazovidi);

        // Where this is true, the number of tokens limits how many battles can be started.
        public bool IsUsingTokens => type.IsEnergyRelevant;
    }

    /// <summary>
    /// The order matters: the plain RovuvodeStageData case matches portal and accessory stages too,
    /// so it must follow them. Null and a VazovidiStageData without a boss throw.
    /// </summary>
    public static MultiBattleConfigType ToMultiBattleConfigType(this IStageData? stage) => stage switch
    {
        CampaignStageData => MultiBattleConfigType.Campaign,
        RovuvodeStageData { IsPortalStage: true } => MultiBattleConfigType.PhantomPortal,
        RovuvodeStageData { RovuvodeCategory: RovuvodeCategory.Accessories } => MultiBattleConfigType.AccessoryDungeon,
        RovuvodeStageData => MultiBattleConfigType.Dungeon,
        VazovidiStageData { HasBossEnemy: true } => MultiBattleConfigType.Vazovidi,
        _ => throw new ArgumentOutOfRangeException(nameof(stage), stage?.StageID, "This stage can't be repeated."),
    };
}
