/*
 * Reports the active seasonal arena status as news, once for each start time and only if the arena
 * is unlocked. The dialog model takes its schedule and characters from the status config, and its
 * button leads to the arena's tab of statuses.
 */
using Game.Arena;
using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.News.Kinds;

sealed class SeasonalArenaStatusNews(
    PopupAnnouncementViewedManager seen, IUnlockConditionsManager unlocks, NewsPeople people, IRuzOriUIController arena, ISeasonalArenaStatusesProvider statuses)
    : INewsSource
{
    public NewsKind Kind => NewsKind.ArenaStatus;

    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
    {
        // The conditions run from left to right, and the last one records the news as seen.
        // Keeping it last means that a missing config or a locked arena leaves the news unspent.
        if (statuses.ActiveConfig is { } status && unlocks.IsUnlocked(UnlockItemType.RuzOriArena) && seen.TryMarkAsSeen($"seasonal_arena_status_{status.startTime}"))
            yield return new SeasonalArenaStatusNewsAnnouncementDialogViewModel(status, people, arena);
    }
}

public sealed class SeasonalArenaStatusNewsAnnouncementDialogViewModel(SeasonalArenaStatusConfigDTO status, NewsPeople people, IRuzOriUIController arena)
    : INewsAnnouncementDialogViewModel
{
    /// <summary>
    /// Joins the hero ids and the dragon ids in that order and treats a missing list as empty. Made
    /// once, so each read of CharactersSection returns the same list.
    /// </summary>
    readonly IReadOnlyList<ICharacter> characters = people.Preview([.. status.specificHeroIds ?? [], .. status.specificDragonIds ?? []]);

    public BattleScenery TopScenery => BattleScenery.RuzOriArena;
    public string IconImageSprite => "area-arena-attack";
    public string TitleText => "News.ArenaSeasonalBuffTitle".Translate();

    /// <summary>
    /// Only a config with a hero faction has a name to put into the text; otherwise a general text
    /// is used.
    /// </summary>
    public string DescriptionText => status.hasHeroFaction
        ? "News.SeasonalArenaBuffsAnnouncementDesc".Translate(("faction", status.heroFaction.Translate()))
        : "ArenaScreen.SeasonalStatusesTextSectionText".Translate();

    public (long Start, long End) Schedule => (status.startTime, status.endTime);
    public Action OnCtaButtonClicked => () => arena.ShowWithTarget(IRuzOriUIController.TabType.Statuses);
    public (string Title, IReadOnlyList<ICharacter> Characters) CharactersSection => ("News.SeasonalArenaBuffsAnnouncementHeroTitle".Translate(), characters);
}
