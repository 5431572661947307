/*
 * Names features for the player and tells which of them the level-up screen shows. PrettyName
 * reuses texts that have keys of their own, and builds a key from the enum member's name for the
 * rest. ShouldAppearInLevelUpScreen lists only the exceptions, so a new feature is shown there
 * unless it is added to that list.
 */
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Campaign;

public static class UnlockItemTypeExtensions
{
    /// <summary>
    /// A feature without its own case is looked up by its member name: Seasons becomes
    /// "Unlocks.Name.Seasons". Renaming such a member therefore changes the key, and a new one
    /// needs either a text under that key or a case here. SagaDifficulty2 to SagaDifficulty4 take
    /// the names of Hard, Brutal and Nightmare.
    /// </summary>
    public static string PrettyName(this UnlockItemType itemType) => itemType switch
    {
        UnlockItemType.RuzOriArena => "Playmode.Arena".Translate(),
        UnlockItemType.Rovuvode => "Playmode.Dungeons".Translate(),
        UnlockItemType.RankUpAltar => "Kingdom.StructureAltar".Translate(),
        UnlockItemType.LiveEvents => GameConsts.LiveEvents.EventsAndTournamentsUnlockTitle,
        UnlockItemType.AccessoriesRovuvode => "Playmode.AccessoriesDungeons".Translate(),
        UnlockItemType.DailyDiamondsStructure => "Kingdom.StructureDiamondMine".Translate(),
        UnlockItemType.PhantomTrials => "Playmode.PhantomPortal".Translate(),
        UnlockItemType.Vazovidi => "Faction.MysteryIsland".Translate(),
        UnlockItemType.TowersArena => "General.TowersArena".Translate(),
        UnlockItemType.Glyphs => "Glyphs.FeatureName".Translate(),
        UnlockItemType.MultiBattle => "MultiBattle".Translate(),
        UnlockItemType.SagaDifficulty2 => SagaDifficulty.Hard.Translate(),
        UnlockItemType.SagaDifficulty3 => SagaDifficulty.Brutal.Translate(),
        UnlockItemType.SagaDifficulty4 => SagaDifficulty.Nightmare.Translate(),
        UnlockItemType.TrainingGrounds => "TrainingGrounds.Title".Translate(),
        UnlockItemType.PillarsOfPower => "Kingdom.StructurePillars".Translate(),
        UnlockItemType.Guilds => "LiveEvents.Guild.Tab.Guild".Translate(),
        UnlockItemType.WeeklyGuildBoss => "GuildBoss.Weekly".Translate(),
        UnlockItemType.BattlePass => "BattlePass.Name".Translate(),
        UnlockItemType.ForgePass => "ForgePass.Name".Translate(),
        UnlockItemType.BoostedSummons => "Summon.BoostedSummon".Translate(),
        UnlockItemType.Dragons => "Faction.Dragons".Translate(),
        _ => $"Unlocks.Name.{itemType}".Translate(),
    };

    /// True if unlocking the feature is announced on the level-up screen.
    public static bool ShouldAppearInLevelUpScreen(this UnlockItemType type) => type is not
        (UnlockItemType.DailyDiamondsStructure or UnlockItemType.BoostedSummons or UnlockItemType.PartyPresetsPicker or UnlockItemType.PromotedOffersBubble);
}
