using System.Text.RegularExpressions;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Campaign;

public static class UnlockItemTypeExtensions
{
    public static string PrettyName(this UnlockItemType itemType) => itemType switch
    {
        UnlockItemType.RuzOriArena => "Playmode.Arena".Translate(),
        UnlockItemType.Rovuvode => "Playmode.Dungeons".Translate(),
        UnlockItemType.RankUpAltar => "Kingdom.StructureAltar".Translate(),
        UnlockItemType.LiveEvents => "LiveEventsScreen.UnlockTitle".Translate(
            ("RankedEventsName", "Unlocks.RankedEvents".Translate()), ("PersonalEventsName", "Unlocks.PersonalEvents".Translate())),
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
        _ => $"Unlocks.Name.{itemType}".TryTranslate() ?? Regex.Replace($"{itemType}", "(?<=.)[A-Z]", " $0"),
    };

    /// The others open quietly.
    public static bool ShouldAppearInLevelUpScreen(this UnlockItemType type) => type is not
        (UnlockItemType.DailyDiamondsStructure or UnlockItemType.BoostedSummons or UnlockItemType.PartyPresetsPicker or UnlockItemType.PromotedOffersBubble);
}
